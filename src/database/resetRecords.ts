import type { Model } from '@nozbe/watermelondb';
import localDatabase from './localDatabase';

const RESET_DUE = 'reset-due';
const ACCOUNT = 'account';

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

/** Names the account beside its records, so that they are recognized after the loss of the stored state. */
export const setRecordsOwner = (accountId: string): Promise<void> =>
  localDatabase.localStorage.set(ACCOUNT, accountId);

/** The account whose records the database holds; none while a reset is pending. */
export async function getRecordsOwner(): Promise<string | undefined> {
  const isDue = await localDatabase.localStorage.get(RESET_DUE);
  return isDue ? undefined : localDatabase.localStorage.get<string>(ACCOUNT);
}

export const getContactId = (contact?: Pick<Model, 'id'> | null) => contact?.id;
export const getUserId = (user?: Pick<Model, 'id'> | null) => user?.id;
