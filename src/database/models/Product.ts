/*
 * A product that finds its taxes through the ProductTaxes join table.
 */
import { Q } from '@nozbe/watermelondb';
import { keep, recordModel } from '../recordModel';
import { ProductSchema } from '../tables/Product';
import { PRODUCT_TAX_TABLE_NAME } from '../tables/ProductTax';
import { TAX_TABLE_NAME } from '../tables/Tax';
import type { Tax } from './Tax';

export class Product extends recordModel(ProductSchema, {
  hasMany: { ProductTaxes: 'product_id' },
}) {
  get taxes() {
    // Q.on filters taxes by their join rows, which works only because Tax declares ProductTaxes in
    // its own hasMany.
    return keep(this, 'taxes', () =>
      this.collections.get<Tax>(TAX_TABLE_NAME).query(Q.on(PRODUCT_TAX_TABLE_NAME, 'product_id', this.id)),
    );
  }
}
