import { currentOwner, hasLeft } from '../api/requestOwner';
import localDatabase from '../database/localDatabase';
import { PageWrite } from '../database/PageWrite';
import { getExistingRecords } from '../database/recordHelpers';
import { selectRows } from '../database/selectRows';
import { PHONE_NUMBER_TABLE_NAME } from '../database/tables/PhoneNumber';
import { formatTransactionalPhoneNumber } from '../formatting/transactionalNumber';

/** To be raised whenever `formatTransactionalPhoneNumber` reads numbers in another way. */
const FORMAT_VERSION = 4;
const VERSION_KEY = 'transactional-format-version';

const PAGE_SIZE = 1000;

type StoredNumber = { position: number; id: string; number: string; transactionalFormat: string | null };

const tableName = PHONE_NUMBER_TABLE_NAME;

/** Computed from the record again, since the number may have been edited since it was read. */
const rewrite = (ids: string[]): Promise<void> =>
  localDatabase.write(async () => {
    const records = await localDatabase.fetchUncached(getExistingRecords({ tableName, ids }));
    await new PageWrite().apply((page) => {
      for (const record of records)
        page.update(record, { transactionalFormat: formatTransactionalPhoneNumber(record.number) });
    });
  }, 'refreshStoredNumbers');

/**
 * Brings the `transactionalFormat` of numbers that an earlier version of the app stored up to date, once. It reads a
 * page at a time and writes only what differs, so it can be interrupted anywhere and begins anew at the next start.
 */
export async function refreshStoredNumbers(): Promise<void> {
  if ((await localDatabase.localStorage.get(VERSION_KEY)) === FORMAT_VERSION) return;
  const owner = currentOwner();
  let position = 0;
  for (;;) {
    const rows = await selectRows<StoredNumber>(
      tableName,
      `select rowid as "position", "id", "number", "transactionalFormat" from "${tableName}"
       where rowid > ? order by rowid limit ?`,
      [position, PAGE_SIZE],
    );
    if (hasLeft(owner)) return;
    const stale = rows.filter(
      (row) => row.transactionalFormat !== formatTransactionalPhoneNumber(row.number),
    );
    if (stale.length > 0) await rewrite(stale.map(({ id }) => id));
    if (rows.length < PAGE_SIZE) break;
    position = rows[rows.length - 1].position;
  }
  await localDatabase.localStorage.set(VERSION_KEY, FORMAT_VERSION);
}
