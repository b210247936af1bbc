import localDatabase from '../database/localDatabase';
import type { Contact } from '../database/models/Contact';
import { getExistingRecords } from '../database/recordHelpers';
import { formatTransactionalPhoneNumber } from '../formatting/transactionalNumber';
import type { Schema } from '../generated/operations.generated';
import type { ContactEntry, SocialAccountEntry } from './contactEntries';
import { getParsedPhoneNumbers } from './contactSlots';
import { readSocialEdits } from './localEdits';

/** By the service's id of a contact: the types of social account that were edited here, and what was typed. */
async function readTypedAccounts(stored: Contact[]) {
  const edits = await readSocialEdits();
  const typed = new Map<unknown, { types: unknown[]; accounts: SocialAccountEntry[] }>();
  for (const contact of stored) {
    const types: unknown[] | undefined = edits[contact.id];
    if (!types) continue;
    const rows = (await contact.socialAccounts.fetch()).filter(({ type }) => types.includes(type));
    typed.set(contact.contactId, { types, accounts: rows.map(({ name, type }) => ({ name, type })) });
  }
  return typed;
}

/**
 * Adds the fields that the service never returns to a page of contacts: phone extensions, and social accounts entered
 * on this phone, which are not uploaded. Merging the page would otherwise erase them.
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
  const typedAccounts = await readTypedAccounts(stored);
  const withTyped = (id: number, accounts?: SocialAccountEntry[] | null) => {
    const typed = typedAccounts.get(id);
    return typed
      ? [...(accounts ?? []).filter(({ type }) => !typed.types.includes(type)), ...typed.accounts]
      : accounts;
  };
  return contacts.map(({ phoneNumbers, socialAccounts, ...contact }) => ({
    ...contact,
    phoneNumbers:
      phoneNumbers &&
      phoneNumbers.map((entry) => ({
        ...entry,
        extension: extensions.get(`${contact.id} ${formatTransactionalPhoneNumber(entry.number)}`),
      })),
    socialAccounts: withTyped(contact.id, socialAccounts),
  }));
}
