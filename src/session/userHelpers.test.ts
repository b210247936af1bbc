import {
  assignUsersToObjects,
  assignUsersToObjectsRecords,
  getUserDisplayName,
  getUserSignature,
} from './userHelpers';

test.each([
  [{ givenName: ' Maya ', familyName: null, email: 'm@x.example' }, 'Maya'],
  [{ givenName: ' ', familyName: '', email: 'm@x.example ' }, 'm@x.example'],
  [{ givenName: 'Maya', familyName: 'Lindqvist' }, 'Maya Lindqvist'],
  [undefined, ''],
])('%j is shown as "%s"', (user, name) => {
  expect(getUserDisplayName(user)).toBe(name);
});

test('a signature has a line for each thing that is known', () => {
  expect(getUserSignature({ givenName: 'Maya', email: 'm@x.example', phone: null })).toBe(
    'Maya\nm@x.example',
  );
});

test('owners take the place of their ids, also those who are not listed', () => {
  const maya = { id: '101', givenName: 'Maya' };
  const tasks = [{ title: 'a', userId: 101, ownerId: 7 }, { title: 'b', ownerId: 7 }, { title: 'c' }];
  expect(assignUsersToObjects([maya], tasks)).toEqual([
    { title: 'a', user: maya },
    { title: 'b', user: { id: 7 } },
    { title: 'c', user: undefined },
  ]);
  const row = { id: 'local', userId: '7' };
  expect(assignUsersToObjectsRecords([row], [{ ownerId: 7 }])).toEqual([{ user: row }]);
});
