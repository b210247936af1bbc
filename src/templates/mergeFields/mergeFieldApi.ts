/*
 * Fetches merge fields grouped by category, stores them in two tables and reads them back as
 * groups. `getMergeFieldsByCategory` asks the service, while `readMergeFields` uses only what is
 * stored, so it gives an empty list until categories have been merged.
 */
import { requireField } from '../../api/requireField';
import { VTGraphQL } from '../../api/VTGraphQL';
import { mergePage } from '../../database/mergePage';
import type { Merge } from '../../database/merges';
import { getRecords, primitivesOf } from '../../database/recordHelpers';
import { MERGE_FIELD_TABLE_NAME } from '../../database/tables/MergeField';
import { MERGE_FIELD_CATEGORY_TABLE_NAME } from '../../database/tables/MergeFieldCategory';
import { mergeFieldListQuery } from '../templates.graphql';
import type { MergeFieldGroup } from './mergeFieldHelpers';

const categoriesMerge: Merge<MergeFieldGroup, 'MergeFieldCategories'> = {
  tableName: MERGE_FIELD_CATEGORY_TABLE_NAME,
  idField: 'mergeFieldCategoryId',
  // The label serves as the category's identity, so a renamed category counts as a different one.
  keyOf: ({ label }) => label,
  values: ({ label }) => ({ label, mergeFieldCategoryId: label }),
  children: {
    options: {
      tableName: MERGE_FIELD_TABLE_NAME,
      parentColumn: 'merge_field_category_id',
      values: (option) => primitivesOf(option, ['label', 'type', 'value']),
    },
  },
};

export async function getMergeFieldsByCategory(): Promise<{ categories: MergeFieldGroup[] }> {
  const response = await VTGraphQL.query({ query: mergeFieldListQuery, fetchPolicy: 'no-cache' });
  const categories = requireField(response, 'getMergeFields').categories ?? [];
  await mergePage(categoriesMerge, categories);
  return { categories };
}

/** The stored categories, each with its fields. */
export async function readMergeFields(): Promise<MergeFieldGroup[]> {
  const categories = await getRecords({ tableName: MERGE_FIELD_CATEGORY_TABLE_NAME });
  const fields = await getRecords({ tableName: MERGE_FIELD_TABLE_NAME });
  // Fields point to the row `id` of their category, not to its `mergeFieldCategoryId`. A category
  // without fields gets an empty `options` list.
  return categories.map(({ id, label }) => ({
    label,
    options: fields.filter(({ _raw }) => _raw.merge_field_category_id === id),
  }));
}
