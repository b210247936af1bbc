/*
 * Runs mergePage against the one shared database object and then checks the tables through their
 * raw rows. Three small merge descriptions supply the shapes under test: plain records, records
 * with nested children and shared links, and records whose parents may not be stored yet. Because
 * all tests use the same database, records are reset before each one, and every test merges or
 * creates its own starting rows. Besides stored values, the tests cover the record cache,
 * concurrent merges, failing statements and the retry queue.
 */
import { Q } from '@nozbe/watermelondb';
import localDatabase, { databaseFile } from './localDatabase';
import { mergePage } from './mergePage';
import type { Merge } from './merges';
import { getCollection, getRawRecordArray, getRecords } from './recordHelpers';
import type { TableName } from './recordTypes';
import { resetRecords } from './resetRecords';
import { registerRetryWriter, RetryRecords } from './RetryRecords';

type Phone = { number: string };
type Tag = { id: number; name?: string };
type Item = { id: number; quantity: number };
type Invoice = { id: number; items?: Item[] };
type Person = {
  id: number | string;
  givenName?: string | null;
  phoneNumbers?: Phone[] | null;
  tags?: Tag[] | null;
  invoices?: Invoice[] | null;
};

const tags: Merge<Tag, 'Tags'> = {
  tableName: 'Tags',
  idField: 'tagId',
  keyOf: ({ id }) => id,
  values: ({ id, name }) => ({ tagId: id, name }),
};

const people: Merge<Person, 'Contacts'> = {
  tableName: 'Contacts',
  idField: 'contactId',
  keyOf: ({ id }) => id,
  // A string id is the local id of a row that the device wrote first. It must not land in
  // `contactId`, and undefined leaves that column as it is.
  values: ({ id, givenName }) => ({ contactId: typeof id === 'number' ? id : undefined, givenName }),
  children: {
    phoneNumbers: {
      tableName: 'PhoneNumbers',
      parentColumn: 'contact_id',
      values: ({ number }) => ({ number }),
    },
    invoices: {
      tableName: 'Invoices',
      parentColumn: 'contact_id',
      values: ({ id }) => ({ invoiceId: id }),
      children: {
        items: {
          tableName: 'MoneyItems',
          parentColumn: 'invoice_id',
          // The row's `invoice_id` gets the local id of the invoice row created just before it,
          // not the service's invoice id.
          values: ({ id, quantity }) => ({ moneyItemId: id, quantity }),
        },
      },
    },
  },
  links: { tags: { tableName: 'ContactTags', column: 'contact_id', otherColumn: 'tag_id', other: tags } },
};

type Note = { id: number; body: string; contactId?: number; userId?: number };
const notes: Merge<Note, 'Notes'> = {
  tableName: 'Notes',
  idField: 'noteId',
  keyOf: ({ id }) => id,
  values: ({ id, body }) => ({ noteId: id, body }),
  parents: [
    {
      tableName: 'Contacts',
      idField: 'contactId',
      column: 'contact_id',
      // A note without a `contactId` names no parent, so it does not wait and its `contact_id` is
      // not set.
      idOf: ({ contactId }) => contactId,
      whenMissing: 'wait',
    },
    {
      tableName: 'Users',
      idField: 'userId',
      column: 'user_id',
      idOf: ({ userId }) => userId,
      // Called only when no row for the user is found. For user 5 the placeholder row holds just
      // `userId` 5.
      whenMissing: (userId) => ({ userId }),
    },
  ],
  waitingAs: 'Tasks',
};

const rows = async (tableName: TableName) =>
  (getRawRecordArray(await getRecords({ tableName })) ?? []) as unknown as Record<string, unknown>[];
const column = async (tableName: TableName, name: string) => (await rows(tableName)).map((row) => row[name]);

// WatermelonDB sets a timer for each queued write; real timers would keep the process alive.
beforeAll(() => void jest.useFakeTimers({ advanceTimers: 1, doNotFake: ['nextTick', 'queueMicrotask'] }));
afterAll(() => void jest.useRealTimers());
beforeEach(resetRecords);
afterEach(() => jest.restoreAllMocks());

