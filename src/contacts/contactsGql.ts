import equal from 'fast-deep-equal';
import { checkOwner, currentOwner } from '../api/requestOwner';
import { requireField } from '../api/requireField';
import { VTGraphQL } from '../api/VTGraphQL';
import localDatabase from '../database/localDatabase';
import { earliestArrival } from '../database/pendingUploads';
import { getExistingRecords } from '../database/recordHelpers';
import { selectRows } from '../database/selectRows';
import { SyncStatus } from '../database/syncStatus';
import type { Schema } from '../generated/operations.generated';
import { enqueueForRecord } from '../sync/enqueueForRecord';
import { updateContactTags } from '../tags/tagsGql';
import type { ContactIds } from './activity/ActivitySummaryActions';
import type { ActivityEntry, CustomFieldEntry } from './contactEntries';
import {
  activitySummaryQuery,
  customFieldListQuery,
  deleteContactsMutation,
  updateOrCreateContactMutation,
} from './contacts.graphql';
import type { ContactsCursor } from './contactsReducer';
import {
  createOrUpdateContacts,
  deleteContact as deleteStoredContact,
  getContactById,
} from './contactsWriter';
import { createOrUpdateCustomFields } from './customFields/customFieldsWriter';
import { groomContact, type GroomedContact } from './groomContact';
import { readPendingEdits, settlePendingEdits, type PendingEdits } from './localEdits';
import { fingerprint, pendingContactUploads } from './pendingContactUploads';
import { goesOn, PAGE_SIZES, placeAfter, requestPage, sentContacts } from './remoteContacts';

const fetchPolicy = 'no-cache';

/** The service id of a new contact whose earlier upload got no response but did arrive. */
async function findArrived(localId: string): Promise<number | null> {
  const note = await pendingContactUploads.read(localId);
  if (!note) return null;
  const updatedSince = earliestArrival(note);
  let [place, next]: ContactsCursor[] = [{}, {}];
  do {
    place = next;
    const page = requireField(
      await requestPage({ limit: PAGE_SIZES.at(-1)!, updatedSince }, place),
      'ContactListV2',
    );
    const arrived = page.contacts?.find(
      (contact) =>
        (contact.dateCreated ?? '') >= updatedSince &&
        !note.otherIds?.includes(contact.id) &&
        fingerprint(contact) === note.fingerprint,
    );
    if (arrived) return arrived.id;
    next = placeAfter(place, page);
  } while (goesOn(next, place));
  return null;
}

/** The other stored contacts that the service may hold under the same name. */
const readNamesakes = ({ kid, givenName, familyName }: GroomedContact) =>
  selectRows<{ id: string; contactId: number | null }>(
    'Contacts',
    `select "id", "contactId" from "Contacts" where "id" is not ? and ("offlineSyncStatus" is ?
      or (trim(ifnull("givenName", '')) = ? collate nocase and trim(ifnull("familyName", '')) = ? collate nocase))`,
    [kid, SyncStatus.UPDATED, givenName?.trim() ?? '', familyName?.trim() ?? ''],
  );

async function requestCustomFields(contactId?: number | null) {
  const answer = await VTGraphQL.query({
    query: customFieldListQuery,
    variables: { contactId },
    fetchPolicy,
  });
  return requireField(answer, 'customFieldList').customFields;
}

/** The service replaces all custom values with the list that it gets. Without a change none is sent. */
async function customFieldsToSend(contactId: number | null, { customValues }: PendingEdits) {
  if (Object.keys(customValues).length === 0) return undefined;
  return (await requestCustomFields(contactId)).map(({ id, customFieldId, name, type, value, values }) => ({
    id,
    customFieldId,
    name,
    type,
    values,
    value: customValues[customFieldId] ?? value ?? '',
  }));
}

/**
 * Stores the service's id after an upload. The row becomes synced only if it hasn't changed since, and its pending
 * edits are the `sentEdits`.
 */
