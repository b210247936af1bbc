/*
 * Checks how a remembered session is reopened, running the real resuming code and store while the
 * network, key store, device permissions, storage and navigation are mocked. One group fills the
 * store and asks canResume whether the tabs may come first. The other lets the resuming run, feeds
 * the token renewal a scripted answer, and reads the outcome from the store and from the calls to
 * the mocked AppService.
 */
import { renewTokens } from '../api/authApi';
import { readRefreshToken } from '../api/refreshTokenEntry';
import { EditionName } from '../flags/featureFlags';
import { checkNotifications } from '../host/permissions';
import { removeDevice } from '../notifications/notificationApi';
import { initialAccountDetails, type AccountDetailsState } from '../session/accountDetailsReducer';
import { initialSession, type SessionState } from '../session/sessionState';
import { SessionActions } from '../state/SessionActions';
import type { Account } from '../state/sessionTypes';
import { configureStore } from '../store/store';
import { AppService } from './AppService';
import { beginResuming, canResume, finishResuming } from './resume';

jest.mock('../analytics/serviceSettings', () => ({ fetchSettings: async () => ({}) }));
jest.mock('../api/authApi', () => ({ renewTokens: jest.fn() }));
jest.mock('../api/refreshTokenEntry', () => ({ clearRefreshToken: jest.fn(), readRefreshToken: jest.fn() }));
jest.mock('expo-application', () => ({ nativeApplicationVersion: '1.0.0' }));
jest.mock('../host/permissions', () => ({
  checkNotifications: jest.fn(async () => 'denied'),
  checkPermission: async () => 'granted',
}));
// Nothing of one test's account may come back in the next one's store.
jest.mock('../host/storage', () => ({ storage: { getItem: async () => null, setItem: async () => {} } }));
jest.mock('../navigation/NavigationService', () => ({ NavigationService: { navigate: jest.fn() } }));
// This promise never settles, so a sign-out that waits for the removal stays under way until the
// test ends.
jest.mock('../notifications/notificationApi', () => ({ removeDevice: jest.fn(() => new Promise(() => {})) }));
jest.mock('../notifications/NotificationService', () => ({ NotificationService: { init: async () => {} } }));
jest.mock('./AppService', () => ({
  AppService: { startAuthedServices: jest.fn(), startNonAuthedServices: jest.fn() },
}));
jest.useFakeTimers();

interface Stored {
  accountDetails?: Partial<AccountDetailsState>;
  session?: Partial<SessionState>;
}

/**
 * The defaults describe an account that may resume, so a case names only what differs. The spread
 * is shallow: a given `details` or `account` replaces the default as a whole.
 */
const openStore = ({ accountDetails, session }: Stored = {}) =>
  configureStore({
    accountDetails: { ...initialAccountDetails, details: {}, featureFlags: ['flag'], ...accountDetails },
    session: {
      ...initialSession,
      account: { legacyId: 'bakery' } as Account,
      isLoggedIn: true,
      permissionsPrimed: true,
      ...session,
    },
  }).store;

beforeEach(() => {
  // Resets the recorded calls, so that `starts` counts from zero, but keeps the implementations
  // from the factories above.
  jest.clearAllMocks();
  jest.spyOn(console, 'error').mockImplementation(() => {});
});
// A session that stays out of reach keeps its retry interval running, which would otherwise use up
// the next test's answers.
afterEach(() => jest.clearAllTimers());

test.each<[string, Stored, boolean]>([
  ['an account that was open before', {}, true],
  ['nobody is signed in', { session: { isLoggedIn: false } }, false],
  ['no account was chosen', { session: { account: null } }, false],
  ['its flags never came', { accountDetails: { featureFlags: [] } }, false],
  ['permissions are still to be explained', { session: { permissionsPrimed: false } }, false],
  ['appointment types are awaited', { session: { isAwaitingAppointmentTypes: true } }, false],
  [
    'a sign-up is unfinished',
    { accountDetails: { details: { accountConfig: { editionName: EditionName.MobileOnly } } } },
    false,
  ],
])('whether the tabs come first: %s', async (_name, stored, expected) => {
  openStore(stored);
  expect(await canResume()).toBe(expected);
});

test('a device that fails to answer leads the long way, not to a blank screen', async () => {
  // canResume has to catch this rejection and resolve to false; if it passed the error on, the
  // await below would fail the test.
  jest.mocked(checkNotifications).mockRejectedValueOnce(new Error('no answer'));
  openStore({ session: { permissionsPrimed: false } });
  expect(await canResume()).toBe(false);
});

const tokens = { authToken: 'access', authTokenExpiration: '', refreshToken: 'next' };
type Answer = Awaited<ReturnType<typeof renewTokens>> | Error;

/**
 * An Error stands for a key store that can't be read, so it comes from reading the refresh token
 * and not from the request. Each answer serves one attempt only.
 */
function answerWith(answer: Answer): void {
  if (answer instanceof Error) jest.mocked(readRefreshToken).mockRejectedValueOnce(answer);
  else jest.mocked(renewTokens).mockResolvedValueOnce(answer);
}

// Only a refusal signs the user out. An unreadable key store closes the app but keeps the session
// for bootstrap to retry, and an unreachable service leaves the tabs open without the online
// services.
test.each<[string, Answer[], { isLoaded: boolean; isLoggedIn: boolean; starts: number }]>([
  ['renewed', [tokens], { isLoaded: true, isLoggedIn: true, starts: 1 }],
  ['refused', ['refused'], { isLoaded: false, isLoggedIn: false, starts: 0 }],
  ['kept by a failing key store', [new Error('locked')], { isLoaded: false, isLoggedIn: true, starts: 0 }],
  ['out of reach', ['unreachable', 'unreachable'], { isLoaded: true, isLoggedIn: true, starts: 0 }],
  [
    'out of reach, then refused',
    ['unreachable', 'refused'],
    { isLoaded: false, isLoggedIn: false, starts: 0 },
  ],
  [
    'out of reach, then kept by a failing key store',
    ['unreachable', new Error('locked')],
    { isLoaded: false, isLoggedIn: true, starts: 0 },
  ],
])('a resumed session that is %s', async (_name, [first, second], expected) => {
  const store = openStore();
  answerWith(first);
  beginResuming();
  await finishResuming();
  // Must come after the first attempt: an Error queued earlier would hit that attempt's read of
  // the token, and the case would no longer begin with "unreachable".
  if (second) answerWith(second);
  // Equals the retry interval in renewSession.ts, so exactly one retry takes place and meets the
  // second answer.
  await jest.advanceTimersByTimeAsync(30_000);

  const { app, session } = store.getState();
  const starts = jest.mocked(AppService.startAuthedServices).mock.calls.length;
  expect({ isLoaded: app.isLoaded, isLoggedIn: session.isLoggedIn, starts }).toEqual(expected);
  expect(app.isResuming).toBe(false);
});

test('a sign-out before the answer removes the device, and the answer starts nothing', async () => {
  const store = openStore({ session: { fcmToken: 'push' } });
  answerWith(tokens);
  // Not awaited yet, so the sign-out below is dispatched while the renewal is still pending.
  // confirmSession then has to notice it once the answer is in.
  const resumed = finishResuming();
  store.dispatch(SessionActions.logout());
  await resumed;
  expect(removeDevice).toHaveBeenCalledWith({ fcm_token: 'push' });
  expect(AppService.startAuthedServices).not.toHaveBeenCalled();
});
