/*
 * Runs the contact writer against the local database and checks the rows that result, mostly by
 * reading raw columns back. A typical case stores one full contact as a page of the service,
 * applies a second write with its own origin, and compares the stored contact and its child rows
 * with what the first write left. Tables are emptied before each test, since the helpers read
 * whole tables and the expected counts start from none.
 */
import { firstValueFrom } from 'rxjs';
import { databaseFile } from '../database/localDatabase';
import { getRecords } from '../database/recordHelpers';
import type { TableName } from '../database/recordTypes';
import { resetRecords } from '../database/resetRecords';
import { initialAccountDetails } from '../session/accountDetailsReducer';
import { initialSession } from '../session/sessionState';
import { connectStore, type RootState } from '../state/access';
import type { ContactEntry } from './contactEntries';
import type { DataOrigin } from './contactsMerge';
import {
  createOrUpdateContacts,
  deleteContactsById,
  getContactById,
  getContactByPhoneNumber,
  getContactIds,
  getContactsCount,
  getObservableContactById,
  getUnsyncedContacts,
  softDeleteContacts,
} from './contactsWriter';

/**
 * The cast lets two slices pass for the whole state; code that reads another slice gets undefined
 * here.
 */
const state = { session: initialSession, accountDetails: initialAccountDetails } as RootState;
connectStore({ getState: () => state, dispatch: (action) => action, subscribe: () => () => undefined });

/**
 * Reads `_raw`, so values come back as the table holds them, for example tags as JSON text, in the
 * order in which the rows are fetched.
 */
const column = async (tableName: TableName, name: string) =>
  (await getRecords({ tableName })).map(
    (record) => (record._raw as unknown as Record<string, unknown>)[name],
  );

/**
 * The `!` hides a null: with no such contact, reading a property of the result throws and so fails
 * the test.
 */
const stored = async (id = 7) => (await getContactById({ id, idField: 'contactId' }))!;

// The fake clock moves on by itself, 1 ms for each real millisecond, so awaited timers still fire.
// Ticks and microtasks stay real, so promises settle as usual.
beforeAll(() => void jest.useFakeTimers({ advanceTimers: 1, doNotFake: ['nextTick', 'queueMicrotask'] }));
afterAll(() => void jest.useRealTimers());
beforeEach(resetRecords);
afterEach(() => jest.restoreAllMocks());

/**
 * The second field has an empty value. It yields a definition in CustomFields but no row in
 * ContactCustomFields, which is why `whole.fields` holds "Plum" alone.
 */
const ann: ContactEntry = {
  id: 7,
  givenName: ' Ann ',
  familyName: 'Lee',
  jobTitle: 'Baker',
  ownerId: 101,
  company: { id: 501, companyName: 'Lee & Co' },
  customFields: [
    { id: 1, customFieldId: 301, name: 'Cake', type: 'Text', value: 'Plum' },
    { id: 2, customFieldId: 302, name: 'Nuts', type: 'MultiSelect', values: ['Yes', 'No'], value: '' },
  ],
  tags: [{ id: 401, name: 'VIP' }],
  emailAddresses: [],
  phoneNumbers: [{ number: '+1 (415) 555-0117', field: 'PHONE1' }, { number: '415 555 0118' }],
  socialAccounts: [{ name: 'ann', type: 'Facebook' }],
};

/**
 * The child tables are read without a filter by contact, so the result describes contact 7 only
 * while no other contact is stored.
 */
const lists = async () => {
  const contact = await stored();
  return {
    name: contact.sortingName,
    job: contact.jobTitle,
    phones: await column('PhoneNumbers', 'transactionalFormat'),
    count: contact.phoneNumberCount,
    cachedPhone: contact.cache_phoneNumber,
    company: [contact.cache_companyName, (await column('ContactCompany', 'contact_id')).length],
    tags: [contact.cache_tags, (await column('ContactTags', 'contact_id')).length],
    fields: await column('ContactCustomFields', 'value'),
  };
};
/**
 * What `ann` alone leaves behind. Numbers are compared as digits with the country code: "415 555
 * 0118" becomes "14155550118".
 */
