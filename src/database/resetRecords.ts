import type { Model } from '@nozbe/watermelondb';
import localDatabase from './localDatabase';

const RESET_DUE = 'reset-due';

/** Notes that the records are to go, before anything else knows of the account that takes their place. */
export const announceReset = (): Promise<void> => localDatabase.localStorage.set(RESET_DUE, true);

/** Empties the local database, for another account. The note that this is due goes with the records. */
export const resetRecords = (): Promise<void> =>
  localDatabase.write(() => localDatabase.unsafeResetDatabase(), 'resetRecords');

/** Makes up for a reset that the end of the process cut short, and says whether there was one. */
export async function finishReset(): Promise<boolean> {
  const isDue = Boolean(await localDatabase.localStorage.get(RESET_DUE));
  if (isDue) await resetRecords();
  return isDue;
}

export const getContactId = (contact?: Pick<Model, 'id'> | null) => contact?.id;
export const getUserId = (user?: Pick<Model, 'id'> | null) => user?.id;
