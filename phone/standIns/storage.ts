/*
 * Backs the app's three kinds of storage. Key-value and secure storage read and write maps that
 * belong to the fake disk, while SQL runs in real SQLite through Node. For a query, the database
 * object prepares the SQL under the app's statement object, then that statement runs it, keeps the
 * rows and hands them out.
 */
import { rmSync } from 'node:fs';
import { basename, join } from 'node:path';
import { DatabaseSync, type SQLInputValue, type StatementSync } from 'node:sqlite';
import type { Android } from '../runtime/Android.ts';
import { recorded } from '../runtime/NativeModules.ts';
import { SharedObject } from '../runtime/sharedObjects.ts';

type Done = (errors?: null, result?: unknown) => void;

function installSqlite({ disk, modules, runtime }: Android): void {
  // Only the file name survives: `/data/SQLite/a.db` becomes `a.db` in the disk's database folder.
  const fileOf = (path: string) => join(disk.databaseFolder, basename(path));
  // Links the two classes: `prepareAsync` stores under the statement object that `runAsync` later
  // looks up as `this`. The weak key lets the entry go with its statement.
  const statements = new WeakMap<object, StatementSync>();

  class NativeDatabase extends SharedObject {
    readonly #database: DatabaseSync;

    constructor(path: string) {
      super();
      // Node enables foreign key checks unless told otherwise; plain SQLite leaves them off.
      this.#database = new DatabaseSync(fileOf(path), { enableForeignKeyConstraints: false });
      // The app may have closed the database already, and closing it twice would throw.
      runtime.onStop(() => this.#database.isOpen && this.#database.close());
    }

    initAsync() {}

    closeAsync() {
      this.#database.close();
    }

    execAsync(sql: string) {
      this.#database.exec(sql);
    }

    prepareAsync(statement: object, sql: string) {
      const prepared = this.#database.prepare(sql);
      // Rows come as arrays of values, without names; `getColumnNamesAsync` supplies those
      // separately.
      prepared.setReturnArrays(true);
      statements.set(statement, prepared);
    }
  }

  class NativeStatement extends SharedObject {
    #rows: unknown[] = [];

    runAsync(_database: unknown, values: Record<string, SQLInputValue>) {
      // Reads all rows at once, binding the values by position in the object's key order. Of three
      // rows, the first returns with this call and `getAllAsync` gives the other two.
      this.#rows = statements.get(this)?.all(...Object.values(values)) ?? [];
      return { changes: 0, lastInsertRowId: 0, firstRowValues: this.#rows.shift() ?? [] };
    }

    getAllAsync() {
      return this.#rows;
    }

    getColumnNamesAsync() {
      return statements
        .get(this)
        ?.columns()
        .map(({ name }) => name);
    }

    resetAsync() {}

    finalizeAsync() {}
  }

  modules.expo('ExpoSQLite', {
    NativeDatabase,
    NativeStatement,
    defaultDatabaseDirectory: '/data/SQLite',
    deleteDatabaseAsync: (path: string) => rmSync(fileOf(path)),
    ...recorded('ensureDatabasePathExistsAsync'),
  });
}

/** Key-value storage, secure storage and SQLite. */
export function installStorage(android: Android): void {
  const { storage, secrets } = android.disk;
  android.modules.turbo('RNCAsyncStorage', {
    getAllKeys: (done: Done) => done(null, [...storage.keys()]),
    multiGet: (keys: string[], done: Done) =>
      done(
        null,
        Array.from(keys, (key) => [key, storage.get(key) ?? null]),
      ),
    multiSet(pairs: [string, string][], done: Done) {
      pairs.forEach(([key, value]) => storage.set(key, value));
      done();
    },
    multiRemove(keys: string[], done: Done) {
      keys.forEach((key) => storage.delete(key));
      done();
    },
  });
  android.modules.expo('ExpoSecureStore', {
    getValueWithKeyAsync: (key: string) => secrets.get(key) ?? null,
    setValueWithKeyAsync: (value: string, key: string) => void secrets.set(key, value),
    deleteValueWithKeyAsync: (key: string) => void secrets.delete(key),
  });
  installSqlite(android);
}
