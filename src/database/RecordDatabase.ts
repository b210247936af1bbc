import { Database, Q, type Collection, type Model, type Query, type RawRecord } from '@nozbe/watermelondb';
import type { CollectionChangeSet } from '@nozbe/watermelondb/Collection';
import type { Clause } from '@nozbe/watermelondb/QueryDescription';
import { sanitizedRaw } from '@nozbe/watermelondb/RawRecord';
import { toPromise as settled } from '@nozbe/watermelondb/utils/fp/Result';
import equal from 'fast-deep-equal';
import { groupBy } from '../utils/groupBy';
import { logError } from '../utils/logError';
import { recordModels } from './recordModels';
import type { SqlAdapter } from './SqlAdapter';
import { encodeEntries, type Entries, type Statement, type TableChanges } from './writeStatements';

type Notifying = { _notify: (changes: [table: string, changes: CollectionChangeSet<Model>][]) => void };
type Prepared = Model | null | undefined | void | false;

/** The SQL operation and the observer event for each kind of prepared change. */
const KINDS = {
  create: ['created', 'created'],
  update: ['updated', 'updated'],
  markAsDeleted: ['markedAsDeleted', 'destroyed'],
  destroyPermanently: ['destroyed', 'destroyed'],
} as const;

const isObserved = ({ _subscribers, changes }: Collection<Model>): boolean =>
  _subscribers.length > 0 || changes.observed;

/** The observable database. It keeps the record cache and the file consistent after a failed write or a reset. */
export class RecordDatabase extends Database {
  constructor(private readonly file: SqlAdapter) {
    super({ adapter: file, modelClasses: recordModels });
    file.isKnown = (table, id) => this.get(table)._cache.map.has(id);
  }

  /**
   * Fetches records for one-time use. Those not yet cached stay out of WatermelonDB's cache, which never shrinks and
   * would fill up during a full fetch.
   */
  async fetchUncached<Row extends Model>(query: Query<Row> | Row[]): Promise<Row[]> {
    if (Array.isArray(query)) return query;
    const { collection } = query;
    const RecordClass = collection.modelClass as unknown as new (
      owner: Collection<Row>,
      raw: RawRecord,
    ) => Row;
    const rows: RawRecord[] = await query.unsafeFetchRaw();
    return rows.map(
      (row) =>
        collection._cache.get(row.id) ?? new RecordClass(collection, sanitizedRaw(row, collection.schema)),
    );
  }

  /** Applies all prepared records in one transaction, or none of them. Inside a write only. */
  override batch(...records: (Prepared | Prepared[])[]): Promise<void> {
    return this.commit(records.flat().filter((record) => !!record));
  }

  /**
   * A batch that can also write the key-value entries that belong to the records, and insert rows without creating
   * records, which would stay in the cache forever.
   */
  async commit(
    records: Model[],
    entries: Entries = {},
    newRows: Map<string, RawRecord[]> = new Map(),
  ): Promise<void> {
    this._ensureInWriter('A batch');
    const changes = new Map<string, TableChanges>();
    const changeSets = new Map<string, CollectionChangeSet<Model>>();
    for (const table of new Set([...records.map((record) => record.table as string), ...newRows.keys()])) {
      changes.set(table, {
        created: [...(newRows.get(table) ?? [])],
        updated: [],
        markedAsDeleted: [],
        destroyed: [],
      });
      changeSets.set(table, []);
    }
    if (changes.size === 0 && Object.keys(entries).length === 0) return;
    const stored = records.filter(({ _preparedState }) => _preparedState !== 'create');
    try {
      for (const record of records) {
        if (!record._preparedState) throw new Error('A batch takes only prepared records');
        const [kind, type] = KINDS[record._preparedState];
        changes.get(record.table)?.[kind].push(record._raw);
        changeSets.get(record.table)?.push({ record, type });
      }
      // Other writers may prepare these records again from now on.
      for (const record of stored) record._preparedState = null;
      await settled<void>((callback) => this.file.apply(changes, callback, entries));
    } catch (error) {
      await this.release(stored);
      throw error;
    }
    this.notifyObservers(changeSets, newRows);
  }

  /** Writes many key-value entries in one transaction. `localStorage` has one for each. */
  async setEntries(entries: Entries): Promise<void> {
    await settled<void>((callback) => this.file.write(callback, encodeEntries(entries)));
  }

