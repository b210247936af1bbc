/*
 * Checks how an SQLite file of an older, newer, damaged or half-migrated state is brought to the
 * present schema. The helpers build a file as some version would have left it, open it through a
 * new `DatabaseFile` and compare the resulting tables, rows and state. Since the connection is
 * created outside and handed in, a test can prepare it before opening and query it afterwards, or
 * open it twice to stand for two starts. Failures are read from `state`, because `open` catches
 * them instead of rejecting.
 */
import { createHash } from 'node:crypto';
import { appSchema, tableSchema, type AppSchema } from '@nozbe/watermelondb';
import { encodeSchema } from '@nozbe/watermelondb/adapters/sqlite/encodeSchema';
import { openSqlite } from '../host/sqlite.node';
import type { SqlConnection } from '../host/sqlConnection';
import { DatabaseFile } from './DatabaseFile';
import { migrations } from './migrations';
import schema from './schemas';
import { SqlAdapter } from './SqlAdapter';

/** The present schema without what the later versions brought. */
function schemaAt(version: number): AppSchema {
  // Steps that lead beyond the wanted version: for 16, those of the migrations to 17 and higher.
  // Taking them away from the present schema spares a stored copy of each old one, but it holds
  // only while `migrations` describes each change.
  const later = migrations.sortedMigrations
    .filter(({ toVersion }) => toVersion > version)
    .flatMap(({ steps }) => steps);
  const isLater = (table: string, column: string) =>
    later.some(
      (step) =>
        step.type === 'add_columns' &&
        step.table === table &&
        step.columns.some(({ name }) => name === column),
    );
  const tables = Object.values(schema.tables)
    .filter(({ name }) => !later.some((step) => step.type === 'create_table' && step.schema.name === name))
    .map(({ name, columnArray }) =>
      tableSchema({ name, columns: columnArray.filter((column) => !isLater(name, column.name)) }),
    );
  return appSchema({ version, tables });
}

async function makeFile(version: number): Promise<SqlConnection> {
  const connection = await openSqlite();
  await connection.execute(encodeSchema(schemaAt(version)));
  await connection.execute(`pragma user_version = ${version}`);
  await connection.run(`insert into "Contacts" ("id", "_status", "givenName") values ('c1', 'created', ?)`, [
    'Ann',
  ]);
  return connection;
}

/**
 * Names are sorted because a migration appends its columns at the end of a table, while a new file
 * has them in the order of the schema.
 */
const shapeOf = async (connection: SqlConnection) => {
  const shape: Record<string, unknown> = {};
  for (const { name } of await connection.query(`select "name" from sqlite_master where "type" = 'table'`)) {
    const columns = await connection.query(`pragma table_info("${name}")`);
    const indexes = await connection.query(`pragma index_list("${name}")`);
    shape[String(name)] = [
      columns.map((column) => column.name).sort(),
      indexes.map((index) => index.name).sort(),
    ];
  }
  return shape;
};

/**
 * Each call makes a new `DatabaseFile`, so a second call with the same connection acts like the
 * next start of the app.
 */
async function openWith(connection: SqlConnection) {
  const file = new DatabaseFile(
    { open: async () => connection, remove: async () => undefined, restart: () => undefined },
    schema,
    migrations,
  );
  await file.open();
  return file.state.getValue();
}

let errors: jest.SpyInstance;
beforeEach(() => {
  errors = jest.spyOn(console, 'error').mockImplementation();
});
afterEach(() => jest.restoreAllMocks());

test.each([2, 3, 4, 6, 10, 11, 12, 13, 15, 16])(
  'a file of version %i becomes the present one and keeps its rows',
  async (version) => {
    // The second file is empty and has `user_version` 0. No migration starts there, so it is set
    // up from the schema and serves as the model for the migrated one. Version 0 is not logged as
    // a loss, which keeps `errors` unused.
    const [old, created] = [await makeFile(version), await openSqlite()];
    expect([await openWith(old), await openWith(created)]).toEqual([{ status: 'open' }, { status: 'open' }]);
    expect(await shapeOf(old)).toEqual(await shapeOf(created));
    // Null is right whether the old file already had the column, which the insert left out, or a
    // migration added it.
    expect(
      await old.query(`select "givenName", "activityLoaded", "cache_phoneNumbers" from "Contacts"`),
    ).toEqual([{ givenName: 'Ann', activityLoaded: null, cache_phoneNumbers: null }]);
    expect(errors).not.toHaveBeenCalled();
  },
);

