import localDatabase from '../database/localDatabase';
import { getExistingRecords } from '../database/recordHelpers';
import { formatTransactionalPhoneNumber } from '../formatting/transactionalNumber';
import type { Schema } from '../generated/operations.generated';
import type { ContactEntry } from './contactEntries';
import { getParsedPhoneNumbers } from './contactSlots';

/**
 * A page of contacts with what the service never gives back: the extensions of numbers, and social accounts,
 * which it does not take from here. Without this the next page would erase what somebody typed.
 */
export async function keepUnsentFields(contacts: Schema['Contact'][]): Promise<ContactEntry[]> {
  const ids = contacts.map(({ id }) => id);
  const stored = await localDatabase.fetchPassing(
    getExistingRecords({ tableName: 'Contacts', idField: 'contactId', ids }),
  );
  const extensions = new Map(
    stored.flatMap((contact) =>
      getParsedPhoneNumbers(contact).flatMap(({ number, extension }) =>
        extension ? [[`${contact.contactId} ${formatTransactionalPhoneNumber(number)}`, extension]] : [],
      ),
    ) as [string, string][],
  );
  return contacts.map(({ phoneNumbers, socialAccounts, ...contact }) => ({
    ...contact,
    phoneNumbers:
      phoneNumbers &&
      phoneNumbers.map((entry) => ({
        ...entry,
        extension: extensions.get(`${contact.id} ${formatTransactionalPhoneNumber(entry.number)}`),
      })),
    socialAccounts: socialAccounts?.length ? socialAccounts : undefined,
  }));
}
