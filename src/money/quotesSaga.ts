/*
 * Runs the quote requests when their actions arrive and reports progress through `requestFlow`.
 * The list and the single quote share the pending and fail actions, so the state does not tell
 * them apart.
 */
import { all, takeEvery, takeLatest } from 'redux-saga/effects';
import { requestFlow } from '../api/requestFlow';
import { QuoteActions } from './QuoteActions';
import { getQuoteById, getRemoteQuotes } from './quotesApi';

function* fetchQuotesSaga({ contact }: ReturnType<typeof QuoteActions.fetch>) {
  yield* requestFlow('fetchQuotesSaga', {
    pending: { type: QuoteActions.LIST_PENDING },
    request: () => getRemoteQuotes(contact),
    // Also reached when the local write fails, since the writer logs that and resolves.
    success: () => ({ type: QuoteActions.LIST_REMOTE_SUCCESS }),
    fail: { type: QuoteActions.LIST_FAIL, errors: ['error fetching quotes from GraphQL'] },
  });
}

function* fetchQuoteByIdSaga({ id }: ReturnType<typeof QuoteActions.fetchById>) {
  yield* requestFlow('fetchQuoteByIdSaga', {
    pending: { type: QuoteActions.LIST_PENDING },
    request: () => getQuoteById(id),
    success: () => ({ type: QuoteActions.LIST_BY_ID_SUCCESS }),
    fail: { type: QuoteActions.LIST_FAIL, errors: ['error fetching quote by id from GraphQL'] },
  });
}

export function* quotesSaga() {
  // A newer list fetch cancels the saga of the older one, while fetches by id run side by side.
  yield all([
    takeLatest(QuoteActions.FETCH, fetchQuotesSaga),
    takeEvery(QuoteActions.FETCH_BY_ID, fetchQuoteByIdSaga),
  ]);
}
