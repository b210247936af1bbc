/*
 * Checks how phone numbers are shown when complete and while they are being typed. The country of
 * the connected account decides the national form, so the tests of these two connect a stub
 * account before they format. The tables also fix what must stay as it was given, such as numbers
 * with an extension or too few digits. Vanity numbers and the support name are checked without
 * opening an account.
 */
import { connectStore } from '../state/access';
import {
  formatAmericanVanityNumber,
  formatAsTyped,
  formatPhoneNumber,
  formatPhoneNumberAU,
  formatPhoneNumberGB,
  formatPhoneNumberUS,
  isSupportNumber,
} from './phoneNumbers';

/**
 * Replaces the store that the previous row connected; without a code the account has no country.
 */
const openAccountIn = (appCountryCode?: string) =>
  connectStore({ getState: () => ({ accountDetails: { details: { appCountryCode } } }) } as never);

// The last three columns are the results of the calls below, in the same order. Only the account's
// own prefix can be left out: +44 stays in all three columns for a US account but disappears in
// the second and third for a GB one. An Australian number keeps its national zero behind +61.
// Without a plus, 44 2079 460958 is not taken as British in the US and merely loses its spaces.
test.each([
  // country, number, with prefix and parentheses, without prefix, without both
  ['US', '2135550142', '(213) 555-0142', '(213) 555-0142', '213-555-0142'],
  ['US', '(213) 555-0142', '(213) 555-0142', '(213) 555-0142', '213-555-0142'],
  ['US', '12135550142', '+1 (213) 555-0142', '(213) 555-0142', '213-555-0142'],
  ['US', '+12135550142', '+1 (213) 555-0142', '(213) 555-0142', '213-555-0142'],
  ['US', '555 0142', '555 0142', '555 0142', '555 0142'],
  ['US', '+442079460958', '+44 20 7946 0958', '+44 20 7946 0958', '+44 20 7946 0958'],
  ['US', '+47 22 12 34 56', '+47 22 12 34 56', '+47 22 12 34 56', '+47 22 12 34 56'],
  ['US', '44 2079 460958', '442079460958', '442079460958', '442079460958'],
  ['US', '503-555-0142 ext 12', '503-555-0142 ext 12', '503-555-0142 ext 12', '503-555-0142 ext 12'],
  ['US', '503-555-0142,12', '503-555-0142,12', '503-555-0142,12', '503-555-0142,12'],
  ['US', '+999 (12) 345-678', '+99912345678', '+99912345678', '+99912345678'],
  ['GB', '02079460958', '020 7946 0958', '020 7946 0958', '020 7946 0958'],
  ['GB', '+442079460958', '+44 20 7946 0958', '020 7946 0958', '020 7946 0958'],
  ['GB', '442079460958', '+44 20 7946 0958', '020 7946 0958', '020 7946 0958'],
  ['GB', '999', '999', '999', '999'],
  ['GB', '+12135550142', '+1 213 555 0142', '+1 213 555 0142', '+1 213 555 0142'],
  ['AU', '0212345678', '(02) 1234 5678', '(02) 1234 5678', '02 1234 5678'],
  ['AU', '61212345678', '+61 (02) 1234 5678', '(02) 1234 5678', '02 1234 5678'],
  ['AU', '+61412345678', '+61 0412 345 678', '0412 345 678', '0412 345 678'],
  ['AU', '+442079460958', '+44 20 7946 0958', '+44 20 7946 0958', '+44 20 7946 0958'],
])('in %s %s is %s', (country, number, full, withoutPrefix, bare) => {
  openAccountIn(country);
  expect([
    formatPhoneNumber(number),
    formatPhoneNumber(number, false),
    formatPhoneNumber(number, false, false),
  ]).toEqual([full, withoutPrefix, bare]);
});

test('the open account chooses the country, US when there is none', () => {
  // One number for all accounts, so that only the country can change the result. DE has no format
  // of its own here and gets the American one.
  const seen = [undefined, 'US', 'DE', 'GB', 'AU'].map((country) => {
    openAccountIn(country);
    return formatPhoneNumber('0212345678');
  });
  expect(seen).toEqual([
    formatPhoneNumberUS('0212345678'),
    formatPhoneNumberUS('0212345678'),
    formatPhoneNumberUS('0212345678'),
    formatPhoneNumberGB('0212345678'),
    formatPhoneNumberAU('0212345678'),
  ]);
});

