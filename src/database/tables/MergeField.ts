/*
 * Declares the merge field columns; only the category id is marked required and indexed.
 */
import { defineTable, indexed, required, text } from '../columns';

export const MERGE_FIELD_TABLE_NAME = 'MergeFields';

export const MergeFieldSchema = defineTable(MERGE_FIELD_TABLE_NAME, {
  merge_field_category_id: indexed(required(text)),
  label: text,
  type: text,
  value: text,
});
