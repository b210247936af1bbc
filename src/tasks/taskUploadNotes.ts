import { earliestArrival, uploadNotesFor, type UploadNote } from '../database/uploadNotes';
import type { TaskEntry } from './taskTypes';

const printOf = ({ title, description, dueDate, contact, user, userId }: TaskEntry): string =>
  JSON.stringify([
    title?.trim() ?? '',
    description?.trim() ?? '',
    dueDate ? new Date(dueDate).getTime() : null,
    contact?.id ?? null,
    (user ? user.id : userId) ?? null,
  ]);

/** By `kid`. */
export const taskUploadNotes = uploadNotesFor('task', printOf);

/** Whether a task of the service is the one that was sent without an answer. */
export const hasArrivedAs = (note: UploadNote, task: TaskEntry): boolean =>
  (task.creationDate ?? '') >= earliestArrival(note) && printOf(task) === note.print;
