import { deleteDatabaseAsync, openDatabaseAsync, type SQLiteDatabase } from 'expo-sqlite';
import { sleep } from '../utils/timing';
import { connect, type SqlConnection } from './sqlConnection';

/**
 * Each access to the browser's file costs far more than its size. Measured with 50,000 rows: large pages make
 * commits and first reads 4 to 7 times faster, a cache that holds the table makes later reads 50 times faster,
 * and keeping the emptied journal file halves the time of a small write.
 */
const SETTINGS = 'pragma page_size = 32768; pragma cache_size = -32000; pragma journal_mode = truncate';
const LOCK = 'orva-database';
const NOTICE_AFTER_MS = 1_000;
const ATTEMPTS = 20;
const PAUSE_MS = 150;

let isAlone: Promise<void> | undefined;

/**
 * The browser lets one page at a time write the file. A second tab waits here for the first to close and
 * then goes on by itself; the lock is held until the page is gone.
 */
function becomeAlone(onWaiting: () => void): Promise<void> {
  if (!navigator.locks) return Promise.resolve();
  return new Promise((resolve) => {
    const notice = setTimeout(onWaiting, NOTICE_AFTER_MS);
    void navigator.locks.request(LOCK, () => {
      clearTimeout(notice);
      resolve();
      return new Promise(() => undefined);
    });
  });
}

/** A page that was just closed or reloaded keeps its hold on the file for a moment. */
async function openPatiently(name: string): Promise<SQLiteDatabase> {
  for (let attempt = 1; ; attempt += 1) {
    try {
      return await openDatabaseAsync(name);
    } catch (error) {
      if (attempt === ATTEMPTS) throw error;
      await sleep(PAUSE_MS);
    }
  }
}

export const getSharedDatabasePath = (): string => '';

export async function openSqlite(name: string, onWaiting: () => void): Promise<SqlConnection> {
  isAlone ??= becomeAlone(onWaiting);
  await isAlone;
  return connect(await openPatiently(name), SETTINGS);
}

export async function deleteSqlite(name: string): Promise<void> {
  await deleteDatabaseAsync(name);
  // A journal left behind would be played back into the next file.
  await deleteDatabaseAsync(`${name}-journal`);
}
