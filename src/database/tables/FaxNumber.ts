/*
 * Defines the table of fax numbers, indexed by contact; number is text.
 */
import { defineTable, indexed, required, text } from '../columns';

export const FAX_NUMBER_TABLE_NAME = 'FaxNumbers';

export const FaxNumberSchema = defineTable(FAX_NUMBER_TABLE_NAME, {
  contact_id: indexed(required(text)),
  number: text,
  field: text,
  type: text,
});
