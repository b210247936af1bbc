/*
 * Declares the editor modal and two stack entries for notes, all of which render
 * PlaceholderScreen. Only the modal builds a header here, with its title and its save button both
 * derived from the route params.
 */
import type { TextKey } from '../../i18n/translate';
import { translate } from '../../i18n/translate';
import { PlaceholderScreen } from '../../navigation/Placeholder.screen';
import { Modals, RouteNames } from '../../navigation/routes';
import {
  cancelButton,
  modalEntry,
  saveButton,
  stackEntry,
  type HeaderParams,
} from '../../navigation/screenEntry.component';

interface Params extends HeaderParams {
  noteId?: string;
  noteType?: string;
}

/**
 * A noteId wins over noteType: with noteId '5' and noteType 'Appointment' the key is
 * 'editNoteTitle'.
 */
function noteTitle({ noteId, noteType }: Params): TextKey {
  if (noteId) return 'editNoteTitle';
  return noteType === 'Appointment' ? 'appointmentNoteTitle' : 'addNoteTitle';
}

export const EditNoteModal = modalEntry<Params>(
  Modals.EDIT_NOTE,
  () => PlaceholderScreen,
  (params) => ({
    title: translate(noteTitle(params)),
    left: cancelButton(),
    right: saveButton(params),
  }),
);

export const ContactNotesEntry = stackEntry(RouteNames.CONTACT_NOTES, () => PlaceholderScreen);
export const ContactNoteDetailsEntry = stackEntry(RouteNames.CONTACT_NOTE_DETAILS, () => PlaceholderScreen);
