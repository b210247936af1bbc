/*
 * Checks that parts are compared as numbers (2.10.0 is above 2.9.9), that a missing third part
 * follows the flag, and that a fourth is ignored.
 */
import { isVersionGreaterThan } from './versions';

test.each([
  ['2.4.1', '2.4.1', true, false],
  ['2.10.0', '2.9.9', true, true],
  ['2.4.1', '2.4', true, true],
  ['2.4', '2.4.1', true, false],
  ['2.4', '2.4.1', false, true],
  ['1.2.3.9', '1.2.3', true, false],
])('%s against %s, %s when the second ends first', (first, second, whenSecondEnds, expected) => {
  expect(isVersionGreaterThan(first, second, whenSecondEnds)).toBe(expected);
});
