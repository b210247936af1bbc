/*
 * Builds the action objects that request quotes, by contact or singly by id; the outcome types are
 * offered as constants without creators.
 */
import type { ContactKeys } from './moneyTypes';

const types = {
  FETCH: 'FETCH_QUOTES',
  FETCH_BY_ID: 'FETCH_QUOTE_BY_ID',
  LIST_PENDING: 'LIST_QUOTES_PENDING',
  LIST_REMOTE_SUCCESS: 'LIST_QUOTES_REMOTE_SUCCESS',
  LIST_BY_ID_SUCCESS: 'LIST_QUOTES_BY_ID_SUCCESS',
  LIST_FAIL: 'LIST_QUOTES_FAIL',
} as const;

export const QuoteActions = {
  ...types,
  fetch: (contact: ContactKeys) => ({ type: types.FETCH, contact }),
  fetchById: (id: number) => ({ type: types.FETCH_BY_ID, id }),
};
