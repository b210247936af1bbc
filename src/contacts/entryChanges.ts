import {
  formatTransactionalPhoneNumber,
  stripNonNumeric,
  withoutExtension,
} from '../formatting/transactionalNumber';
import { pick } from '../utils/objects';
import type { ContactEntry } from './contactEntries';
import { firstFreeSlot, type SlottedList } from './contactSlots';

type Entry = Record<string, string | null | undefined>;

interface EntryList {
  /** The column that tells the entries apart. */
  slot: string;
  columns: readonly string[];
  /** For a list whose entries may take any slot: what identifies an entry that was moved. */
  contentOf?: (entry: Entry) => string;
}

/** The lists of a contact that can be edited. */
export const LISTS = {
  addresses: {
    slot: 'field',
    columns: ['line1', 'line2', 'locality', 'region', 'field', 'postalCode', 'zipCode', 'countryCode'],
  },
  emailAddresses: {
    slot: 'field',
    columns: ['email', 'field'],
    contentOf: ({ email }) => email?.trim().toLowerCase() ?? '',
  },
  faxNumbers: { slot: 'field', columns: ['number', 'field', 'type'] },
  phoneNumbers: {
    slot: 'field',
    columns: ['number', 'extension', 'field', 'type'],
    // Colleagues may share a number and differ in its extension.
    contentOf: ({ number }) =>
      formatTransactionalPhoneNumber(number) +
      stripNonNumeric(number?.slice(withoutExtension(number).length)),
  },
  socialAccounts: { slot: 'type', columns: ['name', 'type'] },
} as const satisfies Record<string, EntryList>;

type ListName = keyof typeof LISTS;
const LIST_NAMES = Object.keys(LISTS) as ListName[];

/** An entry that was added has no `before`, a removed one no `after`. */
interface EntryChange {
  before: Entry | null;
  after: Entry | null;
}

/** What the user changed in the lists, entry by entry. */
export type EntryChanges = Partial<Record<ListName, EntryChange[]>>;

const byList = (names: ListName[], changesOf: (name: ListName) => EntryChange[]): EntryChanges =>
  Object.fromEntries(
    names.map((name) => [name, changesOf(name)]).filter(([, changes]) => changes.length > 0),
  );

/** The entries of a contact on the phone, which keeps one code for an address where the service has two. */
const entriesOf = (contact: ContactEntry, name: ListName): Entry[] =>
  (contact[name] ?? []).map((entry) => {
    const columns = pick(entry as Entry, LISTS[name].columns);
    return name === 'addresses' ? { ...columns, zipCode: columns.postalCode } : columns;
  });

/** The columns of `after` that differ. Null and the empty text both mean that there is no value. */
const changedColumns = (before: Entry | null, after: Entry): Entry =>
  Object.fromEntries(
    Object.entries(after).filter(([name, value]) => (value || '') !== (before?.[name] || '')),
  );

function diffList(name: ListName, before: Entry[], after: Entry[]): EntryChange[] {
  const { slot } = LISTS[name];
  const keyOf = (entry: Entry) => entry[slot] || JSON.stringify(entry);
  const inSlotOf = (entries: Entry[], wanted: Entry) =>
    entries.find((entry) => keyOf(entry) === keyOf(wanted)) ?? null;
  return [
    ...before.filter((entry) => !inSlotOf(after, entry)).map((entry) => ({ before: entry, after: null })),
    ...after
      .map((entry) => ({ before: inSlotOf(before, entry), after: entry }))
      .filter((change) =>
        Object.keys(changedColumns(change.before, change.after)).some((column) => column !== slot),
      ),
  ];
}

/** The changes that turn the lists of `before` into those that `after` has. */
export const diffEntries = (before: ContactEntry, after: ContactEntry): EntryChanges =>
  byList(
    LIST_NAMES.filter((name) => after[name] !== undefined),
    (name) => diffList(name, entriesOf(before, name), entriesOf(after, name)),
  );

