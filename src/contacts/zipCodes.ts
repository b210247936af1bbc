import localDatabase from '../database/localDatabase';
import type { Entries } from '../database/writeStatements';
import type { AddressEntry, ContactEntry } from './contactEntries';
import type { KeyedContact } from './contactsMerge';

/** The service has two codes for an address, the tables one. The second is kept here where it differs. */
const PREFIX = 'contact-zip-codes-';

type ZipCodes = Record<string, AddressEntry['zipCode']>;

const hasOtherCode = ({ postalCode, zipCode }: AddressEntry): boolean =>
  (postalCode || '') !== (zipCode || '');

const otherCodesOf = (addresses: AddressEntry[]): ZipCodes | undefined => {
  const others = addresses.filter(hasOtherCode);
  if (others.length === 0) return undefined;
  return Object.fromEntries(others.map(({ field, zipCode }) => [field ?? '', zipCode ?? null]));
};

/** The entries for contacts from the service. */
export const zipCodeEntries = (contacts: readonly KeyedContact[]): Entries =>
  Object.fromEntries(
    contacts.flatMap(({ key, addresses }) => (addresses ? [[PREFIX + key, otherCodesOf(addresses)]] : [])),
  );

/** For a stored contact that the service knows by the id. */
export async function addZipCodes(contact: ContactEntry, contactId: number | null): Promise<ContactEntry> {
  if (!contact.addresses?.length) return contact;
  const codes = (await localDatabase.localStorage.get<ZipCodes>(PREFIX + contactId)) ?? {};
  return {
    ...contact,
    addresses: contact.addresses.map((address) => {
      const field = address.field ?? '';
      return { ...address, zipCode: field in codes ? codes[field] : address.postalCode };
    }),
  };
}
