/*
 * Feeds a searchable list with the stored contacts. Names are read, turned into options that carry
 * the whole contact as their value, sorted by label and passed on through a live query tied to the
 * Contacts table.
 */
import type { ComponentProps } from 'react';
import type { SelectOption } from '../../components/inputs/SelectOption';
import { SearchableList } from '../../components/inputs/SelectSearchableList.component';
import { useLiveQuery } from '../../database/liveQuery';
import { getContactDisplayName } from '../../formatting/contactNames';
import { readContactNames, type ContactName } from '../list/contactsListQuery';

export type ContactOption = SelectOption & { label: string; value: ContactName };

export const formatContacts = (contacts: readonly ContactName[]): ContactOption[] =>
  contacts.map((contact) => ({
    key: contact.id,
    label: getContactDisplayName({ contact, emailAddresses: [{ email: contact.cache_emailAddress }] }),
    value: contact,
  }));

/**
 * Compares by UTF-16 code units, not by locale: "Zoe" comes before "adam", as Z is 90 and a is 97.
 * Equal labels give Number(false), so 0.
 */
const byLabel = (a: ContactOption, b: ContactOption) => (a.label < b.label ? -1 : Number(a.label > b.label));

const readOptions = async () => formatContacts(await readContactNames()).sort(byLabel);

/** All contacts of the account under a search field, for a sheet. */
export function SearchableContactList(props: Omit<ComponentProps<typeof SearchableList>, 'options'>) {
  // The options come after the spread, so nothing in props can replace them.
  return <SearchableList {...props} options={useLiveQuery('Contacts', readOptions)} />;
}
