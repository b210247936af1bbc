import { getPhoneTypeName } from '../formatting/phoneTypeName';
import type { TagEntry } from '../tags/tagsMerge';
import { getEmailAddressesByContactId } from './contactChildRows';
import type { EmailAddressEntry, PhoneEntry } from './contactEntries';

type Text = string | null;

/** How many entries of each kind a contact can have. */
export const SLOT_COUNTS = { phoneNumbers: 5, emailAddresses: 3, faxNumbers: 2 };

export type SlottedList = keyof typeof SLOT_COUNTS;

const PREFIXES = { phoneNumbers: 'PHONE', emailAddresses: 'EMAIL', faxNumbers: 'FAX' };

export const slotCode = (list: SlottedList, index: number): string => `${PREFIXES[list]}${index + 1}`;

const slotCodes = (list: SlottedList): string[] =>
  Array.from({ length: SLOT_COUNTS[list] }, (_, index) => slotCode(list, index));

export const firstFreeSlot = (list: SlottedList, taken: readonly unknown[]): string | undefined =>
  slotCodes(list).find((code) => !taken.includes(code));

/** The number in the contact's first, second ... slot. */
export const getPhoneNumber = <Entry extends PhoneEntry>(
  phoneNumbers: readonly Entry[] | null | undefined,
  slot: number,
) => phoneNumbers?.find(({ field, number }) => field === `PHONE${slot}` && number) ?? null;

export const getPhoneNumbers = <Entry extends PhoneEntry>(phoneNumbers?: readonly Entry[] | null): Entry[] =>
  slotCodes('phoneNumbers').flatMap(
    (code) => phoneNumbers?.find(({ field, number }) => field === code && number) ?? [],
  );

type Cached = { cache_phoneNumbers?: Text; phoneNumberCount?: number | null };

/** The tags cached in a contact's row. A tag that was typed in is only there until it is uploaded. */
export const getParsedTags = ({ cache_tags }: { cache_tags?: Text }): TagEntry[] =>
  cache_tags ? (JSON.parse(cache_tags) as TagEntry[]) : [];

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
