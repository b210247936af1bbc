/*
 * Runs the record database against a real SQLite file, from single column values to observers,
 * resets, relations and replaced lists. Tests write through the shared `localDatabase` and then
 * compare what records, observers or raw rows show. Raw rows tell what was stored, whereas records
 * pass it through their getters. As the database is shared, it is emptied before each test, and
 * observers must have had their first answer before a test changes anything.
 */
import { Q } from '@nozbe/watermelondb';
import { firstValueFrom, type Observable } from 'rxjs';
import localDatabase from './localDatabase';
import type { Contact } from './models/Contact';
import type { Timeline } from './models/Timeline';
import { pendingUploadsFor } from './pendingUploads';
import { getCollection } from './recordHelpers';
import { registerChildBuilder } from './recordWriters';
import { resetRecords } from './resetRecords';

const contacts = getCollection('Contacts');
/**
 * `Object.assign` goes through the setters of the model, so values are converted just as in the
 * app's own writes.
 */
const add = (values: object) =>
  localDatabase.write(() => contacts.create((contact) => Object.assign(contact, values)));

/**
 * `toValue` runs at the moment of emission. Records are changed in place, so a kept list of them
 * would show the latest name in every entry.
 */
function watch<T>(stream: Observable<T>, toValue: (emitted: T) => unknown = (emitted) => emitted) {
  const seen: unknown[] = [];
  stream.subscribe((emitted) => seen.push(toValue(emitted)));
  return seen;
}
/**
 * Waits for the answer to a count, by which time the queries that observers sent earlier have been
 * answered as well.
 */
const settle = () => contacts.query().fetchCount();

// WatermelonDB sets a timer for each queued write; real timers would keep the process alive.
beforeAll(() => void jest.useFakeTimers({ advanceTimers: 1, doNotFake: ['nextTick', 'queueMicrotask'] }));
afterAll(() => void jest.useRealTimers());
beforeEach(resetRecords);
afterEach(() => jest.restoreAllMocks());

test('values are kept to the type of their column, and texts come back letter for letter', async () => {
  const givenName = `O'Neill "Bo" \\ %_ 😀 line\nbreak; drop table "Contacts"`;
  const { id } = await add({
    givenName,
    contactId: '12',
    activityLoaded: true,
    jobTitle: undefined,
    userId: 1.5,
  });
  // Read from the file, not from memory.
  const [row] = await contacts.query(Q.where('givenName', givenName)).unsafeFetchRaw();
  // The text '12' does not fit a number column and becomes null instead of 12, and `true` is
  // stored as 1. A column without a value gets '' if it is required, like `kid`, or null if it is
  // optional, like `jobTitle`.
  expect(row).toMatchObject({
    id,
    givenName,
    kid: '',
    contactId: null,
    activityLoaded: 1,
    jobTitle: null,
    userId: 1.5,
  });
});

test('a batch changes each row by itself, also in a table with a column named like one of the statement', async () => {
  const fields = getCollection('MergeFields');
  const create = (value: string) =>
    fields.prepareCreate((field) => Object.assign(field, { value, label: 'same' }));
  // Preparing already gives each record its id but writes nothing until the batch.
  const rows = ['a', 'b', 'c'].map(create);
  await localDatabase.write(() => localDatabase.batch(rows));
  // One batch mixes a removal, a null that is passed over and two updates with different values.
  // Had one value been used for both rows, 'bb' and 'cc' could not both come back.
  await localDatabase.write(() =>
    localDatabase.batch(
      rows[0].prepareDestroyPermanently(),
      null,
      ...rows
        .slice(1)
        .map((row) => row.prepareUpdate(() => Object.assign(row, { value: `${row.value}${row.value}` }))),
    ),
  );
  const stored: object[] = await fields.query().unsafeFetchRaw();
  expect(stored).toMatchObject([
    { id: rows[1].id, value: 'bb', label: 'same' },
    { id: rows[2].id, value: 'cc', label: 'same' },
  ]);
});

// The first three inputs are the same moment as text, milliseconds and `Date`. A text that is no
// date is stored as null, not as NaN or 0.
test.each<[unknown, Date | null]>([
  ['2024-05-01T12:00:00Z', new Date(1714564800000)],
  [1714564800000, new Date(1714564800000)],
  [new Date(1714564800000), new Date(1714564800000)],
  ['soon', null],
  [null, null],
])('the date %p reads back as %p', async (written, expected) => {
  const timeline = await localDatabase.write(() =>
    getCollection('Timelines').create((record) => Object.assign(record, { createTime: written })),
  );
  expect(timeline.createTime).toEqual(expected);
  const [row] = await getCollection('Timelines').query().unsafeFetchRaw();
  // The column itself holds milliseconds, whichever form was written.
  expect((row as Timeline['_raw']).createTime).toBe(expected?.getTime() ?? null);
});

