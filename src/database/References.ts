import encodeQuery from '@nozbe/watermelondb/adapters/sqlite/encodeQuery';
import { groupBy } from '../utils/groupBy';
import type { LooseLink, LooseMerge, LooseParent } from './merges';
import { getExistingRecords, type Id } from './recordHelpers';
import type { TableName } from './recordTypes';
import { selectRows } from './selectRows';

/** A row of another table, as an item names it. */
type Reference = { tableName: TableName; idField: string; id: Id; whenMissing?: LooseParent['whenMissing'] };

export const isEmpty = (id: Id): boolean => id === null || id === undefined || id === '' || id === 0;

/** The entries behind a field of an item: a list, a single object or nothing. */
export function entriesOf(item: unknown, field: string): unknown[] {
  const value = (item as Record<string, unknown>)[field];
  const entries = Array.isArray(value) ? value : [value];
  return entries.filter((entry) => entry !== null && entry !== undefined);
}

export const toParent = (
  { tableName, idField, idOf, whenMissing }: LooseParent,
  item: unknown,
): Reference => ({
  tableName,
  idField,
  id: idOf(item),
  whenMissing,
});

export const toLinked = ({ other, whenMissing }: LooseLink, entry: unknown): Reference => ({
  tableName: other.tableName,
  idField: other.idField,
  id: other.keyOf(entry),
  whenMissing,
});

/** Everything that an item names by a service's id. */
export const referencesOf = ({ parents = [], links = {} }: LooseMerge, item: unknown): Reference[] =>
  [
    ...parents.map((parent) => toParent(parent, item)),
    ...Object.entries(links).flatMap(([field, link]) =>
      entriesOf(item, field).map((entry) => toLinked(link, entry)),
    ),
  ].filter(({ id }) => !isEmpty(id));

/** The local ids of all rows that a page names, read with one query for each table. */
export class References {
  private readonly localIds = new Map<string, string>();

  private static keyOf = ({ tableName, idField, id }: Reference) => `${tableName}.${idField}.${id}`;

  async read(references: Reference[]): Promise<void> {
    for (const group of groupBy(references, ({ tableName, idField }) => `${tableName}.${idField}`).values()) {
      const [{ tableName, idField }] = group;
      const stored = getExistingRecords({ tableName, idField, ids: group.map(({ id }) => id) });
      if (Array.isArray(stored)) continue;
      // Only the two ids, as one text: a page of tags names thousands of contacts.
      const [sql, values] = encodeQuery(stored.serialize());
      const [{ pairs }] = await selectRows<{ pairs: string }>(
        tableName,
        `select json_group_array(json_array("${idField}", "id")) as "pairs" from (${sql})`,
        values as string[],
      );
      for (const [id, localId] of JSON.parse(pairs) as [Id, string][]) {
        this.localIds.set(References.keyOf({ tableName, idField, id }), localId);
      }
    }
  }

  find = (reference: Reference): string | undefined => this.localIds.get(References.keyOf(reference));
}
