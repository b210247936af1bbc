/**
 * Names the actions for loading account details, checking an account, deleting an app id and
 * clearing what is stored. The types are spread into the exported object, so code that handles an
 * action can match on the same constants that the creators send.
 */
const types = {
  LOAD: 'LOAD_ACCOUNT_DETAILS',
  PENDING: 'ACCOUNT_DETAILS_PENDING',
  SUCCESS: 'ACCOUNT_DETAILS_SUCCESS',
  FAILURE: 'ACCOUNT_DETAILS_FAIL',
  CLEAR: 'CLEAR_ACCOUNT_DETAILS',
  CHECK_ACCOUNT: 'CHECK_ACCOUNT',
  CHECK_ACCOUNT_PENDING: 'CHECK_ACCOUNT_PENDING',
  CHECK_ACCOUNT_SUCCESS: 'CHECK_ACCOUNT_SUCCESS',
  CHECK_ACCOUNT_FAIL: 'CHECK_ACCOUNT_FAIL',
  DELETE_APP_ID: 'DELETE_APP_ID',
  START_DELETE_APP_ID: 'START_DELETE_APP_ID',
  DELETE_APP_ID_SUCCESS: 'DELETE_APP_ID_SUCCESS',
  DELETE_APP_ID_FAIL: 'DELETE_APP_ID_FAIL',
  // The app slice handles the same type, so that one action clears both stashes.
  CLEAR_STASH: 'CLEAR_STASH',
} as const;

export const AccountDetailsActions = {
  ...types,
  load: () => ({ type: types.LOAD }),
  // The username travels in the action, so the handler need not look it up in the store.
  checkAccount: (username: string) => ({ type: types.CHECK_ACCOUNT, username }),
  clear: () => ({ type: types.CLEAR }),
  clearStash: () => ({ type: types.CLEAR_STASH }),
};
