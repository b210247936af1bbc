/*
 * Checks that marks survive stray blanks in stored options and that the marked values come out
 * trimmed.
 */
import { flipMark, getMarkedValues, markOptions } from './multiSelectMarks';

const options = ['Red', 'Blue\r', 'Green '];

test('a choice survives Done whatever blanks its option is stored with', () => {
  const marked = markOptions(options, ['Blue', 'Green']);
  // Only the carriage return is removed from the shown value. The blank after "Green" stays until
  // the marked values are read.
  expect(marked.map(({ value }) => value)).toEqual(['Red', 'Blue', 'Green ']);
  expect(getMarkedValues(marked)).toEqual(['Blue', 'Green']);
  expect(getMarkedValues(markOptions(options, getMarkedValues(marked)))).toEqual(['Blue', 'Green']);
});

test('the values come in the order of the options, whatever the order of marking', () => {
  // Position 2 is flipped twice and ends unmarked, which leaves positions 0 and 1.
  const marked = [2, 0, 1, 2].reduce(flipMark, markOptions(options, []));
  expect(getMarkedValues(marked)).toEqual(['Red', 'Blue']);
});
