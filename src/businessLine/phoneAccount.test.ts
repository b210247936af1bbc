/*
 * Runs the line's sagas and requests with a real store and a local database against a test
 * service, then compares what the app shows with what the service holds. Each test gets a fresh
 * service and an empty address book, and calls `start` for a signed-in client. Most tests alter
 * the service's record through `line`, reload and look at the session. The address book is the
 * array `mockBook`, which the mocked modules read and replace.
 */
import { runSaga, type Saga } from 'redux-saga';
import type { Service } from '../../service/index.ts';
import { signedInClient, startForTests } from '../../service/testClient.ts';
import type { SnackbarUtil } from '../components/overlays/SnackbarUtil';
import type * as Database from '../database/localDatabase';
import type { DeviceContact } from '../host/deviceContactTypes';
import { PhoneAccountActions } from './PhoneAccountActions';
import type * as Gql from './phoneAccountGql';
import type * as Flow from './phoneAccountSaga';
import type * as TrustedNumbers from './trustedNumbers/replaceTrustedNumbers';

/**
 * Jest moves `jest.mock` calls above the imports and lets their factories use outer variables only
 * if the names begin with "mock".
 */
let mockBook: DeviceContact[];
let mockIsAllowed: boolean;

jest.mock('../device/devicePermissionHelpers', () => ({
  checkAndRequestContactPermission: async () => mockIsAllowed,
}));
jest.mock('../host/deviceContacts', () => ({
  getDeviceContacts: async () => mockBook,
  // Uses the app's real number matching, so differently written numbers are compared as they are
  // in the app.
  getDeviceContactsByNumber: async (number: string) =>
    jest.requireActual('../host/deviceContactTypes').contactsWithNumber(mockBook, number),
  addDeviceContact: async (added: DeviceContact) => {
    // The fixed id 'new' shows in the expected lists which entry the app created.
    mockBook = [...mockBook, { ...added, recordID: 'new' }];
  },
  updateDeviceContact: async (changed: DeviceContact) => {
    mockBook = mockBook.map((entry) => (entry.recordID === changed.recordID ? changed : entry));
  },
  deleteDeviceContact: async ({ recordID }: DeviceContact) => {
    mockBook = mockBook.filter((entry) => entry.recordID !== recordID);
  },
}));

let service: Service;
/**
 * A function rather than a value, because `service` is replaced before each test.
 */
const line = () => service.state.accounts.get('harborbakery')!.line;

/**
 * The modules come from the client's own `load`, while the imports above bring in nothing but
 * types. The result bundles the real functions with readers for the session, the conversations and
 * the snackbars.
 */
async function start() {
  const { load, store } = await signedInClient(service);
  const flow = load<typeof Flow>('businessLine/phoneAccountSaga');
  const localDatabase = load<typeof Database>('database/localDatabase').default;
  // The promise settles when the saga has ended, so a test can check the outcome right after
  // awaiting it.
  const run = (saga: Saga, ...args: unknown[]) => runSaga(store, saga, ...args).toPromise();
  const snackbars = load<{ SnackbarUtil: typeof SnackbarUtil }>('components/overlays/SnackbarUtil');
  // Every test starts online. A test that needs to be offline dispatches this action again
  // afterwards.
  store.dispatch({ type: 'NETWORK_CONNECTION_CHANGED', isNetworkConnected: true });
  // One stored conversation is enough to tell kept (1) from deleted (0).
  await localDatabase.write(() => localDatabase.get('Timelines').create(() => {}));
  return {
    ...load<typeof Gql>('businessLine/phoneAccountGql'),
    ...load<typeof TrustedNumbers>('businessLine/trustedNumbers/replaceTrustedNumbers'),
    dispatch: store.dispatch,
    snackbar: jest.spyOn(snackbars.SnackbarUtil, 'showSnackbar').mockImplementation(),
    session: () => store.getState().session,
    conversations: () => localDatabase.get('Timelines').query().fetchCount(),
    reload: () => run(flow.phoneAccountSaga),
    // Hands the action to the saga as an argument, without dispatching it first.
    change: (action: object) => run(flow.updateAutoReplySaga, action),
  };
}

