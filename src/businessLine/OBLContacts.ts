/*
 * Finds, creates, updates and prunes the address book entry that stands for the phone line. The
 * main path takes a lock, asks for the contacts permission, looks for an existing entry, deletes
 * entries with other numbers, and then updates or creates. The entry is recognised by the record
 * id in the session state or else by its given name, and a search by number stores that id again.
 * The lock is taken in `createOrUpdateOrvaPhoneLineContact` alone, so the other exported functions
 * run without it.
 */
import { InAppLogger } from '../analytics/InAppLogger';
import { settings } from '../config/settings';
import { NativeContacts } from '../contacts/device/NativeContacts';
import { isAndroid } from '../device/appInfo';
import { checkAndRequestContactPermission } from '../device/devicePermissionHelpers';
import { stripNonNumeric } from '../formatting/transactionalNumber';
import type { DeviceContact } from '../host/deviceContactTypes';
import { dispatch, getState } from '../state/access';
import { logError } from '../utils/logError';
import { Mutex } from '../utils/Mutex';
import { PhoneAccountActions } from './PhoneAccountActions';

/**
 * Doubles as the mark by which existing entries are recognised, so entries saved under another
 * name are no longer found by name.
 */
export const ENTRY_NAME = 'Orva Phone Call';

/**
 * Without a `webHosting` setting the spread adds nothing, and the entry goes without a thumbnail.
 */
const lineEntry = (number: string): DeviceContact => ({
  givenName: ENTRY_NAME,
  familyName: '',
  company: 'Orva',
  note: 'Orva Phone Line - Please do not modify or delete',
  ...(settings.webHosting && {
    hasThumbnail: true,
    thumbnailPath: `${settings.webHosting}/contact-thumbnail.png`,
  }),
  phoneNumbers: [{ label: 'work', number }],
});

/**
 * Numbers are compared in stripped form, so differences in punctuation don't matter. A contact
 * without numbers gives an empty list.
 */
const numbersOf = ({ phoneNumbers = [] }: DeviceContact) =>
  phoneNumbers.map(({ number }) => stripNonNumeric(number));
const hasEntryName = ({ givenName }: DeviceContact) => givenName === ENTRY_NAME;
const storedRecordId = () => getState().session.oplIncomingContactRecordId;

/** The user's own contacts may hold the line's number too. They are never taken for its entry. */
const pickLineEntry = (contacts: DeviceContact[], recordId?: string | null): DeviceContact | undefined =>
  contacts.find(({ recordID }) => recordID === recordId) ?? contacts.find(hasEntryName);

/** Finds the line's entry, stores its record id and deletes its duplicates. */
async function getOrvaPhoneLineContact(number = ''): Promise<DeviceContact | null> {
  const digits = stripNonNumeric(number);
  // An empty search string would equal a contact number that also strips to nothing, so the search
  // stops first.
  if (!digits) return null;
  const matches = (await NativeContacts.getContacts()).filter((contact) =>
    numbersOf(contact).includes(digits),
  );
  // The stored id wins over the name, so an entry that was saved under a custom name is still
  // found.
  const entry = pickLineEntry(matches, storedRecordId());
  if (!entry?.recordID) return null;
  // A contact that shares the number but has another given name is in `matches`, yet it is not a
  // duplicate and stays.
  const duplicates = matches.filter((match) => match !== entry && hasEntryName(match));
  if (duplicates.length > 0)
    logError(
      'More than one matching Orva Phone Line contact',
      matches.map(({ recordID }) => recordID).join(),
    );
  for (const duplicate of duplicates) await NativeContacts.deleteContact(duplicate);
  // The id is stored after the deletions, so a deletion that throws leaves the earlier id in the
  // state.
  dispatch(PhoneAccountActions.loadIncomingContactId(entry.recordID));
  return entry;
}

async function getExistingOblContactRecord(number: string): Promise<DeviceContact | null> {
  try {
    const recordID = storedRecordId();
    // Off Android a stored id is enough, and the result then holds nothing but that id. The
    // address book is not read here, so callers can't take the other fields for granted. Android
    // searches by number each time.
    return recordID && !isAndroid() ? { recordID } : await getOrvaPhoneLineContact(number);
  } catch (error) {
    logError('Failed to get existing OBL contact record', error);
    // A failed lookup looks the same as no entry to the caller.
    return null;
  }
}

/** Deletes the entries that earlier numbers of the line left behind. */
async function cleanUpDuplicateOplContacts(number: string): Promise<void> {
  const digits = stripNonNumeric(number);
  if (!digits) return;
  for (const contact of await NativeContacts.getContacts()) {
    // One differing number is enough. With the line at 200, an entry holding 100 and 200 is
    // deleted, as is one holding just 100, while one holding just 200 stays.
    if (hasEntryName(contact) && numbersOf(contact).some((other) => other !== digits))
      await NativeContacts.deleteContact(contact);
  }
}

const createOrvaPhoneLineContact = (number: string): Promise<void> =>
  NativeContacts.addContact(lineEntry(number));

async function updateOrvaPhoneLineContact(
  existing: DeviceContact,
  number: string,
  name?: string,
): Promise<void> {
  // `existing` may be a bare record id, so the full contact is read again by number.
  const entry = pickLineEntry(await NativeContacts.getContactsByPhoneNumber(number), existing.recordID);
  // This is the usual path after a change of number: the old entry has just been deleted, and no
  // entry has the new number yet.
  if (!entry) {
    InAppLogger.warn('OBLContacts - Failed to find contacts by phone number');
    return createOrvaPhoneLineContact(number);
  }
  // The order of the spreads matters. The stored contact comes first to keep its record id and
  // other fields, the line's own values overwrite it, and a non-empty `name` finally replaces the
  // standard given name.
  await NativeContacts.updateContact({ ...entry, ...lineEntry(number), ...(name && { givenName: name }) });
}

/** Two loads of the phone account may overlap, and each would create an entry. */
const addressBookLock = new Mutex();

async function createOrUpdateOrvaPhoneLineContact(number?: string | null, name?: string): Promise<void> {
  if (!number || !stripNonNumeric(number)) return;
  // A call that had to wait looks up the entry after the first call has finished, and so finds
  // what that one created.
  const release = await addressBookLock.acquire();
  try {
    if (!(await checkAndRequestContactPermission())) return;
    // The lookup comes before the clean-up, so `existing` may name an entry that the next step
    // deletes. The update copes with that by creating a new one.
    const existing = await getExistingOblContactRecord(number);
    await cleanUpDuplicateOplContacts(number);
    await (existing
      ? updateOrvaPhoneLineContact(existing, number, name)
      : createOrvaPhoneLineContact(number));
  } finally {
    // Runs after a refused permission or an error too. Otherwise later calls would wait for the
    // lock forever.
    release();
  }
}

/** Keeps one entry in the device's address book for the number from which the line's calls arrive. */
export const OBLContacts = {
  createOrUpdateOrvaPhoneLineContact,
  getExistingOblContactRecord,
  cleanUpDuplicateOplContacts,
  createOrvaPhoneLineContact,
  updateOrvaPhoneLineContact,
  getOrvaPhoneLineContact,
};
