/*
 * Runs sessionSaga and usersSaga on a real Redux store with the real reducers, while the service
 * calls, the database wipe and the host functions are mocked. A test sets up the answers,
 * dispatches an action, lets the sagas run with settle or by moving the fake clock, and then
 * checks the state, the log of actions or the calls of the mocks. The stored refresh token lives
 * outside the store, so it is read separately.
 */
import { applyMiddleware, combineReducers, legacy_createStore, type UnknownAction } from 'redux';
import createSagaMiddleware from 'redux-saga';
import * as authApi from '../api/authApi';
import { readRefreshToken, storeRefreshToken } from '../api/refreshTokenEntry';
import { resetRecords } from '../database/resetRecords';
import { clearCookies } from '../host/cookies';
import { deletePushToken } from '../host/push';
import { NavigationShortcuts } from '../navigation/NavigationShortcuts';
import * as notificationApi from '../notifications/notificationApi';
import { connectStore } from '../state/access';
import { appReducer } from '../state/appReducer';
import { createListReducer } from '../state/createListReducer';
import { SessionActions } from '../state/SessionActions';
import { AccountDetailsActions } from './AccountDetailsActions';
import { accountDetailsReducer } from './accountDetailsReducer';
import * as sessionApi from './sessionApi';
import { sessionReducer } from './sessionReducer';
import { sessionSaga } from './sessionSaga';
import { mayReplaceRecords } from './unsentRecords';
import { UserActions } from './UserActions';
import * as usersApi from './usersApi';
import { users } from './usersReducer';
import { usersSaga } from './usersSaga';

// Jest hoists these calls above the imports, so the sagas receive the mocks. A mocked function
// without a set answer returns undefined, which several tests use as a service that gave nothing.
jest.mock('../utils/logError');
jest.mock('../analytics/productAnalytics');
jest.mock('../api/authApi');
jest.mock('../database/resetRecords');
jest.mock('../notifications/notificationApi');
jest.mock('../navigation/NavigationService', () => ({ NavigationService: { navigate: jest.fn() } }));
jest.mock('../host/push', () => ({ deletePushToken: jest.fn() }));
jest.mock('../host/alert', () => ({ showAlert: jest.fn() }));
// A plain function rather than jest.fn, because resetAllMocks would take away the implementation.
// Texts appear in the state as the keys that were passed in.
jest.mock('../i18n/translate', () => ({ translate: (key: string) => key }));
jest.mock('./sessionApi');
jest.mock('./unsentRecords');
jest.mock('./usersApi');

const bakery = { legacyId: 'bakery' };
const reducer = combineReducers({
  accountDetails: accountDetailsReducer,
  accounts: createListReducer('ACCOUNTS'),
  app: appReducer,
  session: sessionReducer,
  users,
});

/** The flows on a real store. The log holds the actions in their order, and what tests add to it. */
function start() {
  const log: string[] = [];
  const sagas = createSagaMiddleware();
  // Logs before passing the action on, so an entry stands before whatever the sagas do in
  // response. Actions put by a saga go through the same chain and are logged too.
  const note = () => (next: (action: unknown) => unknown) => (action: unknown) => {
    log.push((action as UnknownAction).type);
    return next(action);
  };
  // The saga middleware has to be part of the store before run is called, or redux-saga throws.
  const store = legacy_createStore(reducer, applyMiddleware(sagas, note));
  connectStore(store as never);
  sagas.run(sessionSaga);
  sagas.run(usersSaga);
  return { dispatch: store.dispatch, getState: store.getState, log };
}

/** Flushes all pending work that doesn't wait for a timer. */
const settle = () => jest.advanceTimersByTimeAsync(0);

// The reset also removes answers and call counts left by the preceding test, so the defaults must
// be set after it: the user agrees to replace the records, and a refresh token is stored whose
// removal can be noticed.
beforeEach(async () => {
  jest.useFakeTimers();
  jest.resetAllMocks();
  jest.mocked(mayReplaceRecords).mockResolvedValue(true);
  await storeRefreshToken('stored');
});
afterEach(() => jest.useRealTimers());

// getAuthTokens has no answer here and so returns undefined, which the flow must treat as a
// refusal. The token 'stored' from beforeEach has to be gone as well.
test('a code that the service refuses leaves no refresh token and tells the sign-in screen', async () => {
  const { dispatch, getState } = start();
  dispatch(SessionActions.fetchAuthTokens('code', 'verifier'));
  await settle();
  expect(await readRefreshToken()).toBe('');
  expect(getState().session).toMatchObject({ errors: ['error retrieving auth tokens'], isLoggedIn: false });
});

