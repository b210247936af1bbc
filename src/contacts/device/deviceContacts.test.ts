/*
 * Tests the transforms of device contacts and the copying of the address book into the database,
 * with the host module mocked. The transforms are checked directly, mostly on the fixture ann,
 * which holds more entries than a contact has slots. The sync tests go through NativeContacts and
 * the writer, then read the rows back. The account's country comes from the connected store, so a
 * test that changes it has to put it back.
 */
import { resetRecords } from '../../database/resetRecords';
import * as host from '../../host/deviceContacts';
import type { DeviceContact } from '../../host/deviceContactTypes';
import { initialAccountDetails } from '../../session/accountDetailsReducer';
import { initialSession } from '../../session/sessionState';
import { connectStore, type RootState } from '../../state/access';
import { getPhoneNumbers } from '../contactChildRows';
import {
  transformAddress,
  transformDeviceContacts,
  transformRecordNativeContactToPojo,
} from './deviceContactTransforms';
import { NativeContacts } from './NativeContacts';
import { getNativeContacts } from './nativeContactsWriter';

jest.mock('../../host/deviceContacts');
const book = jest.mocked(host.getDeviceContacts);

const state = { session: initialSession, accountDetails: initialAccountDetails } as RootState;
const connect = (open: RootState) =>
  connectStore({ getState: () => open, dispatch: (action) => action, subscribe: () => () => undefined });
// The transforms depend on the account's country, so a store must be connected before the tests
// run.
connect(state);

// WatermelonDB sets a timer for each queued write; real timers would keep the process alive.
beforeAll(() => void jest.useFakeTimers({ advanceTimers: 1, doNotFake: ['nextTick', 'queueMicrotask'] }));
afterAll(() => void jest.useRealTimers());
// The last test expects exactly one row although the one before it stores two, so rows must not
// carry over.
beforeEach(resetRecords);

const home = {
  street: '1 Main St',
  city: 'Salem',
  region: 'OR',
  country: 'united states',
  postCode: '97301',
};
/**
 * Seven numbers, four emails and four addresses. One number occurs twice, the labels vary in case
 * and spacing, and one region is already a full name.
 */
const ann: DeviceContact = {
  recordID: 'a',
  givenName: 'Ann',
  middleName: 'B.',
  familyName: 'Lee',
  company: 'Lee & Co',
  emailAddresses: ['1', '2', '3', '4'].map((name) => ({ label: 'work', email: `${name}@x.example` })),
  phoneNumbers: [
    { label: 'Mobile ', number: '+1 415 555 0117 ext. 12' },
    { label: 'iPhone', number: '+44 20 7946 0321' },
    { label: 'WORK', number: '1-800-FLOWERS' },
    ...['0', '0', '1', '2'].map((end) => ({ label: 'home', number: `503555010${end}` })),
  ],
  postalAddresses: [home, { ...home, region: 'Oregon' }, home, home],
};

test('an import takes what a contact of the account has room for', () => {
  const [contact, ...others] = transformDeviceContacts([ann, null], true);
  expect(others).toEqual([{}]);
  expect(contact).toMatchObject({ middleName: 'B.', company: { companyName: 'Lee & Co' } });
  // The second '5035550100' is dropped before the slots are filled, so the number ending in 0101
  // gets PHONE5 and the one ending in 0102 finds no room.
  expect(
    contact.phoneNumbers?.map(({ number, extension, field, type }) => [number, extension, field, type]),
  ).toEqual([
    ['(415) 555-0117', '12', 'PHONE1', 'mobile'],
    ['+44 20 7946 0321', '', 'PHONE2', null],
    ['1-800-FLOWERS', '', 'PHONE3', 'work'],
    ['(503) 555-0100', '', 'PHONE4', 'home'],
    ['(503) 555-0101', '', 'PHONE5', 'home'],
  ]);
  expect(contact.emailAddresses?.map(({ field }) => field)).toEqual(['EMAIL1', 'EMAIL2', 'EMAIL3']);
  expect(contact.addresses?.map(({ field, region, countryCode }) => [field, region, countryCode])).toEqual([
    ['BILLING', 'Oregon', 'US'],
    ['SHIPPING', 'Oregon', 'US'],
    ['OTHER', 'Oregon', 'US'],
  ]);
});

