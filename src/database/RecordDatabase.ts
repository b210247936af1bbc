import { Database, Q, type Model, type RawRecord } from '@nozbe/watermelondb';
import type { CollectionChangeSet } from '@nozbe/watermelondb/Collection';
import { sanitizedRaw } from '@nozbe/watermelondb/RawRecord';
import { toPromise as settled } from '@nozbe/watermelondb/utils/fp/Result';
import { logError } from '../analytics/logError';
import { groupBy } from './groupBy';
import { recordModels } from './recordModels';
import type { SqlAdapter } from './SqlAdapter';
import type { TableChanges } from './writeStatements';

type Notifying = { _notify: (changes: [table: string, changes: CollectionChangeSet<Model>][]) => void };
type Prepared = Model | null | undefined | void | false;

/** How a prepared change is written, and what observers hear of it. */
const KINDS = {
  create: ['created', 'created'],
  update: ['updated', 'updated'],
  markAsDeleted: ['markedAsDeleted', 'destroyed'],
  destroyPermanently: ['destroyed', 'destroyed'],
} as const;

/** The observable database, with memory and file kept in step also when a write fails or all rows go. */
export class RecordDatabase extends Database {
  constructor(private readonly file: SqlAdapter) {
    super({ adapter: file, modelClasses: recordModels });
    file.isKnown = (table, id) => this.get(table)._cache.map.has(id);
  }

  /** Applies all prepared records in one transaction, or none of them. Inside a write only. */
  override batch(...records: (Prepared | Prepared[])[]): Promise<void> {
    return this.commit(records.flat().filter((record) => !!record));
  }

  /**
   * A batch that can also hold new rows without a record. Of a page from the service hardly any row is looked
   * at soon, and the memory for the records of all would never be given back.
   */
  async commit(records: Model[], newRows: Map<string, RawRecord[]> = new Map()): Promise<void> {
    this._ensureInWriter('A batch');
    const changes = new Map<string, TableChanges>();
    const heard = new Map<string, CollectionChangeSet<Model>>();
    for (const table of new Set([...records.map((record) => record.table as string), ...newRows.keys()])) {
      changes.set(table, {
        created: [...(newRows.get(table) ?? [])],
        updated: [],
        markedAsDeleted: [],
        destroyed: [],
      });
      heard.set(table, []);
    }
    if (changes.size === 0) return;
    const stored = records.filter(({ _preparedState }) => _preparedState !== 'create');
    try {
      for (const record of records) {
        if (!record._preparedState) throw new Error('A batch takes only prepared records');
        const [kind, type] = KINDS[record._preparedState];
        changes.get(record.table)?.[kind].push(record._raw);
        heard.get(record.table)?.push({ record, type });
      }
      // Other writers may prepare these records again from now on.
      for (const record of stored) record._preparedState = null;
      await settled<void>((callback) => this.file.apply(changes, callback));
    } catch (error) {
      await this.release(stored);
      throw error;
    }
    this.tell(heard, newRows);
  }

  /** Memory first, then all observers once: none of them sees a state between the tables. */
  private tell(
    heard: Map<string, CollectionChangeSet<Model>>,
    newRows: Map<string, RawRecord[]> = new Map(),
  ): void {
    for (const [table, changeSet] of heard) {
      const collection = this.get(table);
      if (collection._subscribers.length > 0 || collection.changes.observed) {
        const records = collection._cache.recordsFromQueryResult(newRows.get(table) ?? []);
        changeSet.push(...records.map((record) => ({ record, type: 'created' as const })));
      }
      collection._applyChangesToCache(changeSet);
    }
    (this as unknown as Notifying)._notify([...heard]);
  }

  /**
   * Takes back changes that were prepared but not stored. Without it the records would go on showing values
   * that the file does not hold, and refuse every later change.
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

  /**
   * Empties every table. The package's own reset drops the observers of the screens and refuses the writes
   * that wait behind it; here both go on, with an empty database.
   */
  override async unsafeResetDatabase(): Promise<void> {
    this._ensureInWriter('The reset of the database');
    await settled<void>((callback) => this.file.unsafeResetDatabase(callback));
    const heard = new Map<string, CollectionChangeSet<Model>>();
    for (const table of Object.keys(this.schema.tables)) {
      const records = [...this.get(table)._cache.map.values()];
      for (const record of records) {
        // A screen may still hold the record. Marked so, it refuses to be written into the next account's rows.
        record._raw._status = 'deleted';
        record._preparedState = null;
      }
      heard.set(
        table,
        records.map((record) => ({ record, type: 'destroyed' })),
      );
    }
    this.tell(heard);
  }
}
