import type { Merge, Values } from '../database/merges';
import type { Task } from '../database/models/Task';
import type { Id } from '../database/recordHelpers';
import { isUnsynced, SyncStatus } from '../database/syncStatus';
import { CONTACT_TABLE_NAME } from '../database/tables/Contact';
import { TASK_TABLE_NAME } from '../database/tables/Task';
import { USER_TABLE_NAME } from '../database/tables/Users';
import { randomUuid } from '../host/digest';
import { getState } from '../state/access';
import { tasksAreEqual } from './taskRows';
import type { TaskEntry } from './taskTypes';

/** `key` finds the stored row. */
export type KeyedTask = TaskEntry & { key?: Id };
type TaskMerge = Merge<KeyedTask, 'Tasks'>;

type TaskColumns = Required<Omit<Values<'Tasks'>, 'kid' | 'offlineSyncStatus' | 'taskId' | 'user'>>;

/** A task is always written whole: a field that it lacks empties the column. */
export const taskColumns = (task: TaskEntry): TaskColumns => ({
  title: task.title ?? null,
  description: task.description ?? null,
  type: task.type ?? null,
  url: task.url ?? null,
  priority: task.priority ?? null,
  completed: task.completed ?? false,
  completionDate: task.completionDate ?? null,
  creationDate: task.creationDate ?? null,
  modificationDate: task.modificationDate ?? null,
  dueDate: task.dueDate instanceof Date ? task.dueDate.toISOString() : (task.dueDate ?? null),
  remindTime: task.remindTime ?? null,
  contact: task.contact?.localId ?? null,
});

const describeMerge = (
  whenContactIsMissing: 'dangle' | 'keep' | 'wait',
  values: (task: TaskEntry, stored: Task | null) => Values<'Tasks'> | null,
): TaskMerge => ({
  tableName: TASK_TABLE_NAME,
  idField: 'taskId',
  keyOf: ({ key, id }) => key ?? id,
  values,
  parents: [
    {
      tableName: CONTACT_TABLE_NAME,
      idField: 'contactId',
      column: 'contact',
      idOf: ({ contact }) => (contact?.localId ? null : contact?.id),
      whenMissing: whenContactIsMissing,
    },
    {
      tableName: USER_TABLE_NAME,
      idField: 'userId',
      column: 'user',
      idOf: ({ user, userId }) => Math.max(0, (user ? user.id : userId) ?? 0),
      whenNone: 'clear',
      whenMissing: (id) => ({ userId: id }),
    },
  ],
  waitingAs: 'Tasks',
});

/**
 * After a full contact sync, a contact that is still missing may never arrive. Its task is then stored with a dangling
 * link: it shows no contact, and its uploads keep the service's link.
 */
const whenRemoteContactIsMissing = () => (getState().contacts.sync.lastFullSync ? 'dangle' : 'wait');

/** Tasks from the service. `newer` are the ids for which the device has newer data than this response. */
export const remoteTasksMerge = (newer: ReadonlySet<number> = new Set()): TaskMerge =>
  describeMerge(whenRemoteContactIsMissing(), (task, stored) => {
    const syncStatus = task.syncStatus ?? SyncStatus.SYNCED;
    // Unsent local changes must not be overwritten by the service's older copy, unless they were laid over it.
    const isUnsent = stored && isUnsynced(stored) && syncStatus !== SyncStatus.UPDATED;
    if (newer.has(task.id ?? 0) || isUnsent || (stored && tasksAreEqual(stored, task))) return null;
    return {
      ...taskColumns(task),
      taskId: task.id,
      kid: stored?.kid || task.kid || randomUuid(),
      offlineSyncStatus: syncStatus,
    };
  });

/** Tasks that somebody saved on this device. */
export const localTasksMerge = (now: string): TaskMerge =>
  describeMerge('keep', (task, stored) => {
    if (stored?.offlineSyncStatus === SyncStatus.DELETED) return null;
    const taskId = task.id ?? stored?.taskId ?? null;
    return {
      ...taskColumns(task),
      ...(!taskId && { creationDate: now, modificationDate: now }),
      taskId,
      kid: stored?.kid || task.kid || randomUuid(),
      offlineSyncStatus: taskId ? SyncStatus.UPDATED : SyncStatus.CREATED,
    };
  });
