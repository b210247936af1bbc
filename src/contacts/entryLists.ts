import {
  formatTransactionalPhoneNumber,
  stripNonNumeric,
  withoutExtension,
} from '../formatting/transactionalNumber';

export type Entry = Record<string, string | null | undefined>;

interface EntryList {
  /** The column that tells the entries apart in the form. */
  slot: string;
  columns: readonly string[];
  /** What identifies an entry that was moved to another slot. Empty for an entry that was emptied. */
  contentOf: (entry: Entry) => string;
}

const PLACE_COLUMNS = ['line1', 'line2', 'locality', 'region', 'postalCode', 'countryCode'] as const;

const plain = (text: string | null | undefined): string => text?.trim().toLowerCase() ?? '';

/** Colleagues may share a number and differ in its extension. */
const numberOf = ({ number }: Entry): string =>
  formatTransactionalPhoneNumber(number) + stripNonNumeric(number?.slice(withoutExtension(number).length));

/** The lists of a contact that can be edited. */
export const LISTS = {
  addresses: {
    slot: 'field',
    columns: [...PLACE_COLUMNS, 'zipCode', 'field'],
    contentOf: (entry: Entry) =>
      PLACE_COLUMNS.map((column) => plain(entry[column]))
        .join('\n')
        .trim(),
  },
  emailAddresses: {
    slot: 'field',
    columns: ['email', 'field'],
    contentOf: ({ email }: Entry) => plain(email),
  },
  faxNumbers: { slot: 'field', columns: ['number', 'field', 'type'], contentOf: numberOf },
  phoneNumbers: { slot: 'field', columns: ['number', 'extension', 'field', 'type'], contentOf: numberOf },
  socialAccounts: {
    slot: 'type',
    columns: ['name', 'type'],
    contentOf: ({ name, type }: Entry) => (plain(name) ? `${plain(type)} ${plain(name)}` : ''),
  },
} as const satisfies Record<string, EntryList>;

export type ListName = keyof typeof LISTS;
export const LIST_NAMES = Object.keys(LISTS) as ListName[];

export const contentOf = (name: ListName, entry: Entry | null): string =>
  entry ? LISTS[name].contentOf(entry) : '';

/** Null and the empty text both mean that there is no value. */
export const isSameText = (one: unknown, other: unknown): boolean => (one || '') === (other || '');

export type Rule<Item> = (item: Item, entry: Entry) => boolean;

/** The entry of each item, or null. The first rule that finds one counts, and no entry belongs to two items. */
export function assign<Item>(
  items: readonly Item[],
  entries: readonly Entry[],
  rules: Rule<Item>[],
): (Entry | null)[] {
  const found = items.map((): Entry | null => null);
  const free = [...entries];
  for (const isMatch of rules) {
    items.forEach((item, index) => {
      const position = found[index] ? -1 : free.findIndex((entry) => isMatch(item, entry));
      if (position >= 0) [found[index]] = free.splice(position, 1);
    });
  }
  return found;
}

/** The ways to recognise an entry: unchanged, moved to another slot, and corrected in its slot. */
export function rulesFor(name: ListName) {
  const { slot } = LISTS[name];
  const isInSlot = (one: Entry, other: Entry) => isSameText(one[slot], other[slot]);
  const isSame = (one: Entry, other: Entry) =>
    contentOf(name, one) !== '' && contentOf(name, one) === contentOf(name, other);
  const isUnmoved = (one: Entry, other: Entry) => isSame(one, other) && isInSlot(one, other);
  return { isInSlot, isSame, isUnmoved };
}
