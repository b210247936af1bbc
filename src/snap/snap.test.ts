/*
 * Tests the scan flow below its screens. The first tests call the row and geometry functions
 * directly, with a fixed state in place of the store. The last group starts the app's store
 * against a test service and follows a transcription through its actions to the snap state.
 */
import { startApp } from '../../jest/startApp';
import type { Service } from '../../service/index.ts';
import { startForTests, untilQuiet } from '../../service/testClient.ts';
import { getInitialFields } from '../contacts/getInitialFields';
import { initialAccountDetails } from '../session/accountDetailsReducer';
import { initialSession } from '../session/sessionState';
import { connectStore, type RootState } from '../state/access';
import { getCropTarget, zoomAfterPinch } from './cameraGeometry';
import {
  contactOf,
  EMPTY_ROW,
  getKindOptions,
  textsWithoutRoom,
  validateSnapFields,
  withKind,
} from './cardRows';

/**
 * Builds a row as the kind's sheet does, by applying an option to a text. A kind that isn't among
 * the options makes withKind throw, so a misspelt one can't pass unnoticed.
 */
const row = (kind: string, contactValue: string) =>
  withKind(
    { ...EMPTY_ROW, contactValue },
    getKindOptions().find(({ value }) => value === kind)!,
  );

// The functions under test get a state with just these two slices. It never changes: dispatch only
// returns the action, and subscribe never calls back.
beforeAll(() => {
  const state = { session: initialSession, accountDetails: initialAccountDetails } as RootState;
  connectStore({ getState: () => state, dispatch: (action) => action, subscribe: () => () => undefined });
});

// The prefix and the Mastodon account have no option, and two of the phones have no number, so
// none of them gives a row.
test('a transcription gives a row for each text that has a kind', () => {
  const rows = getInitialFields(getKindOptions(), {
    prefix: 'Dr.',
    familyName: 'Marsh',
    phoneNumbers: [{ type: 'Work' }, { number: null }, { number: '5035550187' }],
    emailAddresses: ['a@dairy.example', 'b@dairy.example'],
    socialAccounts: [
      { type: 'Mastodon', name: 'm' },
      { type: 'Twitter', name: 't' },
    ],
  });
  // The rows come in the order of the options, not of the transcription, which lists the phones
  // before the addresses.
  expect(rows.map(({ label, contactValue }) => `${label}: ${contactValue}`)).toEqual([
    'Last name: Marsh',
    'Email: a@dairy.example',
    'Email: b@dairy.example',
    'Phone: 5035550187',
    'Twitter: t',
  ]);
});

test('rows fill the slots in their order; ignored rows, rows without a kind and a fourth address, which is named, add nothing', () => {
  // The first address is split off so that other rows can stand between it and the rest. The slots
  // must still be numbered without a gap.
  const [first, ...emails] = ['a', 'b', 'c', 'd'].map((name) =>
    row('emailAddresses', `${name}@dairy.example`),
  );
  const rows = [
    first,
    row('ignore', 'x'),
    { ...EMPTY_ROW, contactValue: 'y' },
    ...emails,
    row('givenName', 'Theo'),
    row('givenName', 'Ted'),
    row('faxNumbers', '5035550187'),
    row('website', 'dairy.example'),
  ];
  const contact = contactOf(rows);
  expect(textsWithoutRoom(rows)).toEqual(['d@dairy.example']);
  expect(contact).toMatchObject({
    givenName: 'Ted',
    website: 'http://dairy.example',
    faxNumbers: [{ number: '(503) 555-0187', field: 'FAX1' }],
    phoneNumbers: [],
  });
  // Comparing the slot and the first letter is enough to prove the order, as the addresses differ
  // only there.
  expect(contact.emailAddresses?.map(({ email, field }) => `${field} ${email?.[0]}`)).toEqual([
    'EMAIL1 a',
    'EMAIL2 b',
    'EMAIL3 c',
  ]);
});

// The first case fixes that a naming row counts by its kind and not by its text. The last shows
// that one bad number blocks a form that has a name.
test.each([
  ['an empty name', [['givenName', '']], true],
  ['only a number', [['phoneNumbers', '5035550187']], false],
  [
    'a name and a bad number',
    [
      ['familyName', 'Marsh'],
      ['phoneNumbers', '12'],
    ],
    false,
  ],
])('a form with %s', (_name, rows, isValid) => {
  expect(validateSnapFields(rows.map(([kind, text]) => row(kind, text)))).toBe(isValid);
});

// With limits 1 and 10, a scale of 5/6 gives a share of 1/6 * 3 = 0.5, so the zoom goes half of
// the way from 2 to 1. Scales 0.5 and 4 both give a share of 1.5, which is cut to 1 and lands
// exactly on a limit.
test.each([
  [0.5, 1],
  [5 / 6, 1.5],
  [1, 2],
  [2, 6],
  [4, 10],
])('a pinch of %d from a zoom of 2', (scale, zoom) => {
  expect(zoomAfterPinch(scale, 2, 1, 10)).toBeCloseTo(zoom);
});

// 4000 by 3000 is 12 million pixels, so the scale is 2 * sqrt(1.4 / 12), about 0.683. 1400 by 1000
// meets the budget exactly and gets the full factor of 2.
test.each([
  [4000, 3000, 2732.52],
  [1400, 1000, 2800],
])('the crop target for %d by %d pixels', (width, height, target) => {
  expect(getCropTarget({ width, height }).width).toBeCloseTo(target);
});

describe('the transcription', () => {
  let service: Service;
  const transcribe = { type: 'TRANSCRIBE_CARD', image: 'AAAA' };
  beforeAll(async () => {
    // The failing cases may log errors, which would clutter the test output.
    jest.spyOn(console, 'error').mockImplementation(() => undefined);
    service = await startForTests({ size: 1 });
  });
  afterAll(() => service.close());

  // An answer without any text and a missing answer both have to fail, each with its own message.
  test.each([
    [{}, 'no relevant text detected'],
    [null, 'error transcribing card'],
  ])('of %j fails', async (card, error) => {
    const app = await startApp(service);
    // The card is queued before the action is dispatched, so that the service has it ready when
    // the request comes.
    service.state.accounts.get('harborbakery')!.nextCards.push(card);
    await app.run(transcribe, 'TRANSCRIBE_CARD_FAIL');
    expect(app.getState().snap).toEqual({ errors: [error], isTranscribing: false, transcription: null });
  });

  test('of a card that was retaken meanwhile is dropped', async () => {
    const app = await startApp(service);
    // Stops at the pending action, so the clearing below happens before the answer has reached the
    // store.
    await app.run(transcribe, 'TRANSCRIBE_CARD_PENDING');
    app.dispatch({ type: 'CLEAR_TRANSCRIPTION' });
    await untilQuiet(service);
    // The request is checked as well, because the transcription would also be null if nothing had
    // ever been sent.
    expect([
      service.control.requests.some(({ body }) => body.includes('transcribeCard')),
      app.getState().snap.transcription,
    ]).toEqual([true, null]);
  });
});
