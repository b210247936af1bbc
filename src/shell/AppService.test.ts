/*
 * Runs AppService against a store whose dispatch is mostly replaced by a recorder, so that the
 * tests compare the types of the requested actions. Fake timers drive the polling and the retries,
 * and the host's links and network are mocked. AppService keeps its poll, its session watcher and
 * its link flag at module level, so both groups of services are stopped after each test. Nothing
 * resets the link flag, so the last test relies on being the only one that starts the non-authed
 * services.
 */
import { getLaunchLink, onLink } from '../host/linking';
import { initialAccountDetails } from '../session/accountDetailsReducer';
import { initialSession } from '../session/sessionState';
import { initialAppState } from '../state/appReducer';
import { SessionActions } from '../state/SessionActions';
import { configureStore } from '../store/configureStore';
import { AppService } from './AppService';

jest.mock('../businessLine/callSettings/blockedNumbers');
jest.mock('../host/linking', () => ({
  getLaunchLink: jest.fn(async () => 'orva://tasks'),
  onLink: jest.fn(),
  onShareLink: jest.fn(),
}));
jest.mock('../host/network', () => ({ getNetworkState: async () => ({}), onNetworkChange: () => () => {} }));
jest.useFakeTimers();

/**
 * AppService isn't handed this store: the tests rely on the newest configured store being the one
 * that it reads and dispatches to.
 */
function openStore(isLoaded: boolean) {
  const { store } = configureStore({
    accountDetails: { ...initialAccountDetails, isLoaded },
    app: { ...initialAppState, hasSyncedContactsDirectory: true },
  });
  // The actions don't reach the reducers, so the state stays as it was opened and the session
  // watcher isn't notified.
  const dispatch = jest.spyOn(store, 'dispatch').mockImplementation((action) => action);
  return { store, types: () => dispatch.mock.calls.map(([{ type }]) => type) };
}

afterEach(() => {
  AppService.stopAuthedServices();
  AppService.stopNonAuthedServices();
});

test('the signed-in services fetch what is due at once, in their order', () => {
  const { types } = openStore(true);
  AppService.startAuthedServices();
  // The first four are the tasks that startDataSync registers with true, in the order of
  // registration; tags, registered with false, are absent. The last two come from loadPhoneAccount
  // and loadCurrentUser.
  expect(types()).toEqual([
    'FETCH_USERS',
    'LIST_CONTACTS',
    'FETCH_TASKS',
    'FETCH_TEMPLATES',
    'LOAD_ACCOUNT_DETAILS',
    'LOAD_PHONE_ACCOUNT',
    'FETCH_CURRENT_USER',
  ]);
});

test('the line is loaded again once the clocks have changed', () => {
  const { types } = openStore(true);
  const changeAt = Date.now() + 60_000;
  const offset = jest.spyOn(Date.prototype, 'getTimezoneOffset');
  // A function rather than an arrow, because the answer depends on the date it is called on: -60
  // before the change and -120 from then on.
  offset.mockImplementation(function offsetAt(this: Date) {
    return this.getTime() < changeAt ? -60 : -120;
  });
  const countLoads = () => types().filter((type) => type === 'LOAD_PHONE_ACCOUNT').length;
  AppService.startAuthedServices();
  jest.advanceTimersByTime(50_000);
  expect(countLoads()).toBe(1);
  // Now 170 seconds in, past the change at 60, so the offset at the last load differs from the
  // present one and a second load is due.
  jest.advanceTimersByTime(120_000);
  expect(countLoads()).toBe(2);
  offset.mockRestore();
});

test('without account details they ask for them once and wait', () => {
  const waiting = openStore(false);
  AppService.startAuthedServices();
  // Returns early, as a poll is already running and no error calls for a retry.
  AppService.startAuthedServices();
  jest.advanceTimersByTime(1000);
  expect(waiting.types()).toEqual(['LOAD_ACCOUNT_DETAILS']);

  // The poll that is still running reads this store at its next turn, 250 ms later. It then starts
  // the services and clears itself, so the following second adds nothing.
  const loaded = openStore(true);
  jest.advanceTimersByTime(250);
  expect(loaded.types()).toContain('FETCH_CURRENT_USER');
  const started = loaded.types().length;
  jest.advanceTimersByTime(1000);
  expect(loaded.types()).toHaveLength(started);
});

test.each([
  ['behind open tabs are retried until the sign-out', true, 3],
  ['while loading are not retried', false, 1],
])('account details that failed %s', (_name, isLoaded, requests) => {
  const { store, types } = openStore(false);
  const state = store.getState();
  jest.spyOn(store, 'getState').mockReturnValue({
    ...state,
    accountDetails: { ...state.accountDetails, errors: ['no connection'] },
    app: { ...state.app, isLoaded },
  });
  AppService.startAuthedServices();
  // A retry needs more than 10,000 ms since the last request and polls come every 250 ms, so
  // requests fall at 0, 10,250 and 20,500 ms: three within 25 seconds.
  jest.advanceTimersByTime(25_000);
  expect(types()).toEqual(Array(requests).fill('LOAD_ACCOUNT_DETAILS'));
  AppService.stopAuthedServices();
  jest.advanceTimersByTime(25_000);
  expect(types()).toHaveLength(requests);
});

test('a sign-out stops the signed-in services without a new bootstrap', () => {
  const { store } = configureStore({
    accountDetails: { ...initialAccountDetails, isLoaded: true },
    session: { ...initialSession, isLoggedIn: true },
  });
  const dispatch = jest.spyOn(store, 'dispatch').mockImplementation((action) => action);
  AppService.startAuthedServices();
  expect([AppService.dataSync.hasStarted, AppService.offlineSync.isStarted]).toEqual([true, true]);

  // The sign-out has to reach the real reducer, since the watcher stops the services when it sees
  // isLoggedIn turn false.
  dispatch.mockRestore();
  store.dispatch({ type: SessionActions.LOGOUT_SUCCESS });
  expect([AppService.dataSync.hasStarted, AppService.offlineSync.isStarted]).toEqual([false, false]);
});

test('a sign-out and a new start neither listen to links twice nor repeat the one of the launch', async () => {
  const { types } = openStore(false);
  AppService.startNonAuthedServices();
  AppService.startNonAuthedServices();
  // Lets the awaited launch link resolve; its action is dispatched only after that.
  await jest.advanceTimersByTimeAsync(0);
  expect(onLink).toHaveBeenCalledTimes(1);
  expect(getLaunchLink).toHaveBeenCalledTimes(1);
  expect(types().filter((type) => type === 'APP_SET_DEEP_LINK_URL')).toHaveLength(1);
});
