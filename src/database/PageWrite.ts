import type { Model } from '@nozbe/watermelondb';
import { toMilliseconds, type Columns } from './columns';
import localDatabase from './localDatabase';
import type { TableName } from './recordTypes';
import { schemas } from './schemas';

type Values = Record<string, unknown>;

const timeColumns = new Map<string, string[]>(
  schemas.map(({ name, columns }) => [
    name,
    Object.entries(columns as Columns).flatMap(([column, { isTime }]) => (isTime ? [column] : [])),
  ]),
);

/** One batch in the making. Between its first change and `apply` nothing may be awaited. */
export class PageWrite {
  private readonly changes: Model[] = [];
  private readonly placeholders = new Map<string, string>();

  /** Straight from the values: going through the fields takes several times as long for a whole page. */
  create(tableName: TableName, values: Values): string {
    const row = { ...values };
    for (const column of timeColumns.get(tableName) ?? []) row[column] = toMilliseconds(row[column]);
    const record = localDatabase.get(tableName).prepareCreateFromDirtyRaw(row);
    this.changes.push(record);
    return record.id;
  }

  /** A record that another writer is about to change or destroy is left to that writer. */
  update(record: Model, values: Values): void {
    if (record._preparedState) return;
    const times = timeColumns.get(record.table) ?? [];
    const written = Object.entries(values).filter(([, value]) => value !== undefined);
    this.changes.push(record);
    record.prepareUpdate(() => {
      for (const [column, value] of written) {
        record._setRaw(column, (times.includes(column) ? toMilliseconds(value) : value) as string);
      }
    });
  }

  remove(records: Model[], how: 'destroy' | 'markAsDeleted' = 'destroy'): void {
    for (const record of records) {
      if (record._preparedState) continue;
      this.changes.push(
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
      await localDatabase.release(this.changes.filter(({ _preparedState }) => _preparedState !== 'create'));
      throw error;
    }
    await localDatabase.batch(this.changes);
    return result;
  }
}
