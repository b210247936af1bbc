/*
 * Join rows between money items and taxes, which MoneyItem.taxes queries; its relations are named
 * like the columns.
 */
import { recordModel } from '../recordModel';
import { MoneyItemTaxSchema } from '../tables/MoneyItemTax';

export class MoneyItemTax extends recordModel(MoneyItemTaxSchema, {
  belongsTo: { MoneyItems: 'money_item_id', Taxes: 'tax_id' },
  relations: { money_item_id: 'MoneyItems', tax_id: 'Taxes' },
}) {}
