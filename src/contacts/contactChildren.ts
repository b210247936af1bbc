/*
 * Describes, for each child list of a contact, the table it goes to, the column that links it to
 * its parent and how an entry becomes column values. Registration turns each description into a
 * builder that prepares one child row for a given parent.
 */
import type { Model } from '@nozbe/watermelondb';
import { primitivesOf } from '../database/recordHelpers';
import { registerChildBuilder } from '../database/recordWriters';
import { ACTIVITY_TABLE_NAME } from '../database/tables/Activity';
import { ADDRESS_TABLE_NAME } from '../database/tables/Address';
import { EMAIL_ADDRESS_TABLE_NAME } from '../database/tables/EmailAddress';
import { FAX_NUMBER_TABLE_NAME } from '../database/tables/FaxNumber';
import { PHONE_NUMBER_TABLE_NAME } from '../database/tables/PhoneNumber';
import { SOCIAL_ACCOUNT_TABLE_NAME } from '../database/tables/SocialAccount';
import { formatTransactionalPhoneNumber } from '../formatting/transactionalNumber';
import type {
  ActivityEntry,
  AddressEntry,
  EmailAddressEntry,
  PhoneEntry,
  SocialAccountEntry,
} from './contactEntries';

const parentColumn = 'contact_id';

/**
 * A field of an activity has to be named here to be among the values for its row.
 */
const ACTIVITY_COLUMNS = [
  'type',
  'body',
  'upcoming',
  'completed',
  'metadata',
  'phoneNumber',
  'priority',
  'referenceId',
  'referenceTime',
  'status',
  'updateTime',
] as const;

export const addressPrimitives = [
  'line1',
  'line2',
  'locality',
  'region',
  'field',
  'postalCode',
  'countryCode',
] as const;

/** The child lists that device contacts have too. */
export const sharedChildren = {
  addresses: {
    tableName: ADDRESS_TABLE_NAME,
    parentColumn,
    values: (address: AddressEntry) => primitivesOf(address, addressPrimitives),
  },
  emailAddresses: {
    tableName: EMAIL_ADDRESS_TABLE_NAME,
    parentColumn,
    values: ({ email, field }: EmailAddressEntry) => ({ email, field }),
  },
  phoneNumbers: {
    tableName: PHONE_NUMBER_TABLE_NAME,
    parentColumn,
    values: ({ number, extension, field, type }: PhoneEntry) => ({
      number,
      extension,
      field,
      type,
      // Kept with the row, so that a number is found by one comparison, however it was written.
      transactionalFormat: formatTransactionalPhoneNumber(number),
    }),
  },
} as const;

export const contactChildren = {
  ...sharedChildren,
  activitySummary: {
    tableName: ACTIVITY_TABLE_NAME,
    parentColumn,
    values: (activity: ActivityEntry) => primitivesOf(activity, ACTIVITY_COLUMNS),
  },
  faxNumbers: {
    tableName: FAX_NUMBER_TABLE_NAME,
    parentColumn,
    // Unlike phone numbers, fax numbers are stored without an extension and without a form for
    // comparison.
    values: ({ number, field, type }: PhoneEntry) => ({ number, field, type }),
  },
  socialAccounts: {
    tableName: SOCIAL_ACCOUNT_TABLE_NAME,
    parentColumn,
    values: ({ type, name }: SocialAccountEntry) => ({ type, name }),
  },
} as const;

/**
 * Has to run before child rows are written by way of the registered builders.
 */
export function registerContactChildBuilders(): void {
  for (const { tableName, values } of Object.values(contactChildren)) {
    // The record is prepared, not saved, so it still has to go into a database batch. Raw records
    // are keyed by column name, so the keys from `values` must match the table's schema. The
    // parent's id comes last and wins over a value of the same name. WatermelonDB assigns an id
    // when a record is prepared, so a parent that is not saved yet can be linked too.
    registerChildBuilder(tableName, (entry, parent: Model) =>
      parent.collections
        .get(tableName)
        .prepareCreateFromDirtyRaw({ ...values(entry), [parentColumn]: parent.id }),
    );
  }
}
