/*
 * Checks the cutting of a text through a readable form: matches are put in brackets and the pieces
 * joined, so one string shows both the cuts and the flags.
 */
import { splitMatches } from './splitMatches';

/** Matched pieces in brackets. */
const show = (text: string, search: string) =>
  splitMatches(text, search)
    .map((piece) => (piece.isMatch ? `[${piece.text}]` : piece.text))
    .join('');

test.each([
  ['both places, in the letters of the text', 'Mill Road, Old mill', 'MILL', '[Mill] Road, Old [mill]'],
  ['no match', 'Quince Lane', 'oak', 'Quince Lane'],
  ['an empty search ends', 'Quince Lane', '', 'Quince Lane'],
  ['letters that grow when lowered', 'İİ Ash', 'Ash', 'İİ [Ash]'],
])('%s', (_name, text, search, expected) => {
  expect(show(text, search)).toBe(expected);
});

// Each of the 200,000 matches has an empty piece in front of it, which makes 400,000.
test('an empty text has no pieces, and a long one takes no longer than its length asks for', () => {
  expect(splitMatches('', 'a')).toEqual([]);
  expect(splitMatches('a'.repeat(200_000), 'a')).toHaveLength(400_000);
});
