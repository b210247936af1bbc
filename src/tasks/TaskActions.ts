/*
 * Holds the action types of the tasks and the functions that build some of those actions, joined
 * in one object. `TasksSync` dispatches `update` and `delete` for tasks that are already stored or
 * marked locally, so these two stand for the upload and not for the local write.
 */
import type { TaskEntry } from './taskTypes';

/**
 * `as const` keeps each text as its own literal type, so TypeScript can tell the actions apart by
 * `type`.
 */
const types = {
  DELETE: 'DELETE_TASK',
  DELETE_FAIL: 'DELETE_TASK_FAIL',
  DELETE_PENDING: 'DELETE_TASK_PENDING',
  FETCH_REMOTE: 'FETCH_TASKS',
  FETCH_REMOTE_SUCCESS: 'FETCH_TASKS_REMOTE_SUCCESS',
  LIST: 'LIST_TASKS',
  LIST_PENDING: 'LIST_TASKS_PENDING',
  LIST_FAIL: 'LIST_TASKS_FAIL',
  LIST_LOCAL_SUCCESS: 'LIST_TASKS_LOCAL_SUCCESS',
  LIST_REMOTE_CACHE: 'LIST_TASKS_REMOTE_CACHE',
  LIST_REMOTE_UPDATE: 'LIST_TASKS_REMOTE_UPDATE',
  REFRESH: 'REFRESH_TASKS',
  REFRESHING: 'LIST_TASKS_REFRESHING',
  RESET_SYNC: 'RESET_TASKS_SYNC',
  UPDATE: 'UPDATE_TASK',
  UPDATE_FAIL: 'UPDATE_TASK_FAIL',
  UPDATE_PENDING: 'UPDATE_TASK_PENDING',
  UPDATE_SUCCESS: 'UPDATE_TASK_SUCCESS',
} as const;

/** If a key is present, whatever its value, the service keeps that field even though the task lacks it. */
export type UpdateOptions = { isUnassigningContact?: boolean; isUnassigningReminder?: boolean };

export const TaskActions = {
  ...types,
  delete: (task: TaskEntry) => ({ type: types.DELETE, task }),
  fetchRemote: (force?: boolean, timeToWait?: number) => ({ type: types.FETCH_REMOTE, force, timeToWait }),
  list: () => ({ type: types.LIST }),
  refresh: () => ({ type: types.REFRESH }),
  update: (task: TaskEntry, options?: UpdateOptions) => ({ type: types.UPDATE, task, options }),
};
