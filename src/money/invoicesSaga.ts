/*
 * Runs the requests behind invoices and products and turns their outcomes into actions for the
 * reducer. Most flows hand requestFlow a pending action, a request, a success mapping and a fail
 * action, and get back whether the request succeeded. Writes go through whenOnline, which fails
 * them at once without a connection. Marking an invoice as sent has its own path: the action is
 * stored on the device first, so that it can be repeated after a restart. A save or a mark that
 * succeeds puts fetch actions, so the lists are read again.
 */
import { all, call, put, race, take, takeEvery, takeLatest } from 'redux-saga/effects';
import { requestFlow } from '../api/requestFlow';
import { currentOwner, hasLeft } from '../api/requestOwner';
import { refusalOf } from '../api/requireField';
import { SnackbarUtil } from '../components/overlays/SnackbarUtil';
import { ActivitySummaryActions } from '../contacts/activity/ActivitySummaryActions';
import { storedEntries } from '../database/storedEntries';
import { translate } from '../i18n/translate';
import { dispatch, getState } from '../state/access';
import { AppActions } from '../state/AppActions';
import { SessionActions } from '../state/SessionActions';
import { offerRetry } from '../templates/offerRetry';
import { logError } from '../utils/logError';
import { InvoiceActions } from './InvoiceActions';
import { getItemTotal, putLine } from './invoiceLines';
import type { RemoteInvoice, RemoteProduct } from './moneyTypes';
import { ProductActions } from './ProductActions';
import * as api from './invoicesApi';

/**
 * Reads the store at each call, so a check made after a request sees the connection as it is then.
 */
const isOffline = (): boolean => !getState().session.isNetworkConnected;

/**
 * Being offline becomes a rejected promise and the request is not started, so callers handle it in
 * the same catch as a failed request.
 */
const whenOnline = <Result>(request: () => Promise<Result>): Promise<Result> =>
  isOffline() ? Promise.reject(new Error('The device is offline')) : request();

function* fetchInvoicesSaga({ contact }: ReturnType<typeof InvoiceActions.fetch>) {
  yield* requestFlow('fetchInvoicesSaga', {
    pending: { type: InvoiceActions.LIST_PENDING },
    // Two steps, so that a cancelled fetch never requests its list after the newer one.
    *request() {
      // If the taxes fail, the invoices are not requested and the whole fetch ends in LIST_FAIL.
      yield call(api.getRemoteTaxes);
      yield call(api.getRemoteInvoices, contact);
    },
    success: () => ({ type: InvoiceActions.LIST_REMOTE_SUCCESS }),
    fail: { type: InvoiceActions.LIST_FAIL, errors: ['error fetching invoices from GraphQL'] },
  });
}

function* fetchInvoiceByIdSaga({ id }: ReturnType<typeof InvoiceActions.fetchById>) {
  // Uses the same pending and fail actions as the list, so loading a single invoice also moves the
  // invoicesLoading and invoicesErrors fields.
  yield* requestFlow('fetchInvoiceByIdSaga', {
    pending: { type: InvoiceActions.LIST_PENDING },
    request: () => api.getInvoiceById(id),
    success: () => ({ type: InvoiceActions.LIST_BY_ID_SUCCESS }),
    fail: { type: InvoiceActions.LIST_FAIL, errors: ['error fetching invoice by id from GraphQL'] },
  });
}