test('after the exchange the accounts are there though other answers are missing', async () => {
  const tokens = {
    authToken: 'access',
    authTokenExpiration: '2030-01-01T00:00:00Z',
    refreshToken: 'refresh',
  };
  jest.mocked(authApi.getAuthTokens).mockResolvedValue(tokens);
  jest.mocked(sessionApi.listAccounts).mockResolvedValue([{ ...bakery, name: null, type: null }]);
  // One failed request must not stop the others, so the accounts and the configuration are still
  // expected below.
  jest.mocked(sessionApi.getGoogleApiInfo).mockRejectedValue(new Error('no field'));
  // The list becomes a record by key, and of two entries with the same key the later wins: 'a'
  // ends as '2'.
  jest.mocked(sessionApi.getAppConfig).mockResolvedValue([
    { key: 'a', value: '1' },
    { key: 'a', value: '2' },
  ]);
  const { dispatch, getState } = start();
  dispatch(SessionActions.fetchAuthTokens('code', 'verifier'));
  await settle();
  expect(await readRefreshToken()).toBe('refresh');
  expect(getState().accounts.entities).toHaveLength(1);
  expect(getState().session).toMatchObject({ token: 'access', isLoggedIn: true, appConfig: { a: '2' } });
});

describe('choosing an account', () => {
  test('wipes the records of the former one before anything of the new one is loaded', async () => {
    const { dispatch, log } = start();
    // The mock writes into the same log as the actions, which makes the moment of the wipe
    // comparable with them.
    jest.mocked(resetRecords).mockImplementation(async () => void log.push('wiped'));
    dispatch(SessionActions.setAccount(bakery));
    await settle();
    // Filtering the log by these entries and comparing the whole list checks the order and also
    // that each step happened exactly once.
    const steps = ['SESSION_ACCOUNT_SET_SUCCESS', 'RESET_ALL_SYNCS', 'wiped', 'LOAD_ACCOUNT_DETAILS'];
    expect(log.filter((entry) => steps.includes(entry))).toEqual(steps);

    // The same account again finds its own records in place, so the count of wipes must stay at
    // one.
    dispatch(SessionActions.setAccount(bakery));
    await settle();
    expect(resetRecords).toHaveBeenCalledTimes(1);
  });

  // No settle stands between the two, so the second choice arrives while the first is still under
  // way.
  test('twice at once wipes the records once', async () => {
    const { dispatch } = start();
    dispatch(SessionActions.setAccount(bakery));
    dispatch(SessionActions.setAccount(bakery));
    await settle();
    expect(resetRecords).toHaveBeenCalledTimes(1);
  });

  test('leaves everything as it is when the user keeps what was not sent yet', async () => {
    const { dispatch, getState, log } = start();
    // Overrides the default answer from beforeEach: the user declines to replace the records, so
    // neither the wipe nor the change of account may happen.
    jest.mocked(mayReplaceRecords).mockResolvedValue(false);
    dispatch(SessionActions.setAccount(bakery));
    await settle();
    expect(resetRecords).not.toHaveBeenCalled();
    expect(log).not.toContain('SESSION_ACCOUNT_SET_SUCCESS');
    expect(getState().session.isLoggedIn).toBe(false);
  });

  test('signs out when the wipe fails, and the next choice wipes again', async () => {
    const { dispatch, getState, log } = start();
    // Only the first wipe fails. The account must not remain chosen after that, or the second
    // choice would pass for the same account and skip the wipe, leaving the former records in
    // place.
    jest.mocked(resetRecords).mockRejectedValueOnce(new Error('disk full'));
    dispatch(SessionActions.setAccount(bakery));
    await settle();
    expect(getState().session.account).toBeNull();
    expect(log).not.toContain('LOAD_ACCOUNT_DETAILS');

    dispatch(SessionActions.setAccount(bakery));
    await settle();
    expect(resetRecords).toHaveBeenCalledTimes(2);
  });
});

describe('account details', () => {
  const details = { casId: '7', featureFlags: [] as string[], isSpaApp: false };
  // The cast admits null and incomplete answers, which the rows below need.
  const answer = (value: object | null) =>
    jest.mocked(sessionApi.getAccountDetails).mockResolvedValue(value as never);

  // Each row gives the answer, the expected errors and whether the user is turned away. An empty
  // flag list means no access and opens the modal, while null flags mean a faulty answer and only
  // report the error. A missing casId has a text of its own, and isSpaApp makes the flag
  // unnecessary.
  test.each([
    ['without the user’s id', { ...details, casId: null }, ['account details not available'], false],
    ['without app access', details, ['error fetching account details'], true],
    ['without flags', { ...details, featureFlags: null }, ['error fetching account details'], false],
    ['with the access flag', { ...details, featureFlags: ['zelo.vantorelaccess.enabled'] }, null, false],
    ['of an account that needs no flag', { ...details, isSpaApp: true }, null, false],
  ])('%s', async (_name, value, errors, isTurnedAway) => {
    const showHeritageModal = jest.spyOn(NavigationShortcuts, 'showHeritageModal');
    answer(value);
    const { dispatch, getState } = start();
    dispatch(AccountDetailsActions.load());
    await settle();
    expect(getState().accountDetails.errors).toEqual(errors);
    // The details count as loaded exactly when there is no error, so a refused answer must not set
    // isLoaded.
    expect(getState().accountDetails.isLoaded).toBe(errors === null);
    expect(showHeritageModal).toHaveBeenCalledTimes(isTurnedAway ? 1 : 0);
  });
});

