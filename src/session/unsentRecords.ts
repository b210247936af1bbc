import { Q } from '@nozbe/watermelondb';
import { getRecordCount } from '../database/recordHelpers';
import { SyncStatus } from '../database/syncStatus';
import { confirm } from '../device/confirm';
import { translate } from '../i18n/translate';

const { CREATED, DELETED, UPDATED } = SyncStatus;

async function countUnsent(): Promise<number> {
  const queries = [Q.where('offlineSyncStatus', Q.oneOf([CREATED, UPDATED, DELETED]))];
  const counts = await Promise.all([
    getRecordCount({ tableName: 'Contacts', queries }),
    getRecordCount({ tableName: 'Tasks', queries }),
  ]);
  return counts[0] + counts[1];
}

/** Switching accounts replaces the local records. Unsent ones are only discarded after the user confirms. */
export async function mayReplaceRecords(): Promise<boolean> {
  if ((await countUnsent()) === 0) return true;
  return confirm({
    title: translate('localDatabase.unsent.header'),
    message: translate('localDatabase.unsent.text'),
    confirmText: translate('localDatabase.unsent.replace'),
    cancelText: translate('localDatabase.unsent.keep'),
  });
}
