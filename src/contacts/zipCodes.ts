import localDatabase from '../database/localDatabase';
import type { AddressEntry, ContactEntry } from './contactEntries';
import type { KeyedContact } from './contactsMerge';

/**
 * The service has two codes for an address, the tables one. The second is kept here for addresses without the first.
 */
const PREFIX = 'contact-zip-codes-';

type ZipCodes = Record<string, AddressEntry['zipCode']>;

const lacksCode = ({ postalCode }: AddressEntry): boolean => !postalCode;

/** For contacts from the service. */
export async function storeZipCodes(contacts: readonly KeyedContact[]): Promise<void> {
  const codes = contacts
    .filter(({ addresses }) => addresses?.some(lacksCode))
    .map(({ key, addresses }): [string, ZipCodes] => [
      PREFIX + key,
      Object.fromEntries(addresses!.map(({ field, zipCode }) => [field, zipCode])),
    ]);
  if (codes.length > 0) await localDatabase.setEntries(Object.fromEntries(codes));
}

/** For a stored contact that the service knows by the id. */
export async function addZipCodes(contact: ContactEntry, contactId: number | null): Promise<ContactEntry> {
  if (!contact.addresses?.some(lacksCode)) return contact;
  const codes = await localDatabase.localStorage.get<ZipCodes>(PREFIX + contactId);
  return {
    ...contact,
    addresses: contact.addresses.map((address) => ({
      ...address,
      zipCode: address.postalCode || codes?.[address.field ?? ''],
    })),
  };
}
