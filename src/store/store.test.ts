/*
 * Tests the store as a whole, with its real reducers, flows and storage module. The cases cover
 * three things: what opening an account clears, what a restart restores, and how damaged or
 * formerly written entries are read. A restart is played by creating a second store on the same
 * storage. Tests that depend on stored state first wait for rehydration, and they flush the
 * persistor before they look at the storage.
 */
import { storage } from '../host/storage';
import { LocaleActions } from '../locales/LocaleActions';
import { InvoiceActions } from '../money/InvoiceActions';
import { AppActions } from '../state/AppActions';
import { SessionActions } from '../state/SessionActions';
import { configureStore } from './configureStore';
import { storedSlices } from './storedFields';

// configureStore starts the root flows, and with this mock their calls to the session API send
// nothing.
jest.mock('../session/sessionApi');
jest.mock('../utils/logError');

/**
 * Reads the entries directly, past the store. A missing entry adds only an empty text to the
 * joined result.
 */
const persisted = async (...slices: string[]): Promise<string> =>
  (await Promise.all(slices.map((name) => storage.getItem(`persist:root:${name}`)))).join();

const rehydrated = (store: ReturnType<typeof configureStore>['store']) =>
  new Promise<void>((resolve) => {
    // Runs on each state change and once right away, in case the store was rehydrated before the
    // subscription. Resolving again has no effect.
    const check = () => store.getState()._persist?.rehydrated && resolve();
    store.subscribe(check);
    check();
  });

// The last column is the contact cursor expected afterwards: the same account keeps it, another
// one starts without it.
test.each([
  ['the same account', false, '2030-01-01T00:00:00.000Z'],
  ['another account', true, undefined],
])('opening %s leaves nothing of the former session but its own cursors', (_name, isNewAccount, cursor) => {
  const { store, persistor } = configureStore();
  // Nothing is written for later tests. The test also never awaits, so the asynchronous
  // rehydration can't change the state midway.
  persistor.pause();
  const actions = [
    { type: 'LIST_USERS_REMOTE_SUCCESS', users: [{ givenName: 'former' }] },
    { type: 'LIST_COMPANIES_REMOTE_SUCCESS', companies: [{ companyName: 'former' }] },
    { type: 'UPDATE_CONTACT_QUERY', contactQuery: 'former' },
    { type: 'PHONE_ACCOUNT_LOAD_SUCCESS', phoneAccount: { vanityName: 'former' } },
    { type: 'UPDATE_CONTACT_PAGINATION', pagination: { startedAt: '2030-01-01T00:00:00.000Z' } },
    { type: 'FETCH_CONTACTS_REMOTE_SUCCESS' },
    { type: InvoiceActions.UPDATE_PENDING },
  ];
  const countTraces = () => JSON.stringify(store.getState()).match(/former/g)?.length ?? 0;
  actions.forEach((action) => store.dispatch(action));
  // One trace each from the user, the company, the contact query and the phone account. Without
  // this check, the zero below could also mean that the actions never reached the state.
  expect(countTraces()).toBe(4);

  // No sign-out comes first when the session expired while the app was closed.
  store.dispatch(SessionActions.loginSuccess('token'));
  store.dispatch({ type: SessionActions.ACCOUNT_SET_SUCCESS, account: { legacyId: 'next' }, isNewAccount });
  const { contacts, invoices } = store.getState();
  expect(countTraces()).toBe(0);
  // The update was left pending above. The invoices reducer is restarted from an undefined state,
  // so the flag doesn't stay on.
  expect(invoices.updateInvoicesLoading).toBe(false);
  expect(contacts.sync.lastUpdated).toBe(cursor);
});

