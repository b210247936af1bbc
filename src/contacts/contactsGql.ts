import { checkOwner, currentOwner } from '../api/requestOwner';
import { refusalOf, requireField, requireNoErrors } from '../api/requireField';
import { VTGraphQL } from '../api/VTGraphQL';
import localDatabase from '../database/localDatabase';
import type { Contact } from '../database/models/Contact';
import { getExistingRecords } from '../database/recordHelpers';
import { selectRows } from '../database/selectRows';
import { SyncStatus } from '../database/syncStatus';
import type { Entries } from '../database/writeStatements';
import type { Schema } from '../generated/operations.generated';
import { enqueueForRecord } from '../sync/enqueueForRecord';
import { combineTagChanges } from '../tags/tagOptions';
import { getRemoteContactTags, updateContactTags } from '../tags/tagsGql';
import type { ContactIds } from './activity/ActivitySummaryActions';
import { applyChanges, customValuesOf, everythingOf, type ContactChanges } from './contactChanges';
import type { ActivityEntry, ContactEntry, CustomFieldEntry } from './contactEntries';
import {
  activitySummaryQuery,
  customFieldListQuery,
  deleteContactsMutation,
  updateOrCreateContactMutation,
} from './contacts.graphql';
import {
  createOrUpdateContacts,
  deleteContact as deleteStoredContact,
  getContactById,
  mergeContacts,
} from './contactsWriter';
import { createOrUpdateCustomFields } from './customFields/customFieldsWriter';
import { toContactInput, type GroomedContact } from './groomContact';
import { fetchLatestContacts } from './latestContacts';
import { pendingContactUploads } from './pendingContactUploads';
import { fetchChangesSince, sentContacts } from './remoteContacts';
import {
  addExtensions,
  forgetChanges,
  joinEdits,
  readBase,
  readUnsentChanges,
  settleChanges,
  storeBase,
} from './unsentChanges';

const fetchPolicy = 'no-cache';

/** The service's id of a stored contact. A new one may have arrived without a response; the next pages tell. */
const findServiceId = async (stored: Contact): Promise<number | null> =>
  stored.contactId ??
  pendingContactUploads.findServiceId(stored.id, async (note) => {
    await fetchChangesSince(note.earliestArrival, () => stored.contactId !== null);
    return stored.contactId;
  });

/** The other stored contacts that the service may hold under the same name. */
const readNamesakes = ({ kid, givenName, familyName }: GroomedContact) =>
  selectRows<{ id: string; contactId: number | null }>(
    'Contacts',
    `select "id", "contactId" from "Contacts" where "id" is not ? and ("offlineSyncStatus" is ?
      or (trim(ifnull("givenName", '')) = ? collate nocase and trim(ifnull("familyName", '')) = ? collate nocase))`,
    [kid, SyncStatus.UPDATED, givenName?.trim() ?? '', familyName?.trim() ?? ''],
  );

async function requestCustomFields(contactId?: number | null) {
  const response = await VTGraphQL.query({
    query: customFieldListQuery,
    variables: { contactId },
    fetchPolicy,
  });
  return requireField(response, 'customFieldList').customFields;
}

/** The service replaces all custom values with the list that it gets. Without a change none is sent. */
async function customFieldsToSend(contactId: number | null, changes: readonly ContactChanges[]) {
  if (!changes.some(({ customValues }) => customValues)) return undefined;
  const changed = customValuesOf(changes);
  return (await requestCustomFields(contactId)).map(({ id, customFieldId, name, type, value, values }) => ({
    id,
    customFieldId,
    name,
    type,
    values,
    value: changed[customFieldId] ?? value ?? '',
  }));
}

/**
 * Stores the service's id after an upload. With the changes that were sent, the row becomes synced if none followed.
 */
async function storeUploaded(localId: string, contactId: number, sent?: ContactChanges[]): Promise<void> {
  await localDatabase.write(async () => {
    const contact = await getContactById({ id: localId });
    if (!contact) return;
    // A fetch may have stored the new contact before the upload's response arrived.
    const copies = await getExistingRecords({
      tableName: 'Contacts',
      idField: 'contactId',
      ids: [contactId],
    });
    const entries: Entries = {};
    const isSettled = sent !== undefined && (await settleChanges(localId, sent, entries));
    const changes = [
      ...copies.filter(({ id }) => id !== localId).map((copy) => copy.prepareDestroyPermanently()),
      contact.prepareUpdate((row) => {
        row.contactId = contactId;
        if (row.offlineSyncStatus === SyncStatus.DELETED) return;
        row.offlineSyncStatus = isSettled ? SyncStatus.SYNCED : SyncStatus.UPDATED;
      }),
    ];
    await localDatabase.commit(changes, entries);
  }, 'storeUploadedContact');
}

/** The service does not accept what the contact holds, which stays unsent, or the deletion. */
export class RefusedError extends Error {}

/** The service took the contact without its tags, which have been undone here. */
export class RefusedTagsError extends Error {}

/** The user has no right to the change or deletion, which has been undone here. */
export class PermissionError extends Error {}

/** Gives up changes that the service will never take: the contact becomes what the service has. */
async function undoEdit(localId: string, contactId: number, changes: ContactChanges[]): Promise<void> {
  const customFields = await requestCustomFields(contactId);
  const tags = await getRemoteContactTags({ id: localId, contactId });
  const base = (await readBase(localId)) ?? {};
  await storeUploaded(localId, contactId, changes);
  await mergeContacts([{ ...base, id: contactId, customFields, tags, isCurrent: true }], 'remote');
}

