import { useRecord } from '../../database/useObservable';
import { routeParams } from '../../navigation/NavigationParameters.component';
import { handleLinkPress } from '../../notifications/handleLinkPress';
import { NoteDetailsScreen } from './NoteDetails.screen';

function NoteDetailsScreenContainer({ noteId }: { noteId?: string }) {
  const { value: note } = useRecord('Notes', noteId);
  const { value: user = null } = useRecord('Users', note?.userId);
  return note ? <NoteDetailsScreen handleLinkPress={handleLinkPress} note={note} user={user} /> : null;
}

export const ConnectedNoteDetails = routeParams(NoteDetailsScreenContainer);
