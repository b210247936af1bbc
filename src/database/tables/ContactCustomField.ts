/*
 * Defines a contact's custom field values.
 */
import { defineTable, number, text } from '../columns';

export const CONTACT_CUSTOM_FIELD_TABLE_NAME = 'ContactCustomFields';

/**
 * customField_id is text and customFieldId a number; they aren't interchangeable.
 */
export const ContactCustomFieldSchema = defineTable(CONTACT_CUSTOM_FIELD_TABLE_NAME, {
  contact_id: text,
  customField_id: text,
  customFieldId: number,
  value: text,
});
