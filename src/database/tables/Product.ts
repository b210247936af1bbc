/*
 * Declares products under an indexed, required numeric id, with description, name and a numeric
 * price.
 */
import { defineTable, indexed, number, required, text } from '../columns';

export const PRODUCT_TABLE_NAME = 'Products';

export const ProductSchema = defineTable(PRODUCT_TABLE_NAME, {
  productId: indexed(required(number)),
  productDesc: text,
  productName: text,
  productPrice: number,
});
