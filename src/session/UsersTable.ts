import { mergePage } from '../database/mergePage';
import type { Merge } from '../database/merges';
import { findRecord, getRecords, getRecordsById } from '../database/recordHelpers';
import { USER_TABLE_NAME } from '../database/tables/Users';
import type { ServiceUser } from '../state/sessionTypes';
import { logError } from '../utils/logError';
import { isNamedUser } from './userHelpers';

const usersMerge: Merge<ServiceUser, 'Users'> = {
  tableName: USER_TABLE_NAME,
  idField: 'userId',
  keyOf: ({ id }) => id,
  // The service's ids are texts, the columns hold numbers.
  values: ({ id, casId, email, familyName, givenName, phone }) => ({
    userId: Number(id),
    casId: casId === undefined ? undefined : Number(casId) || null,
    email,
    familyName,
    givenName,
    phone,
  }),
};

/** Merges users from the service into the table. Never rejects: a list that can't be stored is fetched again. */
export async function createOrUpdateUsers(users?: ServiceUser[] | null): Promise<void> {
  try {
    await mergePage(usersMerge, users);
  } catch (error) {
    logError('createOrUpdateUsers', error);
  }
}

export const getUsers = async () => getRecords({ tableName: USER_TABLE_NAME }).fetch();

/** The users without the placeholder rows that stand in for unknown owners. */
export const getNamedUsers = async () => (await getUsers()).filter(isNamedUser);

/** The first row whose column equals the id, or null; without a column the row of that local id, which must exist. */
export async function getUserById({ id, idField }: { id: string | number; idField?: string }) {
  if (!idField) return findRecord({ id: String(id), tableName: USER_TABLE_NAME });
  const [user] = await getRecordsById({ id, idField, tableName: USER_TABLE_NAME });
  return user ?? null;
}
