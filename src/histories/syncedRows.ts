import { SyncStatus } from '../database/syncStatus';
import type { Phone } from './Phone';

/** The rows of records that are written on the phone first, and uploaded when there is a connection. */
export function syncedRows<Name extends 'Contacts' | 'Tasks'>(tableName: Name) {
  const readAll = (phone: Phone) => phone.app.getRecords({ tableName }).fetch();
  return {
    /** Those that the user sees. */
    read: async (phone: Phone) =>
      (await readAll(phone)).filter(({ offlineSyncStatus }) => offlineSyncStatus !== SyncStatus.DELETED),
    hasUnsent: (phone: Phone): Promise<boolean> =>
      phone.run(async () =>
        (await readAll(phone)).some(({ offlineSyncStatus }) => offlineSyncStatus !== SyncStatus.SYNCED),
      ),
  };
}
