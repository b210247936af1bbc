/*
 * Stores the blocked numbers in the local database. Each change reads the stored numbers, computes
 * the new list and replaces the rows within a single write.
 */
import localDatabase from '../../database/localDatabase';
import { PageWrite } from '../../database/PageWrite';
import { getRecords } from '../../database/recordHelpers';
import { BLOCKED_NUMBER_TABLE_NAME } from '../../database/tables/BlockedNumber';

const tableName = BLOCKED_NUMBER_TABLE_NAME;

export const getBlockedNumbers = async () => getRecords({ tableName }).fetch();

/** Reads and rewrites the table in one write, so that observers never see it half changed. */
const rewrite = (change: (stored: string[]) => string[]): Promise<void> =>
  localDatabase.write(async () => {
    const rows = await getBlockedNumbers();
    // The set drops repeats: with "a" and "b" stored, adding "b" gives "a", "b", "b" and leaves
    // two rows.
    const phoneNumbers = new Set(change(rows.map(({ phoneNumber }) => phoneNumber)));
    await new PageWrite().apply((page) => {
      page.remove(rows);
      for (const phoneNumber of phoneNumbers) page.create(tableName, { phoneNumber });
    });
  }, 'rewriteBlockedNumbers');

/**
 * Ignores what is stored. Without an argument it empties the table.
 */
export const setBlockedNumbers = (phoneNumbers: string[] = []) => rewrite(() => phoneNumbers);

export const createBlockedNumber = (phoneNumber: string) => rewrite((stored) => [...stored, phoneNumber]);

/**
 * A number that isn't stored leaves the same numbers in place, though their rows are created anew.
 */
export const deleteBlockedNumber = ({ phoneNumber }: { phoneNumber: string }) =>
  rewrite((stored) => stored.filter((number) => number !== phoneNumber));