test('account details that fail after the sign-out are nobody’s failure', async () => {
  const { dispatch, getState } = start();
  dispatch({ type: SessionActions.LOGIN_SUCCESS, token: 'access' });
  dispatch({ type: SessionActions.ACCOUNT_SET_SUCCESS, account: bakery, isNewAccount: false });
  // The request fails only after 1000 ms, when the sign-out below has long been dispatched. Its
  // error then belongs to a session that is over and must not show up for the next user.
  jest
    .mocked(sessionApi.getAccountDetails)
    .mockImplementation(() => new Promise((_, reject) => setTimeout(() => reject(new Error('late')), 1000)));
  dispatch(AccountDetailsActions.load());
  dispatch(SessionActions.logout());
  await jest.advanceTimersByTimeAsync(1000);
  expect(getState().accountDetails.errors).toBeNull();
});

describe('signing out', () => {
  // Skips the token exchange by dispatching its result. The push token gives the sign-out a device
  // to remove.
  const signIn = ({ dispatch }: ReturnType<typeof start>) => {
    dispatch({ type: SessionActions.LOGIN_SUCCESS, token: 'access' });
    dispatch({ type: 'LOAD_FCM_TOKEN', fcmToken: 'push' });
  };

  test('removes the device with the token that it still has, then forgets everything', async () => {
    const store = start();
    signIn(store);
    let tokenAtRemoval: string | null = null;
    // Records the token at the moment of the call, since the state afterwards holds null in any
    // case. Removing the device needs the access token, so clearing the state first would break
    // it.
    jest.mocked(notificationApi.removeDevice).mockImplementation(async () => {
      tokenAtRemoval = store.getState().session.token;
      return true;
    });
    store.dispatch(SessionActions.logout());
    await settle();
    expect(notificationApi.removeDevice).toHaveBeenCalledWith({ fcm_token: 'push' });
    expect(tokenAtRemoval).toBe('access');
    // The service confirmed the removal, so the push token itself need not be deleted.
    expect(deletePushToken).not.toHaveBeenCalled();
    expect(store.getState().session).toMatchObject({ token: null, fcmToken: null, isLoggedIn: false });
    expect(await readRefreshToken()).toBe('');
    expect(clearCookies).toHaveBeenCalled();
  });

  test('waits only so long for a service that does not answer', async () => {
    const store = start();
    signIn(store);
    // A promise that never settles stands for a silent service. The sign-out gives up after 3000
    // ms: at 2999 the user is still signed in, and one millisecond later no longer.
    jest.mocked(notificationApi.removeDevice).mockReturnValue(new Promise(() => undefined));
    store.dispatch(SessionActions.logout());
    await jest.advanceTimersByTimeAsync(2999);
    expect(store.getState().session.isLoggedIn).toBe(true);
    await jest.advanceTimersByTimeAsync(1);
    expect(store.getState().session.isLoggedIn).toBe(false);
  });

  test('without the service deletes the push token, and the next sign-in removes the device', async () => {
    const store = start();
    signIn(store);
    // The first removal is refused, so the sign-out falls back to deleting the push token, and
    // that fails as well. The return of the network triggers the second deletion, which makes two
    // calls.
    jest.mocked(notificationApi.removeDevice).mockResolvedValueOnce(false).mockResolvedValue(true);
    jest.mocked(notificationApi.registerDevice).mockResolvedValue(true);
    jest.mocked(deletePushToken).mockRejectedValueOnce(new Error('offline'));
    store.dispatch(SessionActions.logout());
    await settle();
    store.dispatch({ type: SessionActions.NETWORK_CONNECTION_CHANGED, isNetworkConnected: true });
    await settle();
    expect(deletePushToken).toHaveBeenCalledTimes(2);

    // The refused removal is made up for with the next user's session. It must name the former
    // token 'push' and not 'new push', and formerPushToken is cleared once that has succeeded.
    store.dispatch({ type: SessionActions.LOGIN_SUCCESS, token: 'next' });
    store.dispatch({ type: 'LOAD_FCM_TOKEN', fcmToken: 'new push' });
    await settle();
    expect(notificationApi.removeDevice).toHaveBeenLastCalledWith({ fcm_token: 'push' });
    expect(store.getState().app.formerPushToken).toBeUndefined();
  });

  test('twice at once does not end the session that follows', async () => {
    const store = start();
    signIn(store);
    // The first removal succeeds and a second would hang. If the second logout started a flow of
    // its own, that flow would reach its limit of 3000 ms and sign out the session begun in
    // between, which is why the clock moves exactly that far.
    jest
      .mocked(notificationApi.removeDevice)
      .mockResolvedValueOnce(true)
      .mockReturnValue(new Promise(() => undefined));
    store.dispatch(SessionActions.logout());
    store.dispatch(SessionActions.logout());
    await settle();
    signIn(store);
    await jest.advanceTimersByTimeAsync(3000);
    expect(store.getState().session.isLoggedIn).toBe(true);
  });

  test('after a refused token leaves the device registered, and happens once', async () => {
    const store = start();
    signIn(store);
    // The argument true marks a token that the service refused. A removal request with that token
    // would be pointless, so none is sent.
    store.dispatch(SessionActions.logout(true));
    await settle();
    expect(notificationApi.removeDevice).not.toHaveBeenCalled();
    expect(store.getState().session.isLoggedIn).toBe(false);

    // By now nobody is signed in and no token is left, so a late second report must not produce
    // another LOGOUT_SUCCESS.
    store.dispatch(SessionActions.logout(true));
    await settle();
    expect(store.log.filter((type) => type === 'SESSION_LOGOUT_SUCCESS')).toHaveLength(1);
  });

  test('after a refused token while nobody is signed in removes both tokens', async () => {
    const store = start();
    await storeRefreshToken('left-over');
    // Stores a token without a LOGIN_SUCCESS, so isLoggedIn stays false. The sign-out must
    // therefore not depend on that flag alone, or both tokens would stay behind.
    store.dispatch({ type: SessionActions.REFRESH_AUTH_TOKENS_SUCCESS, authToken: 'rejected' });
    expect(store.getState().session.token).toBe('rejected');
    store.dispatch(SessionActions.logout(true));
    await settle();
    expect(store.getState().session.token).toBeNull();
    expect(await readRefreshToken()).toBeFalsy();
  });
});

