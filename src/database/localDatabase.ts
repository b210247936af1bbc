import { restartApp } from '../host/restart';
import { deleteSqlite, getSharedDatabasePath, openSqlite } from '../host/sqlite';
import { DatabaseFile } from './DatabaseFile';
import { migrations } from './migrations';
import { RecordDatabase } from './RecordDatabase';
import appSchema from './schemas';
import { SqlAdapter } from './SqlAdapter';

const path = getSharedDatabasePath() || 'orva.db';

/** Its `state` tells the shell when the file is open, held by another tab or unreadable. */
export const databaseFile = new DatabaseFile(
  {
    open: (onWaiting) => openSqlite(path, onWaiting),
    remove: () => deleteSqlite(path),
    restart: restartApp,
  },
  appSchema,
  migrations,
);

const localDatabase = new RecordDatabase(new SqlAdapter(appSchema, databaseFile));

void databaseFile.open();

export default localDatabase;
