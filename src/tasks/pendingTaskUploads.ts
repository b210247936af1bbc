import { pendingUploadsFor, type PendingUpload } from '../database/pendingUploads';
import type { TaskEntry } from './taskTypes';

const contentOf = ({ title, description, dueDate, contact, user, userId }: TaskEntry) => [
  title?.trim() ?? '',
  contact?.id ?? null,
  description?.trim() ?? '',
  dueDate ? new Date(dueDate).getTime() : null,
  (user ? user.id : userId) ?? null,
];

const fingerprint = (task: TaskEntry): string => JSON.stringify(contentOf(task));

/** By `kid`. */
export const pendingTaskUploads = pendingUploadsFor('task', fingerprint);

const canHaveCreated = (note: PendingUpload, { creationDate }: TaskEntry): boolean =>
  (creationDate ?? '') >= note.earliestArrival;

/** Whether a task from the service matches an upload that got no response. */
export const hasArrivedAs = (note: PendingUpload, task: TaskEntry): boolean =>
  canHaveCreated(note, task) && fingerprint(task) === note.fingerprint;

/** Where `contentOf` has the description and the due date. */
const DETAILS = [2, 3];

/**
 * The same for a task that a colleague has changed since. Only its description or its due date may differ: a duplicate is
 * better than a task that is taken for another one and lost.
 */
export function hasArrivedAndChanged(note: PendingUpload, task: TaskEntry): boolean {
  if (!canHaveCreated(note, task) || task.modificationDate === task.creationDate) return false;
  const sent = JSON.parse(note.fingerprint) as ReturnType<typeof contentOf>;
  const differing = contentOf(task).flatMap((value, index) => (value === sent[index] ? [] : index));
  return differing.length === 1 && DETAILS.includes(differing[0]);
}
