/*
 * Checks three small helpers that share no state: the pattern for web addresses, the test for a
 * scan that found nothing, and the wrapper that turns a rejected call into its handler's result.
 */
import { catchErrors } from './catchErrors';
import { checkEmptySnap } from './checkEmptySnap';
import { WEBSITE_REGEX } from './validationRegexes';

// A label has at most 1 + 61 + 1 = 63 characters, and a hyphen may stand only inside it.
test.each([
  ['example.com', true],
  ['shop.example.com', true],
  ['https://example.com/', true],
  ['EXAMPLE.COM', true],
  ['bäckerei.example', true],
  ['example', false],
  ['exampleXcom', false],
  ['example.c', false],
  ['example.c0m', false],
  ['example.com/shop', false],
  ['example.com:8080', false],
  [`${'a'.repeat(63)}.com`, true],
  [`${'a'.repeat(64)}.com`, false],
  ['-example.com', false],
  ['example-.com', false],
])('web address %s: %s', (address, isValid) => {
  expect(new RegExp(WEBSITE_REGEX).test(address)).toBe(isValid);
});

// Both inputs are about 100,000 characters long and fail late, so a pattern that backtracks
// heavily would exceed the limit.
test('an endless address is refused at once', () => {
  const started = performance.now();
  expect(new RegExp(WEBSITE_REGEX).test(`${'a.'.repeat(50_000)}!`)).toBe(false);
  expect(new RegExp(WEBSITE_REGEX).test('a-'.repeat(50_000))).toBe(false);
  expect(performance.now() - started).toBeLessThan(500);
});

// An id, a count and empty values are no findings, but a single blank is.
test.each([
  [
    {
      __typename: 'Snap',
      transcriptionId: '1',
      givenName: '',
      emailAddresses: [],
      socialAccounts: {},
      count: 3,
    },
    true,
  ],
  [{}, true],
  [{ transcriptionId: '1', phoneNumbers: ['2135550142'] }, false],
  [{ company: ' ' }, false],
])('%j found nothing: %s', (snap, expected) => {
  expect(checkEmptySnap(snap)).toBe(expected);
});

test('a caught failure gives what the handler returns', async () => {
  const half = async (value: number) => {
    if (value % 2) throw new Error('odd');
    return value / 2;
  };
  // The handler returns nothing, so the odd value gives undefined instead of a rejection.
  const caught = catchErrors(half, () => {});
  expect([await caught(4), await caught(3)]).toEqual([2, undefined]);
});
