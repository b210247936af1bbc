/*
 * Checks the pure list functions with fixed greetings: the order of the rows, the fallback for a
 * preferred id, and the proposed name.
 */
import { checkCustomGreetingLabel, getFallbackId, getGreetingRows } from './greetingList';

const standard = { id: 'default', name: 'Standard', createTime: '2024-01-01T00:00:00Z' };
/**
 * The name goes on after the digit, yet it still counts as a numbered one because the pattern is
 * not anchored.
 */
const older = { id: '7', name: 'Custom greeting 1 copy', createTime: '2025-01-01T00:00:00Z' };
const newer = { id: '8', name: 'Hello', createTime: '2025-06-01T00:00:00Z' };

test.each([
  [
    [older, standard, newer],
    ['default', '1', '8', '7'],
  ],
  [
    [older, newer],
    ['', '1', '8', '7'],
  ],
])('the standard greeting comes first, then the upload, then the newest', (greetings, ids) => {
  expect(getGreetingRows(greetings, [{ id: '1', name: 'New' }]).map(({ id }) => id)).toEqual(ids);
});

// Null means that the preference can stay, while an empty string is a real replacement: the
// built-in greeting.
test.each([
  ['a listed greeting', [standard, older], '7', null],
  ['the built-in greeting', [standard], '', null],
  ['a deleted greeting', [standard], '7', 'default'],
  ['a standard greeting that the service lacks', [older], 'default', ''],
])('the fallback for %s', (_name, greetings, preferredId, fallback) => {
  expect(getFallbackId(greetings, preferredId)).toBe(fallback);
});

// Of the three names only one matches the pattern, so the number is 1 + 1.
test('the proposed name counts the greetings that kept theirs', () => {
  expect(checkCustomGreetingLabel([standard, older, newer])).toBe('Custom greeting 2');
});
