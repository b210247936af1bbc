import { Q } from '@nozbe/watermelondb';
import { getRecordCount } from '../database/recordHelpers';
import { SyncStatus } from '../database/syncStatus';
import { showAlert } from '../host/alert';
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

/** Another account takes the place of the records on the phone. What only the phone has goes with the user's word. */
export async function mayReplaceRecords(): Promise<boolean> {
  if ((await countUnsent()) === 0) return true;
  return new Promise((resolve) =>
    showAlert(
      translate('localDatabase.unsent.header'),
      translate('localDatabase.unsent.text'),
      [
        { text: translate('localDatabase.unsent.keep'), onPress: () => resolve(false) },
        {
          text: translate('localDatabase.unsent.replace'),
          style: 'destructive',
          onPress: () => resolve(true),
        },
      ],
      { cancelable: false },
    ),
  );
}
