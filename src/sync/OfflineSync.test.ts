/*
 * Runs `NetworkListener` and `OfflineSync` together over the real session reducer, with a mocked
 * network module and fake timers. The tests play the device through `report`, then read which
 * pushes followed or what the session holds. Both registered syncers throw after they have noted
 * their name, so the expected pushes also show that a failure ends nothing.
 */
import { combineReducers, legacy_createStore as createStore } from 'redux';
import { Analytics } from '../analytics/Analytics';
import * as network from '../host/network';
import { sessionReducer } from '../session/sessionReducer';
import { connectStore, getState, type RootState } from '../state/access';
import { registerLocalDataSyncer } from './localDataSyncers';
import { NetworkListener } from './NetworkListener';
import { OfflineSync } from './OfflineSync';

jest.mock('../host/network');

const pushes: string[] = [];
let report: (state: network.NetworkState) => void;
let listener: NetworkListener;

/**
 * One instance serves both tests, so `afterEach` must stop it to release its timers and its
 * subscription.
 */
const offline = new OfflineSync();
/**
 * Empties the shared array first, so that the result holds just the pushes of this span. With an
 * interval of 300 seconds, 900 seconds would bring three rounds and 300 bring one.
 */
const pushesAfter = (seconds: number) => {
  pushes.length = 0;
  jest.advanceTimersByTime(seconds * 1_000);
  return pushes;
};

beforeEach(async () => {
  jest.useFakeTimers();
  const store = createStore(combineReducers({ session: sessionReducer }));
  connectStore({ ...store, getState: () => store.getState() as RootState });
  jest.mocked(network.getNetworkState).mockResolvedValue({ isConnected: false });
  jest.mocked(network.onNetworkChange).mockImplementation((handler) => {
    report = handler;
    return () => undefined;
  });
  for (const name of ['contacts', 'tasks'] as const) {
    registerLocalDataSyncer(name, {
      intervals: { syncInterval: 300_000 },
      syncLocalData: async () => {
        pushes.push(name);
        throw new Error('no route');
      },
    });
  }
  jest.spyOn(console, 'error').mockImplementation();
  listener = new NetworkListener();
  listener.start();
  // Lets the listener handle its initial read before `offline` starts, so that the session already
  // says "not connected".
  await Promise.resolve();
  offline.start();
  pushes.length = 0;
});

afterEach(() => {
  offline.stop();
  jest.useRealTimers();
  jest.restoreAllMocks();
});

test('pushes when the network comes, then at intervals, also after failures, and with one timer after each return', () => {
  expect(pushesAfter(900)).toEqual([]);
  report({ isConnected: true });
  report({ isConnected: true });
  // A report reaches the syncers synchronously, so there is nothing to await. The repeated report
  // adds no second pair.
  expect(pushes).toEqual(['contacts', 'tasks']);
  report({ isConnected: false });
  expect(pushesAfter(900)).toEqual([]);
  report({ isConnected: true });
  expect(pushes).toEqual(['contacts', 'tasks']);
  // A single pair shows that the timers of the first connection were cleared. Had they survived,
  // they would add another pair within this interval.
  expect(pushesAfter(300)).toEqual(['contacts', 'tasks']);
  offline.stop();
  expect(pushesAfter(900)).toEqual([]);
});

test('a state that the device does not know is kept as it is and counts as not connected', () => {
  const events = jest.spyOn(Analytics, 'trackDev');
  report({ isConnected: null });
  report({ isConnected: false });
  report({ isConnected: true });
  report({ isConnected: null });
  expect(getState().session.isNetworkConnected).toBeNull();
  // The session starts at false, so each of the four reports is a change. False to null and null
  // to false both count as a loss.
  expect(events.mock.calls.flat()).toEqual([
    'Network Connection Lost',
    'Network Connection Lost',
    'Network Connection Established',
    'Network Connection Lost',
  ]);
  expect(pushesAfter(900)).toEqual([]);
});
