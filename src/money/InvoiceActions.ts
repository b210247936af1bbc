/*
 * Builds the plain action objects that ask for invoices to be loaded, saved, marked as sent or
 * deleted. A creator only describes the request, and nothing happens until its result is
 * dispatched. The pending, success and fail types have no creator here and are reachable as
 * constants on the exported object.
 */
import type { ContactKeys, InvoiceDraft, OnSettled, RemoteInvoice } from './moneyTypes';

const types = {
  FETCH: 'FETCH_INVOICES',
  FETCH_BY_ID: 'FETCH_INVOICE_BY_ID',
  LIST_PENDING: 'LIST_INVOICES_PENDING',
  LIST_REMOTE_SUCCESS: 'LIST_INVOICES_REMOTE_SUCCESS',
  LIST_BY_ID_SUCCESS: 'LIST_INVOICE_BY_ID_SUCCESS',
  LIST_FAIL: 'LIST_INVOICES_FAIL',
  UPDATE: 'UPDATE_INVOICE',
  UPDATE_PENDING: 'UPDATE_INVOICE_PENDING',
  UPDATE_SUCCESS: 'UPDATE_INVOICE_SUCCESS',
  UPDATE_FAIL: 'UPDATE_INVOICE_FAIL',
  RESET_UPDATED: 'RESET_UPDATED_INVOICE',
  SET_TO_SENT: 'SET_INVOICE_TO_SENT',
  DELETE: 'DELETE_INVOICE',
  DELETE_PENDING: 'DELETE_INVOICE_PENDING',
  DELETE_FAIL: 'DELETE_INVOICE_FAIL',
} as const;

export const InvoiceActions = {
  ...types,
  fetch: (contact: ContactKeys) => ({ type: types.FETCH, contact }),
  fetchById: (id: number) => ({ type: types.FETCH_BY_ID, id }),
  // The callback travels inside the action, so this action can't be serialized. The invoice editor
  // passes its draft flag as the second argument.
  update: (
    invoice: InvoiceDraft,
    shouldNotSaveUpdatedInvoice = false,
    onSettled?: OnSettled<RemoteInvoice>,
  ) => ({ type: types.UPDATE, invoice, shouldNotSaveUpdatedInvoice, onSettled }),
  resetUpdatedInvoice: () => ({ type: types.RESET_UPDATED }),
  setInvoiceToSent: (invoiceId: number, contact?: ContactKeys | null) => ({
    type: types.SET_TO_SENT,
    invoiceId,
    contact,
  }),
  delete: (invoice: ContactKeys & { invoiceId: number }) => ({ type: types.DELETE, invoice }),
};