const whole = {
  name: 'annlee',
  job: 'Baker',
  phones: ['14155550117', '14155550118'],
  count: 2,
  cachedPhone: '+1 (415) 555-0117',
  company: ['Lee & Co', 1],
  tags: ['[{"id":401,"name":"VIP"}]', 1],
  fields: ['Plum'],
};

// The last column names only what differs from `whole`. A property that is absent changes nothing.
// For a single value null changes nothing either, while an empty text clears it; for a list null
// clears just as an empty list does.
test.each<[string, ContactEntry, object]>([
  ['a page that comes again doubles nothing', ann, {}],
  ['what a contact does not name stays', { id: 7, givenName: 'Ann' }, { name: 'ann' }],
  ['null does not erase a single value', { id: 7, jobTitle: null, givenName: null }, {}],
  ['an empty text does', { id: 7, jobTitle: '', givenName: null }, { job: '' }],
  ['an empty list of numbers', { id: 7, phoneNumbers: [] }, { phones: [], count: 0 }],
  ['null for a list', { id: 7, phoneNumbers: null }, { phones: [], count: 0 }],
  ['no company any more', { id: 7, company: null }, { company: [null, 0] }],
  ['tags alone', { id: 7, tags: [] }, { tags: [null, 0] }],
  [
    'custom fields alone',
    { id: 7, customFields: [{ customFieldId: 302, value: 'Yes' }] },
    { fields: ['Yes'] },
  ],
])('%s', async (_name, update, changed) => {
  await createOrUpdateContacts([ann], 'remote');
  const { id } = await stored();
  await createOrUpdateContacts([update], 'remote');
  // The same local id shows that the row was updated in place, not deleted and made again.
  expect((await stored()).id).toBe(id);
  expect(await lists()).toEqual({ ...whole, ...changed });
  // Definitions belong to the account, so they outlast a contact's values. The last case sends
  // field 302 without `id` or `values`, and its stored `fid` 2 and "Yes,No" remain.
  expect(await column('CustomFields', 'values')).toEqual([null, 'Yes,No']);
  expect(await column('CustomFields', 'fid')).toEqual([1, 2]);
});

const rename = (givenName: string): ContactEntry => ({ id: 7, givenName });

// The origin decides the status: "remote" gives SYNCED, "local" gives UPDATED. Without an origin,
// the status that the entry itself carries is stored.
test.each<[string, DataOrigin | undefined, ContactEntry, string, string]>([
  ['a page of the service', 'remote', rename('Old'), 'SYNCED', 'Old'],
  ['an edit', 'local', rename('New'), 'UPDATED', 'New'],
  [
    'a writer that names no origin',
    undefined,
    { ...rename('New'), offlineSyncStatus: 'UPDATED' },
    'UPDATED',
    'New',
  ],
])('%s sets the status of a contact in step', async (_name, origin, contact, status, givenName) => {
  // Keeps the output quiet, as a write without an origin logs an error before it goes on.
  jest.spyOn(console, 'error').mockImplementation();
  await createOrUpdateContacts([ann], 'remote');
  await createOrUpdateContacts([contact], origin);
  expect(await stored()).toMatchObject({ offlineSyncStatus: status, givenName });
});

const pear = [{ customFieldId: 301, value: 'Pear' }];

// Each change is made to a synced contact and then has to outlast three pages of the service. The
// last column is the field value expected afterwards: the edit replaced "Plum" with "Pear", the
// deletion left it alone.
test.each<[string, () => Promise<unknown>, object, string]>([
  [
    'an edit',
    () => createOrUpdateContacts([{ ...rename('New'), customFields: pear }], 'local'),
    { offlineSyncStatus: 'UPDATED', givenName: 'New' },
    'Pear',
  ],
  [
    'a deletion',
    async () => softDeleteContacts({ ids: [(await stored()).id] }),
    { offlineSyncStatus: 'DELETED' },
    'Plum',
  ],
])(
  'neither an old page nor one side of a contact takes back %s that waits for the service',
  async (_name, change, expected, field) => {
    await createOrUpdateContacts([ann], 'remote');
    await change();
    await createOrUpdateContacts([{ ...ann, givenName: 'Old' }], 'remote');
    // Tags and `activityLoaded` were not changed locally, so this partial page takes effect even
    // though the contact is waiting for its upload.
    await createOrUpdateContacts([{ id: 7, tags: [], activityLoaded: true }], 'remote');
    // Brings "Plum" again without a name, so the waiting "Pear" must also hold against a page with
    // only the fields.
    await createOrUpdateContacts([{ id: 7, customFields: ann.customFields }], 'remote');
    expect(await stored()).toMatchObject({ ...expected, cache_tags: null, activityLoaded: true });
    expect(await column('ContactCustomFields', 'value')).toEqual([field]);
  },
);

