import type { SqlConnection } from '../host/sqlConnection';

/** All or nothing, also when the app is killed halfway. */
export async function inTransaction(connection: SqlConnection, work: () => Promise<void>): Promise<void> {
  await connection.execute('begin immediate');
  try {
    await work();
    await connection.execute('commit');
  } catch (error) {
    // SQLite rolls back by itself after some failures; report the original error.
    await connection.execute('rollback').catch(() => undefined);
    throw error;
  }
}
