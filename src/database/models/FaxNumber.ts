/*
 * A fax number row, tied to its contact by contact_id.
 */
import { recordModel } from '../recordModel';
import { FaxNumberSchema } from '../tables/FaxNumber';

export class FaxNumber extends recordModel(FaxNumberSchema, {
  belongsTo: { Contacts: 'contact_id' },
  relations: { contact: 'Contacts' },
}) {}
