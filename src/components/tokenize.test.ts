/*
 * Checks how a text is cut into plain pieces and matches, with tokens flattened to short strings
 * so that order and kind can be compared at once.
 */
import { tokenize } from './tokenize';

const onPress = () => {};
const phone = { pattern: /(\d{3}-\d{4})/, onPress, kind: 'phone' };
/**
 * The `g` flag is deliberate input: `tokenize` drops it, since a global expression remembers its
 * position between `test` calls.
 */
const email = { pattern: /(\w+@\w+\.com)/g, onPress, kind: 'email' };
const letters = { pattern: /(abc)/, onPress, kind: 'letters' };

/** Matches in brackets with their kind, plain pieces as they are. */
const show = (text: unknown, patterns = [phone, email]) =>
  tokenize(text, patterns).map((token) =>
    typeof token === 'string' ? token : `[${token.kind} ${token.text}]`,
  );

test.each([
  [
    'letter case is ignored and nothing empty stays',
    'xABCyabc',
    [letters],
    ['x', '[letters ABC]', 'y', '[letters abc]'],
  ],
  [
    'an address between two numbers',
    '555-0100 ann@shop.com 555-0101',
    undefined,
    ['[phone 555-0100]', ' ', '[email ann@shop.com]', ' ', '[phone 555-0101]'],
  ],
  ['a match is not searched again', '555-0100@shop.com', undefined, ['[phone 555-0100]', '@shop.com']],
  ['nothing to find', 'Call me', undefined, ['Call me']],
  ['an empty text with patterns', '', undefined, []],
  ['an empty text without patterns', '', [], ['']],
  ['something that is no text', 42, undefined, []],
])('%s', (_name, text, patterns, tokens) => {
  expect(show(text, patterns)).toEqual(tokens);
});
