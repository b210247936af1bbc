/*
 * Finds the note named by the route and its author, and passes both to the details screen,
 * rendering nothing as long as there is no note.
 */
import { useRecord } from '../../database/useObservable';
import { routeParams } from '../../navigation/NavigationParameters.component';
import { useLastingRecord } from '../../navigation/useLastingRecord';
import { handleLinkPress } from '../../notifications/handleLinkPress';
import { NoteDetailsScreen } from './NoteDetails.screen';
import { fetchNotesAgain } from './notesGql';

function NoteDetailsScreenContainer({ contactId, noteId }: { contactId?: string; noteId?: string }) {
  const { value: note } = useLastingRecord('Notes', noteId, {
    idField: 'noteId',
    param: 'noteId',
    fetchAgain: () => fetchNotesAgain(contactId),
  });
  // The default turns undefined into null, so the note is shown at once and its author is filled
  // in when the record arrives.
  const { value: user = null } = useRecord('Users', note?.userId);
  return note ? <NoteDetailsScreen handleLinkPress={handleLinkPress} note={note} user={user} /> : null;
}

export const ConnectedNoteDetails = routeParams(NoteDetailsScreenContainer);
