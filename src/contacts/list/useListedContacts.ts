import { useCallback, useMemo, useState } from 'react';
import { useLiveQuery } from '../../database/liveQuery';
import {
  parseContactKeys,
  readContactKeys,
  readDeviceContacts,
  type ContactsView,
  type ListedDeviceContact,
} from './contactsListQuery';

/**
 * A view starts with so many contacts and grows as it is scrolled: laying out thousands would delay every key press.
 */
const FIRST_LIMIT = 200;
const GROWTH = 4;
const NONE: ListedDeviceContact[] = [];

/** The view's contacts; undefined until the first query result. */
export function useListedContacts(view: ContactsView) {
  const [grown, setGrown] = useState({ view, limit: FIRST_LIMIT });
  const limit = grown.view === view ? grown.limit : FIRST_LIMIT;
  const read = useCallback(() => readContactKeys(view, limit), [view, limit]);
  const keys = useLiveQuery('Contacts', read);
  const contacts = useMemo(() => (keys === undefined ? undefined : parseContactKeys(keys)), [keys]);
  const loadMore = () => {
    if (contacts?.length === limit) setGrown({ view, limit: limit * GROWTH });
  };
  return { contacts, loadMore };
}

/** What a search finds in the phone's own address book. */
export function useListedDeviceContacts(view: ContactsView): ListedDeviceContact[] {
  const read = useCallback(async () => (view.contactQuery ? readDeviceContacts(view) : NONE), [view]);
  const found = useLiveQuery('NativeContacts', read);
  return (view.contactQuery && found) || NONE;
}
