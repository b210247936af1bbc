import { untilUploaded } from '../../contacts/untilUploaded';
import type { Contact } from '../../database/models/Contact';
import { dispatch } from '../../state/access';
import { NoteActions } from './NoteActions';
import type { NoteEntry, SavedNote } from './noteTypes';

/** Resolves to null if the note could not be saved. Unlike the slice's flags, it never reports another save. */
export const saveNote = (note: NoteEntry): Promise<SavedNote | null> =>
  new Promise((resolve) => dispatch(NoteActions.update(note, resolve)));

/** The same for a stored contact. Until it is uploaded, the service takes no note for it. */
export const saveContactNote = async (
  contact: Contact | null | undefined,
  note: Omit<NoteEntry, 'contactId'>,
): Promise<SavedNote | null> =>
  contact && (await untilUploaded(contact)) ? saveNote({ ...note, contactId: contact.contactId }) : null;
