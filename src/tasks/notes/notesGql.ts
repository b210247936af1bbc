import { requireField } from '../../api/requireField';
import { VTGraphQL } from '../../api/VTGraphQL';
import type { Schema } from '../../generated/operations.generated';
import { deleteNoteMutation, noteListQuery, updateOrCreateNoteMutation } from './notes.graphql';
import { createOrUpdateNotes, deleteStoredNote } from './notesWriter';
import type { DeletedNote, NoteEntry, SavedNote } from './noteTypes';

/** Doesn't write to the database, so that a cancelled fetch changes nothing. */
export async function getRemoteNotes(contactId: number | null): Promise<Schema['Note'][]> {
  const answer = await VTGraphQL.query({
    query: noteListQuery,
    variables: { contactId },
    fetchPolicy: 'no-cache',
  });
  return requireField({ data: requireField(answer, 'noteList') }, 'notes');
}

export async function updateOrCreateNote({ user, ...note }: NoteEntry): Promise<SavedNote> {
  // The service would store the note without a contact.
  if (!note.contactId) throw new Error('The contact of the note has not been uploaded yet');
  const variables = { note: { ...note, userId: note.userId ?? user?.id ?? 0 } };
  const answer = await VTGraphQL.mutate({ mutation: updateOrCreateNoteMutation, variables });
  const saved = requireField(answer, 'updateOrCreateNote');
  const id = (await createOrUpdateNotes([saved])).get(String(saved.id));
  if (!id) throw new Error('The saved note has no id');
  return { id };
}

export async function deleteNote({ id, noteId }: DeletedNote): Promise<void> {
  const answer = await VTGraphQL.mutate({ mutation: deleteNoteMutation, variables: { id: noteId } });
  if (!requireField(answer, 'deleteNote')) throw new Error('The service refused to delete the note');
  await deleteStoredNote(id);
}
