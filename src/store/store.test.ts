import { storage } from '../host/storage';
import { InvoiceActions } from '../money/InvoiceActions';
import { AppActions } from '../state/AppActions';
import { SessionActions } from '../state/SessionActions';
import { configureStore } from './configureStore';

jest.mock('../session/sessionApi');
jest.mock('../utils/logError');

const persisted = async (): Promise<string> => (await storage.getItem('persist:root')) ?? '';

const rehydrated = (store: ReturnType<typeof configureStore>['store']) =>
  new Promise<void>((resolve) => {
    const check = () => store.getState()._persist?.rehydrated && resolve();
    store.subscribe(check);
    check();
  });

test.each([
  ['the same account', false, '2030-01-01T00:00:00.000Z'],
  ['another account', true, undefined],
])('opening %s leaves nothing of the former session but its own cursors', (_name, isNewAccount, cursor) => {
  const { store, persistor } = configureStore();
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
  expect(countTraces()).toBe(4);

  // No sign-out comes first when the session expired while the app was closed.
  store.dispatch(SessionActions.loginSuccess('token'));
  store.dispatch({ type: SessionActions.ACCOUNT_SET_SUCCESS, account: { legacyId: 'next' }, isNewAccount });
  const { contacts, invoices } = store.getState();
  expect(countTraces()).toBe(0);
  expect(invoices.updateInvoicesLoading).toBe(false);
  expect(contacts.sync.lastUpdated).toBe(cursor);
});

test('a restart brings back what was done, but neither tokens nor what only holds for one run', async () => {
  const first = configureStore();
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
  await first.persistor.flush();
  first.persistor.pause();
  expect(await persisted()).not.toMatch(/secret/);

  const { store } = configureStore();
  await rehydrated(store);
  const { app, accounts, session } = store.getState();
  expect(session).toMatchObject({ token: null, tokenExpiration: '2030-01-01T00:00:00Z' });
  expect(app).toMatchObject({ isLoaded: false, profileType: 'business' });
  expect(app.provisioning.jwt).toBeUndefined();
  expect(accounts.entities).toEqual([]);
});
