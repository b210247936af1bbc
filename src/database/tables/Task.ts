/*
 * Declares tasks, indexed by the required text `kid`, while the numeric `taskId` is neither
 * indexed nor required; the creation and completion dates are both required text.
 */
import { defineTable, flag, indexed, number, required, text } from '../columns';

export const TASK_TABLE_NAME = 'Tasks';

export const TaskSchema = defineTable(TASK_TABLE_NAME, {
  taskId: number,
  title: text,
  contact: text,
  description: text,
  type: text,
  priority: number,
  completed: flag,
  url: text,
  dueDate: text,
  creationDate: required(text),
  modificationDate: text,
  completionDate: required(text),
  remindTime: number,
  offlineSyncStatus: text,
  kid: indexed(required(text)),
  user: text,
});