beforeEach(async () => {
  service = await startForTests({ size: 1 });
  mockBook = [];
  mockIsAllowed = true;
  // Many of the tests provoke failures, whose log output would only clutter the results.
  jest.spyOn(console, 'error').mockImplementation();
  jest.spyOn(console, 'warn').mockImplementation();
});
afterEach(() => service.close());

describe('loading', () => {
  test('stores the line with its business profiles parsed, and keeps it when a later load fails', async () => {
    const app = await start();
    line().details!.trustHub = { businessProfiles: '{"p1":{"name":"Harbor"}}' };
    await app.reload();
    const loaded = app.session().phoneAccount;
    expect(loaded?.details?.trustHub?.businessProfiles).toEqual({ p1: { name: 'Harbor' } });
    expect(app.session().phoneAccountNotSet).toBe(false);

    // Text that is no valid JSON counts as a loading error.
    line().details!.trustHub = { businessProfiles: '{' };
    await app.reload();
    expect(app.session().phoneAccountError).toEqual(['error loading phone account']);
    service.control.fail({ errorStatus: 500 });
    await app.reload();
    // A refused request is different: the line loaded before stays, and the earlier error is
    // cleared.
    expect(app.session()).toMatchObject({ phoneAccount: loaded, phoneAccountError: null });
    expect(await app.conversations()).toBe(1);
  });

  // Conversations are removed only when three things come together: no number, the mark of a
  // deletion and a connection. Each of the last three rows lacks one of them.
  test.each([
    ['deleted', { phoneNumber: null, hasBeenDeleted: true }, true, 0],
    ['deleted, seen offline', { phoneNumber: null, hasBeenDeleted: true }, false, 1],
    ['changed once', { hasBeenDeleted: true }, true, 1],
    ['merely without a number', { phoneNumber: null }, true, 1],
  ])('conversations of a line that is %s', async (_name, change, isNetworkConnected, left) => {
    const app = await start();
    app.dispatch({ type: 'NETWORK_CONNECTION_CHANGED', isNetworkConnected });
    Object.assign(line(), change);
    await app.reload();
    expect(await app.conversations()).toBe(left);
  });

  test('conversations go only when the service has deleted the line', async () => {
    const app = await start();
    service.control.fail({ errorStatus: 500, times: 1 });
    // The fault applies to one request, so the second deletion goes through. The array is
    // evaluated in order, so the count is taken after the deletion.
    expect([await app.deletePhoneAccount(), await app.conversations()]).toEqual([false, 1]);
    expect([await app.deletePhoneAccount(), await app.conversations()]).toEqual([true, 0]);
  });
});

// The digits of +65 6123 4567 are 6561234567, ten of them like a number without a country code.
// The second round finds the number stored by the first and must neither drop nor double it.
test('a trusted number of ten digits from abroad stays when a second code is requested for it', async () => {
  const app = await start();
  for (let request = 0; request < 2; request += 1) {
    await app.reload();
    await app.replaceTrustedNumbers('+65 6123 4567');
  }
  expect(line().trustedNumbers.map(({ id }) => id)).toEqual(['6561234567']);
});

