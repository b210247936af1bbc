/*
 * Joins contacts to tags; Tag.contacts finds its rows through this table.
 */
import { recordModel } from '../recordModel';
import { ContactTagSchema } from '../tables/ContactTag';

export class ContactTag extends recordModel(ContactTagSchema, {
  belongsTo: { Contacts: 'contact_id', Tags: 'tag_id' },
}) {}
