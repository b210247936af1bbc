import { DatabaseSync } from 'node:sqlite';
import type { SqlConnection, SqlRow } from './sqlConnection';

/** Unit tests: a database in memory, or a file when the path names one. */
export function openSqlite(path = ':memory:'): Promise<SqlConnection> {
  const database = new DatabaseSync(path.includes('/') ? path : ':memory:');
  return Promise.resolve({
    execute: async (sql) => database.exec(sql),
    run: async (sql, values) => {
      database.prepare(sql).run(...values);
    },
    query: async (sql, values = []) => database.prepare(sql).all(...values) as SqlRow[],
    close: async () => database.close(),
  });
}

export const getSharedDatabasePath = (): string => '';
export const deleteSqlite = async (): Promise<void> => undefined;
