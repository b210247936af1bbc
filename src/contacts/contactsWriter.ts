import { Q, type Model } from '@nozbe/watermelondb';
import type { Observable } from 'rxjs';
import { updateParticipants } from '../conversations/timelinesMerge';
import localDatabase from '../database/localDatabase';
import { mergePage } from '../database/mergePage';
import type { Contact } from '../database/models/Contact';
import { firstPipe, nullOnErrorPipe } from '../database/queryPipes';
import {
  batchDeleteRecord,
  batchDeleteRecords,
  getCollection,
  getExistingRecords,
  getFirstRecord,
  getRecordCount,
  getRecords,
  getRecordsById,
  type Id,
} from '../database/recordHelpers';
import { selectRows } from '../database/selectRows';
import { SyncStatus } from '../database/syncStatus';
import { CONTACT_TABLE_NAME } from '../database/tables/Contact';
import { formatTransactionalPhoneNumber, type WrittenNumber } from '../formatting/transactionalNumber';
import { randomUuid } from '../host/digest';
import { logError } from '../utils/logError';
import type { ContactEntry } from './contactEntries';
import { contactsMerge, isWhole, type DataOrigin } from './contactsMerge';
import { findNumberOwner } from './numberOwners';
import { pendingContactUploads } from './pendingContactUploads';
import { layUnsentOver, recordEdits } from './unsentChanges';

const tableName = CONTACT_TABLE_NAME;

type ById = { id: Id; idField?: string | null };

/** Conversations keep the names of their contacts. The contacts are stored all the same if this fails. */
async function updateConversations(contactIds: Id[]): Promise<void> {
  if (contactIds.length === 0) return;
  await updateParticipants(contactIds).catch((error) => logError('Unable to update participants', error));
}

/**
 * Merges contacts with all that belongs to them in one write, and resolves with their local ids. It rejects when
 * they could not be stored.
 */
export async function mergeContacts(contacts: ContactEntry[], dataOrigin?: DataOrigin): Promise<string[]> {
  const keyed = contacts.map((contact) => ({
    ...contact,
    key: contact.contactId || contact.id || randomUuid(),
  }));
  const prepare = dataOrigin && { local: recordEdits, remote: layUnsentOver }[dataOrigin];
  const stored = await mergePage(
    contactsMerge(dataOrigin),
    async (entries) => prepare?.(keyed, entries) ?? keyed,
  );
  const localIdsOf = (list: typeof keyed) => list.flatMap(({ key }) => stored.get(String(key)) ?? []);
  // What is fetched of a contact on its own, such as its tags, changes no name.
  await updateConversations(
    localIdsOf(keyed.filter((contact) => dataOrigin !== 'remote' || isWhole(contact))),
  );
  return localIdsOf(keyed);
}

/** The same, but a failure is only logged. */
export async function createOrUpdateContacts(
  contacts: ContactEntry[],
  dataOrigin?: DataOrigin,
): Promise<void> {
  if (!dataOrigin) logError('Missing dataOrigin for createOrUpdateContacts. Consider adding one');
  try {
    await mergeContacts(contacts, dataOrigin);
  } catch (error) {
    logError('createOrUpdateContacts', error);
  }
}

/** By a column such as "contactId", or by local id. Null also when the search fails. */
export async function getContactById(request: ById): Promise<Contact | null> {
  try {
    return await getFirstRecord({ ...request, tableName });
  } catch {
    return null;
  }
}

export function getObservableContactById({ id, idField }: ById): Observable<Contact | null> {
  if (!idField) return getCollection(tableName).findAndObserve(String(id)).pipe(nullOnErrorPipe);
  return getRecordsById({ id, idField, tableName }).observe().pipe(firstPipe);
}

export const getContactByPhoneNumber = ({ phoneNumber }: { phoneNumber: WrittenNumber }) =>
  findNumberOwner(formatTransactionalPhoneNumber(phoneNumber), { orDeleted: true });

export const getContacts = async (): Promise<Contact[]> => getRecords({ tableName }).fetch();

/**
 * The service's ids alone: an account may have many thousand contacts. A contact that was never uploaded gives null.
 */
async function selectContactIds(condition: string, status: string): Promise<(number | null)[]> {
  const rows = await selectRows<{ contactId: number | null }>(
    tableName,
    `select "contactId" from "${tableName}" where "offlineSyncStatus" ${condition} ? and "_status" is not 'deleted'`,
    [status],
  );
  return rows.map(({ contactId }) => contactId);
}

export const getContactIds = () => selectContactIds('is not', SyncStatus.DELETED);

/** Of the contacts whose changes wait for their upload. */
export const getEditedContactIds = () => selectContactIds('is', SyncStatus.UPDATED);

export const getContactsCount = (): Promise<number> =>
  getRecordCount({ tableName, queries: [Q.where('offlineSyncStatus', Q.notEq(SyncStatus.DELETED))] });

export const getUnsyncedContacts = async (): Promise<Contact[]> =>
  getRecords({ tableName, queries: [Q.where('offlineSyncStatus', Q.notEq(SyncStatus.SYNCED))] }).fetch();

/** Hides contacts. Rows that the service may know stay until it has deleted them. */
export async function softDeleteContacts({ ids }: { ids: string[] }): Promise<void> {
  const remove = async (contact: Contact): Promise<() => Model> => {
    const isKnown =
      contact.contactId !== null || (await pendingContactUploads.read(contact.id)) !== undefined;
    if (!isKnown) return () => contact.prepareDestroyPermanently();
    return () =>
      contact.prepareUpdate((row) => {
        row.offlineSyncStatus = SyncStatus.DELETED;
      });
  };
  await localDatabase.write(async () => {
    const removals = await Promise.all((await getExistingRecords({ tableName, ids })).map(remove));
    await localDatabase.batch(removals.map((prepare) => prepare()));
  }, 'batchSoftDeleteContacts');
  await updateConversations(ids);
}

export const deleteContact = (request: ById) => batchDeleteRecord({ ...request, action: true, tableName });

/** By local id, or by the service's. */
export async function deleteContactsById(request: {
  ids?: Id[];
  queryByContactId?: boolean;
}): Promise<Model[]> {
  const { ids, queryByContactId = false } = request;
  if (!ids?.length) {
    logError('No ids provided to delete from the database');
    return [];
  }
  const idField = queryByContactId ? 'contactId' : null;
  const deleted = await batchDeleteRecords({ ids, idField, action: true, tableName });
  await updateConversations(ids);
  return deleted;
}
