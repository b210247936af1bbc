import { createOnce } from '../../api/createOnce';
import { requireField, requireSuccess } from '../../api/requireField';
import { VTGraphQL } from '../../api/VTGraphQL';
import { selectColumn } from '../../database/selectRows';
import type { Schema } from '../../generated/operations.generated';
import { randomUuid } from '../../host/digest';
import { findRelated } from '../taskRows';
import { deleteNoteMutation, noteListQuery, updateOrCreateNoteMutation } from './notes.graphql';
import { createOrUpdateNotes, deleteStoredNote } from './notesWriter';
import type { DeletedNote, NoteEntry, SavedNote } from './noteTypes';

/** Doesn't write to the database, so that a cancelled fetch changes nothing. */
export async function getRemoteNotes(contactId: number | null): Promise<Schema['Note'][]> {
  const response = await VTGraphQL.query({
    query: noteListQuery,
    variables: { contactId },
    fetchPolicy: 'no-cache',
  });
  return requireField({ data: requireField(response, 'noteList') }, 'notes');
}

/** Adds the notes of a contact to the stored ones, which another contact's fetch had replaced them with. */
export async function fetchNotesAgain(localContactId: string | undefined): Promise<void> {
  const contact = await findRelated('Contacts', localContactId);
  if (contact?.contactId) await createOrUpdateNotes(await getRemoteNotes(contact.contactId));
}

async function sendNote(note: Schema['NoteInput']): Promise<Schema['Note']> {
  const response = await VTGraphQL.mutate({ mutation: updateOrCreateNoteMutation, variables: { note } });
  return requireField(response, 'updateOrCreateNote');
}

const createNote = (note: Schema['NoteInput'], kid: string): Promise<Schema['Note']> => {
  const isSame = ({ body }: Schema['Note']) => body?.trim() === note.body?.trim();
  return createOnce({
    key: kid,
    readKnown: () => selectColumn('Notes', 'noteId'),
    create: async (arrived) =>
      arrived && isSame(arrived) ? arrived : sendNote({ ...note, id: arrived?.id ?? null }),
    find: async (isNew) =>
      (await getRemoteNotes(note.contactId ?? null)).find(
        (stored) => isSame(stored) && isNew(stored.dateCreated, stored.id),
      ),
  });
};

/** Whether a colleague has deleted the note, or a lost response did. Without a response nobody knows. */
async function isDeleted(id: number, contactId: number | null): Promise<boolean> {
  const notes = await getRemoteNotes(contactId).catch(() => null);
  return notes !== null && notes.every((note) => note.id !== id);
}

/** A note that was deleted while it was edited is created again. */
async function changeNote(id: number, note: Schema['NoteInput'], kid: string): Promise<Schema['Note']> {
  try {
    return await sendNote(note);
  } catch (error) {
    if (await isDeleted(id, note.contactId ?? null)) return createNote({ ...note, id: null }, kid);
    throw error;
  }
}

export async function updateOrCreateNote({
  user,
  kid = randomUuid(),
  ...entry
}: NoteEntry): Promise<SavedNote> {
  // The service would store the note without a contact.
  if (!entry.contactId) throw new Error('The contact of the note has not been uploaded yet');
  const note = { ...entry, userId: entry.userId ?? user?.id ?? 0 };
  const saved = await (note.id ? changeNote(note.id, note, kid) : createNote(note, kid));
  const id = (await createOrUpdateNotes([saved])).get(String(saved.id));
  if (!id) throw new Error('The saved note has no id');
  return { id };
}

async function requestDeletion(noteId: number): Promise<void> {
  const response = await VTGraphQL.mutate({ mutation: deleteNoteMutation, variables: { id: noteId } });
  requireSuccess(response, 'deleteNote');
}

export async function deleteNote({ id, noteId, contactId }: DeletedNote): Promise<void> {
  try {
    await requestDeletion(noteId);
  } catch (error) {
    // The note may be gone all the same: the response was lost, or a colleague has deleted it.
    const contact = await findRelated('Contacts', contactId);
    if (!contact || !(await isDeleted(noteId, contact.contactId))) throw error;
  }
  await deleteStoredNote(id);
}
