import localDatabase from '../database/localDatabase';
import type { AddressEntry, ContactEntry } from './contactEntries';
import type { KeyedContact } from './contactsMerge';

/** The service has two codes for an address, the tables one. The second is kept here where it differs. */
const PREFIX = 'contact-zip-codes-';

type ZipCodes = Record<string, AddressEntry['zipCode']>;

const hasOtherCode = ({ postalCode, zipCode }: AddressEntry): boolean =>
  (postalCode || '') !== (zipCode || '');

/** For contacts from the service. */
export async function storeZipCodes(contacts: readonly KeyedContact[]): Promise<void> {
  const listed = contacts.flatMap(({ key, addresses }) =>
    addresses ? [{ key: PREFIX + key, addresses }] : [],
  );
  await localDatabase.removeEntries(listed.map(({ key }) => key));
  const codes = listed.flatMap(({ key, addresses }): [string, ZipCodes][] => {
    const others = addresses.filter(hasOtherCode);
    if (others.length === 0) return [];
    return [[key, Object.fromEntries(others.map(({ field, zipCode }) => [field ?? '', zipCode ?? null]))]];
  });
  if (codes.length > 0) await localDatabase.setEntries(Object.fromEntries(codes));
}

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
