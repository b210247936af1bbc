/*
 * Declares merge field categories as a label under an indexed, required text id.
 */
import { defineTable, indexed, required, text } from '../columns';

export const MERGE_FIELD_CATEGORY_TABLE_NAME = 'MergeFieldCategories';

export const MergeFieldCategorySchema = defineTable(MERGE_FIELD_CATEGORY_TABLE_NAME, {
  mergeFieldCategoryId: indexed(required(text)),
  label: text,
});
