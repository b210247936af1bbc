import type { Reducer, UnknownAction } from 'redux';
import { SessionActions } from '../state/SessionActions';

/** Slices that belong to the device or to the sign-in, not to an account. */
const NOT_OF_AN_ACCOUNT = ['accounts', 'locales', 'logger', 'page', 'snackbar'];

/** Slices that keep something for the same account, such as cursors or drafts, and reset the rest themselves. */
const RESET_BY_THEIR_REDUCER = [
  'accountDetails',
  'app',
  'contacts',
  'conversationScreens',
  'emails',
  'session',
  'tasks',
  'timelines',
  'trustedProducts',
  'voicemailGreetings',
];

/**
 * Returns every other slice to its initial state when an account is opened. It may hold another account's data, or the
 * loading flag of a request that the sign-out ended without an outcome.
 */
export function resetOnAccountOpen<Reducers extends Record<string, unknown>>(reducers: Reducers): Reducers {
  const entries = Object.entries(reducers as Record<string, Reducer>).map(([name, reducer]) => {
    if (NOT_OF_AN_ACCOUNT.includes(name) || RESET_BY_THEIR_REDUCER.includes(name)) return [name, reducer];
    const resetting = (state: unknown, action: UnknownAction) =>
      reducer(action.type === SessionActions.ACCOUNT_SET_SUCCESS ? undefined : state, action);
    return [name, resetting];
  });
  return Object.fromEntries(entries) as Reducers;
}
