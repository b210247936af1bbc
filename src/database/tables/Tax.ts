/*
 * Declares taxes, whose numeric `taxIdFromCore` is indexed but not marked required, unlike the id
 * of a product.
 */
import { defineTable, flag, indexed, number, text } from '../columns';

export const TAX_TABLE_NAME = 'Taxes';

export const TaxSchema = defineTable(TAX_TABLE_NAME, {
  taxIdFromCore: indexed(number),
  name: text,
  rate: number,
  createUser: number,
  dateCreated: text,
  modifyUser: number,
  lastUpdated: text,
  isRootTax: flag,
  taxTemplateId: number,
});
