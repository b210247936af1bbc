/*
 * A category of merge fields; its options are the MergeFields rows that carry its id.
 */
import { recordModel } from '../recordModel';
import { MergeFieldCategorySchema } from '../tables/MergeFieldCategory';

export class MergeFieldCategory extends recordModel(MergeFieldCategorySchema, {
  hasMany: { MergeFields: 'merge_field_category_id' },
  children: { options: 'MergeFields' },
}) {}
