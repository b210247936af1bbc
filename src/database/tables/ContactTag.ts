/*
 * Defines the link rows that each pair a contact with a tag.
 */
import { defineTable, text } from '../columns';

export const CONTACT_TAG_TABLE_NAME = 'ContactTags';

export const ContactTagSchema = defineTable(CONTACT_TAG_TABLE_NAME, {
  contact_id: text,
  tag_id: text,
});