describe('auto-replies', () => {
  // The steps build on each other: the default text is used while nothing is stored, then 'Back
  // soon' is stored, survives switching off and returns when the reply is switched on again.
  test('the text is the given one, else the stored one, else the default', async () => {
    const app = await start();
    const atService = () => line().details!.autoReply.snooze;
    await app.change(PhoneAccountActions.enableAutoReply('snooze'));
    expect(atService().body).toMatch(/^Hi there\. Sorry I missed you/);
    await app.change(PhoneAccountActions.enableAutoReply('snooze', 'Back soon'));
    await app.change(PhoneAccountActions.disableAutoReply('snooze'));
    expect(atService().active).toBe(false);
    await app.change(PhoneAccountActions.enableAutoReply('snooze', ''));
    expect(atService()).toMatchObject({ active: true, body: 'Back soon' });
  });

  test.each([
    [true, { drop: true }],
    [false, { errorStatus: 500 }],
  ])('a failed edit puts back active: %s and keeps the text', async (active, fault) => {
    const app = await start();
    line().details!.autoReply.fromCall.active = active;
    // The reload brings the starting value into the store. It has to come before the fault, which
    // would otherwise hit the reload.
    await app.reload();
    service.control.fail(fault);
    await app.change(PhoneAccountActions.enableAutoReply('fromCall', 'Edited'));
    expect(app.session().phoneAccount?.details?.autoReply?.fromCall).toMatchObject({
      active,
      body: 'Edited',
    });
    expect(app.snackbar).toHaveBeenCalledTimes(1);
  });

  // The last column is the state expected in the app and at the service alike. `contains` limits a
  // fault to requests with that text, so in the second row switching on succeeds and stays. In the
  // third, the later request must win although the earlier one is slow.
  test.each([
    ['both are refused', { errorStatus: 500 }, false],
    ['only switching off is refused', { errorStatus: 500, contains: 'disableAutoReply' }, true],
    ['switching on is slow', { delayMs: 100, contains: 'enableAutoReply(' }, false],
  ])(
    'switched on and off at once, the switch ends as at the service when %s',
    async (_name, fault, active) => {
      const app = await start();
      await app.reload();
      service.control.fail(fault);
      // Both changes start before either has finished, as with two quick taps.
      await Promise.all([
        app.change(PhoneAccountActions.enableAutoReply('fromCall')),
        app.change(PhoneAccountActions.disableAutoReply('fromCall')),
      ]);
      expect(app.session().phoneAccount?.details?.autoReply?.fromCall?.active).toBe(active);
      expect(line().details!.autoReply.fromCall.active).toBe(active);
    },
  );
});

describe('the address-book entry', () => {
  // The app recognises its own entry by this name together with the number, so 'Shop' stays
  // although it has the same number.
  const LINE = 'Orva Phone Call';
  const INCOMING = '+1 (971) 555-0142';
  const entry = (recordID: string, givenName: string, ...numbers: string[]): DeviceContact => ({
    recordID,
    givenName,
    phoneNumbers: numbers.map((number) => ({ number })),
  });

  // Of two duplicates the first is kept. An entry with a wrong or an additional number is replaced
  // by a new one instead of being corrected.
  test.each([
    ['is created once', [], [`new ${LINE}`]],
    ["leaves the user's own contact alone", [entry('1', 'Shop', INCOMING)], ['1 Shop', `new ${LINE}`]],
    [
      'loses its duplicates',
      [entry('1', 'Shop', INCOMING), entry('2', LINE, INCOMING), entry('3', LINE, INCOMING)],
      ['1 Shop', `2 ${LINE}`],
    ],
    ['replaces that of an earlier number', [entry('1', LINE, '+19715550001')], [`new ${LINE}`]],
    ['replaces one with a second number', [entry('1', LINE, INCOMING, '+19715550001')], [`new ${LINE}`]],
    ['is recognised by its stored id', [entry('stored', 'Renamed', INCOMING)], [`stored ${LINE}`]],
  ])('%s', async (_name, book, expected) => {
    const app = await start();
    // Set for every row, but only the last book has an entry with this id. There the entry keeps
    // its id and gets its name back.
    app.dispatch(PhoneAccountActions.loadIncomingContactId('stored'));
    mockBook = book;
    // Two loads at once must not both add an entry, which would list 'new' twice.
    await Promise.all([app.reload(), app.reload()]);
    expect(mockBook.map(({ recordID, givenName }) => `${recordID} ${givenName}`)).toEqual(expected);
  });

  test('is not written without the permission', async () => {
    const app = await start();
    mockIsAllowed = false;
    await app.reload();
    expect(mockBook).toEqual([]);
  });
});
