import {
  formatTransactionalPhoneNumber,
  stripNonNumeric,
  withoutExtension,
} from '../formatting/transactionalNumber';
import { applyTagChanges, diffTags, type TagChanges } from '../tags/tagOptions';
import { pick } from '../utils/objects';
import type { CompanyEntry, ContactEntry, CustomFieldEntry } from './contactEntries';
import { firstFreeSlot, type SlottedList } from './contactSlots';

export const TEXT_VALUES = [
  'birthday',
  'contactType',
  'familyName',
  'givenName',
  'jobTitle',
  'middleName',
  'preferredName',
  'prefix',
  'spouseName',
  'suffix',
  'website',
] as const;

/** The single values of a contact that can be edited. */
export const CONTACT_VALUES = [...TEXT_VALUES, 'userId'] as const;

type Values = Partial<Pick<ContactEntry, (typeof CONTACT_VALUES)[number] | 'company'>>;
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

/**
 * What the user changed in a contact. It can be applied to any copy of the contact: fields and list entries that
 * the user did not touch keep the values of that copy.
 */
export interface ContactChanges {
  values?: Values;
  entries?: Partial<Record<ListName, EntryChange[]>>;
  /** By `customFieldId`; the empty text for a removed value. */
  customValues?: Record<string, string>;
  tags?: TagChanges;
}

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

function diffEntries(name: ListName, before: Entry[], after: Entry[]): EntryChange[] {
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

/** A company from the service or from a stored row; null for a cleared one. */
function companyOf({ company }: ContactEntry): CompanyEntry | null {
  if (!company?.companyName) return null;
  const id = company.companyId ?? (typeof company.id === 'number' ? company.id : undefined);
  return { id, companyName: company.companyName };
}

const valuesOf = (fields?: readonly CustomFieldEntry[] | null): Record<string, string> =>
  Object.fromEntries((fields ?? []).map(({ customFieldId, value }) => [customFieldId, value ?? '']));

const isEmpty = (part: object | undefined): boolean =>
  part === undefined || Object.values(part).every((list) => Array.isArray(list) && list.length === 0);

const withoutEmptyParts = (changes: ContactChanges): ContactChanges =>
  Object.fromEntries(Object.entries(changes).filter(([, part]) => !isEmpty(part)));

/** The changes that turn `before` into `after`. What `after` lacks is unchanged; so is a single value that is null. */
export function diffContacts(before: ContactEntry, after: ContactEntry): ContactChanges {
  const changed = CONTACT_VALUES.filter((name) => {
    const value = after[name];
    return value !== undefined && value !== null && (value || '') !== (before[name] || '');
  });
  const [oldCompany, company] = [companyOf(before), companyOf(after)];
  const isCompanyChanged =
    after.company !== undefined &&
    (oldCompany?.id !== company?.id || oldCompany?.companyName !== company?.companyName);
  const lists = LIST_NAMES.filter((name) => after[name] !== undefined).map((name) => [
    name,
    diffEntries(name, entriesOf(before, name), entriesOf(after, name)),
  ]);
  const [oldFields, fields] = [valuesOf(before.customFields), valuesOf(after.customFields)];
  const changedFields =
    after.customFields === undefined
      ? []
      : Object.keys({ ...oldFields, ...fields }).filter((id) => (oldFields[id] ?? '') !== (fields[id] ?? ''));
  return withoutEmptyParts({
    values: { ...pick(after, changed), ...(isCompanyChanged && { company }) },
    entries: Object.fromEntries(lists.filter(([, changes]) => changes.length > 0)),
    customValues: Object.fromEntries(changedFields.map((id) => [id, fields[id] ?? ''])),
    tags: after.tags === undefined ? undefined : diffTags(before.tags ?? [], after.tags ?? []),
  });
}

/** The changes that carry every value of the contact, for one of which no earlier state is known. */
export function everythingOf(contact: ContactEntry): ContactChanges {
  const company = companyOf(contact);
  const lists = LIST_NAMES.map((name) => [
    name,
    entriesOf(contact, name).map((after) => ({ before: pick(after, [LISTS[name].slot]), after })),
  ]);
  const given = CONTACT_VALUES.filter((name) => contact[name] !== undefined && contact[name] !== null);
  const fields = Object.entries(valuesOf(contact.customFields)).filter(([, value]) => value);
  return withoutEmptyParts({
    values: { ...pick(contact, given), ...(company && { company }) },
    entries: Object.fromEntries(lists.filter(([, changes]) => changes.length > 0)),
    customValues: Object.fromEntries(fields),
    tags: { added: [...(contact.tags ?? [])], removed: [] },
  });
}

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

function applyCustomValues(
  fields: readonly CustomFieldEntry[],
  values: Record<string, string>,
): CustomFieldEntry[] {
  const missing = Object.keys(values).filter(
    (id) => !fields.some(({ customFieldId }) => String(customFieldId) === id),
  );
  return [
    ...fields.map((field) => ({ ...field, value: values[field.customFieldId ?? ''] ?? field.value })),
    ...missing.map((id) => ({ customFieldId: Number(id), value: values[id] })),
  ];
}

/** Lays the changes over a copy of the contact. Fields that the copy does not carry are left out. */
export function applyChanges<Copy extends ContactEntry>(
  contact: Copy,
  { values = {}, entries = {}, customValues = {}, tags }: ContactChanges,
): Copy {
  const carried = (name: string) => contact[name as keyof ContactEntry] !== undefined;
  const lists = LIST_NAMES.filter((name) => entries[name] && carried(name)).map((name) => [
    name,
    entries[name]!.reduce(
      (list, change) => applyEntryChange(name, list, change, entries[name]!),
      [...((contact[name] ?? []) as Entry[])],
    ),
  ]);
  return {
    ...contact,
    ...pick(values, (Object.keys(values) as (keyof Values)[]).filter(carried)),
    ...Object.fromEntries(lists),
    ...(carried('customFields') && {
      customFields: applyCustomValues(contact.customFields ?? [], customValues),
    }),
    ...(tags && carried('tags') && { tags: applyTagChanges(contact.tags ?? [], tags) }),
  };
}
