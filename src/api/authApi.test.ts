/*
 * Runs sign-in, token renewal and the storage of the refresh token against a test service. Each
 * test starts with a newly signed-in client whose modules are loaded from that client, so they
 * share its store and its secure storage. A renewal has to leave the token in the store and the
 * refresh token in storage matching, and most of the tests disturb it midway: by a lost response,
 * a sign-out, another sign-in or a second caller. The log is captured because failures are
 * reported there and not thrown.
 */
import type { Service } from '../../service/index.ts';
import { signedInClient, startForTests, type TestClient } from '../../service/testClient.ts';
import type * as HostStorage from '../host/secureStorage';
import type * as Auth from './authApi';
import type * as Environments from './environments';
import type * as TokenEntry from './refreshTokenEntry';
import type * as Tokens from './tokens';

let service: Service;
let current: TestClient;
let auth: typeof Auth;
let entry: typeof TokenEntry;
let log: jest.SpyInstance;

/** Fills in the sign-in page and returns the authorization code. */
async function signInOnPage(
  address: string,
  username: string,
  password: string,
): Promise<string | undefined> {
  // The address carries an identifier of the sign-in, which has to be posted back along with the
  // name and password.
  const signIn = new URL(address).searchParams.get('signIn') ?? '';
  const page = await fetch(`${service.url}/sign-in`, {
    method: 'POST',
    body: new URLSearchParams({ signIn, username, password }),
  });
  // The code is cut out of the link to the app that the page contains. Without such a link the
  // result is undefined.
  return /orva:\/\/auth\?code=([\w-]+)/.exec(await page.text())?.[1];
}

beforeAll(async () => {
  service = await startForTests();
});
beforeEach(async () => {
  log = jest.spyOn(console, 'error').mockImplementation(() => undefined);
  current = await signedInClient(service);
  auth = current.load('api/authApi');
  entry = current.load('api/refreshTokenEntry');
});
afterEach(() => jest.restoreAllMocks());
afterAll(() => service.close());

test('a code is worth tokens once, and only with the verifier whose challenge asked for the page', async () => {
  const { getVerifier } = current.load<typeof Environments>('api/environments');
  const verifier = getVerifier();
  // Each call asks for a new page and so gets a new code, always for the challenge of the same
  // verifier.
  const signIn = async () =>
    (await signInOnPage((await auth.getAuthURL(verifier))!, 'Maya@harborbakery.example', 'Fresh-bread-1'))!;
  const code = await signIn();
  expect(await auth.getAuthTokens(code, verifier)).toMatchObject({ authToken: expect.any(String) });
  // The same code and verifier as before: only the repetition makes the service refuse.
  expect(await auth.getAuthTokens(code, verifier)).toBeUndefined();
  // An unused code, but a second call of getVerifier yields another verifier than the one that the
  // page was requested with.
  expect(await auth.getAuthTokens(await signIn(), getVerifier())).toBeUndefined();
});

test('a refresh puts the new tokens in place, and the service refuses the old one once they are used', async () => {
  const old = await entry.readRefreshToken();
  const data = await auth.refreshAuthTokens(old);
  expect(current.store.getState().session.token).toBe(data?.authToken);
  expect(await entry.readRefreshToken()).toBe(data?.refreshToken);
  // As after a lost response.
  const repeated = await auth.refreshAuthTokens(old);
  // The old token still worked for the repetition, because the tokens of the first answer had not
  // been used. Using the refresh token of the repeated answer is what makes the old one invalid,
  // so the order of these calls matters.
  const next = await auth.refreshAuthTokens(repeated!.refreshToken);
  expect(await auth.refreshAuthTokens(old)).toBeUndefined();
  // The refused attempt just before must not have overwritten or removed the valid token.
  expect(await entry.readRefreshToken()).toBe(next?.refreshToken);
});

test.each([
  ['refused', 'a service in order that does not know the token', undefined],
  ['unreachable', 'no connection', { drop: true }],
  ['unreachable', 'an outage', { status: 503 }],
  ['unreachable', 'a gateway that forbids the path', { status: 403 }],
  ['unreachable', 'a gateway that does not know the path', { status: 404 }],
  ['unreachable', 'a network with a page of its own', { notJson: true }],
])('a renewal is %s by %s', async (outcome, _name, fault) => {
  const { renewTokens } = current.load<typeof Tokens>('api/tokens');
  if (fault) service.control.fail({ path: '/access-token', times: 1, ...fault });
  // The token is unknown in each case, so the service would refuse it if the request got through.
  // 'unreachable' can thus come only from the fault, and shows that a disturbed answer is not
  // mistaken for a refusal.
  await entry.storeRefreshToken('unknown');
  expect(await renewTokens()).toBe(outcome);
});

