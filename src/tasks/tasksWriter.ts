import { Q } from '@nozbe/watermelondb';
import equal from 'fast-deep-equal';
import localDatabase from '../database/localDatabase';
import { mergePage } from '../database/mergePage';
import type { Task } from '../database/models/Task';
import { getExistingRecords, getFirstRecord, getRecords, type Id } from '../database/recordHelpers';
import { isUnsynced, SyncStatus } from '../database/syncStatus';
import { TASK_TABLE_NAME } from '../database/tables/Task';
import type { Entries } from '../database/writeStatements';
import { logError } from '../utils/logError';
import { hasArrivedAndChanged, hasArrivedAs, pendingTaskUploads } from './pendingTaskUploads';
import { changedFields, diffTasks, layOver } from './taskChanges';
import { readTask } from './taskRows';
import { localTasksMerge, remoteTasksMerge, taskColumns, type KeyedTask } from './tasksMerge';
import type { TaskEntry } from './taskTypes';

const tableName = TASK_TABLE_NAME;

/** A task as the service gives it. */
export type RemoteTask = TaskEntry & { id: number };

const getTasksByKid = async (kids: string[]): Promise<Task[]> =>
  getRecords({ tableName, queries: [Q.where('kid', Q.oneOf(kids))] }).fetch();

/** By the service's id, or by another column such as "kid". */
export async function getTaskById(value: Id, field = 'taskId'): Promise<Task | null> {
  if (value === null || value === undefined || value === '') return null;
  const id = field === 'taskId' ? Number.parseInt(String(value), 10) : value;
  return getFirstRecord({ id, idField: field, tableName });
}

export async function getUnsyncedTasks(): Promise<TaskEntry[]> {
  const queries = [Q.where('offlineSyncStatus', Q.notEq(SyncStatus.SYNCED))];
  return Promise.all((await getRecords({ tableName, queries }).fetch()).map(readTask));
}

/** The stored task with what the user changed, which is recorded for the upload. */
async function editRow(row: Task, { opened, ...task }: TaskEntry, entries: Entries): Promise<KeyedTask[]> {
  const stored = await readTask(row);
  const names = diffTasks(opened ?? stored, task);
  if (names.length === 0) return [];
  const unsent = isUnsynced(row) ? await changedFields.read(row.kid) : [];
  if (unsent) Object.assign(entries, changedFields.entry(row.kid, [...new Set([...unsent, ...names])]));
  return [{ ...layOver(stored, task, names), key: row.id }];
}

/** Stores what somebody saved on this device. It rejects when it could not be stored. */
export async function saveTasks(tasks: TaskEntry[]): Promise<void> {
  await mergePage(localTasksMerge(new Date().toISOString()), async (entries) => {
    const rows = await getTasksByKid(tasks.flatMap(({ kid }) => kid ?? []));
    const keyed = tasks.map((task, index) => {
      const row = rows.find(({ kid }) => kid === task.kid);
      // A new task has no row that its key could find; numbered keys keep several of them apart.
      return row ? editRow(row, task, entries) : [{ ...task, key: task.id || `new ${index}` }];
    });
    return (await Promise.all(keyed)).flat();
  });
}

/** Lays unsent changes over tasks from the service. To be called within the write that stores them. */
async function layUnsentOver(tasks: readonly RemoteTask[]): Promise<RemoteTask[]> {
  const unsent = await changedFields.readAll();
  const rows = new Map((await getTasksByKid([...unsent.keys()])).map((row) => [row.taskId, row]));
  const laid = tasks.map(async (task) => {
    const row = rows.get(task.id);
    if (row?.offlineSyncStatus !== SyncStatus.UPDATED) return task;
    const merged = layOver(task, await readTask(row), unsent.get(row.kid)!);
    return { ...merged, syncStatus: SyncStatus.UPDATED };
  });
  return Promise.all(laid);
}

/** Links rows whose upload got no response to the tasks that arrived, before the merge would create duplicates. */
async function linkArrivedTasks(tasks: RemoteTask[]): Promise<void> {
  await localDatabase.write(async () => {
    const waiting = await getRecords({ tableName, queries: [Q.where('taskId', null)] }).fetch();
    const notes = await Promise.all(waiting.map(({ kid }) => pendingTaskUploads.read(kid)));
    if (!notes.some(Boolean)) return;
    const ids = tasks.map(({ id }) => id);
    const stored = await getExistingRecords({ tableName, idField: 'taskId', ids });
    const known = new Set(stored.map(({ taskId }) => taskId));
    const links = new Map<Task, number>();
    // A changed task must not take the place of an unchanged one.
    for (const matches of [hasArrivedAs, hasArrivedAndChanged]) {
      for (const [index, row] of waiting.entries()) {
        const note = notes[index];
        if (!note || links.has(row)) continue;
        if (matches === hasArrivedAndChanged && pendingTaskUploads.isRunning(row.kid)) continue;
        const arrived = tasks.find((task) => !known.has(task.id) && matches(note, task));
        if (!arrived) continue;
        known.add(arrived.id);
        links.set(row, arrived.id);
      }
    }
    const changes = [...links].map(([row, id]) =>
      row.prepareUpdate(() => {
        row.taskId = id;
        if (row.offlineSyncStatus === SyncStatus.CREATED) row.offlineSyncStatus = SyncStatus.UPDATED;
      }),
    );
    await localDatabase.batch(changes);
  }, 'linkArrivedTasks');
}

