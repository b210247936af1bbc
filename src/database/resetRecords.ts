import type { Model } from '@nozbe/watermelondb';
import localDatabase from './localDatabase';
import { RetryRecords } from './RetryRecords';

/** Empties the local database, for another account. What still waits for a parent belongs to the former one. */
export async function resetRecords(): Promise<void> {
  await localDatabase.write(() => localDatabase.unsafeResetDatabase(), 'resetRecords');
  RetryRecords.reset();
}

export const getContactId = (contact?: Pick<Model, 'id'> | null) => contact?.id;
export const getUserId = (user?: Pick<Model, 'id'> | null) => user?.id;
