/*
 * Describes how contact entries are merged into the stored contacts: the row an entry belongs to,
 * the column values it writes, and the child rows and links it brings along. For an entry, the
 * merge first asks whether it is to be ignored, which gives null instead of values. Otherwise the
 * columns are put together from the entry's plain fields, the sync status and the cached list
 * data. The optional origin runs through this whole path and decides both what is ignored and
 * which status is written.
 */
import type { Merge, Values } from '../database/merges';
import type { Contact } from '../database/models/Contact';
import { primitivesOf } from '../database/recordHelpers';
import { isUnsynced, SyncStatus } from '../database/syncStatus';
import { CONTACT_TABLE_NAME } from '../database/tables/Contact';
import { CONTACT_COMPANY_TABLE_NAME } from '../database/tables/ContactCompany';
import { CONTACT_CUSTOM_FIELD_TABLE_NAME } from '../database/tables/ContactCustomField';
import { CONTACT_TAG_TABLE_NAME } from '../database/tables/ContactTag';
import { contactEmails } from '../emails/contactEmails';
import { contactMoney } from '../money/moneyMerges';
import { tagsMerge } from '../tags/tagsMerge';
import { companiesMerge } from './companies/companiesWriter';
import { contactChildren } from './contactChildren';
import type { ContactEntry, PhoneEntry } from './contactEntries';
import { customFieldsMerge } from './customFields/customFieldsWriter';
import { getSortingName } from './getSortingName';

/** Where the contact's data comes from: the service or this device. */
export type DataOrigin = 'remote' | 'local';

/** `key` matches the stored row. A contact without any id gets a random key, so that it creates a row. */
export type KeyedContact = ContactEntry & { key: number | string };

/**
 * These names serve twice: as the fields copied from an entry, and as those that a current entry
 * may reset to null.
 */
const COLUMNS = [
  'activityLoaded',
  'birthday',
  'contactType',
  'dateCreated',
  'emailAddressCount',
  'familyName',
  'givenName',
  'jobTitle',
  'kid',
  'lastUpdated',
  'middleName',
  'phoneNumberCount',
  'preferredName',
  'prefix',
  'sortingName',
  'spouseName',
  'suffix',
  'website',
] as const;

/** Whether the entry is a whole contact, rather than only its tags, custom fields or activity. */
export const isWhole = ({ givenName, familyName, emailAddresses, phoneNumbers }: ContactEntry): boolean =>
  [givenName, familyName, emailAddresses, phoneNumbers].some((field) => field !== undefined);

/** Undefined keeps the stored status. */
function syncStatusOf(contact: ContactEntry, stored: Contact | null, dataOrigin?: DataOrigin) {
  // A local entry marks its row for upload. A remote one sets SYNCED on a stored row if it is
  // whole and the row has no unsent edit; otherwise undefined leaves that edit pending.
  if (dataOrigin === 'local') return stored ? SyncStatus.UPDATED : SyncStatus.CREATED;
  if (!stored) return SyncStatus.SYNCED;
  if (!dataOrigin) return contact.offlineSyncStatus ?? undefined;
  return isWhole(contact) && !isUnsynced(stored) ? SyncStatus.SYNCED : undefined;
}

/**
 * JSON.stringify drops keys whose value is undefined, so the type name does not get into the
 * cached text.
 */
const withoutTypeName = (entry: PhoneEntry & { __typename?: string }) => ({
  ...entry,
  __typename: undefined,
});

/** List data cached in the contact's row, so that the list can render and search thousands of contacts. */
function cacheColumns({ company, emailAddresses, phoneNumbers, tags }: ContactEntry): Values<'Contacts'> {
  // Undefined leaves a column out, while a null company or null tags write null. Of the addresses,
  // the first that is filled counts: a blank one followed by a filled one caches the second.
  return {
    ...(company !== undefined && { cache_companyName: company?.companyName ?? null }),
    ...(emailAddresses?.length && {
      cache_emailAddress: (emailAddresses.find(({ email }) => email) ?? emailAddresses[0]).email ?? null,
    }),
    ...(phoneNumbers?.length && {
      cache_phoneNumber: phoneNumbers[0].number ?? null,
      cache_phoneNumbers: JSON.stringify(phoneNumbers.map(withoutTypeName)),
    }),
    ...(tags !== undefined && { cache_tags: tags?.length ? JSON.stringify(tags) : null }),
  };
}

function contactColumns(
  contact: ContactEntry,
  stored: Contact | null,
  dataOrigin?: DataOrigin,
): Values<'Contacts'> {
  const { contactId, id, emailAddresses, phoneNumbers, userId, ownerId } = contact;
  // An id may also be a local string. The number check below lets 1010 through as contactId, but
  // turns a string into undefined.
  const serviceId = contactId || id;
  const own = primitivesOf(contact, COLUMNS);
  const cleared = contact.isCurrent ? COLUMNS.filter((name) => contact[name] === null) : [];
  // Later entries override earlier ones, so the counts below win over the copied fields. A list of
  // three phones gives 3, a null list gives 0, and an undefined list keeps the entry's own count.
  return {
    ...own,
    ...Object.fromEntries(cleared.map((name) => [name, null])),
    contactId: typeof serviceId === 'number' ? serviceId : undefined,
    userId: userId ?? ownerId ?? (contact.isCurrent ? userId : undefined),
    sortingName: getSortingName(contact) || own.sortingName,
    emailAddressCount: emailAddresses === undefined ? own.emailAddressCount : (emailAddresses?.length ?? 0),
    phoneNumberCount: phoneNumbers === undefined ? own.phoneNumberCount : (phoneNumbers?.length ?? 0),
    offlineSyncStatus: syncStatusOf(contact, stored, dataOrigin),
    ...cacheColumns(contact),
  };
}

/**
 * The key is part of what is counted here, so a length of one means that the entry holds nothing
 * else. Without an origin, nothing is ignored.
 */
function isIgnored(contact: KeyedContact, stored: Contact | null, dataOrigin?: DataOrigin): boolean {
  // An edit that changed nothing.
  if (dataOrigin === 'local') return Object.keys(contact).length === 1;
  // Partial data for a contact that isn't stored would create a row without a name.
  return dataOrigin === 'remote' && !stored && !isWhole(contact);
}

export const contactsMerge = (dataOrigin?: DataOrigin): Merge<KeyedContact, 'Contacts'> => ({
  tableName: CONTACT_TABLE_NAME,
  idField: 'contactId',
  keyOf: ({ key }) => key,
  values: (contact, stored) =>
    isIgnored(contact, stored, dataOrigin) ? null : contactColumns(contact, stored, dataOrigin),
  children: { ...contactChildren, ...contactEmails, ...contactMoney },
  links: {
    company: {
      tableName: CONTACT_COMPANY_TABLE_NAME,
      column: 'contact_id',
      otherColumn: 'company_id',
      other: companiesMerge,
    },
    customFields: {
      tableName: CONTACT_CUSTOM_FIELD_TABLE_NAME,
      column: 'contact_id',
      otherColumn: 'customField_id',
      other: customFieldsMerge,
      // A custom field without a value gives null in place of link values; '5' for field 303 gives
      // both the id and the value.
      values: ({ customFieldId, value }) => (value ? { customFieldId, value } : null),
    },
    tags: {
      tableName: CONTACT_TAG_TABLE_NAME,
      column: 'contact_id',
      otherColumn: 'tag_id',
      other: tagsMerge,
    },
  },
});
