/*
 * Checks the import list's sections and name search with small lists of names. The names go
 * through the sort before the section builder, because the builder does no sorting itself.
 */
import {
  buildContactSections,
  sortImportableContactsAlphabetically,
  stringMatchesContactName,
} from './importContactsUtils';

const sectionsOf = (...names: string[]) =>
  buildContactSections(sortImportableContactsAlphabetically(names.map((givenName) => ({ givenName })))).map(
    ({ title, data }) => `${title}: ${data.map(({ givenName }) => givenName).join()}`,
  );

test('digits and accented letters gather behind the letters', () => {
  expect(sectionsOf('bob', 'Anna', 'zoe', 'émile', '7eleven')).toEqual([
    'A: Anna',
    'B: bob',
    'Z: zoe',
    '#: 7eleven,émile',
  ]);
});

test('a name of blanks leaves the list in one piece', () => {
  expect(sectionsOf('bob', ' ')).toEqual(['All:  ,bob']);
});

// The text "red f" can match just the whole name "red fox", while "fo" matches its second word.
// "ox" begins neither.
test.each([
  ['RED', true],
  ['fo', true],
  ['red f', true],
  ['', true],
  ['ox', false],
])('the search "%s" for Red Fox', (text, isFound) => {
  expect(stringMatchesContactName({ givenName: 'Red', familyName: 'Fox' }, text)).toBe(isFound);
});
