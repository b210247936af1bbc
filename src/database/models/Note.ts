/*
 * A note that links a contact and a user; contactId and userId are aliases of its two key columns.
 */
import { recordModel } from '../recordModel';
import { NoteSchema } from '../tables/Note';

export class Note extends recordModel(NoteSchema, {
  belongsTo: { Contacts: 'contact_id', Users: 'user_id' },
  relations: { contact: 'Contacts', user: 'Users' },
  aliases: { contactId: 'contact_id', userId: 'user_id' },
}) {}
