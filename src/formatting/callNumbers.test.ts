import { formatContactQuery, getCallUrl, getPhoneNumberType, isValidPhoneNumber } from './callNumbers';

jest.mock('../state/access', () => ({
  getState: () => ({ accountDetails: { details: { appCountryCode: 'US' } } }),
}));

test.each([
  ['a number', '5551234567', '', '(555) 123-4567'],
  ['a name', 'Ada 5', 'Ada ', 'Ada 5'],
  ['a service code', '555-1＊', '555-1', '555-1＊'],
  ['a deleted dash', '5551', '555-1', '5551'],
])('the query after typing %s', (_name, text, previous, expected) => {
  expect(formatContactQuery(text, previous)).toBe(expected);
});

test('numbers count by their digits', () => {
  const entries = [
    { number: '503-555-0100', type: 'WORK' },
    { number: '+1 (503) 555-0199', type: 'MOBILE' },
  ];
  expect(getPhoneNumberType('5035550199', entries)).toBe('MOBILE');
  expect(getPhoneNumberType('5550199', entries)).toBeUndefined();
  expect(['(503) 555-0199', '(503) 555-019'].map(isValidPhoneNumber)).toEqual([true, false]);
  expect(getCallUrl('+1 (503) 555-0199')).toBe('tel:15035550199');
});
