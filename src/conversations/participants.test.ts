/*
 * Checks how participants are named, alone and in groups, and how stored participants are parsed.
 */
import { asTransactionalNumber as idOf } from '../formatting/transactionalNumber';
import {
  getDisplayNameForPhoneNumber,
  getParsedParticipants,
  getTimelineDisplayNameFromParticipants as nameOf,
} from './participants';

// Jest lifts this call above the imports, so the naming code gets the stub. The number in it is
// the user's own, which is why 15035550142 is called "You" below.
jest.mock('../state/access', () => ({
  getState: () => ({ session: { phoneAccount: { phoneNumber: '+15035550142' } } }),
}));

const ann = { phoneNumber: idOf('15035550100'), firstName: 'Ann', lastName: 'Lee' };
const unnamed = { phoneNumber: idOf('15035550101') };

test.each([
  ['nobody', [], ''],
  ['one person by the full name', [ann], 'Ann Lee'],
  ['one number', [unnamed], '(503) 555-0101'],
  ['several by what is short', [ann, { ...unnamed, lastName: 'Reed' }, unnamed], 'Ann, Reed, (503) 555-0101'],
])('%s', (_name, participants, expected) => {
  expect(nameOf(participants)).toBe(expected);
});

test.each([
  ['15035550100', 'Ann  Lee'],
  ['15035550102', 'Ann'],
  ['15035550103', 'Bo'],
  ['15035550101', '(503) 555-0101'],
  ['15035550142', 'You'],
])('in a group with two Anns, %s is called "%s"', (number, expected) => {
  // Two people share the first name Ann, so the one with a last name is shown with it. Bo is
  // unique and appears without Ng.
  const others = [
    { phoneNumber: idOf('15035550102'), firstName: 'Ann' },
    { phoneNumber: idOf('15035550103'), firstName: 'Bo', lastName: 'Ng' },
  ];
  expect(getDisplayNameForPhoneNumber(idOf(number), [ann, unnamed, ...others], true)).toBe(expected);
});

// Null, valid JSON of the wrong shape and broken JSON must all give an empty list instead of
// throwing.
test.each([null, 'null', '{"a":1}', '[null]', '[{'])(
  'a row whose participants are %s has none',
  (participants) => {
    expect(getParsedParticipants({ participants })).toEqual([]);
  },
);
