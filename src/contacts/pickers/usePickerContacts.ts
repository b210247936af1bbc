/*
 * Runs one live query on the account's contacts and one on the phone's, both with the same query
 * text and limit. Asking for more doubles that limit and so reads both lists again from the start.
 */
import { useCallback, useState } from 'react';
import { useLiveQuery } from '../../database/liveQuery';
import { readNativeContacts, readOwnContacts, type DeviceMatches, type PickedContact } from './pickerQueries';
import type { PickerProps } from './pickerRows';

const FIRST_ROWS = 40;

export interface PickerContacts {
  /** Undefined until the database has responded. */
  own?: PickedContact[];
  device?: DeviceMatches;
  hasMoreOwn: boolean;
  loadMore: () => void;
}

/** The account's and the phone's contacts that match, kept up to date. */
export function usePickerContacts({ query = '', filterTypes = [] }: PickerProps): PickerContacts {
  // The limit is kept with the query it was raised for, so another query starts at 40 in the very
  // same render.
  const [reach, setReach] = useState({ query, limit: FIRST_ROWS });
  const limit = reach.query === query ? reach.limit : FIRST_ROWS;
  // Callers may pass a new list with each render.
  const types = filterTypes.join();
  const readOwn = useCallback(async () => {
    const contacts = await readOwnContacts({ query, filterTypes: types.split(','), limit });
    return { contacts, hasMore: contacts.length === limit };
  }, [limit, query, types]);
  const readDevice = useCallback(() => readNativeContacts({ query, limit }), [limit, query]);
  const own = useLiveQuery('Contacts', readOwn);
  const device = useLiveQuery('NativeContacts', readDevice);

  // A list shorter than the limit has ended. Repeated calls within one render all set the same
  // value, 40 to 80, so they do not add up.
  const loadMore = () => {
    if (own?.contacts.length === limit || device?.contacts.length === limit)
      setReach({ query, limit: limit * 2 });
  };
  return { own: own?.contacts, device, hasMoreOwn: own?.hasMore ?? false, loadMore };
}
