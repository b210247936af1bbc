import { combineReducers, createStore, type UnknownAction } from 'redux';
import type * as TokenEntry from '../src/api/refreshTokenEntry';
import { accountDetailsReducer } from '../src/session/accountDetailsReducer';
import { sessionReducer } from '../src/session/sessionReducer';
import type * as Access from '../src/state/access';
import { startService, type Service, type ServiceOptions } from './index.ts';

/** For unit tests that need the real service. The client's modules find it when they are loaded afterwards. */
export async function startForTests(options: ServiceOptions = {}): Promise<Service> {
  const service = await startService({ port: 0, size: 30, ...options });
  process.env.EXPO_PUBLIC_API_HOST_LOCAL = `localhost:${service.port}`;
  return service;
}

export type TestClient = {
  /** Takes a module of `src` as this client has it, such as "api/VTGraphQL". */
  load: <Module extends object>(path: string) => Module;
  store: Access.StoreAccess;
  dispatched: UnknownAction[];
  openAccount: (legacyId: string) => void;
};

/** A freshly started client, signed in as a sample user. */
export async function signedInClient(
  service: Service,
  email = 'maya@harborbakery.example',
): Promise<TestClient> {
  jest.resetModules();
  const load = <Module extends object>(path: string): Module => jest.requireActual<Module>(`../src/${path}`);
  const dispatched: UnknownAction[] = [];
  const real = createStore(
    combineReducers({ session: sessionReducer, accountDetails: accountDetailsReducer }),
  );
  const dispatch = (action: UnknownAction) => {
    dispatched.push(action);
    return real.dispatch(action);
  };
  const store = { ...real, dispatch } as unknown as Access.StoreAccess;
  load<typeof Access>('state/access').connectStore(store);
  const openAccount = (legacyId: string) =>
    void store.dispatch({ type: 'SESSION_ACCOUNT_SET_SUCCESS', account: { legacyId, name: '', type: '' } });

  const { authToken, refreshToken } = service.tokens.issue(email);
  await load<typeof TokenEntry>('api/refreshTokenEntry').storeRefreshToken(refreshToken);
  store.dispatch({ type: 'BOOTSTRAP', apiEnv: 'local' });
  store.dispatch({ type: 'SESSION_LOGIN_SUCCESS', token: authToken });
  openAccount('harborbakery');
  service.control.clear();
  dispatched.length = 0;
  return { load, store, dispatched, openAccount };
}

const TIMERS = [
  'clearImmediate',
  'clearInterval',
  'clearTimeout',
  'nextTick',
  'performance',
  'queueMicrotask',
  'setImmediate',
  'setInterval',
  'setTimeout',
] as const;

/**
 * Sets the phone's clock ahead, until `jest.useRealTimers()`. The service's `Date` header stays right, unlike the times
 * in the records that it writes.
 */
export const setClockAhead = (ms: number): void =>
  void jest.useFakeTimers({ now: Date.now() + ms, doNotFake: [...TIMERS] });

const TURN_MS = 10;
const QUIET_TURNS = 36;

/**
 * Resolves once no request has reached the service for a while. It counts short turns, since they take longer on a busy
 * machine, as the app does.
 */
export async function untilQuiet({ control }: Service): Promise<void> {
  let seen = -1;
  for (let quiet = 0; quiet < QUIET_TURNS; quiet += 1) {
    if (control.requests.length !== seen) quiet = 0;
    seen = control.requests.length;
    await new Promise((resolve) => setTimeout(resolve, TURN_MS));
  }
}
