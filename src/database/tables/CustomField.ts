import { defineTable, number, required, text } from '../columns';

export const CUSTOM_FIELD_TABLE_NAME = 'CustomFields';

export const CustomFieldSchema = defineTable(CUSTOM_FIELD_TABLE_NAME, {
  // A definition has two service ids: `fid` is sent back with a contact, and `customFieldId` identifies the row.
  fid: required(number),
  customFieldId: required(number),
  name: text,
  type: text,
  values: text,
});
