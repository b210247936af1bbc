/*
 * Checks how merge fields are filled in and which built-in templates stay in the list beside
 * stored ones.
 */
import { parseInputForMergeFields } from './mergeFields/mergeFieldHelpers';
import { generateTemplateList } from './templateList';

const ann = { givenName: 'Ann', familyName: null };

// With `clear` set, even a known name is removed. Unknown names, `constructor` among them, become
// empty, a field broken by a newline stays as text, and an inserted value isn't parsed again.
test.each([
  ['[[contact.first_name]], [[contact.first_name]] [[contact.last_name]]!', ann, false, 'Ann, Ann !'],
  ['Hi [[contact.first_name]] there', ann, true, 'Hi  there'],
  ['Hi [[contact.first_name]]', null, false, 'Hi '],
  ['[[Contact.first_name]][[a(|.]][[]][[constructor]]', ann, false, ''],
  ['[[contact.\nfirst_name]]', ann, false, '[[contact.\nfirst_name]]'],
  ['[[contact.first_name]][[x]]', { givenName: '$& [[x]]' }, false, '$& [[x]]'],
])('merge fields of %j', (text, contact, clear, expected) => {
  expect(parseInputForMergeFields(text, contact, clear)).toBe(expected);
});

test('a stored copy replaces only the built-in template of its kind and media type', () => {
  const stored = [
    { id: 'a', mediaType: 'HTML', templateKind: 'INVITATION' },
    { id: 'b', mediaType: 'HTML', templateKind: 'CUSTOM' },
    { id: 'c', mediaType: 'PLAIN_TEXT', templateKind: 'FOLLOW_UP' },
  ];
  // Built-in templates have no id, so they appear here by their kind.
  const listed = generateTemplateList(stored, 'HTML').map(({ id, templateKind }) => id ?? templateKind);
  expect(listed).toEqual(['a', 'b', 'INTRODUCTION', 'FOLLOW_UP', 'APPOINTMENT']);
});
