/*
 * Checks `isReviewDue` against a fixed time, so the results don't depend on the clock.
 */
import { isReviewDue, type UsageMetadata } from './reviewRules';

const now = Date.parse('2024-03-31T12:00:00Z');
/**
 * Five is the lowest count that is enough, so the cases built on it turn on their other field.
 */
const used = { call: { count: 5 } };

test.each<[string, UsageMetadata, boolean]>([
  ['five calls', used, true],
  [
    'four of each kind',
    { call: { count: 4 }, contact: { count: 4 }, note: { count: 4 }, task: { count: 4 } },
    false,
  ],
  ['only appointments', { appointment: { count: 9 } }, false],
  ['asked 29 days and 23 hours ago', { ...used, lastUpdated: '2024-03-01T13:00:00Z' }, false],
  ['asked 30 days ago', { ...used, lastUpdated: '2024-03-01T12:00:00Z' }, true],
  ['a review was written', { ...used, hasWrittenReview: true }, false],
])('%s', (_name, usage, isDue) => {
  expect(isReviewDue(usage, now)).toBe(isDue);
});
