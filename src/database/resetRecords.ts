import type { Model } from '@nozbe/watermelondb';
import localDatabase from './localDatabase';

const RESET_DUE = 'reset-due';

/** Marks a reset as pending, before the new account is stored anywhere. */
export const announceReset = (): Promise<void> => localDatabase.localStorage.set(RESET_DUE, true);

/** Empties the local database for another account, including the pending-reset mark. */
export const resetRecords = (): Promise<void> =>
  localDatabase.write(() => localDatabase.unsafeResetDatabase(), 'resetRecords');

/** Completes a reset that was interrupted by the end of the process. Returns whether there was one. */
export async function finishReset(): Promise<boolean> {
  const isDue = Boolean(await localDatabase.localStorage.get(RESET_DUE));
  if (isDue) await resetRecords();
  return isDue;
}

export const getContactId = (contact?: Pick<Model, 'id'> | null) => contact?.id;
export const getUserId = (user?: Pick<Model, 'id'> | null) => user?.id;
