import { pick } from '../utils/objects';
import type { ContactEntry } from './contactEntries';
import { firstFreeSlot, SLOT_COUNTS, type SlottedList } from './contactSlots';
import { changedColumns, type EntryChange, type EntryChanges } from './entryChanges';
import {
  assign,
  contentOf,
  LIST_NAMES,
  LISTS,
  rulesFor,
  type Entry,
  type ListName,
  type Rule,
} from './entryLists';

/** What became of one entry in several edits, oldest first. */
type History = EntryChange[];

const isSlotted = (name: ListName): name is SlottedList => name in SLOT_COUNTS;

const lastOf = (history: History): Entry | null => history.at(-1)!.after;

/** Whether the entry is what the user left, rather than an earlier version of it. */
const isLast =
  (name: ListName, isMatch: Rule<Entry>): Rule<History> =>
  (history, entry) => {
    const last = lastOf(history);
    return last !== null && contentOf(name, last) !== '' && isMatch(last, entry);
  };

/** Joins the changes of several edits, so that an entry which was corrected twice is still one. */
function historiesOf(name: ListName, edits: readonly EntryChange[][]): History[] {
  const { isInSlot, isSame, isUnmoved } = rulesFor(name);
  const rules = [isUnmoved, isSame, isInSlot].map((rule) => isLast(name, rule));
  return edits.reduce((histories: History[], changes) => {
    const known = changes.map(({ before }) => before).filter((before) => before !== null);
    const next = assign(histories, known, rules);
    return [
      ...histories.map((history, index) => [
        ...history,
        ...changes.filter(({ before }) => before && before === next[index]),
      ]),
      ...changes.filter(({ before }) => !before || !next.includes(before)).map((change) => [change]),
    ];
  }, []);
}

/** The entry of a copy that each history is about. Someone else may have moved or replaced it. */
function findEntries(name: ListName, histories: readonly History[], copy: readonly Entry[]) {
  const { isInSlot, isSame, isUnmoved } = rulesFor(name);
  // An upload whose response was lost may have brought any of the versions to the service.
  const versionsOf = (history: History) =>
    history.flatMap(({ before, after }) => [after, before]).filter((version) => version !== null);
  const wasOnce =
    (isMatch: Rule<Entry>): Rule<History> =>
    (history, entry) =>
      versionsOf(history).some((version) => isMatch(version, entry));
  const isInItsPlace: Rule<History> = ([{ before }], entry) => before !== null && isInSlot(before, entry);
  const found = assign(histories, copy, [
    isLast(name, isUnmoved),
    wasOnce(isUnmoved),
    isLast(name, isSame),
    wasOnce(isSame),
    isInItsPlace,
  ]);
  return histories.map((history, index) => {
    const entry = found[index];
    return { history, entry, isReplaced: entry !== null && !wasOnce(isSame)(history, entry) };
  });
}

type Found = ReturnType<typeof findEntries>[number];

const placeColumns = (columns: Entry): string[] =>
  Object.keys(columns).filter((column) => column !== 'field' && column !== 'zipCode');

/**
 * Of an address that others have changed as well, the version with more changes stays: a mixture may be no address at
 * all. Only two small corrections go together.
 */
function mergeAddress(entry: Entry, history: History, changes: Entry): Entry {
  const [{ before }] = history;
  const mine = placeColumns(changes);
  const theirs = contentOf('addresses', before)
    ? placeColumns(changedColumns({ before, after: pick(entry, LISTS.addresses.columns) }))
    : [];
  if (mine.length === 1 && theirs.length === 1 && mine[0] !== theirs[0]) return { ...entry, ...changes };
  return theirs.length > mine.length ? entry : { ...entry, ...lastOf(history) };
}

/** What the user's changes make of an entry; null if it goes. */
function changeEntry(name: ListName, { history, entry, isReplaced }: Found): Entry | null {
  const last = lastOf(history);
  const isEmptied = !contentOf(name, last);
  if (!entry) {
    const isTyped = history.some(({ before, after }) => contentOf(name, before) !== contentOf(name, after));
    return isTyped && !isEmptied ? last : null;
  }
  // A removal was not meant for an entry with which someone else has replaced the removed one.
  if (isEmptied && isReplaced) return entry;
  if (!last) return null;
  const changes: Entry = Object.assign({}, ...history.filter(({ before }) => before).map(changedColumns));
  if (name === 'addresses' && isReplaced && Object.keys(changes).length > 0)
    return mergeAddress(entry, history, changes);
  return { ...entry, ...changes };
}

interface Placed {
  entry: Entry;
  /** The entry of the copy that it was. */
  origin: Entry | null;
}

/** Gives each entry a slot of its own. Those that the user did not move keep theirs. */
function placeEntries(name: ListName, entries: readonly Placed[], copy: readonly Entry[]): Entry[] {
  const { slot } = LISTS[name];
  const { isInSlot } = rulesFor(name);
  const staysIn = ({ entry, origin }: Placed) =>
    name === 'socialAccounts' || (origin !== null && isInSlot(entry, origin));
  const placed = entries
    .filter(staysIn)
    .map(({ entry, origin }) => ({ entry, rank: origin ? copy.indexOf(origin) : -1 }));
  for (const { entry, origin } of entries.filter((item) => !staysIn(item))) {
    const taken = placed.filter((other) => contentOf(name, other.entry)).map((other) => other.entry[slot]);
    const free = [entry[slot], origin?.[slot], isSlotted(name) && firstFreeSlot(name, taken)].find(
      (code) => code && !taken.includes(code),
    );
    const own = free ? { ...entry, [slot]: free } : entry;
    const item = { entry: own, rank: copy.findIndex((other) => isInSlot(other, own)) };
    // It replaces an emptied entry, or whichever is in its slot when none is free.
    const replaced = placed.findIndex((other) => own[slot] && isInSlot(other.entry, own));
    placed.splice(replaced < 0 ? placed.length : replaced, 1, item);
  }
  const rankOf = ({ rank }: { rank: number }) => (rank < 0 ? copy.length : rank);
  return placed.sort((one, other) => rankOf(one) - rankOf(other)).map(({ entry }) => entry);
}

function changeList(name: ListName, copy: Entry[], edits: readonly EntryChange[][]): Entry[] {
  const found = findEntries(name, historiesOf(name, edits), copy);
  const untouched = copy.filter((entry) => !found.some((item) => item.entry === entry));
  const changed = found.flatMap((item): Placed[] => {
    const entry = changeEntry(name, item);
    return entry ? [{ entry, origin: item.entry }] : [];
  });
  return placeEntries(name, [...untouched.map((entry) => ({ entry, origin: entry })), ...changed], copy);
}

/** The changed lists of a copy of the contact, as far as it has them. The edits are in their order. */
export function applyEntryChanges(contact: ContactEntry, edits: readonly EntryChanges[]): ContactEntry {
  const changed = LIST_NAMES.filter(
    (name) => contact[name] !== undefined && edits.some((edit) => edit[name]),
  );
  return Object.fromEntries(
    changed.map((name) => [
      name,
      changeList(
        name,
        (contact[name] ?? []) as Entry[],
        edits.map((edit) => edit[name] ?? []),
      ),
    ]),
  );
}
