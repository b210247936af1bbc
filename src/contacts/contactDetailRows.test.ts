/*
 * Checks how a contact's data becomes detail rows and how custom field values are turned into
 * display text and back into stored text. The tests fix what counts as empty: blank text gives no
 * row, and a section without rows is null, not an empty list. Custom fields are tested at two
 * levels, first the formatter by type, then the rows.
 */
import { initialAccountDetails } from '../session/accountDetailsReducer';
import { connectStore, type RootState } from '../state/access';
import {
  getAdditionalInfo,
  getAddress,
  getCustomFields,
  getGeneralDetails,
  getPhoneAndEmail,
} from './contactDetailRows';
import {
  customFieldIsEmpty,
  deformatCustomField,
  formatCustomField,
} from './customFields/customFieldFormatters';
import type { CustomFieldWithValue } from './customFields/CustomFields';

const state = { accountDetails: initialAccountDetails } as RootState;
connectStore({ getState: () => state, dispatch: (action) => action, subscribe: () => () => undefined });

type Rows = ReturnType<typeof getGeneralDetails>;
/**
 * JSON puts text in quotes, so stray spaces and values of another type show up in a comparison. A
 * null section stays null.
 */
const lines = (rows: Rows) =>
  rows?.map(({ fieldName, detail }) => `${fieldName}: ${JSON.stringify(detail)}`) ?? null;

test('general details leave out what is empty', () => {
  // The blank family name must give no row, the title is trimmed and recased, and the user's null
  // family name must leave no trailing space after 'Maya'.
  const contact = {
    givenName: 'Ann',
    familyName: ' ',
    prefix: ' MRS. ',
    user: { givenName: 'Maya', familyName: null },
  };
  const tags = [{ name: 'VIP' }, { name: 'Lead' }];
  expect(lines(getGeneralDetails({ contact, companies: [], tags }))).toEqual([
    'First name: "Ann"',
    'Title: "Mrs."',
    'Assigned to: "Maya"',
    'Tags: "VIP,Lead"',
  ]);
  expect(getGeneralDetails({ contact: {}, tags: [] })).toBeNull();
});

test('numbers and addresses come in the order of their slots', () => {
  // PHONE2 has to come out before PHONE4 although it is given later. The blank PHONE1 is dropped,
  // and PHONE6, like FAX2 below, gets no row.
  const phoneNumbers = [
    { number: '4', field: 'PHONE4' },
    { number: '2', field: 'PHONE2' },
    { number: '', field: 'PHONE1' },
    { number: '6', field: 'PHONE6' },
  ];
  const faxNumbers = [{ number: '9', field: 'FAX2' }];
  const emailAddresses = [{ email: 'a@x.example', field: 'EMAIL3' }];
  const rows = getPhoneAndEmail({ contact: {}, phoneNumbers, faxNumbers, emailAddresses });
  expect(rows?.map(({ detail }) => detail)).toEqual([phoneNumbers[1], phoneNumbers[0], 'a@x.example']);
  expect(getPhoneAndEmail({ contact: {} })).toBeNull();
});

test('a postal address is found by its slot, a blank one is none', () => {
  // Spaces around the slot name must not prevent a match.
  const addresses = [
    { field: ' BILLING ', line1: '1 Main St', locality: 'Salem' },
    { field: 'OTHER', line1: ' ' },
  ];
  expect(lines(getAddress({ type: 'BILLING', addresses }))).toEqual([
    'Street address 1: "1 Main St"',
    'City: "Salem"',
  ]);
  expect(getAddress({ type: 'OTHER', addresses })).toBeNull();
});

test('a birthday is the same day in every time zone, and only web addresses are links', () => {
  const socialAccounts = [
    { type: 'LinkedIn', name: 'ann.lee' },
    { type: 'Facebook', name: 'facebook.com/ann' },
  ];
  // Midnight UTC is still May 11 in zones west of it, so a conversion to local time would show the
  // wrong day there.
  const rows = getAdditionalInfo({ contact: { birthday: '1990-05-12T00:00:00.000Z' }, socialAccounts });
  expect(rows?.map(({ detail, isLink }) => [detail, isLink])).toEqual([
    ['May 12, 1990', undefined],
    ['ann.lee', false],
    ['facebook.com/ann', true],
  ]);
});

const users = [{ userId: 101, givenName: 'Maya', familyName: 'Lind' }];

// Null means that nothing is set, while an empty text stands for a value that has no name to show.
// Day 0 counts as unset, but day 8 is set and matches no day; likewise user 999 is not in `users`.
// An unknown type is treated as plain text.
test.each<[string, string, unknown]>([
  ['Currency', '1234.5', '$1,234.50'],
  ['Currency', '0', '$0.00'],
  ['Date', '2024-03-09', 'Mar 9, 2024'],
  ['DayOfWeek', '1', 'Sunday'],
  ['DayOfWeek', '8', ''],
  ['DayOfWeek', '0', null],
  ['Month', '12', 'December'],
  ['MultiSelect', 'Nuts', { value: 'Nuts', values: 'Nuts,Eggs' }],
  ['Number', '0', '0'],
  ['NumberDecimal', '2', '2.00'],
  ['Percent', '12.5', '12.50%'],
  ['Phone', '415', { number: '415' }],
  ['State', 'OR', 'Oregon'],
  ['Text', ' plum ', 'plum'],
  ['User', '101', 'Maya Lind'],
  ['User', '999', ''],
  ['Website', 'x.example', 'http://x.example'],
  ['Website', 'HTTPS://x.example', 'HTTPS://x.example'],
  ['YesNo', '1', 'Yes'],
  ['YesNo', 'yes', 'No'],
  ['Invented', ' x ', 'x'],
])('a custom field of the type %s shows %s as %p', (type, value, expected) => {
  expect(formatCustomField(type, value, 'Nuts,Eggs', users)).toEqual(expected);
  // Ties the two functions together: a field is empty exactly when its formatter gives null.
  expect(customFieldIsEmpty(type, value)).toBe(expected === null);
});

test('a custom field without something to show has no row', () => {
  const field = {
    id: 'local',
    fid: 1,
    customFieldId: 301,
    name: 'Cake',
    type: 'Text',
    values: null,
    value: ' Plum ',
  };
  // The second field has no value. `toMatchObject` also compares the length of an array, so a row
  // for it would fail the test. The row's `id` is the `fid` 1, not 'local'.
  const rows = getCustomFields({ customFields: [field, { ...field, value: '' }] as CustomFieldWithValue[] });
  expect(rows).toMatchObject([
    { fieldName: 'Cake', detail: 'Plum', id: 1, customFieldId: 301, isLink: false },
  ]);
});

test.each([
  ['Currency', '$1,234.50', '1234.50'],
  ['Currency', '-$12', '-12'],
  ['Text', ' a b ', 'a b'],
  ['Month', '0', '0'],
])('the %s value %s is stored as %s', (type, value, expected) => {
  const field = { type, value };
  // Changes the object it is given, so the result is read from `field`. An amount stays text:
  // '$1,234.50' loses its sign and comma but keeps the last zero.
  deformatCustomField(field);
  expect(field.value).toBe(expected);
});
