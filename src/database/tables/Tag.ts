/*
 * Declares tags, with the category's id, name and description held in the tag's own row.
 */
import { defineTable, indexed, number, required, text } from '../columns';

export const TAG_TABLE_NAME = 'Tags';

export const TagSchema = defineTable(TAG_TABLE_NAME, {
  tagId: indexed(required(number)),
  name: text,
  description: text,
  categoryId: number,
  categoryName: text,
  categoryDescription: text,
});
