/*
 * Links products to taxes by two text ids, neither marked required.
 */
import { defineTable, text } from '../columns';

export const PRODUCT_TAX_TABLE_NAME = 'ProductTaxes';

export const ProductTaxSchema = defineTable(PRODUCT_TAX_TABLE_NAME, {
  product_id: text,
  tax_id: text,
});
