import localDatabase from '../database/localDatabase';
import type { Contact } from '../database/models/Contact';
import { getExistingRecords } from '../database/recordHelpers';
import { isUnsynced, SyncStatus } from '../database/syncStatus';
import type { Entries } from '../database/writeStatements';
import { isSameNumber } from '../formatting/transactionalNumber';
import { pick } from '../utils/objects';
import { additionsTo, applyChanges, diffContacts, everythingOf, type ContactChanges } from './contactChanges';
import type { ContactEntry, PhoneEntry } from './contactEntries';
import { getParsedPhoneNumbers } from './contactSlots';
import { isWhole, type KeyedContact } from './contactsMerge';
import { groomContacts, type GroomedContact } from './groomContact';
import { hasArrivedAndChanged, hasArrivedAs, pendingContactUploads } from './pendingContactUploads';
import { readStoredContacts } from './storedContacts';
import { addZipCodes, zipCodeEntries } from './zipCodes';

const tableName = 'Contacts';
const PREFIX = 'contact-changes-';
const BASE_PREFIX = 'contact-base-';

/**
 * The user's changes that the service doesn't have yet, oldest first. An unsent contact without any is new, or was
 * changed by an earlier version of the app; all of it counts as changed.
 */
export const readUnsentChanges = (localId: string): Promise<ContactChanges[] | undefined> =>
  localDatabase.localStorage.get(PREFIX + localId);

/** The service's copy of a contact with unsent changes, as it last came, or as it was stored before them. */
export const readBase = (localId: string): Promise<ContactEntry | undefined> =>
  localDatabase.localStorage.get(BASE_PREFIX + localId);

export const storeBase = (localId: string, contact: ContactEntry): Promise<void> =>
  localDatabase.localStorage.set(BASE_PREFIX + localId, contact);

export const forgetChanges = (localId: string): Promise<void> =>
  localDatabase.setEntries({ [PREFIX + localId]: undefined, [BASE_PREFIX + localId]: undefined });

/**
 * Drops the changes that were sent, by entries that the caller writes with the row. Returns false if more were made
 * meanwhile. To be called within that write.
 */
export async function settleChanges(
  localId: string,
  sent: readonly ContactChanges[],
  entries: Entries,
): Promise<boolean> {
  const newer = ((await readUnsentChanges(localId)) ?? sent).slice(sent.length);
  // The service returns social accounts but takes none, so that those typed here are laid over its copy forever.
  const kept = sent.flatMap(({ entries: lists }) =>
    lists?.socialAccounts ? [{ entries: pick(lists, ['socialAccounts']) }] : [],
  );
  entries[PREFIX + localId] = kept.length + newer.length > 0 ? [...kept, ...newer] : undefined;
  if (newer.length === 0) entries[BASE_PREFIX + localId] = undefined;
  return newer.length === 0;
}

/**
 * Makes one change of all that a new contact holds, and returns that. The service has never had what was corrected since.
 * Null if it was not edited.
 */
export const joinEdits = (contact: Contact): Promise<GroomedContact | null> =>
  localDatabase.write(async () => {
    if (!(await readUnsentChanges(contact.id))) return null;
    const [groomed] = await groomContacts([contact]);
    await localDatabase.setEntries({ [PREFIX + contact.id]: [everythingOf(groomed)] });
    return groomed;
  }, 'joinContactEdits');

const readRows = async (contacts: readonly KeyedContact[]): Promise<Contact[]> =>
  localDatabase.fetchUncached(
    getExistingRecords({ tableName, idField: 'contactId', ids: contacts.map(({ key }) => key) }),
  );

/** The recorded changes by local id. An unsent row without a record counts as changed as a whole. */
async function readChangesOf(rows: Contact[]): Promise<Map<string, ContactChanges[]>> {
  const changes = await localDatabase.readEntries<ContactChanges[]>(PREFIX);
  const unrecorded = rows.filter(
    ({ id, offlineSyncStatus }) =>
      !changes.has(id) &&
      (offlineSyncStatus === SyncStatus.CREATED || offlineSyncStatus === SyncStatus.UPDATED),
  );
  const contacts = await readStoredContacts(unrecorded);
  unrecorded.forEach(({ id }, index) => changes.set(id, [everythingOf(contacts[index])]));
  return changes;
}

const SORTING_FIELDS = ['givenName', 'middleName', 'familyName', 'emailAddresses'] as const;

/** The fields that the changes touch. The writer builds the sorting name from four of them together. */
function changedFields({ values, entries, customValues, tags }: ContactChanges): (keyof ContactEntry)[] {
  const changed = [
    ...Object.keys({ ...values, ...entries }),
    ...(customValues ? ['customFields'] : []),
    ...(tags ? ['tags'] : []),
  ] as (keyof ContactEntry)[];
  return SORTING_FIELDS.some((name) => changed.includes(name)) ? [...changed, ...SORTING_FIELDS] : changed;
}

