/*
 * Gives the three note routes the same parameters: it has the app fetch the notes of one contact,
 * then reads the ids from an appointment row that the app has stored.
 */
import { Modals, RouteNames } from '../src/navigation/routes.ts';
import { bakeryOf } from './calling.params.ts';
import type { RouteParams, RunningApp } from './harness/routeWalk.ts';

async function storedNote(app: RunningApp) {
  const [{ contactId }] = bakeryOf(app).notes.values();
  await app.dispatch({ type: 'FETCH_NOTES', contact: { contactId } });
  const note = await app.row('Notes', ({ type }) => type === 'Appointment');
  return { contactId: note.contact_id, noteId: note.id };
}

export const routeParams: RouteParams = {
  [RouteNames.CONTACT_NOTES]: storedNote,
  [RouteNames.CONTACT_NOTE_DETAILS]: storedNote,
  [Modals.EDIT_NOTE]: storedNote,
};
