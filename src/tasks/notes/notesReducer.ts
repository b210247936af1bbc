/*
 * Keeps the progress of note requests, not the notes, which are in the database. Each action gives
 * a patch with just the fields that it changes. Fetches have their own flags, while saves and
 * deletions share the updateNotes ones, so these can't tell two writes at once apart.
 */
import { patchReducer } from '../../state/patchReducer';
import { NoteActions } from './NoteActions';
import type { SavedNote } from './noteTypes';

type Errors = string[] | null;

export interface NotesState {
  notesErrors: Errors;
  notesLoaded: boolean;
  notesLoading: boolean;
  updateNotesErrors: Errors;
  updateNotesLoaded: boolean;
  updateNotesLoading: boolean;
  updatedNote?: SavedNote | null;
}

const initialNotes: NotesState = {
  notesErrors: null,
  notesLoaded: false,
  notesLoading: false,
  updateNotesErrors: null,
  updateNotesLoaded: false,
  updateNotesLoading: false,
};

type Failed = { errors: Errors };

const writing = { updateNotesLoaded: false, updateNotesLoading: true };
const writeFailed = ({ errors }: Failed) => ({
  updateNotesErrors: errors,
  updateNotesLoaded: false,
  updateNotesLoading: false,
});

export const notesReducer = patchReducer<NotesState>(initialNotes, {
  [NoteActions.LIST_PENDING]: () => ({ notesErrors: null, notesLoaded: false, notesLoading: true }),
  [NoteActions.LIST_FAIL]: ({ errors }: Failed) => ({
    notesErrors: errors,
    notesLoaded: false,
    notesLoading: false,
  }),
  [NoteActions.LIST_REMOTE_SUCCESS]: () => ({ notesErrors: null, notesLoaded: true, notesLoading: false }),
  // notesLoading is left out, so a remote fetch that is still running goes on counting as loading.
  [NoteActions.LIST_LOCAL_SUCCESS]: () => ({ notesErrors: null, notesLoaded: true }),
  // Drops the result of the save before, so that it can't be taken for this one's.
  [NoteActions.UPDATE_PENDING]: () => ({ ...writing, updatedNote: null }),
  [NoteActions.UPDATE_FAIL]: (action: Failed) => ({ ...writeFailed(action), updatedNote: null }),
  [NoteActions.UPDATE_SUCCESS]: ({ updatedNote }: Pick<NotesState, 'updatedNote'>) => ({
    updatedNote,
    updateNotesLoaded: true,
    updateNotesLoading: false,
  }),
  // Success has no entry of its own: deleteNoteSaga sends updateSuccess with undefined for the
  // note.
  [NoteActions.DELETE_PENDING]: () => writing,
  [NoteActions.DELETE_FAIL]: writeFailed,
});
