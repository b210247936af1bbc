/*
 * Keeps the invoice part of the store: progress flags and errors for listing, saving and products,
 * the result of the last save, and the lines being edited with their total. A handler returns only
 * the fields that its action changes. Fetched invoices and products are not kept here; a list
 * success only switches flags. Pending, fail and success follow one another as the sagas put them.
 */
import { patchReducer } from '../state/patchReducer';
import { InvoiceActions } from './InvoiceActions';
import type { InvoiceLine, RemoteInvoice } from './moneyTypes';
import { ProductActions } from './ProductActions';

/**
 * Null means no error. The items list tests productsErrors against null, so an empty array would
 * count as a failure there.
 */
type Errors = string[] | null;
type Failed = { errors: Errors };

const initialInvoices = {
  invoicesLoading: false,
  invoicesLoaded: false,
  invoicesErrors: null as Errors,
  /** Whose invoices were requested last. The others' are removed. */
  listedContactId: null as number | null,
  /** The result of the last save, for the payment preview. */
  updatedInvoice: null as RemoteInvoice | null,
  updateInvoicesLoading: false,
  updateInvoicesLoaded: false,
  updateInvoicesErrors: null as Errors,
  productsLoading: false,
  productsLoaded: false,
  productsErrors: null as Errors,
  /** The one owner of the lines of the invoice that is being edited. */
  invoiceItems: null as InvoiceLine[] | null,
  itemTotal: 0,
  updateProductsLoading: false,
  updateProductsLoaded: false,
  updateProductsErrors: null as Errors,
};

export type InvoicesState = typeof initialInvoices;

const fetched = () => ({ invoicesErrors: null, invoicesLoaded: true, invoicesLoading: false });
const writing = { updateInvoicesLoading: true, updateInvoicesLoaded: false };
/**
 * A failed save and a failed delete both end the writing state, but they report separately: save
 * errors go to updateInvoicesErrors, delete errors to invoicesErrors.
 */
const notWritten = { updateInvoicesLoading: false, updateInvoicesLoaded: false };

export const invoicesReducer = patchReducer<InvoicesState>(initialInvoices, {
  // A fetch without a contact id keeps the earlier one: after contact 7, a fetch whose contactId
  // is undefined leaves 7 in place.
  [InvoiceActions.FETCH]: ({ contact }: ReturnType<typeof InvoiceActions.fetch>, { listedContactId }) => ({
    listedContactId: contact.contactId ?? listedContactId,
  }),
  [InvoiceActions.LIST_PENDING]: () => ({
    invoicesErrors: null,
    invoicesLoaded: false,
    invoicesLoading: true,
  }),
  [InvoiceActions.LIST_FAIL]: ({ errors }: Failed) => ({
    invoicesErrors: errors,
    invoicesLoaded: false,
    invoicesLoading: false,
  }),
  [InvoiceActions.LIST_REMOTE_SUCCESS]: fetched,
  [InvoiceActions.LIST_BY_ID_SUCCESS]: fetched,

  // The earlier result is dropped as soon as a new save starts, so the preview cannot show it as
  // the outcome of this one.
  [InvoiceActions.UPDATE_PENDING]: () => ({ ...writing, updatedInvoice: null }),
  [InvoiceActions.UPDATE_FAIL]: ({ errors }: Failed) => ({
    ...notWritten,
    updatedInvoice: null,
    updateInvoicesErrors: errors,
  }),
  // An action without updatedInvoice stores null and not undefined, which keeps to the declared
  // type of the field.
  [InvoiceActions.UPDATE_SUCCESS]: ({ updatedInvoice = null }: Partial<InvoicesState>) => ({
    updatedInvoice,
    updateInvoicesLoading: false,
    updateInvoicesLoaded: true,
    updateInvoicesErrors: null,
  }),
  // updateProductSaga also waits for this action and stops a product save that is still running.
  [InvoiceActions.RESET_UPDATED]: () => ({ updatedInvoice: null }),
  [InvoiceActions.DELETE_PENDING]: () => ({ ...writing, invoicesErrors: null }),
  [InvoiceActions.DELETE_FAIL]: ({ errors }: Failed) => ({ ...notWritten, invoicesErrors: errors }),

  [ProductActions.LIST_PENDING]: () => ({
    productsErrors: null,
    productsLoaded: false,
    productsLoading: true,
  }),
  [ProductActions.LIST_FAIL]: ({ errors }: Failed) => ({
    productsErrors: errors,
    productsLoaded: false,
    productsLoading: false,
  }),
  [ProductActions.LIST_REMOTE_SUCCESS]: () => ({
    productsErrors: null,
    productsLoaded: true,
    productsLoading: false,
  }),
  // Lines and total arrive together and are replaced in one step, so no reader sees a new list
  // beside an old total.
  [ProductActions.UPDATE_ITEMS_SUCCESS]: ({ invoiceItems, itemTotal }: InvoicesState) => ({
    invoiceItems,
    itemTotal,
  }),
  [ProductActions.UPDATE_PRODUCT_PENDING]: () => ({
    updateProductsLoading: true,
    updateProductsLoaded: false,
  }),
  [ProductActions.UPDATE_PRODUCT_FAIL]: ({ errors }: Failed) => ({
    updateProductsLoading: false,
    updateProductsLoaded: false,
    updateProductsErrors: errors,
  }),
  [ProductActions.UPDATE_PRODUCT_SUCCESS]: () => ({
    updateProductsLoading: false,
    updateProductsLoaded: true,
    updateProductsErrors: null,
  }),
});
