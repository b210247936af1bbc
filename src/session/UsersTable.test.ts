/*
 * Checks the users table against a real local database: two merges run in turn, and the rows are
 * then read back through the lookups. The database is emptied after each test, so no rows carry
 * over.
 */
import localDatabase from '../database/localDatabase';
import { createOrUpdateUsers, getUserById, getUsers } from './UsersTable';

afterEach(() => localDatabase.write(() => localDatabase.unsafeResetDatabase()));

test('a list from the service updates known users, adds new ones and keeps the others', async () => {
  await createOrUpdateUsers([
    { id: '101', givenName: 'Maya', casId: '1101' },
    { id: '102', givenName: 'Tom' },
  ]);
  // Read before the second merge, so that its local id can show later that Maya's row was updated
  // in place and not replaced.
  const maya = await getUserById({ id: 101, idField: 'userId' });
  await createOrUpdateUsers([
    { id: '101', givenName: 'Maja' },
    { id: '103', givenName: 'Lena' },
  ]);
  const names = (await getUsers()).map(({ userId, givenName }) => [userId, givenName]);
  expect(names.sort()).toEqual([
    [101, 'Maja'],
    [102, 'Tom'],
    [103, 'Lena'],
  ]);
  expect((await getUserById({ id: maya!.id })).givenName).toBe('Maja');
  expect(await getUserById({ id: 999, idField: 'userId' })).toBeNull();
});
