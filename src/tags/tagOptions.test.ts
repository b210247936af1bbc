/*
 * Checks how tags are searched, grouped, marked and changed, with stored tags and one that has
 * only a name.
 */
import {
  anywhere,
  applyTagChanges,
  atStart,
  buildTagSections,
  combineTagChanges,
  diffTags,
  markTags,
  selectedTags,
} from './tagOptions';

const vip = { id: 'a', tagId: 1, name: 'VIP', categoryId: 2, categoryName: 'apple' };
const shipping = { id: 'b', tagId: 2, name: 'Shipping', categoryId: 3, categoryName: 'Zebra' };
const loose = { id: 'c', tagId: 3, name: 'Loose' };
const typed = { name: 'Trade show' };

// Spaces around the query are ignored, and Zebra precedes apple because capitals sort before small
// letters.
test.each([
  ['', anywhere, [['Trade show', 'Loose'], ['Shipping'], ['VIP']]],
  [' ip ', anywhere, [['Shipping'], ['VIP']]],
  ['s', atStart, [['Shipping']]],
])('the sections for the query "%s"', (query, rule, names) => {
  const sections = buildTagSections([vip, shipping, loose, typed], query, rule);
  expect(sections.map(({ data }) => data.map(({ name }) => name))).toEqual(names);
});

// The bare id 1 matches the stored tag through its service id.
test('a chosen tag that is not stored yet survives the next opening of the sheet', () => {
  expect(selectedTags(markTags([vip, loose], [typed, { id: 1 }]))).toEqual([vip, typed]);
});

// Combined, the changes add Loose and remove VIP and Trade show; Shipping, unknown to both, stays.
test('changes apply to a list that has grown since, and a later change undoes an earlier one', () => {
  const changes = combineTagChanges(diffTags([vip], [loose, typed]), diffTags([loose, typed], [loose]));
  expect(applyTagChanges([vip, shipping], changes)).toEqual([shipping, loose]);
});
