import { applyMiddleware, legacy_createStore, type Store } from 'redux';
import { middleware } from '../src/analytics/analyticsMiddleware';
import { ScreenTimer } from '../src/navigation/tracking/Performance';
import localDatabase from '../src/database/localDatabase';
import { RouteNames } from '../src/navigation/routes';
import { connectStore } from '../src/state/access';
import { rootReducer } from '../src/store/rootReducer';

/** Half of these actions are tracked. */
const TYPES = ['LIST_USERS_REMOTE_SUCCESS', 'FETCH_CURRENT_USER_SUCCESS', 'NETWORK_STATUS', 'SNACKBAR_CLEAR'];

function timeEach(count: number, work: (index: number) => void): number {
  const start = performance.now();
  for (let index = 0; index < count; index += 1) work(index);
  return (performance.now() - start) / count;
}

/** Milliseconds per action, with and without analytics. */
export function measureMiddleware(count = 2000): { ours: number; plain: number } {
  const measured = legacy_createStore(rootReducer, applyMiddleware(middleware));
  connectStore(measured);
  const dispatchTo = (store: Store) =>
    timeEach(count, (index) => {
      store.dispatch({ type: TYPES[index % TYPES.length], currentUser: { casId: 'bench' } });
    });
  const plain = legacy_createStore(rootReducer);
  // The first round warms up the engine.
  dispatchTo(plain);
  dispatchTo(measured);
  return { plain: dispatchTo(plain), ours: dispatchTo(measured) };
}

/** Milliseconds that timing adds to a screen's render. Its two events are stored later. */
export async function measureScreenTiming(count = 50): Promise<number> {
  connectStore(legacy_createStore(rootReducer));
  const timer = new ScreenTimer();
  timer.enableReporting();
  const time = timeEach(count, () => {
    timer.markScreenStart(RouteNames.CONTACTS);
    timer.markScreenInitialRender(RouteNames.CONTACTS);
    timer.markScreenInteractiveRender(RouteNames.CONTACTS);
  });
  // Writes are queued: once this one is done, the earlier events are stored.
  await localDatabase.write(async () => undefined, 'measureScreenTiming');
  return time;
}
