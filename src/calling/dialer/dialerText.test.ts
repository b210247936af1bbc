/*
 * Table-driven checks of what number dialer text turns into, what the delete key leaves behind and
 * which clipboard texts count as holding a phone number. The mocked state supplies the line
 * +15035550142 in the US, which is where the seven-digit case finds its area code 503.
 */
import { formatContactQuery, toDialledNumber } from '../../formatting/callNumbers';
import { containsPhoneNumber, deleteContactQuery } from './dialerText';

jest.mock('../../state/access', () => ({
  getState: () => ({
    accountDetails: { details: { appCountryCode: 'US' } },
    session: { phoneAccount: { phoneNumber: '+15035550142' } },
  }),
}));

test.each([
  ['a local number gets the area code of the line', '5550199', '15035550199'],
  ['a chosen domestic number', '+1 415 555 0199', '14155550199'],
  ['a chosen foreign number keeps its plus', '+44 20 7946 0958', '+442079460958'],
  ['a pasted foreign number of ten digits is not taken for a domestic one', '+45 20 12 34 56', '+4520123456'],
  ['a service code of ten keys gets no prefix', '＊675550199', '＊675550199'],
])('%s', (_name, text, dialled) => {
  expect(toDialledNumber(formatContactQuery(text, ''))).toBe(dialled);
});

// A caret at 6 to 6 selects nothing, so that row loses its last digit instead. Formatting is
// stripped before the cut, which is why "+45 2" ends as "+45" with no trailing space.
test.each([
  ['(555) 123-4567', null, '555123456'],
  ['555-1＊', null, '555-1'],
  ['+45 2', null, '+45'],
  ['(555) 123-4567', { start: 6, end: 9 }, '(555) -4567'],
  ['(555) 123-4567', { start: 6, end: 6 }, '555123456'],
])('deleting from %s with the selection %j', (text, selection, rest) => {
  expect(deleteContactQuery(text, selection)).toBe(rest);
});

test.each([
  ['Call me at +1 (503) 555.0199 today', true],
  ['5035550199', true],
  ['555-0199', false],
  ['503 - 555 - 0199', false],
])('the clipboard text "%s" is offered: %s', (text, isOffered) => {
  expect(containsPhoneNumber(text)).toBe(isOffered);
});
