import { defineTable, number, required, text } from '../columns';

export const CUSTOM_FIELD_TABLE_NAME = 'CustomFields';

export const CustomFieldSchema = defineTable(CUSTOM_FIELD_TABLE_NAME, {
  // The service gives a definition two ids: this one goes back with a contact, the other finds the row.
  fid: required(number),
  customFieldId: required(number),
  name: text,
  type: text,
  values: text,
});
