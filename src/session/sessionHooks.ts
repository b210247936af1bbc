/*
 * Wraps session selectors as hooks through which components read the store.
 */
import { createHookFromSelector } from '../state/hooks';
import type { Account } from '../state/sessionTypes';
import { getApiEnv, getCurrentUser, getIsAdmin } from './sessionSelectors';

export const useIsAdmin = createHookFromSelector(getIsAdmin);
export const useCurrentUser = createHookFromSelector(getCurrentUser);
export const useApiEnv = createHookFromSelector(getApiEnv);

/**
 * Shared by all calls, since a new [] each time would look like a change to a comparison by
 * reference.
 */
const NO_ACCOUNTS: Account[] = [];

/** The accounts that the service listed after the sign-in. */
export const useAccounts = createHookFromSelector((state) => state.accounts?.entities ?? NO_ACCOUNTS);
