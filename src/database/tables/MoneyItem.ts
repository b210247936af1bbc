import { defineTable, indexed, number, required, text } from '../columns';

export const MONEY_ITEM_TABLE_NAME = 'MoneyItems';

export const MoneyItemSchema = defineTable(MONEY_ITEM_TABLE_NAME, {
  moneyItemId: indexed(required(number)),
  // An item belongs to one of the two; the other is empty.
  quote_id: required(text),
  invoice_id: required(text),
  name: text,
  description: text,
  type: text,
  cost: number,
  price: number,
  quantity: number,
  // Despite its name the service's id, not that of a row.
  product_id: number,
});
