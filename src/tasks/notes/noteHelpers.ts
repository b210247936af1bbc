/*
 * Labels a note, judges whether it was changed or is too long for its row, and asks before a
 * deletion. The deletion itself is only dispatched here; deleteNoteSaga carries it out.
 */
import type { Note } from '../../database/models/Note';
import { confirm } from '../../device/confirm';
import { translate } from '../../i18n/translate';
import { dispatch } from '../../state/access';
import { NoteActions } from './NoteActions';
import { NoteTypes, type DeletedNote } from './noteTypes';

export const EXPANDED_LINES = 10;
const EXPANDED_CHARACTERS = 400;

export function getNoteTitle({ type }: Pick<Note, 'type'>): string {
  if (type === NoteTypes.Appointment) return translate('noteTypes.appointment');
  return translate(type === NoteTypes.Call ? 'noteTypes.call' : 'note');
}

/**
 * Without lastUpdated the result is false, and so it is when both dates are equal.
 */
export const isModified = ({ dateCreated, lastUpdated }: Note): boolean =>
  Boolean(lastUpdated) && lastUpdated !== dateCreated;

/** Whether an expanded row can't show the whole text. */
export const isOversized = (body: string): boolean =>
  body.length > EXPANDED_CHARACTERS || body.split('\n').length > EXPANDED_LINES;

/** Asks, and requests the deletion if the user agrees. Resolves to that answer. */
export async function confirmAndDelete({ id, noteId, contactId }: DeletedNote): Promise<boolean> {
  const isConfirmed = await confirm({
    title: translate('deleteNote'),
    message: translate('deleteNoteDialog'),
  });
  if (isConfirmed) dispatch(NoteActions.delete({ id, noteId, contactId }));
  // True means that the user agreed, not that the note is gone: nothing here waits for the
  // service.
  return isConfirmed;
}
