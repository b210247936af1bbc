/*
 * Names the actions for the user list, the current user and profile updates, and builds those that
 * start such work. The list has separate success types for local and remote results, so a handler
 * can tell them apart.
 */
import type { CurrentUser } from '../state/sessionTypes';

const types = {
  FETCH: 'FETCH_USERS',
  FETCH_CURRENT: 'FETCH_CURRENT_USER',
  FETCH_CURRENT_PENDING: 'FETCH_CURRENT_USER_PENDING',
  FETCH_CURRENT_SUCCESS: 'FETCH_CURRENT_USER_SUCCESS',
  FETCH_CURRENT_FAIL: 'FETCH_CURRENT_USER_FAIL',
  LIST: 'LIST_USERS',
  LIST_PENDING: 'LIST_USERS_PENDING',
  LIST_LOCAL_SUCCESS: 'LIST_USERS_LOCAL_SUCCESS',
  LIST_REMOTE_SUCCESS: 'LIST_USERS_REMOTE_SUCCESS',
  LIST_REMOTE_CACHE: 'LIST_USERS_REMOTE_CACHE',
  LIST_FAIL: 'LIST_USERS_FAIL',
  REFRESH: 'REFRESH_USERS',
  REFRESHING: 'LIST_USERS_REFRESHING',
  RESET_SYNC: 'RESET_USERS_SYNC',
  STASH_COMPANY_NAME: 'STASH_COMPANY_NAME',
  UPDATE_PROFILE: 'UPDATE_USER_PROFILE',
  UPDATE_PROFILE_PENDING: 'UPDATE_USER_PROFILE_PENDING',
  UPDATE_PROFILE_SUCCESS: 'UPDATE_USER_PROFILE_SUCCESS',
  UPDATE_PROFILE_FAIL: 'UPDATE_USER_PROFILE_FAIL',
} as const;

/**
 * Match on these constants, not on their names: `REFRESHING`, for example, stands for
 * `LIST_USERS_REFRESHING`.
 */
export const UserActions = {
  ...types,
  // The outer default covers a call without an argument and the inner one a missing field, so
  // `fetch()` and `fetch({})` both give `force: false`.
  fetch: ({ force = false }: { force?: boolean } = {}) => ({ type: types.FETCH, force }),
  fetchCurrent: () => ({ type: types.FETCH_CURRENT }),
  list: () => ({ type: types.LIST }),
  refresh: () => ({ type: types.REFRESH }),
  resetSync: () => ({ type: types.RESET_SYNC }),
  /** Takes the changed fields alone: the others may have been changed elsewhere since. */
  updateProfile: (userProfile: Partial<CurrentUser>) => ({ type: types.UPDATE_PROFILE, userProfile }),
  stashCompanyName: (companyName: string) => ({ type: types.STASH_COMPANY_NAME, companyName }),
};
