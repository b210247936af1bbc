/*
 * Checks the pure row rules: state changes, the left margin and the shortening of sub-items.
 */
import { getMarginLeft, nextRowState, shortenSubItems } from './listItemState';

const closed = { isExpanded: false, isDeleted: false };

test('a row opens and closes as its caller says', () => {
  const open = nextRowState(closed, { expanded: true });
  expect(open).toEqual({ isExpanded: true, isDeleted: false });
  expect(nextRowState(open, { expanded: true })).toBe(open); // or a drawing row would never come to rest
  // A missing `expanded` counts as false, so empty props close the row.
  expect(nextRowState(open, {})).toEqual(closed);
});

test('a deleted row closes and never comes back', () => {
  const deleted = nextRowState({ isExpanded: true, isDeleted: false }, { expanded: true, deleteMe: true });
  expect(deleted).toEqual({ isExpanded: false, isDeleted: true });
  // `toBe` compares identity: the deleted state itself comes back, although `deleteMe` is false
  // again.
  expect(nextRowState(deleted, { expanded: true, deleteMe: false })).toBe(deleted);
});

// A margin of 0 must survive as 0 and not fall back like a missing one; the fallback,
// `spacing.s4`, is expected to be 20.
test.each([
  ['a leading slot', true, 8, undefined],
  ['a margin of 0', false, 0, 0],
  ['nothing said', false, undefined, 20],
])('left margin with %s', (_name, hasLeading, margin, expected) => {
  expect(getMarginLeft(hasLeading, margin)).toBe(expected);
});

test('the fourth sub-item hides two behind a remainder', () => {
  expect(shortenSubItems(['a', 'b', 'c'])).toEqual({ shown: ['a', 'b', 'c'], remainder: 0 });
  // Four items show two, so 4 - 2 = 2 remain.
  expect(shortenSubItems(['a', 'b', 'c', 'd'])).toEqual({ shown: ['a', 'b'], remainder: 2 });
});