test('observers hear of rows that come and go, and of changed columns when they name them', async () => {
  const ann = await add({ givenName: 'Ann' });
  const names = (list: Contact[]) => list.map(({ givenName }) => givenName).join();
  const list = watch(contacts.query().observe(), names);
  const named = watch(contacts.query().observeWithColumns(['givenName']), names);
  const changes = watch(contacts.changes, (set) =>
    set.map(({ record, type }) => `${type} ${record.givenName}`),
  );
  // Without this wait the first emission could already contain the rename, and 'Ann' would be
  // missing from the lists.
  await settle();
  // Both entries name the same attribute. The last one wins, and observers hear of a single update
  // to 'Anna'.
  await ann.updateRecord([
    { attribute: 'givenName', value: 'Eve' },
    { attribute: 'givenName', value: 'Anna' },
  ]);
  await add({ givenName: 'Bo' });
  await localDatabase.write(() => ann.markAsDeleted());
  // The plain list skips the rename, as no row came or went, and shows 'Anna' only once Bo
  // arrives. The list that names `givenName` has the extra 'Anna' between.
  expect(list).toEqual(['Ann', 'Anna,Bo', 'Bo']);
  expect(named).toEqual(['Ann', 'Anna', 'Anna,Bo', 'Bo']);
  expect(changes).toEqual([['updated Anna'], ['created Bo'], ['destroyed Anna']]);
  // A record marked as deleted leaves queries and is announced as destroyed, yet its id stays on
  // the list of deletions.
  expect(
    await new Promise((resolve) =>
      localDatabase.adapter.underlyingAdapter.getDeletedRecords('Contacts', resolve),
    ),
  ).toEqual({
    value: [ann.id],
  });
});

test('after a reset screens see an empty table, waiting writes go on and old records refuse to be written', async () => {
  const ann = await add({ givenName: 'Ann' });
  const counts = watch(contacts.query().observeCount(false));
  const sorted = watch(contacts.query(Q.sortBy('givenName')).observe(), (list) => list.length);
  await settle();
  const notes = pendingUploadsFor<Contact>('contact', ({ givenName }) => givenName ?? '');
  await notes.write(ann.id, ann);
  // Not awaited, so that the next write is requested while the reset is under way. It has to run
  // after the reset, or Bo would be wiped too: the counts go from 1 to 0 and back to 1.
  const reset = resetRecords();
  const late = add({ givenName: 'Bo' });
  await reset;
  expect((await late).givenName).toBe('Bo');
  expect(await notes.read(ann.id)).toBeUndefined();
  await settle();
  expect([counts, sorted]).toEqual([
    [1, 0, 1],
    [1, 0, 1],
  ]);
  // The row of this record is gone, so the write must reject instead of bringing it back, and Bo
  // stays alone.
  await expect(ann.updateRecord([{ attribute: 'givenName', value: 'Eve' }])).rejects.toThrow();
  expect((await contacts.query()).map(({ givenName }) => givenName)).toEqual(['Bo']);
});

test('a contact reaches its companies, tags and child rows', async () => {
  const ann = await add({ givenName: 'Ann' });
  // Link rows can name the company and tags before anything is stored, because prepared records
  // already have their ids. One batch then writes them together.
  await localDatabase.write(async () => {
    const company = getCollection('Companies').prepareCreateFromDirtyRaw({ companyName: 'Acme' });
    const tags = ['VIP', 'New'].map((name) => getCollection('Tags').prepareCreateFromDirtyRaw({ name }));
    await localDatabase.batch([
      company,
      ...tags,
      getCollection('ContactCompany').prepareCreateFromDirtyRaw({
        contact_id: ann.id,
        company_id: company.id,
      }),
      ...tags.map(({ id }) =>
        getCollection('ContactTags').prepareCreateFromDirtyRaw({ contact_id: ann.id, tag_id: id }),
      ),
      getCollection('Tasks').prepareCreate((task) => task.contact.set(ann)),
    ]);
  });
  expect((await ann.companies).map(({ companyName }) => companyName)).toEqual(['Acme']);
  expect((await ann.tags).map(({ name }) => name)).toEqual(['VIP', 'New']);
  const [vip] = await ann.tags;
  expect(await vip.contacts).toEqual([ann]);
  const [task] = await getCollection('Tasks').query();
  expect([task.contactId, await task.contact]).toEqual([ann.id, ann]);
});

test('a list is replaced whole, and kept when one of its entries is faulty', async () => {
  // Turns an entry into a prepared row that points to its parent. The error for an empty number
  // stands for a faulty entry.
  registerChildBuilder('PhoneNumbers', ({ number }: { number: string }, parent) => {
    if (!number) throw new Error('no number');
    return parent.collections
      .get('PhoneNumbers')
      .prepareCreateFromDirtyRaw({ number, contact_id: parent.id });
  });
  const ann = await add({ givenName: 'Ann' });
  const numbers = async () => (await ann.phoneNumbers).map(({ number }) => number);
  await ann.updatePhoneNumbers([{ number: '1' }, { number: '2' }]);
  // The first entry is valid and the second fails. The old list must survive whole, so neither the
  // removal of '1' and '2' nor the new '3' may have been written.
  await expect(ann.updatePhoneNumbers([{ number: '3' }, {}])).rejects.toThrow('no number');
  expect(await numbers()).toEqual(['1', '2']);
  await ann.updatePhoneNumbers([{ number: '3' }]);
  expect(await numbers()).toEqual(['3']);
  // No argument counts as an empty list and removes all numbers.
  await ann.updatePhoneNumbers();
  expect(await numbers()).toEqual([]);
});

// The first summary finds the type whose title begins with the part before the bar. '100%' must
// not find '100 days with Ann', which it would if the percent sign acted as a wildcard of LIKE.
test.each([
  ['Demo | 20 % off', 'Demo with Ann'],
  ['100%', null],
  ['Other', null],
  [null, null],
])('an appointment of summary %p was booked from %p', async (summary, title) => {
  const appointment = await localDatabase.write(async () => {
    await getCollection('AppointmentTypes').create((type) => Object.assign(type, { title: 'Demo with Ann' }));
    await getCollection('AppointmentTypes').create((type) =>
      Object.assign(type, { title: '100 days with Ann' }),
    );
    return getCollection('Appointments').create((record) => Object.assign(record, { summary }));
  });
  // Takes the first emission. Having no type is turned into null to match the table.
  expect((await firstValueFrom(appointment.appointmentType))?.title ?? null).toBe(title);
});
