/*
 * Checks which contact actions getTaskActionItems offers and in what order, comparing the labels
 * alone. The sample-contact check is mocked to answer no until the last test turns it on.
 */
import { isSampleContact } from '../contacts/sampleContactUtils';
import { getTaskActionItems } from './taskHelpers';

jest.mock('../contacts/sampleContactUtils', () => ({ isSampleContact: jest.fn(() => false) }));

const eve = { id: 'eve', givenName: 'Eve' };
const emails = [{ email: 'eve@example.com' }];
const phones = [{ number: '+15035550100' }];
const labels = (title: string, ...people: [typeof eve | null, typeof emails?, typeof phones?]) =>
  getTaskActionItems({ title, contactId: people[0]?.id ?? null }, ...people).map(({ label }) => label);

const CALL = 'Place call';
const TEXT = 'Send text';
const EMAIL = 'Send email';
const VIEW = 'View contact';

// The third row shows that the title's word order doesn't decide: the message hint brings the text
// forward, then the follow-up hint puts the call before it.
test.each([
  ['Email or call Eve', [CALL, EMAIL, TEXT, VIEW]],
  ['Buy flour', [VIEW, CALL, TEXT, EMAIL]],
  ['Follow up, then message', [CALL, TEXT, EMAIL, VIEW]],
])('"%s" begins with what it speaks of', (title, expected) =>
  expect(labels(title, eve, emails, phones)).toEqual(expected),
);

test('only what the contact allows is offered', () => {
  expect(labels('Email Eve', eve, [], phones)).toEqual([CALL, TEXT, VIEW]);
  expect(labels('Email Eve', null)).toEqual([]);
  // This answer stays set for later calls of the mock, so it comes last.
  jest.mocked(isSampleContact).mockReturnValue(true);
  expect(labels('Email Eve', eve, emails, phones)).toEqual([VIEW]);
});
