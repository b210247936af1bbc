import { deleteDatabaseAsync, openDatabaseAsync, type SQLiteDatabase } from 'expo-sqlite';
import { connect, type SqlConnection } from './sqlConnection';

const LOCK = 'orva-database';
const NOTICE_AFTER = 1_000;
const ATTEMPTS = 20;
const PAUSE = 150;

const wait = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds));

let isAlone: Promise<void> | undefined;

/**
 * The browser lets one page at a time write the file. A second tab waits here for the first to close and
 * then goes on by itself; the lock is held until the page is gone.
 */
function becomeAlone(onWaiting: () => void): Promise<void> {
  if (!navigator.locks) return Promise.resolve();
  return new Promise((resolve) => {
    const notice = setTimeout(onWaiting, NOTICE_AFTER);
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
      await wait(PAUSE);
    }
  }
}

export const getSharedDatabasePath = (): string => '';

export async function openSqlite(name: string, onWaiting: () => void): Promise<SqlConnection> {
  isAlone ??= becomeAlone(onWaiting);
  await isAlone;
  // Keeping the emptied journal file halves the time of a small write here.
  return connect(await openPatiently(name), 'truncate');
}

export async function deleteSqlite(name: string): Promise<void> {
  await deleteDatabaseAsync(name);
  // A journal left behind would be played back into the next file.
  await deleteDatabaseAsync(`${name}-journal`);
}
