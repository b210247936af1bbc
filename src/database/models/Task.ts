/*
 * A task of a contact and a user; the key columns are contact and user, without the _id suffix
 * used elsewhere.
 */
import { recordModel } from '../recordModel';
import { TaskSchema } from '../tables/Task';

export class Task extends recordModel(TaskSchema, {
  belongsTo: { Contacts: 'contact', Users: 'user' },
  relations: { contact: 'Contacts', user: 'Users' },
  aliases: { contactId: 'contact', userId: 'user' },
}) {}
