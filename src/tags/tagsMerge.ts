import type { Merge } from '../database/merges';
import { primitivesOf } from '../database/recordHelpers';
import { TAG_TABLE_NAME } from '../database/tables/Tag';

/** A tag from the service, which has an `id`, or from a stored row, which keeps that id as `tagId`. */
export interface TagEntry {
  id?: number | string | null;
  tagId?: number | null;
  name?: string | null;
  description?: string | null;
  categoryId?: number | null;
  categoryName?: string | null;
  categoryDescription?: string | null;
}

const COLUMNS = ['name', 'description', 'categoryId', 'categoryName', 'categoryDescription'] as const;

export const tagsMerge: Merge<TagEntry, 'Tags'> = {
  tableName: TAG_TABLE_NAME,
  idField: 'tagId',
  keyOf: ({ tagId, id }) => tagId || id,
  values: (tag) => ({ ...primitivesOf(tag, COLUMNS), tagId: Number(tag.tagId || tag.id) || undefined }),
};
