import type { Model } from '@nozbe/watermelondb';
import type { TableName } from './recordTypes';

export type AttributeChange = { attribute: string; value: unknown };

/** Sets the named fields in list order and saves once. */
export function updateFields<Row extends Model>(record: Row, changes: AttributeChange[]): Promise<Row> {
  const apply = () =>
    record.update((row) => {
      for (const { attribute, value } of changes) (row as Record<string, unknown>)[attribute] = value;
    });
  return record.db.write(apply, `${record.table}.updateRecord`);
}

type ChildQuery = { readonly table: string; fetch: () => Promise<Model[]> };
type ChildBuilder = (entry: never, parent: Model) => Model | null | undefined;

const childBuilders: Partial<Record<TableName, ChildBuilder>> = {};

/** Row builders live in the contacts folder, which this one can't import, so they are registered. */
export function registerChildBuilder(tableName: TableName, builder: ChildBuilder): void {
  childBuilders[tableName] = builder;
}

/**
 * Replaces all rows of a child list. The new rows are prepared first and go into the same batch as the
 * removals, so that a faulty entry or a failed write leaves the old list.
 */
export function replaceChildren(
  parent: Model,
  method: string,
  children: ChildQuery,
  entries?: readonly object[] | null,
) {
  const replace = async () => {
    const stored = await children.fetch();
    const build = childBuilders[children.table as TableName];
    if (!build && entries?.length) throw new Error(`Nothing builds rows of ${children.table}`);
    const created = (entries ?? []).map((entry) => build?.(entry as never, parent));
    await parent.db.batch([
      ...created.filter((row) => !!row),
      ...stored.map((row) => row.prepareDestroyPermanently()),
    ]);
  };
  return parent.db.write(replace, `${parent.table}.${method}`);
}
