import { refusalOf, requireField, requireNoErrors, ResponseError } from '../api/requireField';
import { VTGraphQL } from '../api/VTGraphQL';
import type { Task } from '../database/models/Task';
import { SyncStatus } from '../database/syncStatus';
import type { Schema } from '../generated/operations.generated';
import { enqueueForRecord } from '../sync/enqueueForRecord';
import { SentMeanwhile } from '../sync/SentMeanwhile';
import { logError } from '../utils/logError';
import { pendingTaskUploads } from './pendingTaskUploads';
import { reportDeletedTask } from './reportRefusals';
import { changedFields } from './taskChanges';
import { deleteTaskMutation, taskListQuery, updateOrCreateTaskMutation } from './tasks.graphql';
import { readTask } from './taskRows';
import { readableDueDate } from './taskSections';
import {
  deleteTask as deleteStoredTask,
  getTaskById,
  giveUpChanges,
  isUnassigningStickyField,
  mergeRemoteTasks,
  mergeTaskList,
  recordChangesSince,
  storeUploadedTask,
} from './tasksWriter';
import type { TaskEntry } from './taskTypes';

/** The tasks uploaded from this device during a fetch. */
const sentTasks = new SentMeanwhile();

async function requestTasks(): Promise<Schema['Task'][]> {
  const response = await VTGraphQL.query({
    query: taskListQuery,
    fetchPolicy: 'no-cache',
    // In a batch, the other requests would wait for the whole list.
    context: { important: true },
  });
  return requireField({ data: requireField(response, 'taskList') }, 'tasks');
}

/** Brings the table in line with the service's list of tasks. */
export const getRemoteTasks = (): Promise<void> =>
  sentTasks.during(async (newer) => mergeTaskList(await requestTasks(), newer));

/** Fetches some tasks, of which the service has only the whole list. */
export const refreshTasks = (ids: readonly number[]): Promise<void> =>
  sentTasks.during(async (newer) => {
    const tasks = await requestTasks();
    await mergeRemoteTasks(tasks.filter(({ id }) => ids.includes(id) && !newer.has(id)));
  });

/** The service takes the assigned user by the id alone. */
export const transformTargetTaskToSourceTask = ({ user, ...task }: TaskEntry) => ({
  ...task,
  userId: user?.id ?? null,
});

function toInput(task: TaskEntry): Schema['TaskInput'] {
  const {
    kid: _kid,
    syncStatus: _syncStatus,
    creationDate: _creationDate,
    modificationDate: _modificationDate,
    contact,
    dueDate,
    ...fields
  } = transformTargetTaskToSourceTask(task);
  const due = readableDueDate(dueDate);
  return {
    ...fields,
    // A date that can't be read here is left out, so that the service keeps it.
    ...(due ? { dueDate: new Date(due).toISOString() } : dueDate === null && { dueDate }),
    ...(contact && { contact: { id: contact.id } }),
  };
}

/**
 * The service id of a stored task. An earlier upload may have arrived without a response; the task list reveals that.
 */
const findServiceId = async (kid: string, stored: Task): Promise<number | null> =>
  stored.taskId ??
  pendingTaskUploads.findServiceId(kid, async () => {
    await getRemoteTasks();
    return stored.taskId;
  });

type Flags = { isUnassigningContact: boolean; isUnassigningReminder: boolean };

const readFlags = async (task: TaskEntry): Promise<Flags> => ({
  isUnassigningContact: await isUnassigningStickyField(task, 'contact'),
  isUnassigningReminder: await isUnassigningStickyField(task, 'remindTime'),
});

async function send(task: TaskEntry, flags: Flags): Promise<Schema['Task']> {
  const variables = { task: toInput(task), ...flags };
  const response = await VTGraphQL.mutate({ mutation: updateOrCreateTaskMutation, variables });
  const saved = requireField(response, 'updateOrCreateTask');
  sentTasks.note(saved.id);
  return saved;
}

/** Ends a change that the service did not make: fails, unless somebody else has deleted the task meanwhile. */
async function settleFailure(kid: string, error: unknown): Promise<void> {
  // The list tells, and removes a deleted task.
  if (refusalOf(error) || error instanceof ResponseError)
    await getRemoteTasks().catch((reason) => logError('Unable to look for a refused task', reason));
  if (await getTaskById(kid, 'kid')) throw error;
}

/** Sends a task that the service doesn't have. */
async function sendNew(task: TaskEntry, kid: string, flags: Flags): Promise<Schema['Task']> {
  await recordChangesSince({ ...task, kid });
  return pendingTaskUploads.send(kid, task, () => send(task, flags));
}

async function upload(task: TaskEntry, kid: string, flags: Flags): Promise<void> {
  const stored = await getTaskById(kid, 'kid');
  const status = stored?.offlineSyncStatus;
  // Already uploaded by another push, or deleted, since this push read it.
  if (!stored || status === SyncStatus.SYNCED || status === SyncStatus.DELETED) return;
  const hasWaited = await pendingTaskUploads.untilUpdated(kid);
  if (hasWaited) await getRemoteTasks();
  const id = task.id ?? (await findServiceId(kid, stored));
  if (stored.offlineSyncStatus === SyncStatus.DELETED) return;
  // A task that has got its id only now, or had to wait, may have been changed at the service since it was read, and may
  // have lost a contact or reminder here.
  const current = id && (hasWaited || !task.id) ? await readTask(stored) : task;
  const currentFlags = current === task ? flags : await readFlags(current);
  try {
    const saved = await (id
      ? pendingTaskUploads.sendUpdate(kid, () => send(current, currentFlags))
      : sendNew(current, kid, currentFlags));
    await storeUploadedTask(current, saved);
  } catch (error) {
    if (!id) throw error;
    const changes = await changedFields.read(kid);
    if (refusalOf(error) === 'forbidden') await giveUpChanges(kid, SyncStatus.UPDATED);
    await settleFailure(kid, error);
    return reportDeletedTask(current, changes);
  }
  await pendingTaskUploads.remove(kid);
}

/** Sends a task that was saved here, or the few fields of one that is not stored. */
export async function updateOrCreateTask(
  task: TaskEntry,
  isUnassigningContact = false,
  isUnassigningReminder = false,
): Promise<Task['_raw'] | null> {
  const flags = { isUnassigningContact, isUnassigningReminder };
  const { kid } = task;
  if (!kid) {
    await mergeRemoteTasks([await send(task, flags)]);
    return null;
  }
  await enqueueForRecord(`task ${kid}`, () => upload(task, kid, flags));
  return (await getTaskById(kid, 'kid'))?._raw ?? null;
}

async function requestDeletion(id: number, kid: string): Promise<void> {
  try {
    requireNoErrors(await VTGraphQL.mutate({ mutation: deleteTaskMutation, variables: { id } }));
    sentTasks.note(id);
  } catch (error) {
    if (refusalOf(error)) await giveUpChanges(kid, SyncStatus.DELETED);
    await settleFailure(kid, error);
  }
}

/** Deletes the task at the service, then here. */
export const deleteTask = ({ kid = '' }: TaskEntry): Promise<void | null> =>
  enqueueForRecord(`task ${kid}`, async () => {
    const stored = await getTaskById(kid, 'kid');
    if (stored?.offlineSyncStatus !== SyncStatus.DELETED) return;
    const id = await findServiceId(kid, stored);
    if (id) await requestDeletion(id, kid);
    await deleteStoredTask(kid, 'kid');
    await pendingTaskUploads.remove(kid);
    await changedFields.forget(kid);
  });
