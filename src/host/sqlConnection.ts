import type { SQLiteDatabase, SQLiteExecuteAsyncResult } from 'expo-sqlite';

export type SqlValue = string | number | null;
export type SqlRow = Record<string, SqlValue>;

/** The subset of SQLite that the database needs. A connection runs its calls in order. */
export type SqlConnection = {
  /** Runs any number of statements that take no values. */
  execute: (sql: string) => Promise<void>;
  run: (sql: string, values: SqlValue[]) => Promise<void>;
  query: (sql: string, values?: SqlValue[]) => Promise<SqlRow[]>;
  close: () => Promise<void>;
};

type Read<Result> = (result: SQLiteExecuteAsyncResult<SqlRow>) => Result | Promise<Result>;

async function perform<Result>(
  database: SQLiteDatabase,
  [sql, values]: [string, SqlValue[]],
  read: Read<Result>,
): Promise<Result> {
  const statement = await database.prepareAsync(sql);
  try {
    return await read(await statement.executeAsync<SqlRow>(values));
  } finally {
    // After a failure this fails too, in the browser without SQLite's message, which must not hide the first error.
    await statement.finalizeAsync().catch(() => undefined);
  }
}

/** Only the asynchronous calls: in the browser the others block the page and need special headers. */
export async function connect(database: SQLiteDatabase, settings: string): Promise<SqlConnection> {
  const connection: SqlConnection = {
    execute: (sql) => database.execAsync(sql),
    run: (sql, values) => perform(database, [sql, values], () => undefined),
    query: (sql, values = []) => perform(database, [sql, values], (result) => result.getAllAsync()),
    close: () => database.closeAsync(),
  };
  try {
    await connection.execute(settings);
    return connection;
  } catch (error) {
    // A corrupt file fails here first. It must be closed before it can be replaced.
    await connection.close().catch(() => undefined);
    throw error;
  }
}
