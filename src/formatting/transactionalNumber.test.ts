/*
 * Checks how written numbers become ids and how ids become written numbers again, for accounts in
 * several countries. Missing codes come from the business line or the account's country, which the
 * code under test reads from the connected store. Each test therefore calls `open` before it
 * converts anything, and the last store connected stays in force until the next call. The tables
 * give single conversions, while the tests over `FOREIGN` run example numbers of many countries
 * there and back.
 */
import { getExampleNumber } from 'libphonenumber-js';
import examples from 'libphonenumber-js/examples.mobile.json';
import { connectStore, type RootState } from '../state/access';
import { toDialledNumber } from './callNumbers';
import { formatPhoneNumber } from './phoneNumbers';
import {
  asTransactionalNumber,
  formatTransactionalPhoneNumber,
  isSameNumber,
  toWrittenNumber,
} from './transactionalNumber';

/**
 * Connects a store with just the two values that these conversions need: the business line and the
 * account's country. The cast hides that the rest of the state is absent, so code that reads more
 * of it needs more here.
 */
function open(phoneNumber: string | null, appCountryCode: string | null): void {
  const state = {
    session: { phoneAccount: { phoneNumber } },
    accountDetails: { details: { appCountryCode } },
  };
  connectStore({
    getState: () => state as RootState,
    dispatch: (action) => action,
    subscribe: () => () => undefined,
  });
}

// With the line +1 (503) 555-0100, the seven digits of "555-0117" first get 503, then the 1 in
// front of the line's last ten digits: 15035550117. A line stored as 5035550100 has nothing in
// front of those ten, so 4155550117 stays as it is.
test.each<[unknown, string | null, string | null, string]>([
  ['(415) 555-0117', null, 'US', '14155550117'],
  ['(415) 555-0117', null, 'GB', '4155550117'],
  ['415.555.0117', '+1 (503) 555-0100', 'GB', '14155550117'],
  ['4155550117', '5035550100', 'US', '4155550117'],
  ['555-0117', '+1 (503) 555-0100', 'US', '15035550117'],
  ['555-0117', null, 'US', '5550117'],
  ['+1 415 555 0117', null, 'GB', '14155550117'],
  ['+47 406 12 345', null, 'US', '4740612345'],
  [' (+683) 4002', '+1 (503) 555-0100', 'US', '6834002'],
  ['(415) 555-0117 x12', null, 'US', '14155550117'],
  ['(415) 555-0117 #12', null, 'US', '14155550117'],
  ['(415) 555-0117,,12', null, 'US', '14155550117'],
  ['555-0117, ext. 4', '+1 (503) 555-0100', 'US', '15035550117'],
  ['514 555-0181 poste 4', null, 'CA', '15145550181'],
  ['514 555-0181 extensión 4', null, 'US', '15145550181'],
  ['514 555-0181 分机 4', null, 'CA', '15145550181'],
  ['514 555-0181，分機：4', null, 'CA', '15145550181'],
  ['\u202a+47 406 12 345\u202c', null, 'US', '4740612345'],
  ['+44 (0)20 7946 0958', null, 'US', '442079460958'],
  ['0043 664 123456', null, 'DE', '43664123456'],
  ['(0049) 171 5556667 x12', '+1 (503) 555-0100', 'DE', '491715556667'],
  ['0043 664 123456', null, 'US', '0043664123456'],
  ['011 52 55 1234 5672', null, 'US', '525512345672'],
  ['0043 664 123456', null, 'AU', '0043664123456'],
  ['＊31#0043 664 123456', null, 'DE', '＊31#0043664123456'],
  ['＊67*#', null, 'US', '＊67#'],
  ['Support', null, 'US', 'support'],
  [' support', null, 'US', ''],
  [4155550117, null, 'US', ''],
])('%s with the business number %s in %s', (number, businessNumber, country, expected) => {
  // The cast lets the row with a real number type through, which must give an empty id.
  open(businessNumber, country);
  expect(formatTransactionalPhoneNumber(number as string)).toBe(expected);
});

const FOREIGN = Object.keys(examples).map((code) => getExampleNumber(code as 'NO', examples)!);

