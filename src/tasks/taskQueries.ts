/*
 * Builds the task queries: queryTasks puts the conditions that follow from the scope before the
 * caller's own and passes them together to getRecords. A scope without a contactId covers the
 * tasks of all contacts.
 */
import { Q } from '@nozbe/watermelondb';
import type { Clause } from '@nozbe/watermelondb/QueryDescription';
import { getRecords } from '../database/recordHelpers';
import { TASK_TABLE_NAME } from '../database/tables/Task';
import { USER_TABLE_NAME } from '../database/tables/Users';
import type { CurrentUser } from '../state/sessionTypes';

export type TaskScope = {
  /** The local id of the contact whose tasks are meant. */
  contactId?: string | null;
  currentUser?: CurrentUser | null;
};

/** An administrator sees every task, everybody else their own. */
function scopeConditions({ contactId, currentUser }: TaskScope): Clause[] {
  // Only an explicit true counts as administrator, so a null or missing flag still limits the
  // user.
  const isLimited = currentUser?.id && currentUser.permissions.general.isAdmin !== true;
  return [
    ...(contactId ? [Q.where('contact', contactId)] : []),
    ...(isLimited ? [Q.on(USER_TABLE_NAME, 'userId', Number(currentUser.id))] : []),
  ];
}

export const queryTasks = (scope: TaskScope, ...conditions: Clause[]) =>
  getRecords({ tableName: TASK_TABLE_NAME, queries: [...scopeConditions(scope), ...conditions] });
