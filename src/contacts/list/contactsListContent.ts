import type { ContactKey, ListedDeviceContact } from './contactsListQuery';

/** With this many contacts stored, the list is shown during the first fetch. */
const ENOUGH_TO_SHOW = 150;

export interface ListState {
  /** Undefined until the first query result. */
  contacts?: readonly unknown[];
  deviceContacts: readonly unknown[];
  contactFilters: readonly string[] | null;
  query: string;
  isSearchMode: boolean;
  isLoading: boolean;
  isRefreshing: boolean;
  /** A full fetch has completed at least once. */
  isPreviouslySynced: boolean;
  isDisconnected: boolean;
  error: string;
}

export type ListContent =
  'placeholders' | 'list' | 'noResults' | 'error' | 'offline' | 'searchHint' | 'empty';

/** What the screen shows. Contacts win over everything but the first fetch; the empty states are checked in order. */
export function chooseContent(state: ListState): ListContent {
  const { contacts, error, isSearchMode, query } = state;
  const count = contacts?.length ?? 0;
  const isFirstFetch = state.isLoading && !state.isPreviouslySynced;
  if (isFirstFetch && count < (state.isRefreshing ? 1 : ENOUGH_TO_SHOW)) return 'placeholders';
  if (count > 0) return 'list';
  if (contacts && isSearchMode && query) return state.deviceContacts.length > 0 ? 'list' : 'noResults';
  if (contacts && state.contactFilters?.length) return 'noResults';
  if (error) return 'error';
  if (!contacts) return 'placeholders';
  if (state.isDisconnected) return 'offline';
  return isSearchMode ? 'searchHint' : 'empty';
}

export type ListEntry =
  | { kind: 'contact'; key: string; id: string; header?: string }
  | { kind: 'title'; key: string }
  | { kind: 'device'; key: string; contact: ListedDeviceContact };

interface Entries {
  contacts: readonly ContactKey[];
  /** A single header above the first contact, instead of letter headers. */
  onlyHeader?: string;
  deviceContacts: readonly ListedDeviceContact[];
}

/** The list's rows: contacts under the letters of their names, then what the phone's own address book has. */
export function toEntries({ contacts, onlyHeader, deviceContacts }: Entries): ListEntry[] {
  const entries: ListEntry[] = contacts.map(({ id, section }, index) => {
    const isFirst = section !== contacts[index - 1]?.section;
    const header =
      onlyHeader === undefined ? (isFirst ? section : undefined) : index === 0 ? onlyHeader : undefined;
    return { kind: 'contact', key: id, id, header };
  });
  if (deviceContacts.length === 0) return entries;
  const devices = deviceContacts.map((contact): ListEntry => ({
    kind: 'device',
    key: `device-${contact.id}`,
    contact,
  }));
  return [...entries, { kind: 'title', key: 'device-title' }, ...devices];
}