const ann: Person = {
  id: 101,
  givenName: 'Ann',
  phoneNumbers: [{ number: '1' }, { number: '2' }],
  tags: [{ id: 3, name: 'VIP' }],
  invoices: [{ id: 7, items: [{ id: 70, quantity: 1 }] }],
};

test('a page that comes again changes the stored rows in place and doubles none', async () => {
  // Array elements are awaited in order, so the second merge starts only after the first is
  // stored.
  const [first, second] = [
    await mergePage(people, [ann]),
    await mergePage(people, [{ ...ann, givenName: 'Anna' }]),
  ];
  // Equal maps mean that '101' still leads to the same local id, so rows that refer to the contact
  // keep a valid link.
  expect(second).toEqual(first);
  expect(await column('Contacts', 'givenName')).toEqual(['Anna']);
  expect(await column('PhoneNumbers', 'number')).toEqual(['1', '2']);
  expect(await column('MoneyItems', 'moneyItemId')).toEqual([70]);
  expect(await column('ContactTags', 'contact_id')).toEqual([first.get('101')]);
  expect(await column('Tags', 'name')).toEqual(['VIP']);
});

test('a record that a screen gets while a page is merged changes with it, and no other stays in memory', async () => {
  const contacts = getCollection('Contacts');
  const page = [ann, { id: 102, givenName: 'Bo' }];
  await mergePage(people, page);
  // Left pending so that the query below gets its record while the merge is under way. That record
  // still says 'Ann' and must be the very object that the merge then changes.
  const merge = mergePage(
    people,
    page.map((person) => ({ ...person, givenName: 'New' })),
  );
  const [shown] = await contacts.query(Q.where('contactId', 101));
  expect(shown.givenName).toBe('Ann');
  await merge;
  expect(shown.givenName).toBe('New');
  // Contact 102 was merged as well, but nothing queried it, so only the queried record may remain
  // in the cache.
  expect([...contacts._cache.map.keys()]).toEqual([shown.id]);
});

// A field counts as carried when it is not undefined. An update with only an id therefore touches
// no phones, items or links, while null counts as carried but yields no entries, which empties the
// phones and links. Removing invoice 7 also takes item 70, because the rows below a replaced row
// are read and removed with it.
test.each<[string, Person, object]>([
  [
    'a field that is absent keeps what is stored',
    { id: 101 },
    { phones: ['1', '2'], items: [70], links: 1, name: 'Ann' },
  ],
  [
    'an empty list removes its rows and those below',
    { id: 101, phoneNumbers: [], invoices: [] },
    { phones: [], items: [], links: 1, name: 'Ann' },
  ],
  [
    'null means none',
    { id: 101, givenName: null, phoneNumbers: null, tags: null },
    { phones: [], items: [70], links: 0, name: null },
  ],
])('%s', async (_name, update, expected) => {
  await mergePage(people, [ann]);
  await mergePage(people, [update]);
  expect({
    phones: await column('PhoneNumbers', 'number'),
    items: await column('MoneyItems', 'moneyItemId'),
    links: (await rows('ContactTags')).length,
    name: (await column('Contacts', 'givenName'))[0],
  }).toEqual(expected);
});

test('a record that the device wrote first is found by its local id', async () => {
  // The row has no `contactId` yet, so its local id is the only key by which the merge can match
  // it.
  const { id } = await localDatabase.write(() =>
    localDatabase.get('Contacts').create((contact) => Object.assign(contact, { givenName: 'Bo' })),
  );
  await mergePage(people, [{ id, givenName: 'Bob' }]);
  expect(await column('Contacts', 'givenName')).toEqual(['Bob']);
});

