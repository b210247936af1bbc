import { applyTagChanges, diffTags, type TagChanges } from '../tags/tagOptions';
import { pick } from '../utils/objects';
import type { CompanyEntry, ContactEntry, CustomFieldEntry } from './contactEntries';
import { addedEntries, diffEntries, everyEntryOf, type EntryChanges } from './entryChanges';
import { applyEntryChanges } from './entryMerge';

/** The single values of a contact that can be edited. */
export const CONTACT_VALUES = [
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
  'userId',
  'website',
] as const;

type Values = Partial<Pick<ContactEntry, (typeof CONTACT_VALUES)[number] | 'company'>>;

/**
 * What the user changed in a contact. It can be applied to any copy of the contact: fields and list entries that
 * the user did not touch keep the values of that copy.
 */
export interface ContactChanges {
  values?: Values;
  entries?: EntryChanges;
  /** By `customFieldId`; the empty text for a removed value. */
  customValues?: Record<string, string>;
  tags?: TagChanges;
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
  const [oldFields, fields] = [valuesOf(before.customFields), valuesOf(after.customFields)];
  const changedFields =
    after.customFields === undefined
      ? []
      : Object.keys({ ...oldFields, ...fields }).filter((id) => (oldFields[id] ?? '') !== (fields[id] ?? ''));
  return withoutEmptyParts({
    values: { ...pick(after, changed), ...(isCompanyChanged && { company }) },
    entries: diffEntries(before, after),
    customValues: Object.fromEntries(changedFields.map((id) => [id, fields[id] ?? ''])),
    tags: after.tags === undefined ? undefined : diffTags(before.tags ?? [], after.tags ?? []),
  });
}

/** The changes that carry every value of the contact, for one of which no earlier state is known. */
export function everythingOf(contact: ContactEntry): ContactChanges {
  const company = companyOf(contact);
  const given = CONTACT_VALUES.filter((name) => contact[name] !== undefined && contact[name] !== null);
  const fields = Object.entries(valuesOf(contact.customFields)).filter(([, value]) => value);
  return withoutEmptyParts({
    values: { ...pick(contact, given), ...(company && { company }) },
    entries: everyEntryOf(contact),
    customValues: Object.fromEntries(fields),
    tags: { added: [...(contact.tags ?? [])], removed: [] },
  });
}

/** The changes that add to a copy of a new contact what it lacks, and replace nothing that others have changed. */
export function additionsTo(
  copy: ContactEntry,
  { values = {}, entries = {}, ...others }: ContactChanges,
): ContactChanges {
  const known = { ...copy, userId: copy.userId ?? copy.ownerId };
  const missing = (Object.keys(values) as (keyof Values)[]).filter((name) => !known[name]);
  return withoutEmptyParts({
    ...others,
    values: pick(values, missing),
    entries: addedEntries(copy, entries),
  });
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

/** The custom values that several edits leave behind. */
export const customValuesOf = (edits: readonly ContactChanges[]): Record<string, string> =>
  Object.assign({}, ...edits.map(({ customValues }) => customValues));

/** Lays edits over a copy of the contact, oldest first. Fields that the copy does not carry are left out. */
export function applyChanges<Copy extends ContactEntry>(
  contact: Copy,
  edits: readonly ContactChanges[],
): Copy {
  const carried = (name: string) => contact[name as keyof ContactEntry] !== undefined;
  const values: Values = Object.assign({}, ...edits.map((edit) => edit.values));
  const tags = edits.flatMap((edit) => edit.tags ?? []);
  return {
    ...contact,
    ...pick(values, (Object.keys(values) as (keyof Values)[]).filter(carried)),
    ...applyEntryChanges(
      contact,
      edits.map(({ entries = {} }) => entries),
    ),
    ...(carried('customFields') && {
      customFields: applyCustomValues(contact.customFields ?? [], customValuesOf(edits)),
    }),
    ...(tags.length > 0 && carried('tags') && { tags: tags.reduce(applyTagChanges, contact.tags ?? []) }),
  };
}
