import type { Note } from '../src/database/models/Note.ts';
import { Modals, RouteNames } from '../src/navigation/routes.ts';
import { bakeryOf } from './calling.params.ts';
import type { Phone } from './harness/Phone.ts';
import type { RouteParams } from './harness/routeParams.ts';

async function storedNote(phone: Phone) {
  const [{ contactId }] = bakeryOf(phone).notes.values();
  phone.store.dispatch({ type: 'FETCH_NOTES', contact: { contactId } });
  const note = await phone.record<Note>('Notes', ({ type }) => type === 'Appointment');
  return { contactId: note.contactId, noteId: note.id };
}

export const routeParams: RouteParams = {
  [RouteNames.CONTACT_NOTES]: storedNote,
  [RouteNames.CONTACT_NOTE_DETAILS]: storedNote,
  [Modals.EDIT_NOTE]: storedNote,
};
