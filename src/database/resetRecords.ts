import type { Model } from '@nozbe/watermelondb';
import localDatabase from './localDatabase';

/** Empties the local database, for another account. */
export const resetRecords = (): Promise<void> =>
  localDatabase.write(() => localDatabase.unsafeResetDatabase(), 'resetRecords');

export const getContactId = (contact?: Pick<Model, 'id'> | null) => contact?.id;
export const getUserId = (user?: Pick<Model, 'id'> | null) => user?.id;
