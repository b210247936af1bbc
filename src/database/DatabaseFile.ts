import type { AppSchema } from '@nozbe/watermelondb';
import { encodeMigrationSteps, encodeSchema } from '@nozbe/watermelondb/adapters/sqlite/encodeSchema';
import type { SchemaMigrations } from '@nozbe/watermelondb/Schema/migrations';
import { stepsForMigration } from '@nozbe/watermelondb/Schema/migrations/stepsForMigration';
import { BehaviorSubject } from 'rxjs';
import type { SqlConnection } from '../host/sqlConnection';
import { logError } from '../utils/logError';
import { EXTRA_INDEXES } from './indexes';
import { inTransaction } from './transaction';

export type DatabaseState =
  | { status: 'opening' }
  /** Another browser tab holds the file; this one continues once that tab is closed. */
  | { status: 'waiting' }
  | { status: 'open' }
  | { status: 'failed'; error: unknown };

type Files = {
  open: (onWaiting: () => void) => Promise<SqlConnection>;
  remove: () => Promise<void>;
  /** Starts the app afresh, without what it keeps in memory of the file. */
  restart: () => void;
};

/** The messages of SQLITE_CORRUPT and SQLITE_NOTADB. */
const DAMAGE = /disk image is malformed|not a database/;

/** The current schema with no rows, discarding the file's content. */
async function setUp(connection: SqlConnection, schema: AppSchema): Promise<void> {
  const tables = await connection.query(
    `select "name" from sqlite_master where "type" = 'table' and "name" not like 'sqlite_%'`,
  );
  const removal = tables.map(({ name }) => `drop table "${name}";`).join('');
  await connection.execute(removal + encodeSchema(schema));
}

/** Migrates a file of any version to the current schema, keeping its rows where a migration exists. */
async function bringUpToDate(
  connection: SqlConnection,
  schema: AppSchema,
  migrations: SchemaMigrations,
): Promise<void> {
  const [row] = await connection.query('pragma user_version');
  const fromVersion = row.user_version as number;
  if (fromVersion === schema.version) return;

  const steps =
    fromVersion < schema.version
      ? stepsForMigration({ migrations, fromVersion, toVersion: schema.version })
      : null;
  await inTransaction(connection, async () => {
    if (steps) await connection.execute(encodeMigrationSteps(steps));
    else await setUp(connection, schema);
    await connection.execute(`pragma user_version = ${schema.version}`);
  });
  if (!steps && fromVersion > 0) {
    logError(
      `The local database had version ${fromVersion}, which this app cannot read. Its records are fetched anew`,
    );
  }
}

/** The SQLite file under the record database: opened once, and reopened or recreated after a failure. */
export class DatabaseFile {
  readonly state = new BehaviorSubject<DatabaseState>({ status: 'opening' });

  /** Resolves only when the file is open. Reads and writes wait until then, so none is lost. */
  readonly connection: Promise<SqlConnection>;

  private connected: (connection: SqlConnection) => void = () => undefined;

  private used: SqlConnection | undefined;

  constructor(
    private readonly files: Files,
    private readonly schema: AppSchema,
    private readonly migrations: SchemaMigrations,
  ) {
    this.connection = new Promise((resolve) => {
      this.connected = resolve;
    });
  }

  /** Also tries again after a failure. */
  async open(): Promise<void> {
    if (this.state.getValue().status === 'open') return;
    if (this.used) return this.files.restart();
    this.state.next({ status: 'opening' });
    let connection: SqlConnection | undefined;
    try {
      connection = await this.files.open(() => this.state.next({ status: 'waiting' }));
      await bringUpToDate(connection, this.schema, this.migrations);
      // The database works without these indexes, for example on a disk that is too full to build one.
      await connection.execute(EXTRA_INDEXES).catch((error) => logError('Unable to create an index', error));
      this.used = connection;
      this.connected(connection);
      this.state.next({ status: 'open' });
    } catch (error) {
      await connection?.close().catch(() => undefined);
      logError('The local database could not be opened', error);
      this.state.next({ status: 'failed', error });
    }
  }

  /** Damaged pages behind a sound beginning of the file are found only when they are read. */
  reportFailure(error: Error): void {
    if (this.state.getValue().status !== 'open' || !DAMAGE.test(error.message)) return;
    logError('The local database is damaged', error);
    this.state.next({ status: 'failed', error });
  }

  /** Recovery from an unreadable file: everything is fetched again, and unsent changes are lost. */
  async replace(): Promise<void> {
    if (this.state.getValue().status !== 'failed') return;
    // A second call must not remove the new file under the open connection.
    this.state.next({ status: 'opening' });
    await this.used?.close().catch(() => undefined);
    try {
      await this.files.remove();
    } catch (error) {
      // Removing a file that doesn't exist fails too; the following open reports any real error.
      logError('The local database could not be removed', error);
    }
    await this.open();
  }
}
