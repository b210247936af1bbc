import { Q } from '@nozbe/watermelondb';
import { keep, recordModel } from '../recordModel';
import { MoneyItemSchema } from '../tables/MoneyItem';
import { MONEY_ITEM_TAX_TABLE_NAME } from '../tables/MoneyItemTax';
import { PRODUCT_TABLE_NAME } from '../tables/Product';
import { TAX_TABLE_NAME } from '../tables/Tax';
import type { Product } from './Product';
import type { Tax } from './Tax';

export class MoneyItem extends recordModel(MoneyItemSchema, {
  hasMany: { MoneyItemTaxes: 'money_item_id' },
  belongsTo: { Invoices: 'invoice_id', Quotes: 'quote_id' },
  relations: { invoice: 'Invoices', quote: 'Quotes' },
  aliases: { productId: 'product_id' },
}) {
  /** The product with the item's service id: zero rows or one. */
  get product() {
    return keep(this, 'product', () => {
      // An item without a product id must not match products that have none.
      const condition = this.productId ? Q.eq(this.productId) : Q.oneOf([]);
      return this.collections.get<Product>(PRODUCT_TABLE_NAME).query(Q.where('productId', condition));
    });
  }

  get taxes() {
    return keep(this, 'taxes', () =>
      this.collections
        .get<Tax>(TAX_TABLE_NAME)
        .query(Q.on(MONEY_ITEM_TAX_TABLE_NAME, 'money_item_id', this.id)),
    );
  }
}
