import localDatabase from '../database/localDatabase';
import type { Entries } from '../database/writeStatements';
import type { TaskEntry } from './taskTypes';

const PREFIX = 'task-changes-';

/** The fields of a task that can be changed on the phone, each in a form that can be compared. */
const FIELDS = {
  completed: ({ completed }) => completed || null,
  completionDate: ({ completionDate }) => completionDate,
  contact: ({ contact }) => contact?.localId ?? contact?.id,
  description: ({ description }) => description || null,
  dueDate: ({ dueDate }) => (dueDate instanceof Date ? dueDate.toISOString() : dueDate),
  priority: ({ priority }) => priority,
  remindTime: ({ remindTime }) => remindTime,
  title: ({ title }) => title || null,
  type: ({ type }) => type || null,
  url: ({ url }) => url || null,
  user: ({ user, userId }) => (user ? user.id : userId),
} satisfies Partial<Record<keyof TaskEntry, (task: TaskEntry) => unknown>>;

export type TaskField = keyof typeof FIELDS;

/** The names of the fields in which the tasks differ. */
export const diffTasks = (before: TaskEntry, after: TaskEntry): TaskField[] =>
  (Object.keys(FIELDS) as TaskField[]).filter(
    (name) => (FIELDS[name](before) ?? null) !== (FIELDS[name](after) ?? null),
  );

/** Lays the named fields of `changed` over another copy of the task. */
export const layOver = <Copy extends TaskEntry>(
  copy: Copy,
  changed: TaskEntry,
  names: readonly TaskField[],
): Copy => ({
  ...copy,
  ...Object.fromEntries(names.map((name) => [name, changed[name] ?? null])),
  ...(names.includes('user') && { userId: changed.userId }),
});

/**
 * The fields that were changed since the service last had the task, or may have got it. An unsent task without an entry
 * is new; all of it counts as changed.
 */
export const changedFields = {
  readAll: (): Promise<Map<string, TaskField[]>> => localDatabase.readEntries(PREFIX),
  read: (kid: string): Promise<TaskField[] | undefined> => localDatabase.localStorage.get(PREFIX + kid),
  /** The entry, to be written with the row. Without names it goes. */
  entry: (kid: string, names?: TaskField[]): Entries => ({ [PREFIX + kid]: names }),
  forget: (kid: string): Promise<void> => localDatabase.localStorage.remove(PREFIX + kid),
};
