import type { DeletedNote, NoteEntry, SavedNote } from './noteTypes';

const types = {
  DELETE: 'DELETE_NOTE',
  DELETE_FAIL: 'DELETE_NOTE_FAIL',
  DELETE_PENDING: 'DELETE_NOTE_PENDING',
  FETCH: 'FETCH_NOTES',
  LIST: 'LIST_NOTES',
  LIST_FAIL: 'LIST_NOTES_FAIL',
  LIST_LOCAL_SUCCESS: 'LIST_NOTES_LOCAL_SUCCESS',
  LIST_PENDING: 'LIST_NOTES_PENDING',
  LIST_REMOTE_SUCCESS: 'LIST_NOTES_REMOTE_SUCCESS',
  UPDATE: 'UPDATE_NOTE',
  UPDATE_FAIL: 'UPDATE_NOTE_FAIL',
  UPDATE_PENDING: 'UPDATE_NOTES_PENDING',
  UPDATE_SUCCESS: 'UPDATE_NOTES_SUCCESS',
} as const;

export const NoteActions = {
  ...types,
  delete: (note: DeletedNote) => ({ type: types.DELETE, note }),
  /** `contactId` is the service's id, here and in `updateSuccess`. */
  fetch: (contact: { contactId: number | null }) => ({ type: types.FETCH, contact }),
  list: (contact: { contactId: number | null }) => ({ type: types.LIST, contact }),
  /** `onDone` gets the outcome of this save: the stored note, or null after a failure. */
  update: (note: NoteEntry, onDone?: (saved: SavedNote | null) => void) => ({
    type: types.UPDATE,
    note,
    onDone,
  }),
  updateSuccess: (updatedNote: SavedNote | undefined, contactId: number | null) => ({
    type: types.UPDATE_SUCCESS,
    updatedNote,
    contactId,
  }),
};
