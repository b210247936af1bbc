import type { ContactEntry } from './contactEntries';

type Named = Pick<ContactEntry, 'givenName' | 'middleName' | 'familyName' | 'emailAddresses'>;

/** What the contacts list sorts by and takes its section letters from. */
export function getSortingName(contact?: Named | null): string {
  if (!contact) return '';
  const { givenName, middleName, familyName, emailAddresses } = contact;
  const parts = [givenName, middleName, familyName, emailAddresses?.find(({ email }) => email)?.email];
  return parts
    .map((part) => String(part ?? '').trim())
    .join('')
    .toLowerCase();
}
