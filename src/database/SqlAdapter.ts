/*
 * Turns WatermelonDB's queries and record changes into SQL and answers through callbacks. Reads
 * and writes share one promise chain, in which an operation starts only after the callback of the
 * one before it has returned. Reads encode a query and shape its rows, while writes become a list
 * of statements for a single transaction. A failed operation reaches both the file and its
 * callback as an error, and the chain goes on.
 */
import type { AppSchema, RawRecord } from '@nozbe/watermelondb';
import encodeQuery from '@nozbe/watermelondb/adapters/sqlite/encodeQuery';
import type { CachedQueryResult, DatabaseAdapter } from '@nozbe/watermelondb/adapters/type';
import type { SerializedQuery } from '@nozbe/watermelondb/Query';
import { sanitizedRaw } from '@nozbe/watermelondb/RawRecord';
import type { Result, ResultCallback } from '@nozbe/watermelondb/utils/fp/Result';
import type { SqlConnection, SqlRow } from '../host/sqlConnection';
import { logError } from '../utils/logError';
import type { DatabaseFile } from './DatabaseFile';
import { inTransaction } from './transaction';
import {
  encodeChanges,
  encodeEntries,
  type Entries,
  type Statement,
  type TableChanges,
} from './writeStatements';

/**
 * The return type `never` lets this one function stand for interface methods of any signature.
 */
function unused(): never {
  throw new Error('The local database does not offer this');
}

/**
 * Runs queries and batches serially on one SQLite connection, so that no read sees a partial write and results arrive
 * in call order, which observers rely on.
 */
export class SqlAdapter implements DatabaseAdapter {
  readonly dbName = '';

  /** For a record that is already cached, WatermelonDB expects the id instead of the row. */
  isKnown: (table: string, id: string) => boolean = () => false;

  /**
   * The tail of the queue. It never rejects, so new work can always be chained to it.
   */
  private last: Promise<void> = Promise.resolve();

  constructor(
    readonly schema: AppSchema,
    private readonly file: Pick<DatabaseFile, 'connection' | 'reportFailure'>,
  ) {}

  /**
   * Nothing is thrown to the caller for failed work: the callback gets either a value or an error.
   */
  private enqueue<T>(callback: ResultCallback<T>, work: (connection: SqlConnection) => Promise<T>): void {
    const run = async () => {
      let result: Result<T>;
      try {
        // The connection is awaited inside the `try`, so a failure to open it also arrives at the
        // callback as an error.
        result = { value: await work(await this.file.connection) };
      } catch (cause) {
        const error = cause instanceof Error ? cause : new Error(String(cause));
        this.file.reportFailure(error);
        result = { error };
      }
      // Called outside the `try`. Otherwise an observer that throws would be reported as a failure
      // of the file and called a second time with the error.
      callback(result);
    };
    // Without this catch, one throwing callback would leave the chain rejected, and `then` would
    // skip all later operations.
    this.last = this.last
      .then(run)
      .catch((error) => logError('An observer of the local database failed', error));
  }

  /**
   * Whether a record is cached is asked when its row arrives, not when the query is queued. If the
   * callback of one query caches a record, the next query already gets its id.
   */
  private toRecord(table: string, row: SqlRow): RawRecord | string {
    const id = row.id as string;
    return this.isKnown(table, id) ? id : sanitizedRaw(row, this.schema.tables[table]);
  }

  private select<T>(
    query: SerializedQuery,
    callback: ResultCallback<T>,
    read: (rows: SqlRow[]) => T,
    isCount = false,
  ) {
    // Encoding happens before queueing, so a query that can't be encoded throws straight to the
    // caller. An error in `read`, however, goes to the callback.
    const [sql, values] = encodeQuery(query, isCount);
    this.enqueue(callback, async (connection) => read(await connection.query(sql, values)));
  }

  write(callback: ResultCallback<void>, statements: Statement[]): void {
    this.enqueue(callback, (connection) =>
      inTransaction(connection, async () => {
        // One statement at a time and in list order, since a later one may build on an earlier
        // one.
        for (const [sql, values] of statements) await connection.run(sql, values);
      }),
    );
  }

