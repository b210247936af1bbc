import type { Model, RawRecord } from '@nozbe/watermelondb';
import { sanitizedRaw } from '@nozbe/watermelondb/RawRecord';
import { toMilliseconds, type Columns } from './columns';
import localDatabase from './localDatabase';
import type { TableName } from './recordTypes';
import { schemas } from './schemas';
import type { Entries } from './writeStatements';

type Values = Record<string, unknown>;

const timeColumns = new Map<string, string[]>(
  schemas.map(({ name, columns }) => [
    name,
    Object.entries(columns as Columns).flatMap(([column, { isTime }]) => (isTime ? [column] : [])),
  ]),
);

/** The raw column values. An `id` from the service is not a local id. */
function toStored(table: string, values: Values): Values {
  const times = (timeColumns.get(table) ?? []).filter((column) => values[column] !== undefined);
  if (times.length === 0 && values.id === undefined) return values;
  const dates = times.map((column) => [column, toMilliseconds(values[column])]);
  return { ...values, ...Object.fromEntries(dates), id: undefined };
}

/**
 * Starts a random id with the time, so that new rows go to the end of the indexes. With wholly random ids each page of
 * a large fetch would rewrite nearly all of every index on an id.
 */
function inTimeOrder(randomId: string): string {
  const time = Date.now().toString(36);
  return time + randomId.slice(time.length);
}

/** A batch being prepared. Nothing may be awaited between its first change and `apply`. */
export class PageWrite {
  /** Key-value entries that are written with the rows. They may be added at any time. */
  readonly entries: Entries = {};
  private readonly changed: Model[] = [];
  private readonly created = new Map<string, RawRecord[]>();
  private readonly placeholders = new Map<string, string>();

  /** Gives the new row's local id, which other rows of the batch may name in their link columns. */
  create(tableName: TableName, values: Values, links: Record<string, string> = {}): string {
    const row = sanitizedRaw(toStored(tableName, values), localDatabase.schema.tables[tableName]);
    Object.assign(row, links, { id: inTimeOrder(row.id) });
    const rows = this.created.get(tableName);
    if (rows) rows.push(row);
    else this.created.set(tableName, [row]);
    return row.id;
  }

  /** A record that another writer is about to change or destroy is left to that writer. */
  update(record: Model, values: Values): void {
    if (record._preparedState) return;
    const { columns } = localDatabase.schema.tables[record.table];
    this.changed.push(record);
    record.prepareUpdate(() => {
      for (const [column, value] of Object.entries(toStored(record.table, values))) {
        if (value !== undefined && columns[column]) record._setRaw(column, value as string);
      }
    });
  }

  remove(records: Model[], how: 'destroy' | 'markAsDeleted' = 'destroy'): void {
    for (const record of records) {
      if (record._preparedState) continue;
      this.changed.push(
        how === 'destroy' ? record.prepareDestroyPermanently() : record.prepareMarkAsDeleted(),
      );
    }
  }

  /** One placeholder for each missing row, however many records of the page name it. */
  placeholder(tableName: TableName, id: number, values: Values): string {
    const key = `${tableName} ${id}`;
    const localId = this.placeholders.get(key) ?? this.create(tableName, values);
    this.placeholders.set(key, localId);
    return localId;
  }

  async apply<T>(prepare: (page: PageWrite) => T): Promise<T> {
    let result: T;
    try {
      result = prepare(this);
    } catch (error) {
      await localDatabase.release(this.changed);
      throw error;
    }
    await localDatabase.commit(this.changed, this.entries, this.created);
    return result;
  }
}
