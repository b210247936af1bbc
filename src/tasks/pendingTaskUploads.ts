import { pendingUploadsFor, type PendingUpload } from '../database/pendingUploads';
import type { TaskEntry } from './taskTypes';

const fingerprint = ({ title, description, dueDate, contact, user, userId }: TaskEntry): string =>
  JSON.stringify([
    title?.trim() ?? '',
    description?.trim() ?? '',
    dueDate ? new Date(dueDate).getTime() : null,
    contact?.id ?? null,
    (user ? user.id : userId) ?? null,
  ]);

/** By `kid`. */
export const pendingTaskUploads = pendingUploadsFor('task', fingerprint);

/** Whether a task from the service matches an upload that got no response. */
export const hasArrivedAs = (note: PendingUpload, task: TaskEntry): boolean =>
  (task.creationDate ?? '') >= note.earliestArrival && fingerprint(task) === note.fingerprint;