  find(table: string, id: string, callback: ResultCallback<RawRecord | string | undefined>): void {
    this.enqueue(callback, async (connection) => {
      // `is not` also accepts a row whose status is null, which `<>` would leave out. A missing
      // row and one marked as deleted both give undefined.
      const [row] = await connection.query(
        `select * from "${table}" where "id" = ? and "_status" is not 'deleted'`,
        [id],
      );
      return row && this.toRecord(table, row);
    });
  }

  query(query: SerializedQuery, callback: ResultCallback<CachedQueryResult>): void {
    this.select(query, callback, (rows) => rows.map((row) => this.toRecord(query.table, row)));
  }

  queryIds(query: SerializedQuery, callback: ResultCallback<string[]>): void {
    this.select(query, callback, (rows) => rows.map((row) => row.id as string));
  }

  /**
   * Full rows even for cached records, and not fitted to the schema. `RecordDatabase` depends on
   * this to compare the stored values with those in memory.
   */
  unsafeQueryRaw(query: SerializedQuery, callback: ResultCallback<SqlRow[]>): void {
    this.select(query, callback, (rows) => rows);
  }

  count(query: SerializedQuery, callback: ResultCallback<number>): void {
    this.select(query, callback, ([row]) => row.count as number, true);
  }

  /** All changes of a batch in one transaction. */
  apply(changes: Map<string, TableChanges>, callback: ResultCallback<void>, entries: Entries = {}): void {
    // Entries share the statement list of the records, so neither can be stored without the other.
    this.write(callback, [...encodeChanges(changes), ...encodeEntries(entries)]);
  }

  getDeletedRecords(table: string, callback: ResultCallback<string[]>): void {
    this.enqueue(callback, async (connection) => {
      const rows = await connection.query(`select "id" from "${table}" where "_status" = 'deleted'`);
      return rows.map((row) => row.id as string);
    });
  }

  /**
   * Takes the path of a batch in which only `destroyed` is filled, with rows that hold nothing but
   * an id.
   */
  destroyDeletedRecords(table: string, ids: string[], callback: ResultCallback<void>): void {
    const destroyed = ids.map((id) => ({ id }));
    this.apply(new Map([[table, { created: [], updated: [], markedAsDeleted: [], destroyed }]]), callback);
  }

  /** Removes all records and their key-value entries. The schema and the file's own entries stay. */
  unsafeResetDatabase(callback: ResultCallback<void>): void {
    // Keys such as `file-x` survive. All the deletions share a transaction, so a failure can't
    // leave some tables emptied and others full.
    this.write(callback, [
      ...Object.keys(this.schema.tables).map((table): Statement => [`delete from "${table}"`, []]),
      [`delete from "local_storage" where "key" not like 'file-%'`, []],
    ]);
  }

  getLocal(key: string, callback: ResultCallback<string | undefined>): void {
    this.enqueue(callback, async (connection) => {
      const [row] = await connection.query(`select "value" from "local_storage" where "key" = ?`, [key]);
      return row?.value as string | undefined;
    });
  }

  /**
   * `glob` respects case: the prefix `a-` finds `a-1` but not `A-1`. The prefix must not contain
   * `*`, `?` or `[`, which would act as wildcards.
   */
  readLocals(prefix: string, callback: ResultCallback<{ key: string; value: string }[]>): void {
    this.enqueue(
      callback,
      async (connection) =>
        (await connection.query(`select "key", "value" from "local_storage" where "key" glob ?`, [
          `${prefix}*`,
        ])) as { key: string; value: string }[],
    );
  }

  setLocal(key: string, value: string, callback: ResultCallback<void>): void {
    this.write(callback, [
      [`insert or replace into "local_storage" ("key", "value") values (?, ?)`, [key, value]],
    ]);
  }

  /**
   * Removing a key that isn't there succeeds and changes nothing.
   */
  removeLocal(key: string, callback: ResultCallback<void>): void {
    this.write(callback, [[`delete from "local_storage" where "key" = ?`, [key]]]);
  }

  // Unused parts of the adapter interface: batches go through `apply`.
  batch = unused;
  unsafeExecute = unused;
  unsafeLoadFromSync = unused;
  provideSyncJson = unused;
}
