/*
 * Tracks whether a quote request is running, done or failed; the quotes themselves are not kept
 * here.
 */
import { patchReducer } from '../state/patchReducer';
import { QuoteActions } from './QuoteActions';

export interface QuotesState {
  quotesLoading: boolean;
  quotesLoaded: boolean;
  quotesErrors: string[] | null;
}

/**
 * Each patch starts from this, so a new request clears the earlier errors and also resets
 * `quotesLoaded`.
 */
const idle: QuotesState = { quotesLoading: false, quotesLoaded: false, quotesErrors: null };
const fetched = () => ({ ...idle, quotesLoaded: true });

export const quotesReducer = patchReducer<QuotesState>(idle, {
  [QuoteActions.LIST_PENDING]: () => ({ ...idle, quotesLoading: true }),
  [QuoteActions.LIST_FAIL]: ({ errors }: { errors: string[] }) => ({ ...idle, quotesErrors: errors }),
  [QuoteActions.LIST_REMOTE_SUCCESS]: fetched,
  [QuoteActions.LIST_BY_ID_SUCCESS]: fetched,
});
