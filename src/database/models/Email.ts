/*
 * An email record that belongs to a contact through its contact_id column.
 */
import { recordModel } from '../recordModel';
import { EmailSchema } from '../tables/Email';

export class Email extends recordModel(EmailSchema, {
  belongsTo: { Contacts: 'contact_id' },
  relations: { contact: 'Contacts' },
  aliases: { contact_id: 'contact_id' },
}) {}
