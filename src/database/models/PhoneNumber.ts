/*
 * A phone number as a row of its own, tied to its contact by contact_id.
 */
import { recordModel } from '../recordModel';
import { PhoneNumberSchema } from '../tables/PhoneNumber';

export class PhoneNumber extends recordModel(PhoneNumberSchema, {
  belongsTo: { Contacts: 'contact_id' },
  relations: { contact: 'Contacts' },
}) {}