test('two merges at once make no double rows and skip no edit', async () => {
  const page = Array.from({ length: 50 }, (_, index) => ({ id: index + 1, givenName: 'Ann' }));
  // Each call reaches the database write before its first await, so the writes queue in this
  // order. The first creates 50 contacts, the second adds one phone to each without touching
  // names, and the third renames them, so contact 7 ends as 'Ann 7'.
  await Promise.all([
    mergePage(people, page),
    mergePage(
      people,
      page.map(({ id }) => ({ id, phoneNumbers: [{ number: `${id}` }] })),
    ),
    mergePage(
      people,
      page.map(({ id }) => ({ id, givenName: `Ann ${id}` })),
    ),
  ]);
  expect(await column('Contacts', 'givenName')).toEqual(page.map(({ id }) => `Ann ${id}`));
  expect(await rows('PhoneNumbers')).toHaveLength(50);
});

test('a write that breaks off in the middle leaves file and memory as they were', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  await mergePage(people, [ann]);
  const connection = await databaseFile.connection;
  // Taken before the spy replaces it, so that the mock can pass the other statements to the real
  // function.
  const { run } = connection;
  // Each round breaks one statement later than the last. The merge has to issue at least six `run`
  // calls, otherwise a later round would succeed and the expected rejection would not come.
  for (let failing = 1; failing <= 6; failing += 1) {
    let statement = 0;
    const spy = jest.spyOn(connection, 'run').mockImplementation((sql, values) => {
      statement += 1;
      return statement === failing ? Promise.reject(new Error('disk full')) : run(sql, values);
    });
    const changed = { ...ann, givenName: 'Zoe', phoneNumbers: [{ number: '9' }] };
    // The page mixes an update, replaced children and a new contact, so a partial write would show
    // as 'Zoe', phone '9' or a second contact.
    await expect(mergePage(people, [changed, { ...ann, id: 102 }])).rejects.toThrow('disk full');
    spy.mockRestore();
    expect(await column('Contacts', 'givenName')).toEqual(['Ann']);
    expect(await column('PhoneNumbers', 'number')).toEqual(['1', '2']);
  }
  // After six failed rounds an ordinary merge must still work, which it would not if memory held
  // changes that the file lacks.
  await mergePage(people, [{ id: 101, givenName: 'Anna', phoneNumbers: [] }]);
  expect(await column('Contacts', 'givenName')).toEqual(['Anna']);
  expect(await rows('PhoneNumbers')).toHaveLength(0);
});

test('a note waits for its contact and shares one placeholder for a missing user', async () => {
  // Must be registered before the contact is merged, since that merge ends by retrying the items
  // that wait for it.
  registerRetryWriter('Tasks', (waiting: Note[]) => mergePage(notes, waiting));
  await mergePage(notes, [
    { id: 1, body: 'a', contactId: 101, userId: 5 },
    { id: 2, body: 'b', userId: 5 },
    { id: 3, body: 'c', userId: 5 },
  ]);
  // Note 1 names contact 101, which is not stored, so it went to the retry queue instead of the
  // table.
  expect(await column('Notes', 'noteId')).toEqual([2, 3]);
  const contacts = await mergePage(people, [ann]);
  // Merging contact 101 wrote the waiting note before mergePage returned, so note 1 comes last.
  expect(await column('Notes', 'noteId')).toEqual([2, 3, 1]);
  expect(await column('Notes', 'contact_id')).toEqual(['', '', contacts.get('101')]);
  // Notes 2 and 3 share the placeholder within one write, and note 1 finds it stored in a later
  // one.
  expect(await column('Users', 'userId')).toEqual([5]);
  // The entry for the contact is gone, while the emptied 'Contacts' group stays.
  expect(RetryRecords.getRetries()).toEqual({ Contacts: {} });
});

test.each<[string, Tag[] | undefined, number[]]>([
  ['a complete list removes what it lacks', [{ id: 2 }], [2]],
  ['an empty complete list removes all', [], []],
  ['an answer without a list removes nothing', undefined, [1, 2]],
])('%s', async (_name, list, expected) => {
  await mergePage(tags, [{ id: 1 }, { id: 2 }]);
  // With 'destroy', an empty list is not skipped as it would be under the default 'keep'. An
  // undefined list returns early in either case.
  await mergePage(tags, list, { missing: 'destroy' });
  expect(await column('Tags', 'tagId')).toEqual(expected);
});
