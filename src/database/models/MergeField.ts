/*
 * A merge field that sits in one category, which it names in merge_field_category_id.
 */
import { recordModel } from '../recordModel';
import { MergeFieldSchema } from '../tables/MergeField';

export class MergeField extends recordModel(MergeFieldSchema, {
  belongsTo: { MergeFieldCategories: 'merge_field_category_id' },
  relations: { mergeFieldCategory: 'MergeFieldCategories' },
}) {}