describe('users', () => {
  const maya = { id: '101', email: null, givenName: 'Maya', familyName: null, phone: null, casId: null };

  test('are fetched again once they are older than 15 minutes', async () => {
    jest.mocked(usersApi.listUsers).mockResolvedValue([maya]);
    const { dispatch } = start();
    // Moves the clock, asks for the users and returns the total of requests so far, not those of
    // this step.
    const fetchAfter = async (ms: number) => {
      await jest.advanceTimersByTimeAsync(ms);
      dispatch(UserActions.fetch());
      await settle();
      return jest.mocked(usersApi.listUsers).mock.calls.length;
    };
    expect(await fetchAfter(0)).toBe(1);
    // Exactly 15 minutes, 900,000 ms, is not yet too old, so the total stays at 1. One second more
    // makes 901,000 ms and brings the second request.
    expect(await fetchAfter(15 * 60_000)).toBe(1);
    expect(await fetchAfter(1000)).toBe(2);
  });

  test('a pull to refresh shows for three seconds, and meanwhile no second fetch begins', async () => {
    jest.mocked(usersApi.listUsers).mockResolvedValue([maya]);
    const { dispatch, getState } = start();
    dispatch(UserActions.refresh());
    // Even force must not start a second request while the refresh is running. The answer arrives
    // at once, but refreshing holds until 3000 ms have passed.
    dispatch(UserActions.fetch({ force: true }));
    await jest.advanceTimersByTimeAsync(2999);
    expect(getState().users.refreshing).toBe(true);
    await jest.advanceTimersByTimeAsync(1);
    expect(getState().users).toMatchObject({ refreshing: false, users: [maya] });
    expect(usersApi.listUsers).toHaveBeenCalledTimes(1);
  });

  test('the profile is requested until it is known; a later failure leaves the known one', async () => {
    // This rejection remains the standing answer. The single success set later is used up by one
    // call, after which requests fail again.
    const request = jest.mocked(usersApi.getCurrentlyLoggedInUser).mockRejectedValue(new Error('no field'));
    const { dispatch, getState } = start();
    dispatch(UserActions.fetchCurrent());
    await jest.advanceTimersByTimeAsync(60_000);
    // After a minute of failures one request succeeds. Moving on by 5000 ms must be enough for
    // another attempt, so the pause between attempts may not grow beyond that.
    request.mockResolvedValueOnce(maya as never);
    await jest.advanceTimersByTimeAsync(5000);
    expect(getState().session.currentUser).toEqual(maya);
    // Asks again although the profile is known. This failure adds the error but must leave
    // currentUser as it was.
    dispatch(UserActions.fetchCurrent());
    await settle();
    expect(getState().session).toMatchObject({
      currentUser: maya,
      errors: ['error fetching current user from GraphQL'],
    });
  });
});