test('withheld callers are named, missing numbers are null', () => {
  openAccountIn('US');
  // These special numbers must match exactly: with a leading space the same digits come back
  // unchanged. Blank texts count as missing. The arrow function keeps map's index from arriving as
  // the second argument, which controls the prefix.
  expect(
    ['266696687', ' 266696687', '8656696', '', '  ', null].map((number) => formatPhoneNumber(number)),
  ).toEqual(['ANONYMOUS', ' 266696687', 'UNKNOWN', null, null, null]);
});

// Partial input is grouped as it grows, and letters can take the place of digits: abcd shows as
// abc-d. In a long American number the last ten digits form the national part and those before it
// the prefix, so 1232135550142 splits into 123 and 2135550142. The invisible direction marks
// around one number are dropped. The same 0043 number loses its spaces in the US, while 00 43 in
// GB stays as typed.
test.each([
  ['US', 'abc', 'abc'],
  ['US', 'abcd', 'abc-d'],
  ['US', 'abcdefgh', '(abc) def-gh'],
  ['US', ' 1800-GET-HELP', '+1 (800) GET-HELP'],
  ['US', '1232135550142', '+123 (213) 555-0142'],
  ['US', '+', '+'],
  ['US', '+47 406 12', '+47 406 12'],
  ['US', '+12135550142', '+1 (213) 555-0142'],
  ['US', '+44 20 7946 0958', '+44 20 7946 0958'],
  ['US', '503-555-0142 x12', '503-555-0142 x12'],
  ['US', '+44 20 7946 0958 123', '+44 2079460958123'],
  ['US', 'a1232135550142', 'a1232135550142'],
  ['US', '0114740612345', '0114740612345'],
  ['DE', '(015) 123-45678', '01512345678'],
  ['DE', '4915123456789', '+491 (512) 345-6789'],
  ['DE', '+1 646 555 0142', '+1 (646) 555-0142'],
  ['DE', '\u202a+1 646 555 0142\u202c', '+1 (646) 555-0142'],
  ['US', '(+46) 70-123 45 67', '+46 70 123 45 67'],
  ['US', '+49 (0) 170 123 45 67', '+49 0170 1234567'],
  ['US', '+39 (0)6 1234567', '+39 06 123 4567'],
  ['DE', '00', '00'],
  ['DE', '0049 17', '004-917'],
  ['DE', '0049 171 5556667', '00491715556667'],
  ['DE', '030/90182-123', '030/90182-123'],
  ['GB', '00 43 664 123456', '00 43 664 123456'],
  ['US', '0043 664 123456', '0043664123456'],
  ['AU', '0011 43 664 123456', '0011 43 664 123456'],
  ['CN', '13812345678', '13812345678'],
  ['GB', '+12135550142', '+1 213 555 0142'],
  ['GB', '0800 FLOWERS', '0800 FLOWERS'],
  ['US', undefined, ''],
  ['GB', '02079460958', '020 7946 0958'],
  ['AU', '0412345678', '0412 345 678'],
  ['AU', undefined, ''],
])('typing in %s: %s shows as %s', (country, typed, shown) => {
  openAccountIn(country);
  expect(formatAsTyped(typed)).toBe(shown);
});

test('vanity numbers', () => {
  // The leading +1 is dropped, and the second argument puts the area code in parentheses. A
  // missing number gives an empty text, not null.
  expect([
    formatAmericanVanityNumber('+1800GETHELP'),
    formatAmericanVanityNumber('+1800GETHELP', true),
    formatAmericanVanityNumber(null),
  ]).toEqual(['800-GET-HELP', '(800) GET-HELP', '']);
});

test('only the whole word names the support team', () => {
  // Letter case does not matter, but a trailing space does.
  expect(['Support', 'SUPPORT', 'support ', undefined].map(isSupportNumber)).toEqual([
    true,
    true,
    false,
    false,
  ]);
});