test('a German account keeps the country code of foreign numbers, and local numbers as they are', () => {
  const germany = { ...state, accountDetails: { details: { appCountryCode: 'DE' } } } as RootState;
  connect(germany);
  // '0043' is another way to write +43, so that number counts as foreign. The last one has no
  // country code and must stay unchanged.
  const phoneNumbers = ['+1 (503) 555-0199', '0043 664 123456', '030 1234567'].map((number) => ({
    label: 'work',
    number,
  }));
  const [contact] = transformDeviceContacts([{ ...ann, phoneNumbers }]);
  // Put back before the expectations, so that a failed one doesn't leave later tests with a German
  // account.
  connect(state);
  expect(contact.phoneNumbers?.map(({ number }) => number)).toEqual([
    '+1 503 555 0199',
    '+43 664 123456',
    '030 1234567',
  ]);
});

test.each([
  [
    'a country that is not known',
    { ...home, country: 'Atlantis' },
    { line1: '1 Main St', countryCode: null },
  ],
  ['a country by a common name', { ...home, country: 'USA' }, { region: 'Oregon', countryCode: 'US' }],
  ['a country in its own language', { ...home, country: 'Deutschland' }, { countryCode: 'DE' }],
  ['a country by its code', { ...home, country: 'at' }, { countryCode: 'AT' }],
  [
    'a Swedish address',
    { street: 'Storgatan 1', city: 'Lund', postCode: '223 50', country: 'Sweden' },
    { line1: 'Storgatan 1', locality: 'Lund', postalCode: '223 50', countryCode: 'SE' },
  ],
  [
    'an Italian province',
    { city: 'Milano', region: 'MI', country: 'Italy' },
    { region: 'MI', countryCode: 'IT' },
  ],
  ['only a street', { street: '1 Main St' }, { line1: '1 Main St' }],
  ['only a country', { country: 'Sweden' }, null],
])('of the address book’s addresses, %s', (_name, address, expected) => {
  // toMatchObject checks only the fields a case names, so each case lists just what it is about.
  // Null stands for an address that is left out.
  const entry = transformAddress(address, 'BILLING');
  if (expected) expect(entry).toMatchObject(expected);
  else expect(entry).toBeNull();
});

test('the copy of the address book follows it and doubles nothing, also when two syncs run at once', async () => {
  book.mockResolvedValue([ann, { recordID: 'b', company: 'Print shop' }]);
  // Both syncs start before either has finished, so each contact must still end up with a single
  // row.
  await Promise.all([NativeContacts.syncNativeContacts(), NativeContacts.syncNativeContacts()]);
  const before = await getNativeContacts();
  expect(before.map(({ nativeContactId, sortingName }) => [nativeContactId, sortingName])).toEqual([
    ['a', 'annb.lee1@x.example'],
    ['b', ''],
  ]);
  // The second reading renames contact a and has no contact b. Both rows are expected to keep
  // their ids, and b's row stays.
  book.mockResolvedValue([{ ...ann, givenName: 'Anna', phoneNumbers: [] }]);
  await NativeContacts.syncNativeContacts();
  const after = await getNativeContacts();
  expect(after.map(({ id, givenName }) => [id, givenName])).toEqual([
    [before[0].id, 'Anna'],
    [before[1].id, null],
  ]);
  // An empty list of numbers must remove the stored ones.
  expect(await getPhoneNumbers()).toEqual([]);
  // Array lengths are compared too, so the empty objects assert that three emails and three
  // addresses remain.
  expect(await transformRecordNativeContactToPojo(after[0])).toMatchObject({
    givenName: 'Anna',
    middleName: 'B.',
    emailAddresses: [{ email: '1@x.example', field: 'EMAIL1' }, {}, {}],
    addresses: [{ region: 'Oregon', line2: null }, {}, {}],
  });
});

test('an address book that can not be read leaves the copy as it is', async () => {
  const log = jest.spyOn(console, 'error').mockImplementation();
  // The failed reading is logged and comes back as an empty list, so the second sync has nothing
  // to write.
  book.mockResolvedValueOnce([ann]).mockRejectedValueOnce(new Error('no permission'));
  await NativeContacts.syncNativeContacts();
  await NativeContacts.syncNativeContacts();
  expect(await getNativeContacts()).toHaveLength(1);
  expect(log).toHaveBeenCalledWith('Failed to get native contacts: Error no permission');
});
