/**
 * Names the failure, pending and success actions of listing accounts.
 */
export const AccountListActions = {
  FAIL: 'LIST_ACCOUNTS_FAIL',
  PENDING: 'LIST_ACCOUNTS_PENDING',
  SUCCESS: 'LIST_ACCOUNTS_SUCCESS',
} as const;