function* updateInvoiceSaga(action: ReturnType<typeof InvoiceActions.update>) {
  const { invoice, shouldNotSaveUpdatedInvoice, onSettled } = action;
  // requestFlow hands back only whether it succeeded, so the request leaves the invoice here for
  // the callback and the fetch below.
  let saved = null as RemoteInvoice | null;
  const hasSucceeded = yield* requestFlow('updateInvoiceSaga', {
    pending: { type: InvoiceActions.UPDATE_PENDING },
    request: async () => {
      // The snackbar adds a reason for an invoice that was paid in the meantime. The error is
      // thrown again, since a swallowed one would make requestFlow treat the save as a success.
      saved = await whenOnline(() => api.createOrUpdateInvoice(invoice)).catch((error) => {
        if (error instanceof api.PaidInvoiceError)
          SnackbarUtil.showSnackbar(translate('invoicing.paidMeanwhile'));
        throw error;
      });
      return saved;
    },
    // The contact id of the request wins, and the one in the result fills in when the request had
    // none. With shouldNotSaveUpdatedInvoice the store gets null, while onSettled still receives
    // the saved invoice.
    success: (result) => ({
      type: InvoiceActions.UPDATE_SUCCESS,
      contactId: invoice.contactId ?? result.contactId,
      updatedInvoice: shouldNotSaveUpdatedInvoice ? null : result,
    }),
    fail: { type: InvoiceActions.UPDATE_FAIL, errors: ['error creating or updating invoice'] },
  });
  // Runs after success and failure alike, with null for a failure. A save that a newer one cancels
  // stops inside requestFlow and does not get here.
  onSettled?.(hasSucceeded ? saved : null);
  if (hasSucceeded) yield put(InvoiceActions.fetch({ contactId: invoice.contactId ?? saved?.contactId }));
}

type SetToSent = ReturnType<typeof InvoiceActions.setInvoiceToSent>;

/** Invoices that customers have got, until the service knows it. */
const unmarked = storedEntries<SetToSent>('invoices-to-mark-as-sent');

/**
 * The entry is written before the request and removed after it. If the app closes in between, the
 * entry survives and markRemainingSaga puts the action again.
 */
async function markAsSent(action: SetToSent): Promise<void> {
  const id = String(action.invoiceId);
  await unmarked.set(id, action);
  try {
    await whenOnline(() => api.setInvoiceToSent(action.invoiceId));
  } catch (error) {
    // An error that refusalOf recognises ends the matter, so the entry goes. After another error
    // it stays for the next start. Both are thrown on to the saga.
    if (refusalOf(error)) await unmarked.remove(id);
    throw error;
  }
  await unmarked.remove(id);
}

/** The app may have been closed right after an invoice was sent. */
function* markRemainingSaga() {
  try {
    // A connection change does not say by itself that the device is online, so the state is tested
    // again after each one.
    while (isOffline()) yield take(SessionActions.NETWORK_CONNECTION_CHANGED);
    // Each stored action takes the normal way through setInvoiceToSentSaga, including its fetches
    // and its retry offer.
    for (const action of Object.values<SetToSent>(yield call(unmarked.read))) yield put(action);
  } catch (error) {
    yield call(logError, 'markRemainingSaga', error);
  }
}

function* setInvoiceToSentSaga(action: SetToSent) {
  const { invoiceId, contact } = action;
  // Noted before the request, because the failure branch must compare with the owner who started
  // it and not with whoever is there later.
  const owner = currentOwner();
  try {
    yield call(markAsSent, action);
    yield put(InvoiceActions.fetch({ contactId: contact?.contactId }));
    yield put(InvoiceActions.fetchById(invoiceId));
    // The activity summary is fetched per contact, so it is left out when the action carries no
    // contact id.
    if (contact?.contactId) yield put(ActivitySummaryActions.fetch(null, contact.contactId));
  } catch (error) {
    yield call(logError, 'setInvoiceToSentSaga', error);
    // The owner is checked twice: before the retry is offered, and again when it is pressed, which
    // may be much later. Dispatching the same action starts the whole sequence over.
    if (!hasLeft(owner))
      offerRetry(translate('invoicing.notMarkedAsSent'), () => hasLeft(owner) || dispatch(action));
  }
}

function* deleteInvoiceSaga({ invoice }: ReturnType<typeof InvoiceActions.delete>) {
  const { invoiceId, contactId } = invoice;
  yield* requestFlow('deleteInvoiceSaga', {
    pending: { type: InvoiceActions.DELETE_PENDING },
    request: () =>
      whenOnline(() => api.deleteInvoice(invoiceId, contactId ?? null)).catch((error) => {
        // The connection is looked up after the failure, so the message fits a device that went
        // offline during the request too. Throwing again keeps requestFlow on its fail path.
        SnackbarUtil.showSnackbar(translate(isOffline() ? 'errors.checkConnection' : 'errors.generic'));
        throw error;
      }),
    success: () => [InvoiceActions.fetch({ contactId }), ActivitySummaryActions.fetch(null, contactId)],
    fail: { type: InvoiceActions.DELETE_FAIL, errors: ['error deleting invoice'] },
  });
}

