/*
 * Keeps the list of users with its loading, refreshing and error state. Handlers return only the
 * fields that they change. A fetch goes from pending to a remote success, a cache hit or a
 * failure, and those three outcomes end refreshing too.
 */
import { patchReducer } from '../state/patchReducer';
import type { ServiceUser } from '../state/sessionTypes';
import { UserActions } from './UserActions';

export interface UsersState {
  /** The last list from the service, for pickers; records look users up in the Users table. */
  users: ServiceUser[];
  errors: string[] | Record<string, never> | null;
  isLoading: boolean;
  isLoaded: boolean;
  refreshing: boolean;
  sync: { lastUpdated?: string };
}

const initialUsers: UsersState = {
  users: [],
  errors: {},
  isLoading: false,
  isLoaded: false,
  refreshing: false,
  sync: {},
};

/**
 * Shared by the three ways in which a list can become available.
 */
const loaded = { isLoading: false, isLoaded: true, errors: null };

export const users = patchReducer(initialUsers, {
  [UserActions.REFRESHING]: () => ({ refreshing: true, errors: null }),
  [UserActions.LIST_PENDING]: () => ({ errors: null, isLoaded: false, isLoading: true }),
  [UserActions.LIST_FAIL]: ({ errors }: { errors: string[] }) => ({
    errors,
    isLoaded: false,
    isLoading: false,
    refreshing: false,
  }),
  [UserActions.LIST_LOCAL_SUCCESS]: ({ users: list = [] }: { users?: ServiceUser[] }) => ({
    ...loaded,
    users: list,
  }),
  // The timestamp set here is what the saga measures the age of the list from.
  [UserActions.LIST_REMOTE_SUCCESS]: ({ users: list }: { users: ServiceUser[] }, { sync }) => ({
    ...loaded,
    users: list,
    refreshing: false,
    sync: { ...sync, lastUpdated: new Date().toISOString() },
  }),
  // Undoes LIST_PENDING when the list is still fresh: users and sync stay as they were.
  [UserActions.LIST_REMOTE_CACHE]: () => ({ ...loaded, refreshing: false }),
  // Without lastUpdated the list counts as stale, so the next fetch goes to the service.
  [UserActions.RESET_SYNC]: () => ({ sync: {} }),
});
