/*
 * Connects the note routes to their screens and builds the headers from the route params. The
 * list's button opens the editor with a contactId alone, while the details' button adds the
 * noteId. That difference decides whether the editor is titled as adding or editing.
 */
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import { translate, type TextKey } from '../../i18n/translate';
import { displayNameHeader } from '../../navigation/headers/Header.component';
import HeaderButton from '../../navigation/headers/HeaderButton.component';
import { Modals, RouteNames } from '../../navigation/routes';
import {
  backArrow,
  cancelButton,
  modalEntry,
  paramOptions,
  saveOrDoneButton,
  type HeaderParams,
  type ScreenEntry,
} from '../../navigation/screenEntry.component';
import { ConnectedContactNotes } from './ContactNotes.container';
import { ConnectedEditNote } from './EditNote.container';
import { ConnectedNoteDetails } from './NoteDetails.container';
import { NoteTypes } from './noteTypes';

/**
 * The routes share this type, but each reads a part of it here: the list contactId and
 * displayName, the details contactId and noteId, the editor noteId and noteType.
 */
interface Params extends HeaderParams {
  contactId?: string;
  displayName?: string;
  noteId?: string;
  noteType?: string;
}

/**
 * The noteId is checked first, so an existing appointment note also gets 'editNoteTitle'. With
 * neither param the key is 'addNoteTitle'.
 */
function editorTitle({ noteId, noteType }: Params): TextKey {
  if (noteId) return 'editNoteTitle';
  return noteType === NoteTypes.Appointment ? 'appointmentNoteTitle' : 'addNoteTitle';
}

export const EditNoteModal = modalEntry<Params>(
  Modals.EDIT_NOTE,
  () => ConnectedEditNote,
  (params) => ({
    title: translate(editorTitle(params)),
    left: cancelButton(),
    right: { ...saveOrDoneButton(params), testID: 'Add a Note Done button' },
  }),
);

export const ContactNotesEntry: ScreenEntry = {
  name: RouteNames.CONTACT_NOTES,
  // The container is read when this is called, not while the module loads.
  getComponent: () => ConnectedContactNotes,
  options: paramOptions<Params>(({ contactId, displayName }) => ({
    ...displayNameHeader({ displayName, title: translate('notes') }),
    // No noteId is passed on, so the editor opens with the title for a new note.
    headerRight: () => (
      <HeaderButton
        accessibilityLabel={translate('addNoteTitle')}
        navigateTo={Modals.EDIT_NOTE}
        position="right"
        propsForNextRoute={{ contactId }}
        trackId={AnalyticsEvents.ADD_NOTE}
        trackMeta={{ source: `${AnalyticsEvents.CONTACT} ${AnalyticsEvents.NOTES}` }}
        type="add-button"
      />
    ),
  })),
};

export const ContactNoteDetailsEntry: ScreenEntry = {
  name: RouteNames.CONTACT_NOTE_DETAILS,
  getComponent: () => ConnectedNoteDetails,
  options: paramOptions<Params>(({ contactId, noteId }) => ({
    title: translate('noteDetails'),
    headerLeft: () => <HeaderButton {...backArrow()} />,
    // The noteId must go along here, or the editor would be titled as if a note were added.
    headerRight: () => (
      <HeaderButton
        navigateTo={Modals.EDIT_NOTE}
        position="right"
        propsForNextRoute={{ contactId, noteId }}
        text={translate('edit')}
        trackId={AnalyticsEvents.EDIT_NOTE}
        trackMeta={{ source: AnalyticsEvents.NOTE_DETAILS }}
        type="text"
      />
    ),
  })),
};
