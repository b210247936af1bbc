/*
 * Checks that due dates are classed by calendar day, with today at 23:00 and the due date at
 * 01:00.
 */
import { getInitialDateAnalytic } from './invoicingHelpers';

test.each([
  [10, 24, '14days'],
  [24, 31, '7days'],
  [10, 31, 'endOfMonth'],
  [10, 12, 'custom'],
])('on January %i, a due date on January %i counts as %s', (today, due, analytic) => {
  expect(getInitialDateAnalytic(new Date(2027, 0, today, 23), new Date(2027, 0, due, 1).toISOString())).toBe(
    analytic,
  );
});
