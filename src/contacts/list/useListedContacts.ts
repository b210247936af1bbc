import { useCallback, useMemo } from 'react';
import { useLiveQuery } from '../../database/liveQuery';
import {
  parseContactKeys,
  readContactKeys,
  readDeviceContacts,
  type ContactKey,
  type ContactsView,
  type ListedDeviceContact,
} from './contactsListQuery';

/** So many contacts are there at once, long before the order of thousands is known. */
const FIRST_CONTACTS = 50;
const NONE: ListedDeviceContact[] = [];

/** The contacts that the view asks for; undefined until the database has answered once. */
export function useListedContacts(view: ContactsView): ContactKey[] | undefined {
  const all = useCallback(() => readContactKeys(view), [view]);
  const first = useCallback(() => readContactKeys(view, FIRST_CONTACTS), [view]);
  const keys = useLiveQuery('Contacts', all, first);
  return useMemo(() => (keys === undefined ? undefined : parseContactKeys(keys)), [keys]);
}

/** What a search finds in the phone's own address book. */
export function useListedDeviceContacts(view: ContactsView): ListedDeviceContact[] {
  const read = useCallback(async () => (view.contactQuery ? readDeviceContacts(view) : NONE), [view]);
  const found = useLiveQuery('NativeContacts', read);
  return (view.contactQuery && found) || NONE;
}
