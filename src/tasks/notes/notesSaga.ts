/*
 * Turns note actions into requests and reports how they end. Each saga hands requestFlow a pending
 * action, the work and the actions for either outcome; saves and deletions then track the boolean
 * that comes back. A successful write is followed by a fetch for the contact, if it has a service
 * id, so that the table matches the service again.
 */
import { all, call, takeEvery, takeLatest } from 'redux-saga/effects';
import { Analytics } from '../../analytics/Analytics';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import { eventName } from '../../analytics/eventName';
import { requestFlow } from '../../api/requestFlow';
import { SnackbarUtil } from '../../components/overlays/SnackbarUtil';
import { getContactById } from '../../contacts/contactsWriter';
import type { Schema } from '../../generated/operations.generated';
import { translate } from '../../i18n/translate';
import { NoteActions } from './NoteActions';
import { deleteNote, getRemoteNotes, updateOrCreateNote } from './notesGql';
import { replaceNotes } from './notesWriter';
import type { SavedNote } from './noteTypes';

const trackOutcome = (hasSucceeded: boolean, ...name: string[]) =>
  Analytics.trackDev(eventName(...name, hasSucceeded ? AnalyticsEvents.SUCCESS : AnalyticsEvents.FAILURE));

export function* fetchNotesSaga({ contact }: ReturnType<typeof NoteActions.fetch>) {
  yield* requestFlow('fetchNotesSaga', {
    pending: { type: NoteActions.LIST_PENDING },
    // The request and the write are separate effects. A newer fetch that cancels this one during
    // the request keeps replaceNotes from running, so a late response can't displace the newer
    // notes.
    *request() {
      const notes: Schema['Note'][] = yield call(getRemoteNotes, contact.contactId);
      yield call(replaceNotes, notes);
    },
    success: () => ({ type: NoteActions.LIST_REMOTE_SUCCESS }),
    fail: { type: NoteActions.LIST_FAIL, errors: ['error fetching notes from GraphQL'] },
  });
}

export function* updateNoteSaga({ note, onDone }: ReturnType<typeof NoteActions.update>) {
  const { contactId } = note;
  // requestFlow returns only whether it succeeded, so the request leaves its result here. It stays
  // null if the request throws.
  let saved: SavedNote | null = null;
  const hasSucceeded = yield* requestFlow('updateNoteSaga', {
    pending: { type: NoteActions.UPDATE_PENDING, note },
    request: async () => (saved = await updateOrCreateNote(note)),
    success: (updatedNote) => [
      NoteActions.updateSuccess(updatedNote, contactId),
      NoteActions.fetch({ contactId }),
    ],
    fail: { type: NoteActions.UPDATE_FAIL, errors: ['error updating note'] },
  });
  trackOutcome(
    hasSucceeded,
    AnalyticsEvents.NOTES,
    note.id ? AnalyticsEvents.EDIT : AnalyticsEvents.ADD_NOTE,
  );
  // Called after a failure too, with null, because the promise of saveNote settles only through
  // this call.
  onDone?.(saved);
}

export function* deleteNoteSaga({ note }: ReturnType<typeof NoteActions.delete>) {
  const hasSucceeded = yield* requestFlow('deleteNoteSaga', {
    pending: { type: NoteActions.DELETE_PENDING },
    request: async () => {
      // The error is thrown on after the message, so that DELETE_FAIL still follows.
      await deleteNote(note).catch((error) => {
        const action = translate('notesScreen.deleted');
        SnackbarUtil.showSnackbar(translate('notesScreen.snackbarFail', { action }));
        throw error;
      });
      // The note has the contact's local id, but a fetch needs the service's. If there is none,
      // the result is null and no fetch follows.
      return (await getContactById({ id: note.contactId }))?.contactId ?? null;
    },
    success: (contactId) => [
      NoteActions.updateSuccess(undefined, contactId),
      ...(contactId ? [NoteActions.fetch({ contactId })] : []),
    ],
    fail: { type: NoteActions.DELETE_FAIL, errors: ['error deleting note'] },
  });
  trackOutcome(hasSucceeded, AnalyticsEvents.CONTACT_RECORD, AnalyticsEvents.NOTES, AnalyticsEvents.DELETE);
}

export function* notesSaga() {
  // A fetch replaces the stored notes, so only the latest counts. Writes run side by side, since
  // each has an outcome of its own to report.
  yield all([
    takeEvery(NoteActions.DELETE, deleteNoteSaga),
    takeLatest(NoteActions.FETCH, fetchNotesSaga),
    takeEvery(NoteActions.UPDATE, updateNoteSaga),
  ]);
}
