/*
 * Pins the exact English text that the two formatters give for dates, an unreadable date and a
 * dollar amount.
 */
import { formatDateByPattern, formatDollars } from './formats';

test.each([
  ['%a, %b %-d, %Y, %-I:%M %p', 'Tue, Mar 5, 2024, 4:07 PM'],
  ['%B %-d, %Y', 'March 5, 2024'],
])('%s', (pattern, text) => {
  // Date counts months from 0, so 2 is March, and hour 16 has to come out as 4 PM.
  expect(formatDateByPattern(new Date(2024, 2, 5, 16, 7), pattern)).toBe(text);
  expect(formatDateByPattern('no date', pattern)).toBe('');
});

test('dollars have thousands and cents', () => {
  expect(formatDollars(1234.5)).toBe('$1,234.50');
});
