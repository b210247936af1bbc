/*
 * Keeps the task list together with its loading, refreshing and error state. Handlers return
 * patches, so fields they omit, such as the entities during LIST_PENDING, stay as they were. The
 * sync part is replaced whole when a patch names it, which is why a handler that adds to it copies
 * the old one first.
 */
import { patchReducer } from '../state/patchReducer';
import { SessionActions } from '../state/SessionActions';
import { TaskActions } from './TaskActions';
import type { TaskEntry } from './taskTypes';

export interface TasksState {
  entities?: TaskEntry[];
  errors: unknown[] | null;
  isLoaded: boolean;
  isLoading: boolean;
  isRefreshing: boolean;
  /** Survives a restart. */
  sync: { lastUpdated?: string };
}

const initialTasks: TasksState = {
  entities: [],
  errors: null,
  isLoaded: false,
  isLoading: false,
  isRefreshing: false,
  sync: {},
};

type Listed = { tasks?: TaskEntry[] };
type Failed = Pick<TasksState, 'errors'>;

const loaded = { isLoaded: true, isLoading: false };
const failed = { isLoaded: false, isLoading: false };
const showList = ({ tasks }: Listed) => ({ ...loaded, entities: tasks, errors: null });

export const tasksReducer = patchReducer<TasksState>(initialTasks, {
  [TaskActions.LIST_PENDING]: () => ({ errors: null, isLoaded: false, isLoading: true }),
  [TaskActions.LIST_FAIL]: ({ errors }: Failed) => ({ ...failed, errors, isRefreshing: false }),
  [TaskActions.REFRESHING]: () => ({ errors: null, isRefreshing: true }),
  // Only a fetch of the remote list stamps lastUpdated; local lists and later updates leave it
  // alone.
  [TaskActions.FETCH_REMOTE_SUCCESS]: (action: Listed, { sync }) => ({
    ...showList(action),
    isRefreshing: false,
    sync: { ...sync, lastUpdated: new Date().toISOString() },
  }),
  [TaskActions.LIST_REMOTE_UPDATE]: showList,
  [TaskActions.LIST_REMOTE_CACHE]: () => ({ ...loaded, errors: null, isRefreshing: false }),
  [TaskActions.LIST_LOCAL_SUCCESS]: showList,
  [TaskActions.UPDATE_SUCCESS]: ({ tasks }: Listed) => ({ ...loaded, entities: tasks }),
  // Unlike LIST_FAIL, this leaves isRefreshing alone, as a refresh may still be under way.
  [TaskActions.DELETE_FAIL]: ({ errors }: Failed) => ({ ...failed, errors }),
  // Dispatched for a new database file, so that the tasks are fetched again at once.
  [TaskActions.RESET_SYNC]: () => ({ sync: {} }),
  // The list is emptied for either kind of account, but the sync data goes only with a new one; a
  // missing isNewAccount keeps it.
  [SessionActions.ACCOUNT_SET_SUCCESS]: ({ isNewAccount }: { isNewAccount?: boolean }, { sync }) => ({
    ...initialTasks,
    sync: isNewAccount ? {} : sync,
  }),
});