/**
 * Records what the user changed in stored contacts, and returns them with these changes alone. To be called within the
 * write that stores them. A contact that is gone is only added again if the whole of it was edited.
 */
export async function recordEdits(
  contacts: readonly KeyedContact[],
  entries: Entries,
): Promise<KeyedContact[]> {
  const rows = await readRows(contacts.filter(({ id, contactId }) => id || contactId));
  const unsent = await readChangesOf(rows);
  const stored = await readStoredContacts(rows);
  const positions = new Map(
    rows.flatMap(({ id, contactId }, index) => [
      [id, index],
      [String(contactId), index],
    ]),
  );
  const edits = contacts.flatMap(({ opened, ...contact }): KeyedContact[] => {
    const { key, id, contactId } = contact;
    const index = positions.get(String(key));
    if (index === undefined)
      return opened || !(id || contactId) ? [{ ...contact, id: null, contactId: null }] : [];
    const changes = diffContacts(opened ?? stored[index], contact);
    if (Object.keys(changes).length === 0) return [{ key }];
    const row = rows[index];
    entries[PREFIX + row.id] = [...(unsent.get(row.id) ?? []), changes];
    return [{ key, ...pick(applyChanges(stored[index], [changes]), changedFields(changes) as never[]) }];
  });
  const bases = rows.flatMap(({ id, contactId, offlineSyncStatus }, index) =>
    offlineSyncStatus === SyncStatus.SYNCED && entries[PREFIX + id]
      ? addZipCodes(stored[index], contactId).then((base) => [BASE_PREFIX + id, base])
      : [],
  );
  Object.assign(entries, Object.fromEntries(await Promise.all(bases)));
  return edits;
}

/** Adds the extensions of known numbers, which the service never returns. */
export function addExtensions<Copy extends ContactEntry>(
  contact: Copy,
  known?: readonly PhoneEntry[] | null,
): Copy {
  const phoneNumbers = contact.phoneNumbers?.map((entry) => {
    const same = known?.filter(({ number }) => isSameNumber(number, entry.number)) ?? [];
    // Two extensions of one number differ only in their slots.
    const { extension } = same.find(({ field }) => field === entry.field) ?? same[0] ?? {};
    return { ...entry, extension };
  });
  return phoneNumbers ? { ...contact, phoneNumbers } : contact;
}

/**
 * Gives the rows whose upload got no response the ids of the contacts that arrived. Of what was sent, only what they lack
 * still waits.
 */
async function linkArrived(contacts: readonly KeyedContact[]): Promise<void> {
  const notes = await pendingContactUploads.readAll();
  if (notes.size === 0) return;
  const sent = await localDatabase.fetchUncached(getExistingRecords({ tableName, ids: [...notes.keys()] }));
  const unsent = await readChangesOf(sent);
  const known = new Set((await readRows(contacts)).map(({ contactId }) => contactId));
  const links = new Map<Contact, KeyedContact>();
  // An edited contact must not take the place of an unchanged one.
  for (const matches of [hasArrivedAs, hasArrivedAndChanged]) {
    for (const row of sent.filter((candidate) => candidate.contactId === null && !links.has(candidate))) {
      // The response may still come.
      if (matches === hasArrivedAndChanged && pendingContactUploads.isRunning(row.id)) continue;
      const note = notes.get(row.id)!;
      const arrived = contacts.find((contact) => !known.has(Number(contact.id)) && matches(note, contact));
      if (!arrived) continue;
      known.add(Number(arrived.id));
      links.set(row, arrived);
    }
  }
  const recorded = [...links].flatMap(([{ id }, arrived]) => {
    const [whole, ...edits] = unsent.get(id) ?? [];
    return whole ? [[PREFIX + id, [additionsTo(arrived, whole), ...edits]]] : [];
  });
  const updates = [...links].map(([row, arrived]) =>
    row.prepareUpdate(() => {
      row.contactId = Number(arrived.id);
      if (row.offlineSyncStatus === SyncStatus.CREATED) row.offlineSyncStatus = SyncStatus.UPDATED;
    }),
  );
  await localDatabase.commit(updates, Object.fromEntries(recorded));
}

/** Lays what waits for its upload over contacts from the service. To be called within the write that stores them. */
export async function layUnsentOver(
  contacts: readonly KeyedContact[],
  entries: Entries,
): Promise<KeyedContact[]> {
  await linkArrived(contacts);
  const rows = await readRows(contacts);
  const unsent = await readChangesOf(rows);
  const byId = new Map(rows.map((row) => [row.contactId, row]));
  Object.assign(entries, zipCodeEntries(contacts));
  return contacts.map((contact) => {
    const row = byId.get(Number(contact.key));
    if (!row) return contact;
    if (isUnsynced(row) && isWhole(contact)) entries[BASE_PREFIX + row.id] = contact;
    const changes = unsent.get(row.id) ?? [];
    return applyChanges(addExtensions(contact, getParsedPhoneNumbers(row)), changes);
  });
}
