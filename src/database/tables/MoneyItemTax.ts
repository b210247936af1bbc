/*
 * Links money items to taxes by two text ids, neither of them indexed.
 */
import { defineTable, text } from '../columns';

export const MONEY_ITEM_TAX_TABLE_NAME = 'MoneyItemTaxes';

export const MoneyItemTaxSchema = defineTable(MONEY_ITEM_TAX_TABLE_NAME, {
  money_item_id: text,
  tax_id: text,
});
