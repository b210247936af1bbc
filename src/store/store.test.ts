import { storage } from '../host/storage';
import { AppActions } from '../state/AppActions';
import { SessionActions } from '../state/SessionActions';
import { configureStore } from './configureStore';

const persisted = async (): Promise<string> => (await storage.getItem('persist:root')) ?? '';

const rehydrated = (store: ReturnType<typeof configureStore>['store']) =>
  new Promise<void>((resolve) => {
    const check = () => store.getState()._persist?.rehydrated && resolve();
    store.subscribe(check);
    check();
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
