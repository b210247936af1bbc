/*
 * Tests the sync loop against a stub store that records action types and serves replaceable
 * account details. Fake timers drive both the ticks and the clock, so elapsed times are exact. The
 * beforeEach order matters: the clock is faked before the fresh timestamp is taken.
 */
import { initialAccountDetails, type AccountDetailsState } from '../session/accountDetailsReducer';
import { connectStore, type RootState } from '../state/access';
import { DataSync } from './DataSync';

const dispatched: string[] = [];
let accountDetails: AccountDetailsState;

const fresh = () => ({
  ...initialAccountDetails,
  details: {} as AccountDetailsState['details'],
  updatedTime: new Date().toISOString(),
});

beforeEach(() => {
  jest.useFakeTimers();
  dispatched.length = 0;
  accountDetails = fresh();
  connectStore({
    getState: () => ({ accountDetails }) as RootState,
    dispatch: (action) => {
      dispatched.push(action.type);
      return action;
    },
    subscribe: () => () => undefined,
  });
});
afterEach(() => jest.useRealTimers());

/**
 * Emptying the list first limits the result to these ticks.
 */
const tick = (count = 1) => {
  dispatched.length = 0;
  jest.advanceTimersByTime(count * 10_000);
  return dispatched;
};

test('each tick runs the due job that ran longest ago, in the order of registration', () => {
  const sync = new DataSync();
  sync.register({ type: 'USERS' }, true);
  sync.register({ type: 'TAGS' }, false, 1_800_000);
  sync.register({ type: 'TIMELINES' });
  sync.register({ type: 'EVENTS' });
  sync.register({ type: 'TIMELINES' }, false, 60_000);
  sync.start();
  expect(dispatched).toEqual(['USERS', 'LOAD_ACCOUNT_DETAILS']);
  expect(tick(3)).toEqual(['TAGS', 'TIMELINES', 'EVENTS']);
  // The replaced job has its own interval, and is due only once more than that has passed.
  expect(tick(5)).toEqual([]);
  // TIMELINES ran at 20 s. At 80 s exactly 60 s have passed, which isn't enough; it runs at 90 s.
  expect(tick(2)).toEqual(['TIMELINES']);
  // TIMELINES follows at 160, 230 and 300 s. USERS ran at 0 s and is due at 310 s, the last tick.
  expect(tick(21)).toEqual(['TIMELINES', 'TIMELINES', 'TIMELINES', 'USERS']);
});

test('a second start leaves one timer, a stop none', () => {
  const sync = new DataSync();
  sync.register({ type: 'TAGS' });
  sync.register({ type: 'EVENTS' });
  sync.start();
  sync.start();
  // Two timers would have dispatched EVENTS as well.
  expect(tick()).toEqual(['TAGS']);
  sync.stop();
  expect(tick(5)).toEqual([]);
});

/**
 * The extra millisecond puts the date past the strict age limit.
 */
const daysAgo = (days: number) => new Date(Date.now() - days * 86_400_000 - 1).toISOString();

test.each<[string, () => Partial<AccountDetailsState>, boolean]>([
  ['present and fresh', () => ({}), false],
  ['a day old', () => ({ updatedTime: daysAgo(1) }), true],
  ['a day old, flags set by hand', () => ({ updatedTime: daysAgo(1), featureFlagsOverridden: true }), false],
  ['without flags, set by hand', () => ({ featureFlags: null, featureFlagsOverridden: true }), true],
  ['without details', () => ({ details: null }), true],
])('account details %s', (_name, change, isLoaded) => {
  new DataSync().start();
  // Changed after start, whose immediate load ignores the check; only the tick's decision is
  // tested.
  accountDetails = { ...fresh(), ...change() };
  expect(tick()).toEqual(isLoaded ? ['LOAD_ACCOUNT_DETAILS'] : []);
});