/** Gives up tags that the service will never take. All else is uploaded by then. */
async function undoTags(localId: string, contactId: number, changes: ContactChanges[]): Promise<void> {
  const tags = await getRemoteContactTags({ contactId });
  await storeUploaded(localId, contactId, changes);
  await pendingContactUploads.remove(localId);
  await mergeContacts([{ id: contactId, tags }], 'remote');
}

async function undoDeletion({ id, contactId }: Contact): Promise<void> {
  const hasChanges = (await readUnsentChanges(id)) !== undefined;
  await mergeContacts([
    { id, contactId, offlineSyncStatus: hasChanges ? SyncStatus.UPDATED : SyncStatus.SYNCED },
  ]);
}

/** The whole contact, as the service takes it: its current copy with the user's changes. */
async function buildInput(groomed: GroomedContact, id: number | null, changes: ContactChanges[]) {
  const current: ContactEntry = { ...groomed, ...(await readBase(groomed.kid)) };
  return {
    ...toContactInput(applyChanges(addExtensions(current, groomed.phoneNumbers), changes)),
    customFields: await customFieldsToSend(id, changes),
    id,
  };
}

async function upload(groomed: GroomedContact): Promise<Schema['Contact'] | null> {
  const { kid } = groomed;
  const owner = currentOwner();
  if (groomed.id) {
    await pendingContactUploads.untilUpdated(kid);
    await fetchLatestContacts();
  }
  const stored = await getContactById({ id: kid });
  const status = stored?.offlineSyncStatus;
  // Already uploaded by another push, or deleted, since this push read it.
  if (!stored || status === SyncStatus.SYNCED || status === SyncStatus.DELETED) return null;
  const id = await findServiceId(stored);
  const edited = (id ? null : await joinEdits(stored)) ?? groomed;
  const changes = (await readUnsentChanges(kid)) ?? [everythingOf(edited)];
  const contact = await buildInput(edited, id, changes);
  const request = async () => {
    // A deletion that comes after the upload was noted reaches the service. An earlier one has removed the row, at the
    // latest when its write has ended.
    if (!(await localDatabase.write(() => getContactById({ id: kid }), 'checkUploadedContact'))) return null;
    checkOwner(owner);
    const response = await VTGraphQL.mutate({
      mutation: updateOrCreateContactMutation,
      variables: { contact },
    });
    return requireField(response, 'updateOrCreateContactV2');
  };
  const namesakes = id ? [] : await readNamesakes(groomed);
  const otherIds = namesakes.flatMap(({ contactId }) => contactId ?? []);
  const sending = id
    ? pendingContactUploads.sendUpdate(kid, request)
    : pendingContactUploads.send(kid, contact, request, otherIds);
  const saved = await sending.catch(async (error) => {
    const refusal = refusalOf(error);
    if (!refusal) throw error;
    if (!id || refusal === 'rejected') throw new RefusedError('The service refused the contact');
    await undoEdit(kid, id, changes);
    throw new PermissionError('The user may not edit the contact');
  });
  if (!saved) {
    await pendingContactUploads.remove(kid);
    return null;
  }
  sentContacts.note(saved.id);
  await storeBase(kid, saved);
  for (const other of namesakes)
    if (!other.contactId) await pendingContactUploads.exclude(other.id, saved.id);

  // Tags have a request of their own. Until it has succeeded, the contact stays unsynced.
  const tags = changes.flatMap((change) => change.tags ?? []);
  if (tags.length > 0) {
    await storeUploaded(kid, saved.id);
    await updateContactTags({ id: saved.id, tags: tags.reduce(combineTagChanges) }).catch(async (error) => {
      if (!refusalOf(error)) throw error;
      await undoTags(kid, saved.id, changes);
      throw new RefusedTagsError('The service refused the tags of the contact');
    });
  }
  await storeUploaded(kid, saved.id, changes);
  await pendingContactUploads.remove(kid);
  return saved;
}

/** Returns the service's copy, or null if there was nothing left to send. */
export const updateOrCreateContact = (contact: GroomedContact) =>
  enqueueForRecord(contact.kid, () => upload(contact));

async function requestDeletion(id: number): Promise<void> {
  const variables = { contactIds: [id] };
  requireNoErrors(await VTGraphQL.mutate({ mutation: deleteContactsMutation, variables }));
}

/** Deletes the contact at the service, then here. */
export const deleteContact = (contact: GroomedContact): Promise<void | null> =>
  enqueueForRecord(contact.kid, async () => {
    const owner = currentOwner();
    const stored = await getContactById({ id: contact.kid });
    // Already handled by another push, or restored by an edit.
    if (stored?.offlineSyncStatus !== SyncStatus.DELETED) return;
    const id = await findServiceId(stored);
    if (id) {
      checkOwner(owner);
      await requestDeletion(id).catch(async (error) => {
        const refusal = refusalOf(error);
        if (!refusal) throw error;
        await undoDeletion(stored);
        throw refusal === 'forbidden'
          ? new PermissionError('The user may not delete the contact')
          : new RefusedError('The service refused the deletion');
      });
      sentContacts.note(id);
    }
    await deleteStoredContact({ id: stored.id });
    await Promise.all([forgetChanges(stored.id), pendingContactUploads.remove(stored.id)]);
  });

/** Resolves before the summary is stored: the screen follows the database. */
export async function getActivitySummary(
  { contactId }: ContactIds,
  featureFlags: readonly string[],
): Promise<ActivityEntry[]> {
  if (!contactId) return [];
  const variables = { contactId, featureFlags: [...featureFlags] };
  const response = await VTGraphQL.query({ query: activitySummaryQuery, variables, fetchPolicy });
  const activitySummary = requireField(response, 'activityFeedSummary').activities ?? [];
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
