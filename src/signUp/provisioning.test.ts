import { applyMiddleware, combineReducers, legacy_createStore as createStore } from 'redux';
import createSagaMiddleware from 'redux-saga';
import { put, takeEvery } from 'redux-saga/effects';
import { readRefreshToken, storeRefreshToken } from '../api/refreshTokenEntry';
import { showAlert } from '../host/alert';
import { sessionReducer } from '../session/sessionReducer';
import { connectStore, type StoreAccess } from '../state/access';
import { appReducer } from '../state/appReducer';
import { SessionActions } from '../state/SessionActions';
import { appProvisioningActions as actions } from './appProvisioningActions';
import { provisioningSaga } from './provisioningSaga';

jest.mock('../host/alert');
jest.mock('../navigation/NavigationService');
jest.mock('../notifications/NotificationService', () => ({
  NotificationService: { getFcmToken: async () => '' },
}));

const signUp = {
  carrier: null,
  email: 'a@b.example',
  firstName: 'A',
  lastName: 'B',
  password: 'Secret-1',
  edition: '1',
  talon: 't',
};
const push = (eventType = 'provisioningAppCreated') =>
  actions.handleProvisioning({ eventType, appId: 'new', jwt: 'pushed' });
const settle = () => new Promise((resolve) => setTimeout(resolve, 20));

/** Starts a sign-up whose response the test gives later. */
async function start() {
  const sagas = createSagaMiddleware();
  const store = createStore(
    combineReducers({ app: appReducer, session: sessionReducer }),
    applyMiddleware(sagas),
  );
  connectStore(store as unknown as StoreAccess);
  sagas.run(provisioningSaga);
  sagas.run(function* () {
    yield takeEvery(
      SessionActions.SET_ACCOUNT,
      function* ({ account }: ReturnType<typeof SessionActions.setAccount>) {
        yield put({ type: SessionActions.ACCOUNT_SET_SUCCESS, account });
      },
    );
  });
  let answer: (response: unknown) => void = () => {};
  jest
    .spyOn(globalThis, 'fetch')
    .mockReturnValue(new Promise<unknown>((resolve) => (answer = resolve)) as Promise<Response>);
  store.dispatch(actions.provision(signUp));
  await settle();
  const respond = (status: number, body: string) => {
    answer({ status, headers: new Headers(), text: async () => body });
    return settle();
  };
  return { store, respond };
}

beforeEach(() => {
  jest.mocked(showAlert).mockClear();
});

test.each([
  [200, '{"data":{"error":"userAlreadyExists"}}', 'Account already exists'],
  [200, '{"data":{"appId":"new","jwt":"j"}}', 'No accounts can be created'],
  [200, '<html>', 'No accounts can be created'],
  [409, 'failedToCreateUser', 'Invalid email'],
  [500, 'userAlreadyExists', 'No accounts can be created'],
])('the response %s %s is reported', async (status, body, message) => {
  const { store, respond } = await start();
  await respond(status, body);
  expect(showAlert).toHaveBeenCalledWith('Account not created', expect.stringContaining(message));
  expect(store.getState().session.isLoggedIn).toBe(false);
});

test('a push that follows the response changes nothing', async () => {
  const { store, respond } = await start();
  await respond(200, '{"data":{"appID":"new","jwt":"answered"}}');
  store.dispatch({ type: 'APP_UPDATE_ONBOARDING_MILESTONE', onboardingMilestone: 'isOBLSetUp' });
  store.dispatch(push());
  expect(store.getState()).toMatchObject({
    app: { isProvisioned: true, isProvisioning: false, onboardingMilestone: 'isOBLSetUp' },
    session: { token: 'answered' },
  });
});

test('a push finishes the sign-up, and a response that fails afterwards is ignored', async () => {
  const { store, respond } = await start();
  store.dispatch(push('provisioningUserCreated'));
  expect(store.getState().session.isLoggedIn).toBe(false);
  store.dispatch(push());
  await respond(500, '');
  expect(store.getState().session).toMatchObject({ token: 'pushed', account: { legacyId: 'new' } });
  expect(showAlert).not.toHaveBeenCalled();
});

test('a push after a sign-out signs nobody in', async () => {
  const { store, respond } = await start();
  await respond(500, '');
  store.dispatch(SessionActions.logout());
  store.dispatch(push());
  expect(store.getState().session.isLoggedIn).toBe(false);
  expect(store.getState().app.provisioning).toEqual({});
});

test("a former user's refresh token does not outlive the sign-up", async () => {
  await storeRefreshToken('former');
  const { store, respond } = await start();
  await respond(200, '{"data":{"appID":"new","jwt":"answered"}}');
  expect([store.getState().session.token, await readRefreshToken()]).toEqual(['answered', '']);
});
