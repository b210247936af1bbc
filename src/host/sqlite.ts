import { deleteDatabaseAsync, openDatabaseAsync } from 'expo-sqlite';
import { NativeModules } from 'react-native';
import { connect, type SqlConnection } from './sqlConnection';

/** Where the phone's contacts-directory extension expects the file; the empty text without that extension. */
export function getSharedDatabasePath(): string {
  const extension = NativeModules.RNContactsDirectoryExtension as { dbPath?: string } | undefined;
  return extension?.dbPath ?? '';
}

/** A bare name is resolved in the app's own folder; a path is used as it is. */
function locate(path: string): [name: string, folder?: string] {
  const end = path.lastIndexOf('/');
  return end < 0 ? [path] : [path.slice(end + 1), path.slice(0, end) || '/'];
}

export async function openSqlite(path: string, _onWaiting: () => void): Promise<SqlConnection> {
  const [name, folder] = locate(path);
  return connect(await openDatabaseAsync(name, {}, folder), 'pragma journal_mode = wal');
}

export const deleteSqlite = (path: string): Promise<void> => deleteDatabaseAsync(...locate(path));
