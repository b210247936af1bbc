/*
 * Runs the GraphQL client against a test service and judges it mainly by the requests that the
 * service recorded and the actions that reached the store. Each test signs in a client of its own,
 * while the service is shared. The clock is mocked and moves only when a test changes now, so the
 * age of a token is exact, whereas timers and delayed responses still run in real time. The first
 * request of a fresh client renews the token, which is why many tests send a query first, to get
 * that renewal out of the way.
 */
import { gql } from '@apollo/client';
import type { Service } from '../../service/index.ts';
import { signedInClient, startForTests, type TestClient } from '../../service/testClient.ts';
import type * as Client from './VTGraphQL';

const accounts = gql`
  {
    accountList {
      accounts {
        legacyId
      }
    }
  }
`;
const users = gql`
  {
    userList {
      users {
        id
      }
    }
  }
`;
const details = gql`
  {
    accountDetails {
      casId
    }
  }
`;
const saveProfile = gql`
  mutation {
    updateUserProfile(userProfile: { title: "Baker" })
  }
`;

let service: Service;
let current: TestClient;
let now: number;

/**
 * Also replaces current, which seen from the store's side belongs to the latest client. The counts
 * of requests rely on a sign-in leaving none from the test before.
 */
async function signedIn() {
  current = await signedInClient(service);
  return current.load<typeof Client>('api/VTGraphQL').VTGraphQL;
}

const seen = (path: string) => service.control.requests.filter((request) => request.path === path);
/** Of each request. */
const countOperations = () =>
  seen('/graphql').map(({ body }) => ([JSON.parse(body)].flat() as unknown[]).length);
/**
 * SESSION_LOGOUT is the request to sign out that the client makes by itself. The signOut helper
 * below dispatches SESSION_LOGOUT_SUCCESS, which is not counted here.
 */
const signOuts = () => current.dispatched.filter(({ type }) => type === 'SESSION_LOGOUT');

beforeAll(async () => {
  service = await startForTests();
});
beforeEach(() => {
  now = Date.now();
  // Reads the variable at each call, so a test can let time pass by adding to now.
  jest.spyOn(Date, 'now').mockImplementation(() => now);
  jest.spyOn(console, 'error').mockImplementation(() => undefined);
});
afterEach(() => jest.restoreAllMocks());
afterAll(() => service.close());

test('requests that start together share one token refresh and go out with the new token', async () => {
  const client = await signedIn();
  const before = current.store.getState().session.token;
  await Promise.all([client.query({ query: accounts }), client.query({ query: users })]);
  expect(seen('/access-token')).toHaveLength(1);
  const { token } = current.store.getState().session;
  // A single authorization in the list shows two things: both queries went out in one batch, and
  // that batch waited for the new token.
  expect(token).not.toBe(before);
  // One batch for both.
  expect(seen('/graphql').map(({ headers }) => headers.authorization)).toEqual([`Bearer ${token}`]);
});

test.each([
  ['that succeeds', {}],
  ['that fails', { path: '/access-token', status: 500 }],
])('a refresh %s is followed by none for 300000 ms', async (_name, fault) => {
  const client = await signedIn();
  service.control.fail(fault);
  const refreshesAfter = async (passed: number) => {
    now += passed;
    await client.query({ query: accounts, fetchPolicy: 'network-only' });
    return seen('/access-token').length;
  };
  // The first request renews, a second one 299999 ms later doesn't, and one more millisecond
  // completes the 300000. The same numbers hold when the renewal fails, so a failing service isn't
  // asked again with each request.
  expect([await refreshesAfter(0), await refreshesAfter(299_999), await refreshesAfter(1)]).toEqual([
    1, 1, 2,
  ]);
});

test('a start without connection does not leave requests unsigned once it is back', async () => {
  const client = await signedIn();
  // Leaves the session without a token, as if none had been fetched yet.
  current.store.dispatch({ type: 'FETCH_AUTH_TOKENS_SUCCESS', authToken: null });
  service.control.fail({ drop: true, times: 1 });
  await expect(client.query({ query: accounts })).rejects.toThrow();
  // The clock has not moved since the lost request, so this query can't rely on the 300000 ms
  // having passed. It must obtain a token all the same.
  await expect(client.query({ query: accounts })).resolves.toMatchObject({ data: { accountList: {} } });
  expect(signOuts()).toEqual([]);
});

test('another account has its own headers and its own cache', async () => {
  const client = await signedIn();
  await client.query({ query: details });
  current.openAccount('harborcatering');
  await client.query({ query: details });
  // Two entries also show that the second query was not answered from the cache of the first
  // account. The service records header names in lower case.
  expect(seen('/graphql').map(({ headers }) => headers['x-vt-app-name'])).toEqual([
    'harborbakery',
    'harborcatering',
  ]);
});

