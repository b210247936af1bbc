/*
 * Checks the texts by which contacts are shown, found by a search, and updated from an edited
 * list. The names and numbers depend on the account's country, so a small store with a fixed state
 * is connected before the tests run.
 */
import { stringMatchesContact } from '../contacts/contactMatching';
import { updateArray } from '../contacts/mergeContactFields';
import { initialAccountDetails } from '../session/accountDetailsReducer';
import { connectStore, type RootState } from '../state/access';
import {
  getContactDisplayName,
  getContactSubtitle,
  getDisplayEmail,
  getRecordContactDisplayName,
} from './contactNames';

const details = { appCountryCode: 'US' };
const state = { accountDetails: { ...initialAccountDetails, details } } as RootState;
// This store never changes: `dispatch` only hands the action back, and `subscribe` returns an
// unsubscriber that does nothing.
connectStore({ getState: () => state, dispatch: (action) => action, subscribe: () => () => undefined });

/**
 * The spaces are deliberate: a full name trims its parts and skips the blank one, while the short
 * name comes back as stored.
 */
const ann = { givenName: ' Ann ', middleName: ' ', familyName: 'Lee' };
/**
 * The main address stands second, so taking simply the first entry would fail.
 */
const emails = [
  { email: 'b@x.example', field: 'EMAIL2' },
  { email: 'a@x.example', field: 'EMAIL1' },
];

// The short name is read from `_raw`, which `NamedContact` doesn't declare, hence the cast. The
// row with a single address has no EMAIL1 and so shows that any filled address will do.
test.each<[string, Parameters<typeof getContactDisplayName>[0], string]>([
  ['a full name', { contact: ann, phoneNumber: '4155550117' }, 'Ann Lee'],
  ['first and last name of other people', { contact: { firstName: 'Ann', lastName: 'Lee' } }, 'Ann Lee'],
  ['one name of a stored contact', { contact: { _raw: ann } as never, isShort: true }, ' Ann '],
  ['the main e-mail address', { contact: { familyName: '' }, emailAddresses: emails }, 'a@x.example'],
  ['the contact’s own address', { contact: { emailAddresses: emails.slice(0, 1) } }, 'b@x.example'],
  ['a number', { contact: {}, phoneNumber: '14155550117' }, '(415) 555-0117'],
  ['a star code', { phoneNumber: '＊67#' }, '＊67#'],
  ['the support team', { phoneNumber: 'support' }, 'Orva Support'],
  ['its line', { phoneNumber: '+1 (503) 555-0100' }, 'Orva Support'],
  ['nothing', undefined, ''],
])('a contact is shown by %s', (_name, request, expected) => {
  expect(getContactDisplayName(request)).toBe(expected);
});

test('rows of lists fall back from names over addresses to numbers', () => {
  const numbers = [{ number: '4155550117' }];
  expect(getRecordContactDisplayName({}, numbers, emails)).toBe('a@x.example');
  expect(getRecordContactDisplayName({}, numbers, [])).toBe('(415) 555-0117');
  expect(getContactSubtitle({ cache_companyName: 'Lee & Co' }, emails, numbers)).toBe('Lee & Co');
  // The subtitle shows the number as stored, whereas the display name above lays it out.
  expect(getContactSubtitle({}, undefined, numbers)).toBe('4155550117');
  // The main slot is empty here, so the next filled address has to take its place.
  const emptied = [{ email: '', field: 'EMAIL1' }, emails[0]];
  expect([null, 7, [null], { email: 'me@x.example' }, emptied].map(getDisplayEmail)).toEqual([
    '',
    '',
    '',
    'me@x.example',
    'b@x.example',
  ]);
});

const mary = {
  givenName: 'Mary Ann',
  familyName: 'Lee',
  company: { companyName: 'Harbor Cafe' },
  emailAddresses: [{ email: 'Office@x.example' }],
  phoneNumbers: [{ number: '(415) 555-0117' }],
};

// "mary a" lies within the given name, but "ann lee" runs over into the family name and finds
// nothing. Digits also match inside a formatted number, unless a letter follows them, as in
// "415a".
test.each([
  ['ann', true],
  ['mary a', true],
  ['ann lee', false],
  ['(415) 5', true],
  ['5550118', false],
  ['415a', false],
  ['office@', true],
  ['cafe', true],
  ['tea', false],
  ['é?', false],
])('the search for "%s" finds Mary Ann Lee: %p', (query, expected) => {
  expect(stringMatchesContact(mary, query)).toBe(expected);
});

// The stored zero in brackets may be typed, left out or used as the national prefix, and the
// number may be incomplete.
test.each(['+49 (0)170 1234569', '+49 170 1234569', '+49 (0)170 12', '0170 1234569'])(
  'the search for "%s" finds a number with a zero in brackets',
  (query) => {
    const phoneNumbers = [{ number: '+49 (0)170 1234569' }];
    expect(stringMatchesContact({ givenName: 'Ada', phoneNumbers }, query)).toBe(true);
  },
);

/**
 * The slot number ends up in `field`, the key by which `updateArray` pairs old and new entries.
 */
const entry = (name: string, slot: number) => ({ name, field: `PHONE${slot}` });

test.each([
  ['drops the slots that a shorter list lacks', [entry('A', 1), entry('B', 2)], [entry('C', 2)], 'C'],
  ['replaces and adds', [entry('A', 1)], [entry('D', 1), entry('E', 2)], 'DE'],
  ['starts from nothing', null, [entry('A', 1)], 'A'],
])('an edited list %s', (_name, current, updates, expected) => {
  // Joining the names checks content and order at once. In the first row A goes because slot 1 is
  // missing from the update, and C replaces B in slot 2, which leaves "C".
  expect(
    updateArray('field', current, updates)
      .map(({ name }) => name)
      .join(''),
  ).toBe(expected);
});
