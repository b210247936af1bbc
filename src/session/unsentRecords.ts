import { Q } from '@nozbe/watermelondb';
import { isFilled } from '../conversations/compose/drafts';
import { IS_OPTIMISTIC } from '../conversations/timelineLookups';
import { getRecordCount } from '../database/recordHelpers';
import { SyncStatus } from '../database/syncStatus';
import { confirm } from '../device/confirm';
import { unsentEmails } from '../emails/unsentEmails';
import { translate } from '../i18n/translate';
import { getAllDrafts } from './changeUser';

const { CREATED, DELETED, UPDATED } = SyncStatus;

/** Contacts, tasks, texts, drafts and e-mails that exist only on this phone. */
async function countUnsent(): Promise<number> {
  const queries = [Q.where('offlineSyncStatus', Q.oneOf([CREATED, UPDATED, DELETED]))];
  const counts = await Promise.all([
    getRecordCount({ tableName: 'Contacts', queries }),
    getRecordCount({ tableName: 'Tasks', queries }),
    getRecordCount({
      tableName: 'TimelineElements',
      queries: [IS_OPTIMISTIC, Q.where('sendStatus', Q.notEq('sent'))],
    }),
  ]);
  const drafts = (await getAllDrafts()).filter(isFilled);
  return counts.reduce(
    (sum, count) => sum + count,
    drafts.length + Object.keys(await unsentEmails.read()).length,
  );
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
