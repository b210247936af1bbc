import type { Schema } from '../generated/operations.generated';

/** A field of the form for a scanned business card: `value` names the contact's property that fills it. */
export interface CardField {
  label: string;
  value: string;
  type?: string;
  /** Set for a social account, which is found in this list by its type. */
  parentValue?: 'socialAccounts';
}

export type FilledCardField = CardField & { contactValue: string };

type Card = Schema['CardTranscription'];

function textsFor({ value, parentValue }: CardField, card: Card): unknown[] {
  if (parentValue) return [card[parentValue]?.find(({ type }) => type === value)?.name];
  return [card[value as keyof Card]]
    .flat()
    .map((entry) => (entry && typeof entry === 'object' && 'number' in entry ? entry.number : entry));
}

/** The fields that the scan found a text for. A list of numbers or addresses gives one field for each. */
export const getInitialFields = (fields: readonly CardField[], card: Card): FilledCardField[] =>
  fields.flatMap((field) =>
    textsFor(field, card).flatMap((text) =>
      typeof text === 'string' && text ? [{ ...field, contactValue: text }] : [],
    ),
  );
