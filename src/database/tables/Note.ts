/*
 * Declares notes under an indexed numeric id; the contact id and both dates are required,
 * `user_id` is not.
 */
import { defineTable, indexed, number, required, text } from '../columns';

export const NOTE_TABLE_NAME = 'Notes';

export const NoteSchema = defineTable(NOTE_TABLE_NAME, {
  noteId: indexed(required(number)),
  title: text,
  body: text,
  contact_id: required(text),
  user_id: text,
  dateCreated: required(text),
  lastUpdated: required(text),
  type: text,
});
