import type { Model } from '@nozbe/watermelondb';
import type { Id } from './recordHelpers';
import type { RecordOf, TableName } from './recordTypes';
import type { SubFeature } from './RetryRecords';
import type { schemas } from './schemas';

type ColumnOf<Name extends TableName> = keyof Extract<(typeof schemas)[number], { name: Name }>['columns'] &
  string;

/** Columns to write. An absent one keeps what is stored, null empties it. */
export type Values<Name extends TableName> = { [Column in ColumnOf<Name>]?: unknown };

/** The entries behind a field of an item, be it a list or a single object. */
type EntryOf<Field> = NonNullable<NonNullable<Field> extends readonly (infer Entry)[] ? Entry : Field>;

/**
 * What happens while a named row is not stored: the link stays as it is, is cleared, or is set to an id that no
 * row has, or the item waits for the row. A function in its place gives the values of a placeholder row.
 */
type WhenMissing = 'keep' | 'clear' | 'dangle' | 'wait';

/** A row of another table that an item names by its service id. */
type Parent<Item, Name extends TableName, Other extends TableName> = {
  tableName: Other;
  idField: ColumnOf<Other>;
  /** This table's column that holds the row's local id. */
  column: ColumnOf<Name>;
  idOf: (item: Item) => Id;
  /** What an item that names none does to a stored link. */
  whenNone?: 'keep' | 'clear';
  whenMissing?: WhenMissing | ((id: number) => Values<Other>);
};

/** Rows that belong to one item. A list that the item carries replaces all of them, an empty one removes them. */
type Children<Entry, Other extends TableName> = {
  tableName: Other;
  parentColumn: ColumnOf<Other>;
  /** Null leaves the entry out. */
  values: (entry: Entry) => Values<Other> | null;
  children?: ChildrenOf<Entry>;
};
type ChildrenOf<Item> = {
  [Field in keyof Item]?: { [Other in TableName]: Children<EntryOf<Item[Field]>, Other> }[TableName];
};

/** Records that an item shares with others through a join table. A field that the item carries replaces its links. */
type Links<Entry, Join extends TableName> = {
  tableName: Join;
  column: ColumnOf<Join>;
  otherColumn: ColumnOf<Join>;
  /** How the other records are found. With values they are written in the same batch. */
  other: AnyMerge<Entry>;
  /** Further columns of the join row; null leaves the link out. */
  values?: (entry: Entry) => Values<Join> | null;
  whenMissing?: 'keep' | 'wait';
};
type LinksOf<Item> = {
  [Field in keyof Item]?: { [Join in TableName]: Links<EntryOf<Item[Field]>, Join> }[TableName];
};

/** Describes how one kind of record from the service maps to the tables. */
export type Merge<Item, Name extends TableName> = {
  tableName: Name;
  /** The column with the service's id. */
  idField: ColumnOf<Name>;
  /** The service's id, or the local id of a record that the device wrote first. An item without one is skipped. */
  keyOf: (item: Item) => Id;
  /** Null leaves the item out, as when the stored row is newer. Without this function nothing is written. */
  values?: (item: Item, stored: RecordOf<Name> | null) => Values<Name> | null;
  parents?: { [Other in TableName]: Parent<Item, Name, Other> }[TableName][];
  children?: ChildrenOf<Item>;
  links?: LinksOf<Item>;
  /** The queue in which an item waits for a missing row. */
  waitingAs?: SubFeature;
};

type AnyMerge<Item> = { [Name in TableName]: Merge<Item, Name> }[TableName];

// Untyped versions for the merge implementation. The types above have checked the names.
type Loose = Record<string, unknown>;
export type LooseParent = {
  tableName: TableName;
  idField: string;
  column: string;
  idOf: (item: unknown) => Id;
  whenNone?: 'keep' | 'clear';
  whenMissing?: WhenMissing | ((id: number) => Loose);
};
export type LooseChildren = {
  tableName: TableName;
  parentColumn: string;
  values: (entry: unknown) => Loose | null;
  children?: Record<string, LooseChildren>;
};
export type LooseLink = {
  tableName: TableName;
  column: string;
  otherColumn: string;
  other: LooseMerge;
  values?: (entry: unknown) => Loose | null;
  whenMissing?: 'keep' | 'wait';
};
export type LooseMerge = {
  tableName: TableName;
  idField: string;
  keyOf: (item: unknown) => Id;
  values?: (item: unknown, stored: Model | null) => Loose | null;
  parents?: LooseParent[];
  children?: Record<string, LooseChildren>;
  links?: Record<string, LooseLink>;
  waitingAs?: SubFeature;
};
