/*
 * Checks what happens to a number on its way from a text field to the dialler: its layout while
 * typing and on leaving the field, its comparison with stored numbers, and the number found in a
 * longer text.
 */
import {
  findNumberIn,
  formatContactQuery,
  getCallUrl,
  getPhoneNumberType,
  isValidPhoneNumber,
  layOutNumber,
} from './callNumbers';

// The country decides how a number without a prefix is read, so it is fixed here.
jest.mock('../state/access', () => ({
  getState: () => ({ accountDetails: { details: { appCountryCode: 'US' } } }),
}));

// Each row has the new text, the text before it and the expected one. In the dash row, formatting
// "5551" would restore "555-1", so the typed text has to stay.
test.each([
  ['a number', '5551234567', '', '(555) 123-4567'],
  ['a name', 'Ada 5', 'Ada ', 'Ada 5'],
  ['a service code', '555-1＊', '555-1', '555-1＊'],
  ['a deleted dash', '5551', '555-1', '5551'],
  ['an extension', '(503) 555-0142 x', '(503) 555-0142 ', '(503) 555-0142 x'],
  ['an extension after a pause', '(503) 555-0142,1', '(503) 555-0142,', '(503) 555-0142,1'],
])('the query after typing %s', (_name, text, previous, expected) => {
  expect(formatContactQuery(text, previous)).toBe(expected);
});

test.each(['555-1234 ext 12', '1-800-CONTACTS', '＊67 5035550142', '*86'])(
  'leaving the field keeps "%s"',
  (text) => {
    expect(layOutNumber(text)).toBe(text);
  },
);

test('numbers count by their digits', () => {
  const entries = [
    { number: '503-555-0100', type: 'WORK' },
    { number: '+1 (503) 555-0199', type: 'MOBILE' },
  ];
  // The last ten digits are compared, so the prefix +1 doesn't matter, but seven digits are too
  // few to match.
  expect(getPhoneNumberType('5035550199', entries)).toBe('MOBILE');
  expect(getPhoneNumberType('5550199', entries)).toBeUndefined();
  expect(['(503) 555-0199', '(503) 555-019'].map(isValidPhoneNumber)).toEqual([true, false]);
  expect(getCallUrl('+1 (503) 555-0199')).toBe('tel:15035550199');
});

// A number found inside other text comes back with its country prefix, while one that stands alone
// keeps its writing. The letters of "CONTACTS" give eight digits, 26682287, of which the last is
// cut to leave ten after the 1.
test.each([
  ['(503) 555-0142', '(503) 555-0142'],
  ['Order 12: call Ann, 503-555-0142', '+15035550142'],
  ['503–555–0142, home', '+15035550142'],
  ['+47 406 12 345 (Ola)', '+4740612345'],
  ['+49 (0)170 1234567', '+491701234567'],
  ['503-555-0142 ext. 12', '503-555-0142'],
  ['(503) 555-0142 #12', '(503) 555-0142'],
  ['#31#5035550142', '#31#5035550142'],
  ['*21*5035550142#11', '*21*5035550142#11'],
  ['＊67 503-555-0142', '＊67 503-555-0142'],
  ['1-800-FLOWERS', '18003569377'],
  ['1 (800) GO-FEDEX', '18004633339'],
  ['1-800-CONTACTS', '18002668228'],
  ['Ada 5', 'Ada 5'],
])('a call to "%s" dials %s', (text, number) => {
  expect(findNumberIn(text)).toBe(number);
});
