import type { ContactEntry, SocialAccountEntry } from './contactEntries';

/** A field of the form for a scanned business card: `value` names the contact's property that fills it. */
export interface CardField {
  label: string;
  value: string;
  type?: string;
  /** Set for a social account, which is found in this list by its type. */
  parentValue?: 'socialAccounts';
}

export type FilledCardField = CardField & { contactValue: unknown };

/** The fields that the scan found something for. A list of numbers or addresses gives one field for each. */
export function getInitialFields(fields: readonly CardField[], contact: ContactEntry): FilledCardField[] {
  return fields.flatMap((field): FilledCardField[] => {
    const { label, value, type, parentValue } = field;
    const accounts: SocialAccountEntry[] | null | undefined = parentValue && contact[parentValue];
    if (accounts) {
      const account = accounts.find((entry) => entry.type === value);
      return account ? [{ label, value, type, parentValue, contactValue: account.name }] : [];
    }
    const found = (contact as Record<string, unknown>)[value];
    if (!found) return [];
    if (!Array.isArray(found)) return [{ ...field, contactValue: found }];
    return found.map((entry: { number?: string }) => ({
      label,
      value,
      type,
      contactValue: entry.number || entry,
    }));
  });
}
