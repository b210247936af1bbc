import type { ContactEntry } from './contactEntries';

/** Lists that a stored contact holds as records. */
export const fieldsToConvert = [
  'activitySummary',
  'addresses',
  'appointments',
  'customFields',
  'emailAddresses',
  'emails',
  'faxNumbers',
  'invoices',
  'phoneNumbers',
  'socialAccounts',
  'quotes',
] as const;

/** What an edit never changes. */
export const fieldsToDelete = [
  'activitySummary',
  'appointments',
  'emails',
  'invoices',
  'lastUpdated',
  'notes',
  'quotes',
] as const;

export const fieldsToMerge = [
  'addresses',
  'emailAddresses',
  'faxNumbers',
  'phoneNumbers',
  'socialAccounts',
] as const;

/** An update replaces the entry in its slot. A shorter list of updates also drops the slots that it lacks. */
export function updateArray<Entry extends object>(
  matchKey: string,
  current: readonly Entry[] | null | undefined,
  updates: readonly Entry[],
): Entry[] {
  const slotOf = (entry: Entry) => (entry as Record<string, unknown>)[matchKey];
  const merged = [...(current ?? [])];
  for (const update of updates) {
    const index = merged.findIndex((entry) => slotOf(entry) === slotOf(update));
    merged.splice(index < 0 ? merged.length : index, 1, update);
  }
  if (updates.length >= merged.length) return merged;
  return merged.filter((entry) => updates.some((update) => slotOf(update) === slotOf(entry)));
}

type MergedField = (typeof fieldsToMerge)[number];

/** Merges one list of an edited contact with the stored one. It changes the edited contact itself. */
export function mergeField(
  updatedContact: ContactEntry,
  currentContact: ContactEntry,
  field: MergedField,
): void {
  const updates: readonly object[] | null | undefined = updatedContact[field];
  if (updates === undefined) return;
  const matchKey = field === 'socialAccounts' ? 'type' : 'field';
  updatedContact[field] =
    updates === null ? [] : updateArray<object>(matchKey, currentContact[field], updates);
}
