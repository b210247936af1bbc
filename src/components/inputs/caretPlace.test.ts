/*
 * Checks where the caret lands once a typed phone number has been laid out. In both texts of a
 * row, `|` marks the caret.
 */
import { placeCaret } from './caretPlace';

test.each([
  ['a digit in the middle', '(503) 51|5-0199', '(503) 51|5-0199'],
  ['a digit that moves the layout', '(503) 9|55-019', '(503) 9|55-019'],
  ['a digit that starts the layout', '50|31', '(50|3) 1'],
  ['a deleted digit', '(53|) 555-0199', '(53|5) 550-199'],
  ['the end, before a bracket', '503|', '(503) |'],
  ['the start', '|503555', '|(503) 555'],
  ['the start, behind a plus', '+|9 30 90182', '+|93 090 182'],
  ['a plus that the layout adds', '4|(207) 946-0958', '+4| (207) 946-0958'],
  ['a plus that the layout takes back', '0|+44 (207) 946-0958', '0|442079460958'],
  ['a character that was refused', '(503) 57|55-0199', '(503) 5|55-0199'],
])('%s keeps the caret', (_name, typed, expected) => {
  const [text, laidOut] = [typed, expected].map((marked) => marked.replace('|', ''));
  const place = placeCaret({ text, caret: typed.indexOf('|') }, laidOut);
  // Undefined means that the caret stays where typing left it, so the typed position must then be
  // the expected one. For "503|" the caret is at the end and moves from 3 to 6, the length of
  // "(503) ".
  expect(place ?? typed.indexOf('|')).toBe(expected.indexOf('|'));
});

// Both texts have three characters, so the length check lets them pass. What follows the caret,
// "nn", doesn't end "Bea", hence no place.
test('a text with other characters says nothing about the caret', () => {
  expect(placeCaret({ text: 'Ann', caret: 1 }, 'Bea')).toBeUndefined();
});