// A column added to the schema without a step is not taken away by `schemaAt(17)`, so it joins the
// list and changes the digest. Renaming or retyping an old column does so too, while reordering
// has no effect because the lines are sorted.
test('every later column comes with a migration, or installed apps would lack it', () => {
  const columns = Object.values(schemaAt(17).tables).flatMap(({ name, columnArray }) =>
    columnArray.map((column) => `${name} ${column.name} ${column.type}`),
  );
  // Of the columns in version 17, which stay the same for ever: a migration keeps a new one out of them.
  expect(createHash('md5').update(columns.sort().join('\n')).digest('hex')).toBe(
    '4e56a3030ac60419951fb5cad5aa3773',
  );
});

test.each([1, schema.version + 1])(
  'a file of version %i starts again empty, and the log tells',
  async (version) => {
    const connection = await makeFile(version);
    // `setUp` takes the names to drop from the file itself, so it also removes a table that the
    // schema does not know.
    await connection.execute('create table "Later" ("id")');
    expect(await openWith(connection)).toEqual({ status: 'open' });
    expect(await connection.query('select * from "Contacts"')).toEqual([]);
    expect(await connection.query('pragma user_version')).toEqual([{ user_version: schema.version }]);
    expect(errors).toHaveBeenCalledWith(expect.stringContaining(`version ${version}`));
  },
);

test('a migration that breaks off leaves the old file, and the next start repeats it', async () => {
  const connection = await makeFile(2);
  // The migration adds this column itself, so its step fails on the duplicate. The transaction
  // then takes back the steps before it, along with the version.
  await connection.execute('alter table "Appointments" add "isOrvaAppointment"');
  // `open` closes the connection after a failure. The real close would end this database, which
  // the second opening still needs.
  const close = jest.spyOn(connection, 'close').mockResolvedValue();
  expect(await openWith(connection)).toMatchObject({ status: 'failed' });
  expect(close).toHaveBeenCalled();
  expect(await connection.query('pragma user_version')).toEqual([{ user_version: 2 }]);
  await connection.execute('alter table "Appointments" drop "isOrvaAppointment"');
  expect(await openWith(connection)).toEqual({ status: 'open' });
  expect(await connection.query('select "givenName" from "Contacts"')).toEqual([{ givenName: 'Ann' }]);
});

test('reads wait for an unreadable file until the user replaces it', async () => {
  let isDamaged = true;
  const file = new DatabaseFile(
    {
      open: async () => (isDamaged ? Promise.reject(new Error('file is not a database')) : openSqlite()),
      remove: async () => {
        isDamaged = false;
      },
      restart: () => undefined,
    },
    schema,
    migrations,
  );
  // Asked before `open` and deliberately not awaited: the promise stays pending through the
  // failure and resolves once `replace` has opened a new file.
  const count = file.connection.then((connection) =>
    connection.query('select count(*) as "count" from "Contacts"'),
  );
  await file.open();
  expect(file.state.getValue()).toMatchObject({
    status: 'failed',
    error: { message: 'file is not a database' },
  });
  await file.replace();
  expect(file.state.getValue()).toEqual({ status: 'open' });
  expect(await count).toEqual([{ count: 0 }]);
});

test('damage that only a query finds leads to the same recovery, and then to a new start', async () => {
  const connection = await openSqlite();
  const query = jest.spyOn(connection, 'query');
  const files = { open: async () => connection, remove: jest.fn(async () => undefined), restart: jest.fn() };
  const file = new DatabaseFile(files, schema, migrations);
  const adapter = new SqlAdapter(schema, file);
  await file.open();
  const countContacts = () =>
    new Promise((resolve) => adapter.getDeletedRecords('Contacts', (result) => resolve('error' in result)));

  // Set after `open`, whose own version query would otherwise use up the rejection. A lock does
  // not match `DAMAGE`, so the state stays open.
  query.mockRejectedValueOnce(new Error('database is locked'));
  expect(await countContacts()).toBe(true);
  expect(file.state.getValue()).toEqual({ status: 'open' });
  query.mockRejectedValueOnce(new Error('Error code 11: database disk image is malformed'));
  expect(await countContacts()).toBe(true);
  expect(file.state.getValue()).toMatchObject({ status: 'failed' });

  await file.replace();
  // A connection was already handed out, and the resolved promise cannot take another. So `open`
  // calls `restart` instead of opening the new file itself.
  expect([files.remove.mock.calls.length, files.restart.mock.calls.length]).toEqual([1, 1]);
  await expect(connection.query('select 1')).rejects.toThrow('not open');
});
