/*
 * Join rows between products and taxes, which Product.taxes queries; its relations are named like
 * the columns.
 */
import { recordModel } from '../recordModel';
import { ProductTaxSchema } from '../tables/ProductTax';

export class ProductTax extends recordModel(ProductTaxSchema, {
  belongsTo: { Products: 'product_id', Taxes: 'tax_id' },
  relations: { product_id: 'Products', tax_id: 'Taxes' },
}) {}
