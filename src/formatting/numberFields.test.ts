/*
 * Checks the display of numeric custom fields. The store has no account details, so amounts show
 * in dollars and numbers are read without a country code.
 */
import { connectStore } from '../state/access';
import { formatNumberField } from './numberFields';

beforeEach(() => connectStore({ getState: () => ({ accountDetails: null }) } as never));

test.each([
  ['Currency', '1234.5', '$1,234.50'],
  ['Currency', 'to be agreed', 'to be agreed'],
  ['NumberDecimal', '1,234.567', '1234.57'],
  ['NumberDecimal', '1.005', '1.01'],
  ['NumberDecimal', '.', '.'],
  ['NumberDecimal', '12345678901234567890', '12345678901234567890'],
  ['Percent', '7.5', '7.50%'],
  ['Currency', '12,50', '$1,250.00'],
  ['Percent', '%', '%'],
  ['Number', ' 0042 ', '0042'],
  [undefined, '7', '7'],
])('%s "%s" reads "%s" and stays so', (type, text, expected) => {
  // Formatting the result again must change nothing, so a text that is already formatted can be
  // passed in.
  expect(formatNumberField(type, text)).toBe(expected);
  expect(formatNumberField(type, expected)).toBe(expected);
});

test('an empty field shows no zero', () => {
  expect(formatNumberField('Currency', '')).toBeNull();
});