const signOut = () => current.store.dispatch({ type: 'SESSION_LOGOUT_SUCCESS' });
const openCatering = () => current.openAccount('harborcatering');
const listUsers = (client: typeof Client.VTGraphQL) => client.query({ query: users });
const save = (client: typeof Client.VTGraphQL) => client.mutate({ mutation: saveProfile });

// A mutation still succeeds after a sign-out, as long as the device holds the account's records.
test.each([
  ['a query', 'a sign-out', listUsers, signOut, false],
  ['a query', 'a change of account', listUsers, openCatering, false],
  ['a mutation', 'a sign-out', save, signOut, true],
  ['a mutation', 'a change of account', save, openCatering, false],
])('the response to %s that comes after %s', async (_request, _change, ask, change, counts) => {
  const client = await signedIn();
  // Renews the token beforehand, so that the delay below holds up the response to the tested
  // request and not its preparation.
  await client.query({ query: accounts });
  service.control.fail({ path: '/graphql', delayMs: 200 });
  const late = ask(client);
  // After 100 ms the request has been sent, but its response is held back for 200 ms, so the
  // session changes in between.
  setTimeout(change, 100);
  // Queries check the owner of the session after the response, mutations only the owner of the
  // records. A sign-out alone therefore doesn't reject a mutation, but another account does.
  if (counts) await expect(late).resolves.toMatchObject({ data: { updateUserProfile: true } });
  else await expect(late).rejects.toThrow('former session');
});

test.each([
  ['after a sign-out', signOut],
  ['for another account', openCatering],
])('what waits for a token is not sent %s', async (_name, change) => {
  const client = await signedIn();
  // No query comes first here, so the mutation itself has to wait for the renewal. The session
  // changes during that wait, and the check after it rejects before anything reaches /graphql.
  service.control.fail({ path: '/access-token', delayMs: 200 });
  const waiting = save(client);
  setTimeout(change, 100);
  await expect(waiting).rejects.toThrow('former session');
  expect(seen('/graphql')).toEqual([]);
});

test('a field that failed is asked for again', async () => {
  const client = await signedIn();
  current.openAccount('oldmill');
  expect(await client.query({ query: details })).toMatchObject({ data: { accountDetails: null } });
  // Gives the user access to the account, so the field can now be resolved. Neither query demands
  // the network, so a null cached from the first one would be returned again and fail the test.
  service.state.users.find(({ givenName }) => givenName === 'Maya')!.accounts.push('oldmill');
  expect(await client.query({ query: details })).toMatchObject({
    data: { accountDetails: { casId: expect.any(String) } },
  });
});

test('an important query does not wait for the batch of the others', async () => {
  const client = await signedIn();
  await client.query({ query: accounts });
  // Forgets the warm-up query, which would otherwise add a count of its own.
  service.control.clear();
  await Promise.all([
    client.query({ query: users }),
    client.query({ query: details }),
    client.query({ query: accounts, fetchPolicy: 'network-only', context: { important: true } }),
  ]);
  // The two ordinary queries share a batch of 2, and the important one goes alone. The counts are
  // sorted because either request may arrive first.
  expect(countOperations().sort()).toEqual([1, 2]);
});

test('an operation is not refused with the others of its batch', async () => {
  const client = await signedIn();
  await client.query({ query: accounts });
  service.control.clear();
  // The fault has no limit, so it hits each request that contains the mutation, both the batch and
  // the mutation on its own.
  service.control.fail({ contains: 'updateUserProfile', status: 400 });
  const [refused, others] = await Promise.allSettled([save(client), listUsers(client)]);
  expect(refused).toMatchObject({ reason: { networkError: { statusCode: 400 } } });
  expect(others).toMatchObject({ value: { data: { userList: {} } } });
  // The batch of 2 is refused as a whole, then each operation is sent again by itself. The query
  // succeeds that way, and only the mutation keeps its 400.
  expect(countOperations().sort()).toEqual([1, 1, 2]);
});

test('a mutation makes the next query ask the service again', async () => {
  const client = await signedIn();
  const asked = async () => {
    await client.query({ query: users });
    return seen('/graphql').length;
  };
  expect([await asked(), await asked()]).toEqual([1, 1]);
  await client.mutate({ mutation: saveProfile });
  // The repeated query was answered from the cache and left the count at 1. The mutation is the
  // second request, and since it resets the cache, the query after it becomes the third.
  expect(await asked()).toBe(3);
});

test.each([
  [429, 0],
  [401, 1],
])(
  'a GraphQL error with status %i resolves without data and signs out %i times',
  async (errorStatus, times) => {
    const client = await signedIn();
    service.control.fail({ errorStatus });
    const result = await client.mutate({ mutation: saveProfile });
    // The error is not thrown: the caller recognizes it by the presence of statusCode. Only a 401
    // also asks for a sign-out.
    expect(result).toEqual({ data: null, statusCode: errorStatus });
    expect(signOuts()).toHaveLength(times);
  },
);

