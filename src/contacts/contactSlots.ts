import { getPhoneTypeName } from '../formatting/phoneTypeName';
import type { EmailAddressEntry, PhoneEntry } from './contactEntries';
import { getEmailAddressesByContactId } from './contactChildRows';

type Text = string | null;

const PHONE_SLOTS = [1, 2, 3, 4, 5];

/** The number in the contact's first, second ... slot. */
export const getPhoneNumber = <Entry extends PhoneEntry>(
  phoneNumbers: readonly Entry[] | null | undefined,
  slot: number,
) => phoneNumbers?.find(({ field, number }) => field === `PHONE${slot}` && number) ?? null;

export const getPhoneNumbers = <Entry extends PhoneEntry>(phoneNumbers?: readonly Entry[] | null): Entry[] =>
  PHONE_SLOTS.map((slot) => getPhoneNumber(phoneNumbers, slot)).filter((entry) => entry !== null);

type Cached = { cache_phoneNumbers?: Text; phoneNumberCount?: number | null };

/** The numbers cached in a contact's row. The cache isn't cleared when the last number is deleted. */
export function getParsedPhoneNumbers(contact?: Cached | null): PhoneEntry[] {
  if (!contact?.cache_phoneNumbers || contact.phoneNumberCount === 0) return [];
  return JSON.parse(contact.cache_phoneNumbers) as PhoneEntry[];
}

/** The rows of a sheet in which one of the numbers is chosen. */
export const getPhoneNumbersAsActionItems = (phoneNumbers?: readonly PhoneEntry[] | null) =>
  (phoneNumbers ?? []).flatMap(({ number, type }) =>
    number ? [{ value: number, label: getPhoneTypeName(type) }] : [],
  );

export const getEmailAddressesAsActionItems = (emailAddresses?: readonly EmailAddressEntry[] | null) =>
  (emailAddresses ?? []).flatMap(({ email }) => (email ? [{ value: email }] : []));

/** The stored values of a contact's first address; an empty list when it has none. */
export async function getEmailAddresses(contactId: string) {
  const rows = await getEmailAddressesByContactId(contactId);
  return rows.length > 0 ? rows[0]._raw : rows;
}

export function getFilteredTagNames(
  tags?: readonly { name?: Text }[] | null,
  query?: string,
): string[] | undefined {
  if (!query) return undefined;
  const wanted = query.toLowerCase();
  return (tags ?? []).flatMap(({ name }) => (name?.toLowerCase().startsWith(wanted) ? [name] : []));
}
