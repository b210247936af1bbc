/*
 * Record of a custom field's definition, which ContactCustomField looks up by id.
 */
import { recordModel } from '../recordModel';
import { CustomFieldSchema } from '../tables/CustomField';

export class CustomField extends recordModel(CustomFieldSchema) {}
