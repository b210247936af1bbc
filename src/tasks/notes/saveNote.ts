import { dispatch } from '../../state/access';
import { NoteActions } from './NoteActions';
import type { NoteEntry, SavedNote } from './noteTypes';

/** Resolves to null if the note could not be saved. Unlike the slice's flags, it never reports another save. */
export const saveNote = (note: NoteEntry): Promise<SavedNote | null> =>
  new Promise((resolve) => dispatch(NoteActions.update(note, resolve)));
