import { recordModel } from '../recordModel';
import { MoneyItemSchema } from '../tables/MoneyItem';

export class MoneyItem extends recordModel(MoneyItemSchema, {
  belongsTo: { Invoices: 'invoice_id', Quotes: 'quote_id' },
  relations: { invoice: 'Invoices', quote: 'Quotes' },
  aliases: { productId: 'product_id' },
}) {}