test('contacts made here are new rows each time, until their local id is named', async () => {
  // Entries without an id get a random key, so two equal ones can't be merged into one row.
  await createOrUpdateContacts([{ givenName: 'Bo' }, { givenName: 'Bo' }], 'local');
  const [first, second] = await getUnsyncedContacts();
  expect([first.offlineSyncStatus, first.contactId, second.givenName]).toEqual(['CREATED', null, 'Bo']);
  // With the "local" origin `id` may be the local id, so this renames the first row and leaves the
  // second as it was.
  await createOrUpdateContacts([{ id: first.id, givenName: 'Bob' }], 'local');
  expect(await column('Contacts', 'givenName')).toEqual(['Bob', 'Bo']);
});

test('the tags of a contact that is not stored make no contact without a name', async () => {
  await createOrUpdateContacts(
    [
      { id: 99, tags: [{ id: 401 }] },
      { id: 98, customFields: [] },
    ],
    'remote',
  );
  expect(await getContactsCount()).toBe(0);
});

test('a contact is found by its number however that is written, but not by one from the phone', async () => {
  await createOrUpdateContacts([ann], 'remote');
  // The number is reduced to "14155550117" before the search, the same form as the stored
  // `transactionalFormat`.
  expect((await getContactByPhoneNumber({ phoneNumber: '1-415-555-0117' }))?.contactId).toBe(7);
  expect(await getContactByPhoneNumber({ phoneNumber: '1-415-555-0119' })).toBeNull();
});

test('a deleted contact leaves lists and counts, one that the service never had leaves at once', async () => {
  await createOrUpdateContacts([ann, { id: 8, givenName: 'Bo' }], 'remote');
  await createOrUpdateContacts([{ givenName: 'Eve' }], 'local');
  // Ann and Bo came from the service and are SYNCED, so Eve is the only unsynced contact.
  const eve = (await getUnsyncedContacts())[0];
  await softDeleteContacts({ ids: [(await stored()).id, eve.id] });
  expect([await getContactsCount(), await getContactIds()]).toEqual([1, [8]]);
  // Eve has neither a service id nor a pending upload, so her row is destroyed. Ann's row stays,
  // marked DELETED, which is why the count above is 1 while two names are left here.
  expect(await column('Contacts', 'givenName')).toEqual([' Ann ', 'Bo']);
  await deleteContactsById({ ids: [7, 8], queryByContactId: true });
  expect(await column('Contacts', 'givenName')).toEqual([]);
});

test('a contact is observed by either id, and a missing one is null', async () => {
  await createOrUpdateContacts([ann], 'remote');
  const { id } = await stored();
  // `firstValueFrom` rejects on an error or on completion without a value, so a missing contact
  // has to emit something for either kind of id.
  const seen = await Promise.all(
    [{ id }, { id: 7, idField: 'contactId' }, { id: 'nobody' }, { id: 99, idField: 'contactId' }].map(
      (request) => firstValueFrom(getObservableContactById(request)),
    ),
  );
  expect(seen.map((contact) => contact?.id)).toEqual([id, id, undefined, undefined]);
});

test('a page that can not be stored is logged and leaves nothing behind', async () => {
  const log = jest.spyOn(console, 'error').mockImplementation();
  const connection = await databaseFile.connection;
  // Only the next `run` fails; later calls reach the real connection again.
  jest.spyOn(connection, 'run').mockRejectedValueOnce(new Error('disk full'));
  await createOrUpdateContacts([ann], 'remote');
  expect(log).toHaveBeenCalledWith('createOrUpdateContacts: Error disk full');
  // Contacts, numbers and tags go in one write, so the failure leaves none of them.
  expect([await getContactsCount(), await column('PhoneNumbers', 'id'), await column('Tags', 'id')]).toEqual([
    0,
    [],
    [],
  ]);
});