test.each([
  ['US', null],
  ['US', '+1 (503) 555-0100'],
  ['GB', null],
  ['NO', null],
])("in %s with the business number %s every country's numbers are kept", (country, businessNumber) => {
  open(businessNumber, country);
  const changed = FOREIGN.filter((number) => {
    const id = formatTransactionalPhoneNumber(number.formatInternational());
    // The id must be the international number without its plus, and must survive being written and
    // read again. In the US, 4740612345 has ten digits and would be read as 14740612345 if it were
    // written without its plus.
    return id !== number.number.slice(1) || formatTransactionalPhoneNumber(toWrittenNumber(id)) !== id;
  });
  // Comparing with an empty list makes a failure name the numbers concerned.
  expect(changed).toEqual([]);
});

test('an American account shows the calling code of foreign numbers', () => {
  open('+15035550100', 'US');
  const hidden = FOREIGN.filter((number) => {
    const id = formatTransactionalPhoneNumber(number.formatInternational());
    return !formatPhoneNumber(toWrittenNumber(id))?.startsWith(`+${number.countryCallingCode}`);
  });
  expect(hidden).toEqual([]);
});

// A plus appears only where the digits are no domestic number but are valid with one. 33612345678
// gets it even in France, because numbers are shown there by the American rules, whose calling
// code is 1. 5550142 is valid neither way and stays.
test.each([
  ['US', '15035550142', '15035550142'],
  ['US', '6561234567', '+6561234567'],
  ['US', '442079460958', '+442079460958'],
  ['US', '5550142', '5550142'],
  ['US', '7378742833', '7378742833'],
  ['US', 'support', 'support'],
  ['GB', '442079460958', '442079460958'],
  ['GB', '02079460958', '02079460958'],
  ['GB', '15035550142', '+15035550142'],
  ['AU', '0412345678', '0412345678'],
  ['FR', '0612345678', '0612345678'],
  ['FR', '33612345678', '+33612345678'],
  ['ES', '612345678', '612345678'],
  ['DE', '46701234567', '+46701234567'],
  ['DE', '01701234567', '01701234567'],
])('in %s the id %s is written %s', (country, id, expected) => {
  open(null, country);
  expect(toWrittenNumber(asTransactionalNumber(id))).toBe(expected);
});

// A leading zero keeps ten digits from getting the line's calling code: 0891234567 must not become
// 10891234567.
test.each([
  ['AU', '+61 2 9374 4000', '0412 345 678', '0412345678'],
  ['DE', '+1 (503) 555-0100', '089 1234567', '0891234567'],
])('in %s with the business number %s "%s" is dialled as %s', (country, line, typed, dialled) => {
  open(line, country);
  expect(toDialledNumber(typed)).toBe(dialled);
});

// Letters are dialled as keypad digits, and those beyond a full American number are dropped:
// CONTACTS spells 26682287, of which the last 7 is left out.
test.each([
  ['+1 212 555 0142', '+12125550142'],
  ['1-800-CONTACTS', '+18002668228'],
  ['0170 1234567', '01701234567'],
  ['0043 664 123456', '+43664123456'],
])('a German account dials "%s" as %s', (typed, dialled) => {
  open(null, 'DE');
  expect(toDialledNumber(typed)).toBe(dialled);
});

// Read as ordinary numbers, these would become 15032562533 and 17378742833.
test('the digits of a withheld caller get no area code', () => {
  open('+15035550100', 'US');
  const ids = ['2562533', '7378742833'].map(asTransactionalNumber);
  expect(ids.map((id) => formatTransactionalPhoneNumber(toWrittenNumber(id)))).toEqual(ids);
});

test('the same number, however it is written', () => {
  open('+15035550100', 'US');
  const line = '+1 (503) 555-0142';
  // "+50 3555 0142" has the line's last ten digits, but its plus marks it as complete, so no 1 is
  // added and it differs.
  const written = ['503-555-0142', '555-0142', '+1 503 555 0142 x3', '+50 3555 0142', '', undefined];
  expect(written.map((number) => isSameNumber(number, line))).toEqual([
    true,
    true,
    true,
    false,
    false,
    false,
  ]);
  // Both ids are equal here, yet empty numbers must not match.
  expect(isSameNumber('', '')).toBe(false);
});
