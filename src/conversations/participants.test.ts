import { getParsedParticipants, getTimelineDisplayNameFromParticipants as nameOf } from './participants';

jest.mock('../state/access', () => ({ getState: () => ({}) }));

const ann = { phoneNumber: '15035550100', firstName: 'Ann', lastName: 'Lee' };
const unnamed = { phoneNumber: '15035550101' };

test.each([
  ['nobody', [], ''],
  ['one person by the full name', [ann], 'Ann Lee'],
  ['one number', [unnamed], '(503) 555-0101'],
  ['several by what is short', [ann, { ...unnamed, lastName: 'Reed' }, unnamed], 'Ann, Reed, (503) 555-0101'],
])('%s', (_name, participants, expected) => {
  expect(nameOf(participants)).toBe(expected);
});

test('a row without participants has none', () => {
  expect(getParsedParticipants({ participants: null })).toEqual([]);
});
