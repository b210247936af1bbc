import { Database, Q, type Model } from '@nozbe/watermelondb';
import type { CollectionChangeSet } from '@nozbe/watermelondb/Collection';
import { sanitizedRaw } from '@nozbe/watermelondb/RawRecord';
import { logError } from '../analytics/logError';
import { groupBy } from './groupBy';
import { recordModels } from './recordModels';
import type { SqlAdapter } from './SqlAdapter';

type Change = [table: string, changes: CollectionChangeSet<Model>];
type Notifying = { _notify: (changes: Change[]) => void };

/** The observable database, with memory and file kept in step also when a write fails or all rows go. */
export class RecordDatabase extends Database {
  constructor(adapter: SqlAdapter) {
    super({ adapter, modelClasses: recordModels });
    adapter.isKnown = (table, id) => this.get(table)._cache.map.has(id);
  }

  /** Applies all prepared records in one transaction, or none of them. Inside a write only. */
  override async batch(...records: (Model | Model[] | null | undefined | void | false)[]): Promise<void> {
    const prepared = records.flat().filter((record) => !!record);
    const changed = prepared.filter(({ _preparedState }) => _preparedState !== 'create');
    try {
      await super.batch(prepared);
    } catch (error) {
      await this.release(changed);
      throw error;
    }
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
      for (const record of changed) record._preparedState = null;
    }
  }

  /**
   * Empties every table. The package's own reset drops the observers of the screens and refuses the writes
   * that wait behind it; here both go on, with an empty database.
   */
  override async unsafeResetDatabase(): Promise<void> {
    this._ensureInWriter('The reset of the database');
    const { underlyingAdapter } = this.adapter;
    await new Promise<void>((resolve, reject) =>
      underlyingAdapter.unsafeResetDatabase((result) =>
        'error' in result ? reject(result.error) : resolve(),
      ),
    );
    const changes = Object.keys(this.schema.tables).map((table): Change => {
      const { _cache: cache } = this.get(table);
      const records = [...cache.map.values()];
      cache.unsafeClear();
      for (const record of records) {
        // A screen may still hold the record. Marked so, it refuses to be written into the next account's rows.
        record._raw._status = 'deleted';
        record._preparedState = null;
      }
      return [table, records.map((record) => ({ record, type: 'destroyed' }))];
    });
    (this as unknown as Notifying)._notify(changes);
  }
}
