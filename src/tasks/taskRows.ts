import type { Task } from '../database/models/Task';
import { findRecord } from '../database/recordHelpers';
import type { TableName } from '../database/recordTypes';
import type { SyncStatus } from '../database/syncStatus';
import type { TaskField } from './taskChanges';
import type { TaskEntry } from './taskTypes';

/** The row with this local id; null without an id, or if the row is gone. */
export const findRelated = async <Name extends TableName>(tableName: Name, id?: string | null) =>
  id ? findRecord({ tableName, id }).catch(() => null) : null;

type WholeTask = TaskEntry & Required<Pick<TaskEntry, Exclude<TaskField, 'contact' | 'user'>>>;

/** Reads a whole task, so that changing one field doesn't lose the others. */
export async function readTask(row: Task): Promise<WholeTask> {
  const [contact, user] = await Promise.all([
    findRelated('Contacts', row.contactId),
    findRelated('Users', row.userId),
  ]);
  const { kid, completed, description, dueDate, priority, remindTime, title, type, url } = row;
  return {
    id: row.taskId,
    kid,
    completed,
    completionDate: row.completionDate || null,
    creationDate: row.creationDate || null,
    modificationDate: row.modificationDate || null,
    description,
    dueDate,
    priority,
    remindTime,
    title,
    type,
    url,
    syncStatus: row.offlineSyncStatus as SyncStatus | null,
    // `id` is undefined if the contact's row is gone, and null until the contact has been uploaded.
    ...(row.contactId && { contact: { id: contact?.contactId, localId: row.contactId } }),
    ...(row.userId && { user: { id: user?.userId }, userId: user?.userId }),
  };
}

const isSame = (left: unknown, right: unknown): boolean => (left ?? null) === (right ?? null);

/** Whether merging the service's copy would change nothing. */
export const tasksAreEqual = (row: Task, task: TaskEntry): boolean =>
  (['modificationDate', 'completed', 'title', 'description'] as const).every((field) =>
    isSame(row[field], task[field]),
  ) &&
  !task.contact &&
  (!row.userId || !task.user?.id);
