import { placeCaret } from './caretPlace';

test.each([
  ['a digit in the middle', '(503) 51|5-0199', '(503) 51|5-0199'],
  ['a digit that moves the layout', '(503) 9|55-019', '(503) 9|55-019'],
  ['a digit that starts the layout', '50|31', '(50|3) 1'],
  ['a deleted digit', '(53|) 555-0199', '(53|5) 550-199'],
  ['the end, before a bracket', '503|', '(503) |'],
  ['the start', '|503555', '|(503) 555'],
])('%s keeps the caret', (_name, typed, expected) => {
  const [text, laidOut] = [typed, expected].map((marked) => marked.replace('|', ''));
  const place = placeCaret({ text, caret: typed.indexOf('|') }, laidOut);
  expect(place ?? typed.indexOf('|')).toBe(expected.indexOf('|'));
});

test('a text with other characters says nothing about the caret', () => {
  expect(placeCaret({ text: 'Ann', caret: 1 }, 'Bea')).toBeUndefined();
});
