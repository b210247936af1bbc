import type { TransactionalNumber } from '../formatting/transactionalNumber';

type ColumnType = 'string' | 'number' | 'boolean';

export type Column = {
  type: ColumnType;
  isOptional?: boolean;
  isIndexed?: boolean;
  isTime?: boolean;
  isTransactional?: boolean;
};
export type Columns = Record<string, Column>;

// Most columns are nullable, so the plain type names are too.
export const text = { type: 'string', isOptional: true } as const;
export const number = { type: 'number', isOptional: true } as const;
export const flag = { type: 'boolean', isOptional: true } as const;
/** A phone number in the form in which numbers are compared. */
export const transactional = { type: 'string', isOptional: true, isTransactional: true } as const;
/** Milliseconds since the epoch in the file, a date on the record. */
export const time = { type: 'number', isOptional: true, isTime: true } as const;

/** Never null: a row written without a value holds the empty text, 0 or false. */
export const required = <C extends Column>(column: C): Omit<C, 'isOptional'> & { isOptional: false } => ({
  ...column,
  isOptional: false,
});
export const indexed = <C extends Column>(column: C) => ({ ...column, isIndexed: true as const });

type TextOf<C extends Column> = C extends { isTransactional: true } ? TransactionalNumber : string;
type OrNull<C extends Column, Value> = C extends { isOptional: true } ? Value | null : Value;

/** A column's raw value. */
export type ValueOf<C extends Column> = OrNull<
  C,
  { string: TextOf<C>; number: number; boolean: boolean }[C['type']]
>;

/** A column's value on the record. */
export type FieldOf<C extends Column> = C extends { isTime: true } ? OrNull<C, Date> : ValueOf<C>;

export type Table<Name extends string = string, C extends Columns = Columns> = { name: Name; columns: C };

/** Defines a table's name and columns. The schema, the record's fields and the writers all derive from it. */
export const defineTable = <const Name extends string, C extends Columns>(
  name: Name,
  columns: C,
): Table<Name, C> => ({
  name,
  columns,
});

/** A date, a count of milliseconds or a date text as milliseconds; anything else as null. */
export function toMilliseconds(value: unknown): number | null {
  if (value === null || value === undefined || typeof value === 'boolean') return null;
  const milliseconds = value instanceof Date ? value.getTime() : new Date(value as string | number).getTime();
  return Number.isNaN(milliseconds) ? null : milliseconds;
}