/** Merges single tasks from the service. */
export async function mergeRemoteTasks(tasks: RemoteTask[]): Promise<void> {
  await Promise.all([linkArrivedTasks(tasks), mergePage(remoteTasksMerge(), () => layUnsentOver(tasks))]);
}

/**
 * Merges the service's whole list and deletes the rows that it lacks. `newer` are the ids that were uploaded or
 * deleted during the request; the response may be outdated for them.
 */
export async function mergeTaskList(tasks: RemoteTask[], newer: ReadonlySet<number>): Promise<void> {
  const listed = [...tasks.filter(({ id }) => !newer.has(id)), ...[...newer].map((id) => ({ id }))];
  // Queue both writes together, so that an account change can only reset the tables after them.
  await Promise.all([
    linkArrivedTasks(tasks),
    mergePage(remoteTasksMerge(newer), () => layUnsentOver(listed), { missing: 'markAsDeleted' }),
  ]);
}

/**
 * Records what the stored task has that this copy lacks. To be called before a new task is sent, so that what others
 * change in it since is not taken back if its response is lost.
 */
export async function recordChangesSince(sent: TaskEntry & { kid: string }): Promise<void> {
  await localDatabase.write(async () => {
    const row = await getTaskById(sent.kid, 'kid');
    if (!row) return;
    const changes = diffTasks(sent, await readTask(row));
    await localDatabase.setEntries(changedFields.entry(row.kid, changes));
  }, 'recordChangesSince');
}

/** Marks the task as synced. If it was changed since it was sent, it stays due for upload. */
export async function storeUploadedTask(sent: TaskEntry, saved: RemoteTask): Promise<void> {
  const link = localDatabase.write(async () => {
    const row = await getTaskById(sent.kid, 'kid');
    if (!row) return;
    const sameId = await getExistingRecords({ tableName, idField: 'taskId', ids: [saved.id] });
    const { id, syncStatus } = sent;
    const isCurrent = equal({ ...(await readTask(row)), id, syncStatus }, sent);
    const changes = [
      ...sameId.filter((other) => other.id !== row.id).map((copy) => copy.prepareDestroyPermanently()),
      row.prepareUpdate(() => {
        row.taskId = saved.id;
        if (row.offlineSyncStatus === SyncStatus.DELETED) return;
        row.offlineSyncStatus = isCurrent ? SyncStatus.SYNCED : SyncStatus.UPDATED;
      }),
    ];
    await localDatabase.commit(changes, isCurrent ? changedFields.entry(row.kid) : {});
  }, 'storeUploadedTask');
  const { values, ...merge } = remoteTasksMerge();
  const onlyStored = { ...merge, values: (task: TaskEntry, row: Task | null) => row && values!(task, row) };
  await Promise.all([link, mergePage(onlyStored, [saved])]);
}

/**
 * Gives up an unsent change or deletion. The next list then replaces the row, since the service's copy of it has
 * another `modificationDate`.
 */
export async function giveUpChanges(kid: string, status: SyncStatus): Promise<void> {
  await localDatabase.write(async () => {
    const row = await getTaskById(kid, 'kid');
    if (row?.offlineSyncStatus !== status) return;
    const change = row.prepareUpdate(() => {
      row.offlineSyncStatus = SyncStatus.SYNCED;
      row.modificationDate = null;
    });
    await localDatabase.commit([change], changedFields.entry(kid));
  }, 'giveUpChanges');
}

/** Hides tasks. Their emptied rows have `completed` null and stay until the service has deleted the tasks. */
export async function softDeleteTasks(kids: string[]): Promise<void> {
  await localDatabase.write(async () => {
    const rows = await getTasksByKid(kids);
    const emptied = {
      ...taskColumns({}),
      completed: null,
      user: null,
      offlineSyncStatus: SyncStatus.DELETED,
    };
    await localDatabase.batch(
      rows.map((row) =>
        row.prepareUpdate(() => {
          for (const [column, value] of Object.entries(emptied)) row._setRaw(column, value as string | null);
        }),
      ),
    );
  }, 'softDeleteTasks');
}

/** Removes the rows whose column equals the value; without a column the row of that local id. */
export async function deleteTask(value: Id, field = 'id'): Promise<void> {
  if (!value) {
    logError('Need id to delete task(s)');
    return;
  }
  await localDatabase.write(async () => {
    const rows = await getRecords({ tableName, queries: [Q.where(field, value)] }).fetch();
    await localDatabase.batch(rows.map((row) => row.prepareMarkAsDeleted()));
  }, 'deleteTask');
}

/**
 * Whether saving the task clears the field at the service, which keeps a missing contact or reminder otherwise.
 * The row can't tell: it was changed before the task is sent.
 */
export async function isUnassigningStickyField(
  task: TaskEntry,
  field: 'contact' | 'remindTime',
): Promise<boolean> {
  return (task[field] ?? null) === null && (await getTaskById(task.id)) !== null;
}
