import { changedValues } from '../utils/changedValues';
import { pick } from '../utils/objects';
import type { ContactEntry } from './contactEntries';
import {
  assign,
  contentOf,
  isSameText,
  LIST_NAMES,
  LISTS,
  rulesFor,
  type Entry,
  type ListName,
} from './entryLists';

/** An entry that was added has no `before`, a removed one no `after`. */
export interface EntryChange {
  before: Entry | null;
  after: Entry | null;
}

/** What the user changed in the lists. A changed list has all its entries, so that each is known in another copy. */
export type EntryChanges = Partial<Record<ListName, EntryChange[]>>;

const byList = (names: readonly ListName[], changesOf: (name: ListName) => EntryChange[]): EntryChanges =>
  Object.fromEntries(
    names.map((name) => [name, changesOf(name)]).filter(([, changes]) => changes.length > 0),
  );

/** The entries of a contact on the phone, which keeps one code for an address where the service has two. */
const entriesOf = (contact: ContactEntry, name: ListName): Entry[] =>
  (contact[name] ?? []).map((entry) => {
    const columns = pick(entry as Entry, LISTS[name].columns);
    return name === 'addresses' ? { ...columns, zipCode: columns.postalCode } : columns;
  });

export const changedColumns = ({ before, after }: EntryChange): Entry =>
  after ? changedValues([before ?? {}, after], isSameText) : {};

function diffList(name: ListName, opened: Entry[], after: Entry[]): EntryChange[] {
  const { isInSlot, isSame, isUnmoved } = rulesFor(name);
  const before = opened.filter((entry) => contentOf(name, entry));
  const found = assign(after, before, [isUnmoved, isSame, isInSlot]);
  const changes = [
    ...before.filter((entry) => !found.includes(entry)).map((entry) => ({ before: entry, after: null })),
    ...after.map((entry, index) => ({ before: found[index], after: entry })),
  ].filter((change) => change.before ?? contentOf(name, change.after!));
  const isChanged = (change: EntryChange) => !change.after || Object.keys(changedColumns(change)).length > 0;
  return changes.some(isChanged) ? changes : [];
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
    const { isInSlot } = rulesFor(name);
    const isReplaced = (after: Entry | null) =>
      name === 'addresses' && after && entriesOf(copy, name).some((entry) => isInSlot(entry, after));
    return changes[name]!.filter(({ after }) => !isReplaced(after)).map(({ after }) => ({
      before: null,
      after,
    }));
  });