/** The changes that carry every entry of the contact. */
export const everyEntryOf = (contact: ContactEntry): EntryChanges =>
  byList(LIST_NAMES, (name) =>
    entriesOf(contact, name).map((after) => ({ before: pick(after, [LISTS[name].slot]), after })),
  );

/** What the entries of a new contact add to a copy of it, in which others may have changed them. */
export const addedEntries = (copy: ContactEntry, changes: EntryChanges): EntryChanges =>
  byList(Object.keys(changes) as ListName[], (name) => {
    const { slot, contentOf }: EntryList = LISTS[name];
    const taken = entriesOf(copy, name).map((entry) => entry[slot]);
    return changes[name]!.filter(({ after }) => contentOf || !taken.includes(after?.[slot])).map(
      ({ after }) => ({ before: null, after }),
    );
  });

/** Where the changed entry stands in a copy of the list, in which others may have changed or moved it. */
function findEntry(
  { slot, contentOf }: EntryList,
  entries: Entry[],
  change: EntryChange,
  changes: readonly EntryChange[],
): number {
  const { before, after } = change;
  const inSlotOf = (wanted: Entry | null) => (entry: Entry) =>
    Boolean(wanted?.[slot]) && entry[slot] === wanted?.[slot];
  if (!contentOf) return entries.findIndex(inSlotOf(before ?? after));

  const sameAs = (wanted: Entry | null) => (entry: Entry) =>
    wanted !== null && contentOf(wanted) !== '' && contentOf(entry) === contentOf(wanted);
  const unmoved = (wanted: Entry | null) => (entry: Entry) =>
    sameAs(wanted)(entry) && (entry[slot] || '') === (wanted?.[slot] || '');
  const others = changes.filter((other) => other !== change).flatMap((other) => [other.before, other.after]);
  const isMovedByUser = others.some((entry) => entry && (sameAs(before)(entry) || sameAs(after)(entry)));
  const rules = [
    // An upload whose response was lost may have made the change already.
    unmoved(after),
    unmoved(before),
    // What the user has moved to another slot is found there by its own change.
    ...(isMovedByUser ? [] : [sameAs(before), sameAs(after)]),
    // A removal was not meant for an entry with which someone else has replaced the removed one.
    ...(after && contentOf(after) ? [inSlotOf(before)] : []),
  ];
  return rules.map((rule) => entries.findIndex(rule)).find((index) => index >= 0) ?? -1;
}

function applyEntryChange(
  name: ListName,
  entries: Entry[],
  change: EntryChange,
  changes: readonly EntryChange[],
): Entry[] {
  const list: EntryList = LISTS[name];
  const { slot, contentOf } = list;
  const { before, after } = change;
  const index = findEntry(list, entries, change, changes);
  if (!after) return entries.filter((_, position) => position !== index);
  if (index >= 0) {
    // Someone else has added the same.
    if (contentOf && !before) return entries;
    const changed = { ...entries[index], ...changedColumns(before, after) };
    return entries.map((entry, position) => (position === index ? changed : entry));
  }
  if (!contentOf) return [...entries, after];
  if (!contentOf(after)) return entries;
  const taken = entries.map((entry) => entry[slot]);
  if (after[slot] && !taken.includes(after[slot])) return [...entries, after];
  const free = firstFreeSlot(name as SlottedList, taken);
  if (free) return [...entries, { ...after, [slot]: free }];
  // Without a free slot the user's entry replaces the one in its place.
  return entries.map((entry) => (entry[slot] === after[slot] ? { ...entry, ...after } : entry));
}

/** The changed lists of a copy of the contact, as far as it has them. */
export function applyEntryChanges(contact: ContactEntry, changes: EntryChanges): ContactEntry {
  const changed = LIST_NAMES.filter((name) => changes[name] && contact[name] !== undefined);
  return Object.fromEntries(
    changed.map((name) => [
      name,
      changes[name]!.reduce(
        (entries, change) => applyEntryChange(name, entries, change, changes[name]!),
        [...((contact[name] ?? []) as Entry[])],
      ),
    ]),
  );
}
