import { setTimeout as sleep } from 'node:timers/promises';
import type { Middleware, UnknownAction } from 'redux';
import type { Service } from '../service/index.ts';
import type * as TokenEntry from '../src/api/refreshTokenEntry';
import { initialSession } from '../src/session/sessionState';
import type * as Capabilities from '../src/shell/connectCapabilities';
import type * as Store from '../src/store/configureStore';

interface Options {
  email?: string;
  /** Slices as the phone has them stored. */
  state?: Parameters<typeof Store.configureStore>[0];
}

const POLL_MS = 5;
const ATTEMPTS = 2000;

/**
 * A fresh process of the app without its screens: the real store with all its flows, an empty in-memory database,
 * and a sample user signed in to the local service.
 */
export async function startApp(
  service: Service,
  { email = 'maya@harborbakery.example', state }: Options = {},
) {
  jest.resetModules();
  /** A module of `src` as this process has it, such as "api/VTGraphQL". */
  const load = <Module extends object>(path: string): Module => jest.requireActual<Module>(`../src/${path}`);
  const actions: UnknownAction[] = [];
  const record: Middleware = () => (next) => (action) => {
    actions.push(action as UnknownAction);
    return next(action);
  };

  const { authToken, refreshToken } = service.tokens.issue(email);
  await load<typeof TokenEntry>('api/refreshTokenEntry').storeRefreshToken(refreshToken);
  load<typeof Capabilities>('shell/connectCapabilities').connectCapabilities();
  const account = { legacyId: 'harborbakery', name: 'Harbor Bakery', type: '' };
  const session = {
    ...initialSession,
    account,
    apiEnv: 'local' as const,
    isLoggedIn: true,
    token: authToken,
  };
  const { store } = load<typeof Store>('store/configureStore').configureStore({ session, ...state }, [
    record,
  ]);

  /** Waits until one of these actions has been dispatched, and returns its type. */
  async function until(...types: string[]): Promise<string> {
    for (let attempt = 0; attempt < ATTEMPTS; attempt += 1) {
      const found = actions.find(({ type }) => types.includes(type));
      if (found) return found.type;
      await sleep(POLL_MS);
    }
    throw new Error(`Expected ${types.join(' or ')}, got ${actions.map(({ type }) => type).join(', ')}`);
  }

  // The first start on a new database file resets the sync cursors.
  await until('RESET_TIMELINES_SYNC');
  actions.length = 0;
  service.control.clear();

  return {
    actions,
    dispatch: store.dispatch,
    getState: store.getState,
    load,
    until,
    /** The types of the actions since the last `run`. */
    log: (containing = '') => actions.map(({ type }) => type).filter((type) => type.includes(containing)),
    /** Dispatches an action and waits for one of those that end its flow. */
    run: (action: UnknownAction, ...ends: string[]) => {
      actions.length = 0;
      store.dispatch(action);
      return until(...ends);
    },
    setConnected: (isNetworkConnected: boolean) =>
      store.dispatch({ type: 'NETWORK_CONNECTION_CHANGED', isNetworkConnected }),
  };
}

export type TestApp = Awaited<ReturnType<typeof startApp>>;
