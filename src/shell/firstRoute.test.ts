/*
 * Checks which route start-up chooses, and after how long, when the service is silent, refuses
 * late or the tokens cannot be read. `start` fills a store, begins the choice and moves the fake
 * clock on, so waits of seconds pass at once. A test must set the answer of `renewTokens` before
 * it calls `start`, because the choice begins there.
 */
import { renewTokens } from '../api/tokens';
import { getNetworkState } from '../host/network';
import { RouteNames } from '../navigation/routes';
import { initialAccountDetails } from '../session/accountDetailsReducer';
import { initialSession } from '../session/sessionState';
import type { Account } from '../state/sessionTypes';
import { configureStore } from '../store/configureStore';
import { sleep } from '../utils/timing';
import { getFirstRoute } from './firstRoute';

jest.mock('../analytics/serviceSettings', () => ({ fetchSettings: () => new Promise(() => {}) }));
jest.mock('../api/tokens', () => ({ renewTokens: jest.fn() }));
jest.mock('../api/refreshTokenEntry', () => ({ clearRefreshToken: jest.fn() }));
jest.mock('expo-application', () => ({ nativeApplicationVersion: '1.0.0' }));
jest.mock('../host/network', () => ({ getNetworkState: jest.fn() }));
// One test's account must not leak into the next test's store.
jest.mock('../host/storage');
jest.mock('../navigation/NavigationService', () => ({ NavigationService: { navigate: jest.fn() } }));
jest.mock('./AppService', () => ({ AppService: { startAuthedServices: jest.fn() } }));
// Jest's fake clock also drives `Date.now()`, so the measured waits are exact and can be compared
// with `toEqual`.
jest.useFakeTimers();

const never = () => new Promise<never>(() => {});

/**
 * The session holds an account in either case. Without feature flags `hasLocalAccount` is already
 * false, which is enough to get the long wait and the sign-in route.
 */
function start({ hasAccount = true, isConnected = true } = {}) {
  jest.mocked(getNetworkState).mockResolvedValue({ isConnected });
  const { store } = configureStore({
    accountDetails: { ...initialAccountDetails, details: {}, featureFlags: hasAccount ? ['flag'] : null },
    session: { ...initialSession, account: { legacyId: 'bakery' } as Account, isLoggedIn: true },
  });
  const startedAt = Date.now();
  // The time is taken when the route is known, not after the full ten seconds by which the clock
  // is advanced.
  const decided = getFirstRoute().then((route) => ({ route, waitedMs: Date.now() - startedAt }));
  return { store, decided: jest.advanceTimersByTimeAsync(10_000).then(() => decided) };
}

beforeEach(() => jest.clearAllTimers());

test.each([
  ['with the account on the phone', {}, RouteNames.ORVA_LOADING, 2000],
  ['known to be offline', { isConnected: false }, RouteNames.ORVA_LOADING, 0],
  ['without the account', { hasAccount: false }, RouteNames.ORVA_STANDALONE_AUTH, 5000],
])('a start while the service is silent, %s', async (_name, circumstances, route, waitedMs) => {
  jest.mocked(renewTokens).mockImplementation(never);
  expect(await start(circumstances).decided).toEqual({ route, waitedMs });
});

// The refusal comes after 4000 ms, but the wait ends after 2000 ms, so the loading route is chosen
// first. The clock runs on to 10,000 ms, which leaves time for the late answer to end the session.
test('a refusal that comes after the wait still signs out', async () => {
  jest.mocked(renewTokens).mockImplementation(() => sleep(4000).then(() => 'refused' as const));
  const { decided, store } = start();
  expect((await decided).route).toBe(RouteNames.ORVA_LOADING);
  expect(store.getState().session.isLoggedIn).toBe(false);
});

// The account is stored here, so it is the answer to the renewal that leads to the sign-in, not
// missing details.
test('a failing key store leads to the sign-in but keeps the session', async () => {
  jest.mocked(renewTokens).mockResolvedValue('unreadable');
  const { decided, store } = start();
  expect((await decided).route).toBe(RouteNames.ORVA_STANDALONE_AUTH);
  expect(store.getState().session.isLoggedIn).toBe(true);
});