  /** All key-value entries whose key begins with the prefix, by the rest of their keys. */
  async readEntries<Value>(prefix: string): Promise<Map<string, Value>> {
    const rows = await settled<{ key: string; value: string }[]>((callback) =>
      this.file.readLocals(prefix, callback),
    );
    return new Map(rows.map(({ key, value }) => [key.slice(prefix.length), JSON.parse(value) as Value]));
  }

  /**
   * Changes rows of one table by hand-written statements, for a column that thousands of rows derive from other
   * tables. The records in memory follow. The statements change only rows that meet `affected`, and neither add nor
   * remove any. Inside a write only.
   */
  async updateBySql(table: string, statements: Statement[], affected: Clause): Promise<void> {
    this._ensureInWriter('An update by SQL');
    await settled<void>((callback) => this.file.write(callback, statements));
    const collection = this.get(table);
    const inMemory = Q.where('id', Q.oneOf([...collection._cache.map.keys()]));
    const rows: RawRecord[] = await collection.query(affected, inMemory).unsafeFetchRaw();
    const changes = rows.flatMap((row) => {
      const record = collection._cache.get(row.id);
      const stored = sanitizedRaw(row, collection.schema);
      if (!record || equal({ ...record._raw }, { ...stored })) return [];
      Object.assign(record._raw, stored);
      return { record, type: 'updated' as const };
    });
    this.notifyObservers(new Map([[table, changes]]));
  }

  /** Update the whole cache before notifying, so that no observer sees a partial state. */
  private notifyObservers(
    changeSets: Map<string, CollectionChangeSet<Model>>,
    newRows: Map<string, RawRecord[]> = new Map(),
  ): void {
    const applied = [...changeSets].map(([table, changeSet]): [string, CollectionChangeSet<Model>] => {
      const collection = this.get(table);
      const changes = changeSet.flatMap((change) => this.updateCached(collection, change));
      if (isObserved(collection)) {
        const records = collection._cache.recordsFromQueryResult(newRows.get(table) ?? []);
        changes.push(...records.map((record) => ({ record, type: 'created' as const })));
      }
      collection._applyChangesToCache(changes);
      return [table, changes];
    });
    (this as unknown as Notifying)._notify(applied);
  }

  /** If the row was cached after this temporary record was read, update the cached record. */
  private updateCached(collection: Collection<Model>, change: CollectionChangeSet<Model>[number]) {
    const { record, type } = change;
    if (type === 'created') return change;
    const known = collection._cache.get(record.id);
    if (known) {
      Object.assign(known._raw, record._raw);
      return { record: known, type };
    }
    if (!isObserved(collection)) return [];
    if (type === 'updated') collection._cache.add(record);
    return change;
  }

  /**
   * Rolls back prepared changes that weren't stored. Otherwise the records would show unsaved values and reject later
   * changes.
   */
  async release(records: Model[]): Promise<void> {
    for (const [table, changed] of groupBy(records, (record) => record.table as string)) {
      const collection = this.get(table);
      try {
        const ids = changed.map(({ id }) => id);
        const rows: { id: string }[] = await collection.query(Q.where('id', Q.oneOf(ids))).unsafeFetchRaw();
        const stored = new Map(rows.map((row) => [row.id, row]));
        for (const record of changed) {
          const row = stored.get(record.id);
          if (row) Object.assign(record._raw, sanitizedRaw(row, collection.schema));
        }
      } catch (error) {
        logError(`Unstored changes of ${table} could not be taken back`, error);
      }
      for (const record of changed) {
        record._preparedState = null;
        record._isEditing = false;
      }
    }
  }

  /** Empties every table. Unlike WatermelonDB's own reset, this keeps the observers and the queued writes. */
  override async unsafeResetDatabase(): Promise<void> {
    this._ensureInWriter('The reset of the database');
    await settled<void>((callback) => this.file.unsafeResetDatabase(callback));
    const changeSets = new Map<string, CollectionChangeSet<Model>>();
    for (const table of Object.keys(this.schema.tables)) {
      const records = [...this.get(table)._cache.map.values()];
      for (const record of records) {
        // A screen may still hold the record. This mark keeps it from being written into the next account's tables.
        record._raw._status = 'deleted';
        record._preparedState = null;
      }
      changeSets.set(
        table,
        records.map((record) => ({ record, type: 'destroyed' })),
      );
    }
    this.notifyObservers(changeSets);
  }
}
