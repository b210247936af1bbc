import { DatabaseSync } from 'node:sqlite';
import type { SqlConnection, SqlRow } from '../host/sqlConnection';
import type { Machine } from './virtualTime';

/** Reading and writing take time, so that other work and the end of the process can come in between. */
const IO_MS = 1;

/** What a phone keeps when the app is killed, and the modules of `host` that give a process access to it. */
export class Device {
  /** How many times the database has changed. */
  commitCount = 0;
  private readonly database = new DatabaseSync(':memory:');
  private readonly entries = new Map<string, string>();
  readonly secrets = new Map<string, { username: string; password: string }>();

  /** Runs the work unless the process has been killed by then; it never hears back in that case. */
  private readonly access = async <Result>(process: Machine, work: () => Result): Promise<Result> => {
    await new Promise((resolve) => void setTimeout(resolve, IO_MS));
    return process.isRunning ? work() : new Promise(() => undefined);
  };

  private openSqlite(process: Machine): Promise<SqlConnection> {
    const { access, database } = this;
    return Promise.resolve({
      execute: (sql) =>
        access(process, () => {
          database.exec(sql);
          if (sql === 'commit') this.commitCount += 1;
        }),
      run: (sql, values) => access(process, () => void database.prepare(sql).run(...values)),
      query: (sql, values = []) => access(process, () => database.prepare(sql).all(...values) as SqlRow[]),
      close: async () => undefined,
    });
  }

  /** The killed process leaves no half transaction behind. */
  recover(): void {
    if (this.database.isTransaction) this.database.exec('rollback');
  }

  hostFor(process: Machine) {
    const { access, entries, secrets } = this;
    const setItems = (items: [string, string][]) =>
      access(process, () => items.forEach(([key, value]) => entries.set(key, value)));
    return {
      sqlite: {
        openSqlite: () => this.openSqlite(process),
        getSharedDatabasePath: () => '',
        deleteSqlite: async () => undefined,
      },
      storage: {
        storage: {
          getItem: (key: string) => access(process, () => entries.get(key) ?? null),
          setItem: (key: string, value: string) => setItems([[key, value]]),
          setItems,
          removeItem: (key: string) => access(process, () => void entries.delete(key)),
        },
      },
      secureStorage: {
        secureStorage: {
          setGenericPassword: (username: string, password: string, { service = '' } = {}) =>
            access(process, () => Boolean(secrets.set(service, { username, password }))),
          getGenericPassword: ({ service = '' } = {}) => access(process, () => secrets.get(service) ?? false),
          resetGenericPassword: ({ service = '' } = {}) => access(process, () => secrets.delete(service)),
        },
      },
    };
  }
}
