/*
 * Edits an existing note or writes a new one, depending on whether a note was found for the route.
 * The exported component reads the note first and mounts the editor only then, because the editor
 * copies the note and its text into state once. From there the text lives in `noteText` until
 * `save` sends it or the user leaves. Saving and deleting both end in `close`.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { Keyboard } from 'react-native';
import { Analytics } from '../../analytics/Analytics';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import { eventName } from '../../analytics/eventName';
import { SnackbarUtil } from '../../components/overlays/SnackbarUtil';
import type { Note } from '../../database/models/Note';
import { useRecord } from '../../database/useObservable';
import { randomUuid } from '../../host/digest';
import { translate } from '../../i18n/translate';
import { routeParams } from '../../navigation/NavigationParameters.component';
import { useAskBeforeLeaving } from '../../navigation/useAskBeforeLeaving';
import { useHeaderActions } from '../../navigation/useHeaderActions';
import { useCurrentUser } from '../../session/sessionHooks';
import { useRunOnce } from '../../utils/useRunOnce';
import { EditNoteScreen } from './EditNote.screen';
import { confirmAndDelete } from './noteHelpers';
import { saveContactNote } from './saveNote';

interface Params {
  /** Local ids. A new note has no `noteId`. */
  contactId?: string;
  noteId?: string;
  /**
   * Used for a new note, and for a stored one whose own type is empty.
   */
  noteType?: string;
}

function EditNoteContainer({ contactId, noteType, ...props }: Params & { note: Note | null }) {
  const navigation = useNavigation();
  const currentUser = useCurrentUser();
  const { value: contact, hasFailed } = useRecord('Contacts', contactId);
  // A fetch for another contact removes the row. The save must still change this note, and not add one.
  const [note] = useState(props.note);
  // `randomUuid` is passed uncalled, so React runs it once on mount. A second try after a failed
  // save thus sends the same `kid` as the first.
  const [kid] = useState(randomUuid);
  const [noteText, setNoteText] = useState(note?.body ?? '');
  const [isUpdating, setIsUpdating] = useState(false);

  // The user may have left while the request ran: another screen must not be closed for it.
  const close = () => navigation.isFocused() && navigation.goBack();

  // `isUpdating` locks the input and the header action while the request runs. It is released only
  // after a failure, so that the text can be corrected and sent again; after a success the editor
  // closes with it still set. The returned boolean tells `useRunOnce` whether the save succeeded.
  const save = useRunOnce(async () => {
    Keyboard.dismiss();
    setIsUpdating(true);
    Analytics.trackClick(
      `${note ? AnalyticsEvents.EDIT_NOTE : AnalyticsEvents.ADD_NOTE} ${AnalyticsEvents.SUBMIT}`,
    );
    // A null `id` marks a new note. `type` falls back with `||`, so an empty string counts as
    // missing: a stored '' with the route's 'x' gives 'x'.
    const saved = await saveContactNote(contact, {
      id: note?.noteId ?? null,
      kid,
      body: noteText,
      userId: Number(currentUser.id),
      title: note?.title ?? null,
      type: note?.type || noteType || '',
    });
    const outcome = saved ? 'notesScreen.snackbarSuccess' : 'notesScreen.snackbarFail';
    const action = translate(note ? 'notesScreen.updated' : 'notesScreen.added');
    SnackbarUtil.showSnackbar(translate(outcome, { action }));
    if (saved) close();
    else setIsUpdating(false);
    return saved !== null;
  });
  useAskBeforeLeaving({ input: noteText, opened: note?.body });
  // The note can't be saved before its contact has been read.
  const isReading = contact === undefined && !hasFailed;
  // Blocked for an empty text, during a save and until the contact is read. A failed read ends the
  // wait too.
  useHeaderActions({ rightAction: save, disabled: !noteText || isUpdating || isReading });

  // A new note has nothing to delete. A falsy answer from `confirmAndDelete` keeps the editor open
  // with its text.
  const deleteNote = async () => {
    if (!note || !(await confirmAndDelete(note))) return;
    Analytics.trackEvent(
      eventName(AnalyticsEvents.CONTACT_RECORD, AnalyticsEvents.NOTES, AnalyticsEvents.DELETE),
    );
    close();
  };

  return (
    <EditNoteScreen
      deleteNote={deleteNote}
      handleTextChange={setNoteText}
      isUpdating={isUpdating}
      note={note}
      noteText={noteText}
      noteType={noteType}
    />
  );
}

export const ConnectedEditNote = routeParams((params: Params) => {
  const { value: note, hasFailed } = useRecord('Notes', params.noteId);
  // Undefined means the note is still being read. Mounting the editor now would fix its `note`
  // state at null, and the save would then add a note instead of changing this one.
  if (note === undefined && !hasFailed) return null;
  return <EditNoteContainer {...params} note={note ?? null} />;
});
