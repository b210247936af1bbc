/*
 * Builds the action objects for loading products, for saving one, and for the lines of the invoice
 * being edited; what a dispatch leads to is left to the handlers of these types.
 */
import type { InvoiceLine, NewProduct, OnSettled, RemoteProduct } from './moneyTypes';

const types = {
  FETCH: 'FETCH_PRODUCTS',
  LIST_PENDING: 'LIST_PRODUCTS_PENDING',
  LIST_REMOTE_SUCCESS: 'LIST_PRODUCTS_REMOTE_SUCCESS',
  LIST_FAIL: 'LIST_PRODUCTS_FAIL',
  UPDATE_ITEMS: 'UPDATE_ITEMS',
  UPDATE_ITEMS_SUCCESS: 'UPDATE_ITEMS_SUCCESS',
  UPDATE_PRODUCT: 'UPDATE_PRODUCT',
  UPDATE_PRODUCT_PENDING: 'UPDATE_PRODUCT_PENDING',
  UPDATE_PRODUCT_SUCCESS: 'UPDATE_PRODUCT_SUCCESS',
  UPDATE_PRODUCT_FAIL: 'UPDATE_PRODUCT_FAIL',
} as const;

export const ProductActions = {
  ...types,
  fetch: () => ({ type: types.FETCH }),
  // Carries the full list, not a change to it: the editor deletes a line by sending the remaining
  // ones.
  updateItems: (items: InvoiceLine[]) => ({ type: types.UPDATE_ITEMS, items }),
  updateItemsSuccess: (invoiceItems: InvoiceLine[], itemTotal: number) => ({
    type: types.UPDATE_ITEMS_SUCCESS,
    invoiceItems,
    itemTotal,
  }),
  updateProduct: (product: NewProduct, onSettled?: OnSettled<RemoteProduct>) => ({
    type: types.UPDATE_PRODUCT,
    product,
    onSettled,
  }),
};
