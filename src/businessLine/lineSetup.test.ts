/*
 * Checks the pure helpers behind setting up a line: reading area codes, marking a search term in a
 * number, ordering a contact's numbers and fitting a card into a QR code. The tables feed plain
 * values in and compare plain values out, so no service or screen is involved.
 */
import { fitsInQRCode } from '../components/QRCode.component';
import { connectStore, type StoreAccess } from '../state/access';
import { qrCardText } from './card/qrCardText';
import { readAreaCodes } from './setup/areaCodeSearch';
import { vanityColumns } from './setup/vanityColumns';
import { withFirstNumber } from './trustedNumbers/userContactNumber';

const number = { phoneNumber: '+14805554496', friendlyName: '(480) 555-4496', isFromPool: false };

// The store is a stub with nothing but `getState`, so a helper that dispatches would fail here.
beforeAll(() =>
  connectStore({
    getState: () => ({ session: {}, accountDetails: { details: { appCountryCode: 'US' } } }),
  } as unknown as StoreAccess),
);

test.each([
  ['no entry', undefined, { error: 'invalidAreaCode' }],
  ['an unknown location', { location: 'NullNULL' }, { error: 'invalidAreaCode', alternateAreaCodes: [] }],
  [
    'no numbers',
    { location: 'Mesa' },
    { error: 'unavailableAreaCode', alternateAreaCodes: [{ areaCode: '602' }] },
  ],
  [
    'numbers without a location',
    { availableNumbers: [number] },
    { error: null, location: null, alternateAreaCodes: [] },
  ],
])('an area code with %s', (_name, entry, expected) => {
  // The second area code, 602, has neither location nor numbers, and only the case without numbers
  // offers it as an alternative.
  expect(readAreaCodes(entry ? [{ areaCode: '480', ...entry }, { areaCode: '602' }] : [])).toMatchObject(
    expected,
  );
});

// One character stands for each column, with a dot where nothing matches. 480-555-4GYM has 12
// columns and (480) 555-4GYM has 14. The term 54G is found across the hyphen, which itself stays
// unmarked, and 480 is not marked in the area code.
test.each([
  ['GYM', '+14805554GYM', false, '.........GYM'],
  ['GYM', '+14805554GYM', true, '...........GYM'],
  ['54G', '+14805554GYM', false, '......5.4G..'],
  ['555', null, true, '......555.....'],
  ['480', null, false, '............'],
])('the term %s is marked in %s (parentheses: %s)', (term, vanityName, hasParentheses, expected) => {
  const columns = vanityColumns({ ...number, vanityName }, term, hasParentheses);
  expect(columns.map(({ character, isMatch }) => (isMatch ? character : '.')).join('')).toBe(expected);
});

describe("the verified number on the user's contact", () => {
  // Fields are numbered by position, so the expected list also checks that PHONE1 and PHONE2 are
  // handed out anew.
  const entries = (...numbers: string[]) =>
    numbers.map((each, index) => ({ number: each, field: `PHONE${index + 1}` }));

  test('comes first and only once, with the others behind it', () => {
    expect(withFirstNumber(entries('5035550001', '+15035550199'), '(503) 555-0199')).toMatchObject(
      entries('(503) 555-0199', '5035550001'),
    );
  });

  test('never pushes another number out', () => {
    // Five numbers are already there, so a sixth gives null instead of a shortened list.
    expect(withFirstNumber(entries('1', '2', '3', '4', '5'), '(503) 555-0199')).toBeNull();
  });
});

test.each([
  [
    'a photo',
    { profilePhotoData: 'A'.repeat(9000), profilePhotoFileType: 'image/png', title: 'Baker' },
    true,
  ],
  ['a very long title', { title: 'x'.repeat(3000) }, false],
])('the card of a user with %s fits a QR code', (_name, user, keepsTitle) => {
  // Leaving out the photo is enough in the first case, so the title stays. A title of 3000
  // characters is too long by itself and goes.
  const text = qrCardText({ givenName: 'Maya', ...user }, '+15035550142');
  expect(fitsInQRCode(text)).toBe(true);
  expect(text).toMatch(/Maya.*\+15035550142/s);
  expect(text.includes('TITLE:')).toBe(keepsTitle);
});
