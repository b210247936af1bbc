import { Model, Q, Relation, type Collection, type Query, type RawRecord } from '@nozbe/watermelondb';
import type { Associations } from '@nozbe/watermelondb/Model';
import { toMilliseconds, type Column, type Columns, type FieldOf, type Table, type ValueOf } from './columns';
import type { RecordOf, TableName } from './recordTypes';

type Links<C extends Columns> = {
  /** Child tables with their column that holds this record's id, in the order in which descendants are listed. */
  hasMany?: { [Name in TableName]?: string };
  /** Members that list the rows of a child table. */
  children?: Record<string, TableName>;
  /** Parent tables with this table's column that holds their id. */
  belongsTo?: { [Name in TableName]?: keyof C };
  /** Members that lead to the record of a parent table. */
  relations?: Record<string, TableName>;
  /** Members that read a column under another name. */
  aliases?: Record<string, keyof C>;
};

type Values<T> = T[keyof T];
type Given<T> = T extends object ? T : Record<never, never>;

/** A column that a relation leads through, or that has another name, is no field under its own name. */
type HiddenColumn<L> =
  | (L extends { aliases: infer A } ? Values<A> : never)
  | (L extends { relations: infer R; belongsTo: infer B } ? B[Values<R> & keyof B] : never);

type Members<C extends Columns, L extends Links<C>> = {
  /** The stored values, which code that needs plain ones may read. */
  readonly _raw: { [Name in keyof C]: ValueOf<C[Name]> };
} & {
  [Name in Exclude<keyof C, HiddenColumn<L>>]: FieldOf<C[Name]>;
} & { [Name in keyof Given<L['aliases']>]: FieldOf<C[Given<L['aliases']>[Name] & keyof C]> } & {
  readonly [Name in keyof Given<L['children']>]: Query<RecordOf<Given<L['children']>[Name] & TableName>>;
} & {
  readonly [Name in keyof Given<L['relations']>]: Relation<RecordOf<Given<L['relations']>[Name] & TableName>>;
};

type RecordClass<Name extends string, C extends Columns, L extends Links<C>> = {
  new (collection: Collection<Model>, raw: RawRecord): Model & Members<C, L>;
  table: Name;
  associations: Associations;
};

/** Builds a member on first use and keeps it with the record. */
export function keep<T>(record: Model, member: string, build: () => T): T {
  const value = build();
  Object.defineProperty(record, member, { value });
  return value;
}

function define(
  prototype: Model,
  member: string,
  get: (this: Model) => unknown,
  set?: (this: Model, value: unknown) => void,
) {
  Object.defineProperty(prototype, member, { configurable: true, enumerable: true, get, set });
}

function defineField(prototype: Model, member: string, name: string, { isTime }: Column): void {
  if (!isTime) {
    define(
      prototype,
      member,
      function () {
        return this._getRaw(name);
      },
      function (value) {
        this._setRaw(name, value as string);
      },
    );
    return;
  }
  define(
    prototype,
    member,
    function () {
      const milliseconds = this._getRaw(name);
      return milliseconds === null ? null : new Date(milliseconds as number);
    },
    function (value) {
      this._setRaw(name, toMilliseconds(value));
    },
  );
}

/** The record class of a table: its columns as fields, and its links to other tables as members. */
export function recordModel<Name extends TableName, C extends Columns, const L extends Links<C>>(
  table: Table<Name, C>,
  links: L = {} as L,
): RecordClass<Name, C, L> {
  const { hasMany = {}, children = {}, belongsTo = {}, relations = {}, aliases = {} } = links as Links<C>;
  const hidden = new Set<PropertyKey | undefined>([
    ...Object.values(aliases),
    ...Object.values(relations).map((parent) => belongsTo[parent]),
  ]);

  class TableRecord extends Model {
    static override table = table.name;
    static override associations: Associations = Object.fromEntries([
      ...Object.entries(hasMany).map(([child, foreignKey]) => [child, { type: 'has_many', foreignKey }]),
      ...Object.entries(belongsTo).map(([parent, key]) => [parent, { type: 'belongs_to', key }]),
    ]);
  }
  const { prototype } = TableRecord;

  for (const [name, column] of Object.entries(table.columns)) {
    if (!hidden.has(name)) defineField(prototype, name, name, column);
  }
  for (const [member, name] of Object.entries(aliases)) {
    defineField(prototype, member, name as string, table.columns[name]);
  }
  for (const [member, child] of Object.entries(children)) {
    define(prototype, member, function () {
      return keep(this, member, () =>
        this.collections.get(child).query(Q.where(hasMany[child] as string, this.id)),
      );
    });
  }
  for (const [member, parent] of Object.entries(relations)) {
    define(prototype, member, function () {
      return keep(
        this,
        member,
        () => new Relation(this, parent, belongsTo[parent] as string, { isImmutable: false }),
      );
    });
  }
  return TableRecord as unknown as RecordClass<Name, C, L>;
}
