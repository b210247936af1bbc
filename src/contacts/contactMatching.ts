/*
 * Decides whether a contact fits a search text by its name, numbers, email addresses or company
 * name, ignoring case. The last function tries these checks in that order and stops at the first
 * hit. An empty query fits every contact through the name check, although the number and email
 * checks reject it.
 */
import { getContactDisplayName } from '../formatting/contactNames';
import { normalizeForeignNumber } from '../formatting/phoneNumbers';
import { stripNonNumeric } from '../formatting/transactionalNumber';
import type { ContactEntry } from './contactEntries';

type Searched = Pick<
  ContactEntry,
  'givenName' | 'middleName' | 'familyName' | 'emailAddresses' | 'phoneNumbers' | 'company'
>;

const normalize = (text: unknown): string => String(text ?? '').toLowerCase();

/** The name, or one of its words, begins with the query. */
export function stringMatchesContactName(contact: Searched, query?: unknown): boolean {
  // The full name is tested beside its words because a query with a space, such as "ann le", can't
  // begin a single word.
  const name = getContactDisplayName({ contact }).toLowerCase();
  return [name, ...name.split(' ')].some((part) => part.startsWith(normalize(query)));
}

export function stringMatchesContactNumber({ phoneNumbers }: Searched, query?: unknown): boolean {
  const text = String(query ?? '');
  // A query without digits would be stripped to an empty text, which every number includes.
  if (/[a-z]/i.test(text) || !/\d/.test(text)) return false;
  const digits = stripNonNumeric(text);
  const normalized = stripNonNumeric(normalizeForeignNumber(text));
  return (phoneNumbers ?? []).some(
    ({ number }) =>
      // The beginning of a number can't be normalized yet.
      stripNonNumeric(number).includes(digits) ||
      stripNonNumeric(normalizeForeignNumber(number ?? '')).includes(normalized),
  );
}

export function stringMatchesContactEmail(contact?: Searched | null, query?: unknown): boolean {
  const wanted = normalize(query);
  return (
    wanted !== '' && (contact?.emailAddresses ?? []).some(({ email }) => normalize(email).includes(wanted))
  );
}

export const stringMatchesContact = (contact: Searched, query?: unknown): boolean =>
  stringMatchesContactName(contact, query) ||
  stringMatchesContactNumber(contact, query) ||
  stringMatchesContactEmail(contact, query) ||
  normalize(contact.company?.companyName).includes(normalize(query));