test.each([
  ['an error of the service', { status: 503 }, 503],
  ['a page of a gateway', { status: 502, notJson: true }, 502],
  ['a page in place of the response', { notJson: true }, 200],
  ['no connection', { drop: true }, undefined],
])('%s rejects with its status, and without the response', async (_name, fault, statusCode) => {
  const client = await signedIn();
  service.control.fail({ path: '/graphql', ...fault });
  const failure: unknown = await client.query({ query: accounts }).catch((error: unknown) => error);
  expect(failure).toMatchObject({ networkError: { statusCode } });
  // The error may be logged or kept, so neither the text of the page nor the response object may
  // hang on it.
  expect(JSON.stringify(failure)).not.toMatch(/Welcome|doctype|"response"/);
  expect(signOuts()).toEqual([]);
});

test('a 401 signs out, unless another token has taken the place of the refused one', async () => {
  const client = await signedIn();
  await client.query({ query: accounts });
  service.control.fail({ path: '/graphql', delayMs: 200, status: 401, times: 1 });
  const late = client.query({ query: users });
  // Puts another token in place after the request was sent and before its 401 arrives. That
  // refusal concerns the former token and must not end the new session.
  setTimeout(
    () => current.store.dispatch({ type: 'SESSION_LOGIN_SUCCESS', token: 'of the next session' }),
    100,
  );
  await expect(late).rejects.toMatchObject({ networkError: { statusCode: 401 } });
  expect(signOuts()).toEqual([]);

  // The fault was used up by the first request. This 401 is the service's own answer to a token
  // that it never issued, and that token is still the current one.
  await expect(client.query({ query: users })).rejects.toMatchObject({ networkError: { statusCode: 401 } });
  expect(signOuts()).toEqual([{ type: 'SESSION_LOGOUT', skipRemoveDevice: true }]);
});

const expireToken = () => service.tokens.expireAccessTokens();

test.each([
  ['its renewal was lost', 0, { drop: true }],
  ['the clock was set back', -86_400_000, {}],
])('a request is answered although the token has expired and %s', async (_name, passed, fault) => {
  const client = await signedIn();
  await client.query({ query: accounts });
  expireToken();
  // A passed of 0 selects 300000 ms, which makes a renewal due, and the fault then drops it. The
  // other case sets the clock back by a day, so the age of the token no longer shows that it has
  // to be renewed. Both depend on the 401 to bring about a renewal.
  now += passed || 300_000;
  service.control.clear();
  service.control.fail({ path: '/access-token', times: 1, ...fault });
  await expect(client.query({ query: users })).resolves.toMatchObject({ data: { userList: {} } });
  expect(signOuts()).toEqual([]);
});

test('an expired token signs out only once the service has refused to renew it', async () => {
  const client = await signedIn();
  await client.query({ query: accounts });
  expireToken();
  now += 300_000;
  // Without a limit each attempt to renew is lost, so the query fails with its 401. That doesn't
  // prove that the session is over, and the user stays signed in.
  service.control.fail({ path: '/access-token', drop: true });
  await expect(client.query({ query: users })).rejects.toMatchObject({ networkError: { statusCode: 401 } });
  expect(signOuts()).toEqual([]);

  service.control.clear();
  // Now the service can be reached and refuses the renewal itself, which is the case that does
  // sign out.
  service.tokens.expireRefreshTokens();
  await expect(client.query({ query: users })).rejects.toMatchObject({ networkError: { statusCode: 401 } });
  expect(signOuts()).toHaveLength(1);
});

test('a subscription brings what others write, until the client is closed', async () => {
  const client = await signedIn();
  const contacts = await client.subscribe({
    query: gql`
      subscription {
        contactUpdated {
          givenName
        }
      }
    `,
  });
  // Replaced as soon as the promise below is created. It lets the end of the subscription be
  // awaited after the client was closed.
  let end = () => {};
  const ended = new Promise<void>((resolve) => (end = resolve));
  const written = new Promise((resolve, reject) =>
    contacts.subscribe({ next: resolve, error: reject, complete: end }),
  );
  const { writes } = service.state.accounts.get('harborbakery')!;
  // The connection is opened only with the subscription and takes a while. A contact written
  // before the service listens would never be reported, and the test would wait for it in vain.
  while (writes.listenerCount('contact') === 0) await new Promise((resolve) => setTimeout(resolve, 10));
  await client.mutate({
    mutation: gql`
      mutation {
        updateOrCreateContactV2(contact: { givenName: "Ada" }) {
          id
        }
      }
    `,
  });
  expect(await written).toMatchObject({ data: { contactUpdated: { givenName: 'Ada' } } });
  client.close();
  // Resolves only if closing completes the subscription; otherwise the test runs into its time
  // limit.
  await ended;
});