function* fetchProductsSaga() {
  yield* requestFlow('fetchProductsSaga', {
    pending: { type: ProductActions.LIST_PENDING },
    // Products are requested only after the taxes have arrived; a failed tax request skips them
    // and ends in LIST_FAIL.
    request: () => api.getRemoteTaxes().then(api.getRemoteProducts),
    success: () => ({ type: ProductActions.LIST_REMOTE_SUCCESS }),
    fail: { type: ProductActions.LIST_FAIL, errors: ['error fetching products from GraphQL'] },
  });
}

/**
 * The total is worked out here, in one place, so whoever dispatches updateItems passes only the
 * lines.
 */
function* updateItemsSaga({ items }: ReturnType<typeof ProductActions.updateItems>) {
  yield put(ProductActions.updateItemsSuccess(items, getItemTotal(items)));
}

function* createProduct({ product, onSettled }: ReturnType<typeof ProductActions.updateProduct>) {
  // Quantity and taxes belong to the invoice line and not to the product, so they are split off
  // before the request and joined to the line afterwards.
  const { quantity, orderItemTaxes, ...input } = product;
  let saved: RemoteProduct | null = null;
  const hasSucceeded = yield* requestFlow('updateProductSaga', {
    pending: { type: ProductActions.UPDATE_PRODUCT_PENDING },
    request: async () => (saved = await whenOnline(() => api.createOrUpdateProduct(input))),
    // The defaults turn fields that are undefined in the reply into null for the line.
    success: ({
      id,
      productName: name = null,
      productDesc: description = null,
      productPrice: price = null,
    }) => {
      const line = { productId: id, name, description, price, quantity, orderItemTaxes };
      // The lines are read after the reply and not before the request, so changes made to them
      // during the save are kept.
      const lines = putLine(getState().invoices.invoiceItems ?? [], line);
      return [{ type: ProductActions.UPDATE_PRODUCT_SUCCESS }, ProductActions.updateItems(lines)];
    },
    fail: { type: ProductActions.UPDATE_PRODUCT_FAIL, errors: ['error creating or updating product'] },
  });
  onSettled?.(hasSucceeded ? saved : null);
}

/** Once the invoice editor has closed, a late product is still stored but must not join the next invoice. */
function* updateProductSaga(action: ReturnType<typeof ProductActions.updateProduct>) {
  // When RESET_UPDATED comes first, race cancels createProduct before its success actions and its
  // onSettled call. Cancelling does not abort a promise that is already running, so the request
  // itself goes on.
  yield race([call(createProduct, action), take(InvoiceActions.RESET_UPDATED)]);
}

/**
 * takeLatest is used where a newer request replaces the older one, as with the lists. takeEvery
 * lets deletes, marks and product saves run side by side, so that one does not cancel another.
 */
export function* invoicesSaga() {
  yield all([
    takeLatest(InvoiceActions.FETCH, fetchInvoicesSaga),
    takeEvery(InvoiceActions.FETCH_BY_ID, fetchInvoiceByIdSaga),
    // An earlier save still completes and is stored, but its outcome must not reach the newer save's preview.
    takeLatest(InvoiceActions.UPDATE, updateInvoiceSaga),
    takeEvery(InvoiceActions.SET_TO_SENT, setInvoiceToSentSaga),
    takeLatest(AppActions.LOADED, markRemainingSaga),
    takeEvery(InvoiceActions.DELETE, deleteInvoiceSaga),
    takeLatest(ProductActions.FETCH, fetchProductsSaga),
    takeEvery(ProductActions.UPDATE_ITEMS, updateItemsSaga),
    takeEvery(ProductActions.UPDATE_PRODUCT, updateProductSaga),
  ]);
}
