/*
 * Writes the service's notes to the local database through mergePage, which matches rows by noteId
 * and links them to their contact and user. Saving and fetching share one merge description. They
 * differ in the rows that a page doesn't mention: createOrUpdateNotes leaves them, replaceNotes
 * destroys them.
 */
import { mergePage } from '../../database/mergePage';
import type { Merge } from '../../database/merges';
import { batchDeleteRecord } from '../../database/recordHelpers';
import { SyncStatus } from '../../database/syncStatus';
import { CONTACT_TABLE_NAME } from '../../database/tables/Contact';
import { NOTE_TABLE_NAME } from '../../database/tables/Note';
import { USER_TABLE_NAME } from '../../database/tables/Users';
import type { Schema } from '../../generated/operations.generated';
import { randomUuid } from '../../host/digest';

type ServiceNote = Schema['Note'];

const notesMerge: Merge<ServiceNote, 'Notes'> = {
  tableName: NOTE_TABLE_NAME,
  idField: 'noteId',
  keyOf: ({ id }) => id,
  // Null from the service becomes undefined, while an empty string is kept, as ?? passes it
  // through.
  values: (note) => ({
    noteId: note.id,
    body: note.body ?? undefined,
    dateCreated: note.dateCreated ?? undefined,
    lastUpdated: note.lastUpdated ?? undefined,
    title: note.title ?? undefined,
    type: note.type ?? undefined,
  }),
  parents: [
    {
      tableName: CONTACT_TABLE_NAME,
      idField: 'contactId',
      column: 'contact_id',
      idOf: ({ contactId }) => contactId,
      // A note can come before its contact is stored. The contact made for it has a new kid and
      // counts as synced, because the service already knows it.
      whenMissing: (contactId) => ({ contactId, kid: randomUuid(), offlineSyncStatus: SyncStatus.SYNCED }),
    },
    {
      tableName: USER_TABLE_NAME,
      idField: 'userId',
      column: 'user_id',
      idOf: ({ userId }) => userId,
      whenMissing: (userId) => ({ userId }),
    },
  ],
};

/** Resolves with the local ids by the service's. */
export const createOrUpdateNotes = (notes: ServiceNote[]) => mergePage(notesMerge, notes);

/** The table holds the notes of one contact: the one that was fetched last. */
export const replaceNotes = (notes: ServiceNote[]) => mergePage(notesMerge, notes, { missing: 'destroy' });

/**
 * Takes the row's local id, not the noteId.
 */
export const deleteStoredNote = (id: string) =>
  batchDeleteRecord({ id, action: true, tableName: NOTE_TABLE_NAME });
