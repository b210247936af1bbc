/*
 * Checks that matching ignores punctuation and a missing country code, looks at all of a contact's
 * numbers, and accepts short numbers only when they are equal.
 */
import { contactsWithNumber } from './deviceContactTypes';

test.each([
  ['+1 415 555 0117', ['a']],
  ['4155550117', ['a']],
  ['5550117', ['a']],
  ['0117', []],
  ['116', ['b']],
  ['', []],
])('the contacts with the number "%s"', (number, expected) => {
  const contacts = [
    { recordID: 'a', phoneNumbers: [{ number: '212 555 0199' }, { number: '(415) 555-0117' }] },
    { recordID: 'b', phoneNumbers: [{ number: '116' }] },
    { recordID: 'c' },
  ];
  expect(contactsWithNumber(contacts, number).map(({ recordID }) => recordID)).toEqual(expected);
});
