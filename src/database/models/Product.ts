import { recordModel } from '../recordModel';
import { ProductSchema } from '../tables/Product';

export class Product extends recordModel(ProductSchema, {
  hasMany: { ProductTaxes: 'product_id' },
}) {}