test('callers with the same refresh token share one request', async () => {
  const token = await entry.readRefreshToken();
  const [first, second] = await Promise.all([auth.refreshAuthTokens(token), auth.refreshAuthTokens(token)]);
  expect(first).toBeDefined();
  // The identical object, not just an equal one, since both callers wait for the same request.
  expect(second).toBe(first);
  expect(service.control.requests).toHaveLength(1);
});

test('a request that starts while the new refresh token is being stored does not renew again', async () => {
  const { prepareToken, renewTokens } = current.load<typeof Tokens>('api/tokens');
  const { secureStorage } = current.load<typeof HostStorage>('host/secureStorage');
  const store = secureStorage.setGenericPassword;
  let request: Promise<void> | undefined;
  // Starts a request at the very moment when the new refresh token is about to be written, then
  // lets the real storage go on. The parameter entry hides the module of the same name here.
  jest.spyOn(secureStorage, 'setGenericPassword').mockImplementationOnce((...entry) => {
    request = prepareToken();
    return store(...entry);
  });
  expect(await renewTokens()).toBe('renewed');
  // Awaited before counting, so that a second renewal started by this request would be seen.
  await request;
  expect(service.control.requests).toHaveLength(1);
});

test.each([
  ['a sign-out', ['SESSION_LOGOUT_SUCCESS']],
  ['a sign-out and the next sign-in', ['SESSION_LOGOUT_SUCCESS', 'SESSION_LOGIN_SUCCESS']],
  ['a sign-in without a sign-out', ['SESSION_LOGIN_SUCCESS']],
  ['a sign-in that still stores its token', ['FETCH_AUTH_TOKENS_PENDING']],
])('a refresh overtaken by %s leaves nothing behind', async (_name, actions) => {
  // Holds the answer back long enough for the actions and the next user's token to be in place
  // before it arrives.
  service.control.fail({ path: '/access-token', delayMs: 100 });
  const late = auth.refreshAuthTokens(await entry.readRefreshToken());
  actions.forEach((type) => current.store.dispatch({ type, token: 'next' }));
  await entry.storeRefreshToken('of the next user');
  expect(await late).toBeUndefined();
  // Exactly the actions dispatched by the test: the late answer added none of its own.
  expect(current.dispatched.map(({ type }) => type)).toEqual(actions);
  expect(await entry.readRefreshToken()).toBe('of the next user');
});

test('a renewal that a sign-out overtakes while it reads the refresh token leaves nothing behind', async () => {
  const { renewTokens } = current.load<typeof Tokens>('api/tokens');
  const late = renewTokens();
  // Dispatched right after the call, without awaiting it, so the renewal is still busy reading
  // when the session ends.
  current.store.dispatch({ type: 'SESSION_LOGOUT_SUCCESS' });
  await entry.clearRefreshToken();
  await late;
  // An empty string means that no refresh token is stored. A late write would show up in one of
  // the two values.
  expect([current.store.getState().session.token, await entry.readRefreshToken()]).toEqual([null, '']);
});

test.each([
  ['no connection', { drop: true }],
  ['a page that is not JSON', { notJson: true }],
])('with %s nothing changes, and the log tells no secret', async (_name, fault) => {
  service.control.fail(fault);
  const token = await entry.readRefreshToken();
  expect(await auth.refreshAuthTokens(token)).toBeUndefined();
  expect(await auth.getAuthTokens('secret-code', 'secret-verifier')).toBeUndefined();
  expect(await auth.getAuthURL('secret-verifier')).toBeUndefined();
  // Three requests fail, but the loss of the connection is announced once.
  expect(current.dispatched).toEqual([{ type: 'NETWORK_CONNECTION_CHANGED', isNetworkConnected: false }]);
  expect(await entry.readRefreshToken()).toBe(token);
  expect(log).toHaveBeenCalledTimes(3);
  // Covers the code and the verifier, which both begin with 'secret', as well as the actual
  // refresh token.
  expect(JSON.stringify(log.mock.calls)).not.toMatch(new RegExp(`secret|${token}`));
});

test.each([
  [2, true],
  [3, false],
])('secure storage that fails %i times in a row is read: %s', async (failures, isRead) => {
  const { secureStorage } = current.load<typeof HostStorage>('host/secureStorage');
  const read = jest.spyOn(secureStorage, 'getGenericPassword');
  // Each rejection is used up by one attempt, after which the real storage answers. With 2
  // failures the third attempt succeeds; with 3 the reading gives up and rejects.
  for (let failure = 0; failure < failures; failure += 1) read.mockRejectedValueOnce(new Error('busy'));
  const isFulfilled = await entry.readRefreshToken().then(Boolean, () => false);
  expect(isFulfilled).toBe(isRead);
});
