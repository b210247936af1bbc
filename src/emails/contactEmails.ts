/*
 * Describes how the e-mails nested in a contact become rows of the e-mail table, linked to their
 * contact by contact_id.
 */
import type { Merge } from '../database/merges';
import { primitivesOf } from '../database/recordHelpers';
import { EMAIL_TABLE_NAME } from '../database/tables/Email';

export interface ContactEmails {
  emails?: ({ emailId?: number | null } & Record<string, unknown>)[] | null;
}

/**
 * The merge in emailApi uses this list too, but there takes emailId from the e-mail's id, so a
 * change affects both ways of storing.
 */
export const EMAIL_COLUMNS = [
  'clickedDate',
  'emailId',
  'headers',
  'htmlContent',
  'openedDate',
  'plainContent',
  'receivedDate',
  'sentDate',
  'sentFromAddress',
  'sentToAddress',
  'subject',
] as const;

/** Replaces the e-mails of a contact that is written with them. */
export const contactEmails: NonNullable<Merge<ContactEmails, 'Contacts'>['children']> = {
  emails: {
    tableName: EMAIL_TABLE_NAME,
    parentColumn: 'contact_id',
    values: (email) => primitivesOf(email, EMAIL_COLUMNS),
  },
};
