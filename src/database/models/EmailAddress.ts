/*
 * An email address as a row of its own, tied to its contact by contact_id.
 */
import { recordModel } from '../recordModel';
import { EmailAddressSchema } from '../tables/EmailAddress';

export class EmailAddress extends recordModel(EmailAddressSchema, {
  belongsTo: { Contacts: 'contact_id' },
  relations: { contact: 'Contacts' },
}) {}