async function storeUploaded(
  sent: GroomedContact,
  contactId: number,
  sentEdits?: PendingEdits,
): Promise<void> {
  await localDatabase.write(async () => {
    const contact = await getContactById({ id: sent.kid });
    if (!contact) return;
    // A fetch may have stored the new contact before the upload's response arrived.
    const copies = await getExistingRecords({
      tableName: 'Contacts',
      idField: 'contactId',
      ids: [contactId],
    });
    const isSettled = sentEdits !== undefined && (await settlePendingEdits(sent.kid, sentEdits));
    const isCurrent = isSettled && equal({ ...(await groomContact(contact)), id: sent.id }, sent);
    await localDatabase.batch([
      ...copies.filter(({ id }) => id !== contact.id).map((copy) => copy.prepareDestroyPermanently()),
      contact.prepareUpdate((row) => {
        row.contactId = contactId;
        if (row.offlineSyncStatus === SyncStatus.DELETED) return;
        row.offlineSyncStatus = isCurrent ? SyncStatus.SYNCED : SyncStatus.UPDATED;
      }),
    ]);
  }, 'storeUploadedContact');
}

async function upload(contact: GroomedContact): Promise<Schema['Contact'] | null> {
  const { kid, sortingName: _sortingName, ...input } = contact;
  const owner = currentOwner();
  const stored = await getContactById({ id: kid });
  // Already uploaded by another push, or deleted, since this push read it.
  if (
    !stored ||
    stored.offlineSyncStatus === SyncStatus.SYNCED ||
    stored.offlineSyncStatus === SyncStatus.DELETED
  ) {
    return null;
  }
  const id = contact.id ?? stored.contactId ?? (await findArrived(kid));
  const edits = await readPendingEdits(kid);
  const customFields = await customFieldsToSend(id, edits);
  const namesakes = id ? [] : await readNamesakes(contact);
  if (!id)
    await pendingContactUploads.write(
      kid,
      contact,
      namesakes.flatMap(({ contactId }) => contactId ?? []),
    );
  checkOwner(owner);
  const answer = await VTGraphQL.mutate({
    mutation: updateOrCreateContactMutation,
    variables: { contact: { ...input, customFields, id } },
  });
  const saved = requireField(answer, 'updateOrCreateContactV2');
  sentContacts.note(saved.id);
  for (const other of namesakes)
    if (!other.contactId) await pendingContactUploads.exclude(other.id, saved.id);

  // Tags have a request of their own. Until it has succeeded, the contact stays unsynced.
  const { added, removed } = edits.tags;
  if (added.length + removed.length > 0) {
    await storeUploaded(contact, saved.id);
    await updateContactTags({ id: saved.id, tags: edits.tags });
  }
  await storeUploaded(contact, saved.id, edits);
  await pendingContactUploads.remove(kid);
  return saved;
}

/** Returns the service's copy, or null if there was nothing left to send. */
export const updateOrCreateContact = (contact: GroomedContact) =>
  enqueueForRecord(contact.kid, () => upload(contact));

/** Deletes the contact at the service, then here. */
export const deleteContact = (contact: GroomedContact): Promise<void | null> =>
  enqueueForRecord(contact.kid, async () => {
    const owner = currentOwner();
    const stored = await getContactById({ id: contact.kid });
    // Already handled by another push, or restored by an edit.
    if (stored?.offlineSyncStatus !== SyncStatus.DELETED) return;
    const id = contact.id ?? stored.contactId ?? (await findArrived(contact.kid));
    if (id) {
      checkOwner(owner);
      const answer = await VTGraphQL.mutate({
        mutation: deleteContactsMutation,
        variables: { contactIds: [id] },
      });
      requireField(answer, 'deleteContacts');
      sentContacts.note(id);
    }
    await deleteStoredContact({ id: stored.id });
    await pendingContactUploads.remove(stored.id);
  });

/** Resolves before the summary is stored: the screen follows the database. */
export async function getActivitySummary(
  { contactId }: ContactIds,
  featureFlags: readonly string[],
): Promise<ActivityEntry[]> {
  if (!contactId) return [];
  const variables = { contactId, featureFlags: [...featureFlags] };
  const answer = await VTGraphQL.query({ query: activitySummaryQuery, variables, fetchPolicy });
  const activitySummary = requireField(answer, 'activityFeedSummary').activities ?? [];
  void createOrUpdateContacts([{ contactId, activitySummary, activityLoaded: true }], 'remote');
  return activitySummary;
}

/** The account's definitions, or the values of one contact. Resolves before they are stored. */
export const getCustomFields = (
  contact?: { id?: number | null; contactId?: number | null } | null,
): Promise<CustomFieldEntry[]> =>
  sentContacts.during(async (sent) => {
    const customFields = await requestCustomFields(contact?.id);
    const id = contact?.contactId || contact?.id;
    if (!id) void createOrUpdateCustomFields(customFields);
    else if (!sent.has(id)) void createOrUpdateContacts([{ id, customFields }], 'remote');
    return customFields;
  });