test('a restart brings back what was done, but neither tokens nor what only holds for one run', async () => {
  const first = configureStore();
  // redux-persist writes nothing before rehydration, so the actions have to come after it.
  await rehydrated(first.store);
  first.store.dispatch({
    type: SessionActions.REFRESH_AUTH_TOKENS_SUCCESS,
    authToken: 'secret-access-token',
    authTokenExpiration: '2030-01-01T00:00:00Z',
  });
  first.store.dispatch({
    type: 'APP_PROVISIONING_EVENT',
    provisioning: { appId: 'app-1', jwt: 'secret-jwt' },
  });
  first.store.dispatch(AppActions.setLoaded(true));
  first.store.dispatch(AppActions.updateProfileType('business'));
  first.store.dispatch({ type: 'LIST_ACCOUNTS_SUCCESS', entities: [{ legacyId: '1' }] });
  first.store.dispatch(LocaleActions.listCountriesSuccess([{ label: 'Canada', value: 'CA' }]));
  await first.persistor.flush();
  // Keeps the first store from writing while the second one uses the same storage.
  first.persistor.pause();
  const stored = await persisted('app', 'session');
  expect(stored).toMatch(/business/);
  // Both the access token and the jwt contain this word, so one check covers them.
  expect(stored).not.toMatch(/secret/);

  // Reading also resets the record of last written slices in sliceStorage, as a new process would.
  const { store } = configureStore();
  await rehydrated(store);
  const { app, accounts, locales, session } = store.getState();
  expect(session).toMatchObject({ token: null, tokenExpiration: '2030-01-01T00:00:00Z' });
  expect(app).toMatchObject({ isLoaded: false, profileType: 'business' });
  expect(app.provisioning.jwt).toBeUndefined();
  expect(accounts.entities).toEqual([]);
  // Only the lists are stored. The loaded flag is back at its initial value.
  expect(locales).toMatchObject({ countries: [{ value: 'CA' }], countriesLoaded: false });
});

const session = { account: { legacyId: 'bakery' }, beacons: { snap: true }, isLoggedIn: true };

const noSync = { lastUpdated: null, elements: {} };

// In the second row the check descends into sync: lastUpdated is initially null and accepts the
// text, while elements is initially a record and replaces the null. In the last row parsing fails,
// so the slice counts as empty.
test.each([
  ['a null for a record', 'timelines', '{"sync":null}', { sync: noSync }],
  [
    'a null within a record',
    'timelines',
    '{"sync":{"lastUpdated":"2030-01-01","elements":null}}',
    { sync: { ...noSync, lastUpdated: '2030-01-01' } },
  ],
  ['a text for a list', 'logger', '{"logs":"none"}', { logs: [] }],
  ['a list for the whole slice', 'trustedProducts', '[1]', { hasSubmittedForm: false }],
  ['half a text', 'conversationScreens', '{"+15035550100":{"mess', {}],
] as const)('%s takes its initial value, and the other slices stay', async (_name, slice, text, expected) => {
  await storage.setItems([
    ['persist:root:session', JSON.stringify(session)],
    [`persist:root:${slice}`, text],
  ]);
  const { store } = configureStore();
  await rehydrated(store);
  expect(store.getState()).toMatchObject({ session, [slice]: expected });
});

test('the one text of the former versions is read, and then replaced', async () => {
  const accountDetails = { details: { appName: 'bakery' }, featureFlags: ['flag'] };
  // A slice's own entry takes precedence over the former text, so entries left by earlier tests
  // would hide it.
  await Promise.all(storedSlices.map((name) => storage.removeItem(`persist:root:${name}`)));
  // The broken app text must not affect its neighbours.
  const slices = { session, accountDetails, app: '{', _persist: { version: -1, rehydrated: true } };
  // The former format nests texts: each slice is serialized alone, then the whole record again.
  const texts = Object.entries(slices).map(([name, slice]) => [
    name,
    typeof slice === 'string' ? slice : JSON.stringify(slice),
  ]);
  await storage.setItem('persist:root', JSON.stringify(Object.fromEntries(texts)));
  const { persistor, store } = configureStore();
  await rehydrated(store);
  expect(store.getState()).toMatchObject({ accountDetails, session });
  await persistor.flush();
  // The first write after a read removes the former key, once the separate entries are stored.
  expect(await storage.getItem('persist:root')).toBeNull();
  expect(await persisted('accountDetails')).toMatch('bakery');
});
