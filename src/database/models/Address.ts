/*
 * Address records, each tied through `contact_id` to the contact it belongs to.
 */
import { recordModel } from '../recordModel';
import { AddressSchema } from '../tables/Address';

export class Address extends recordModel(AddressSchema, {
  belongsTo: { Contacts: 'contact_id' },
  relations: { contact: 'Contacts' },
}) {}
