/*
 * Checks when an option counts as chosen: by deep equality, by membership in a list or by one
 * property.
 */
import { matchesChoice } from './matchesChoice';

// Two undefined values would be equal, so the rows without a choice make sure that nothing chosen
// matches nothing.
test.each([
  ['equal structure', { value: { id: 1, type: 'a' } }, { id: 1, type: 'a' }, undefined, true],
  ['one of several', { value: ['a', 'b'] }, 'b', undefined, true],
  ['the same property, others differ', { value: { id: 1, name: 'a' } }, { id: 1, name: 'b' }, 'id', true],
  ['no choice and an option without a value', undefined, undefined, undefined, false],
  ['no choice and a missing property', null, {}, 'id', false],
  ['another value', { value: 'a' }, 'b', undefined, false],
])('%s', (_name, choice, value, attribute, expected) => {
  expect(matchesChoice(choice, value, attribute)).toBe(expected);
});
