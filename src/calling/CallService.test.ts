/*
 * Checks which calls CallService logs, with which status and duration, and when it fetches the
 * conversation. The phone is replaced by a set of listeners: `place` starts following a call and
 * `report` sends events to whoever is subscribed. Fake timers drive both the durations and the
 * delayed fetch.
 */
import type { CallEvent } from '../host/phoneTypes';
import { dispatch } from '../state/access';
import { createCallLog } from './callLogGql';
import CallService from './CallService';

/**
 * The `mock` prefix is required: Jest moves `jest.mock` above the other code and lets its
 * factories use outside variables only with such names.
 */
const mockListeners = new Set<(event: CallEvent) => void>();
let mockIsRouted = false;
let mockAccount = 'bakery';

jest.mock('../host/phone', () => ({
  onCallEvent: (listener: (event: CallEvent) => void) => {
    mockListeners.add(listener);
    // Really removes the listener, so events after the end of a call reach nobody, as the tests
    // expect.
    return () => mockListeners.delete(listener);
  },
}));
// Read at each call, so a test can switch routing on after the module was loaded.
jest.mock('../flags/lineChecks', () => ({ isCallRoutingEnabled: () => mockIsRouted }));
jest.mock('../state/access', () => ({
  dispatch: jest.fn(),
  getState: () => ({ session: { isLoggedIn: true, account: { legacyId: mockAccount } } }),
}));
jest.mock('./callLogGql', () => ({ createCallLog: jest.fn(async () => ({})) }));

const place = (to: string) =>
  CallService.init({
    callSource: 'device',
    contactId: 7,
    from: '',
    to,
    isOutgoing: true,
    callStateHandler: {},
  });

/** The events come 1.9 seconds apart. */
function report(...events: CallEvent[]): void {
  for (const event of events) {
    // The clock moves before each event. Dialing, Connected, Disconnected come at 1.9, 3.8 and 5.7
    // seconds; 5.7 - 1.9 = 3.8 is cut to a duration of 3.
    jest.advanceTimersByTime(1900);
    mockListeners.forEach((listener) => listener(event));
  }
}

beforeEach(() => {
  jest.useFakeTimers();
  // Clears the recorded calls but keeps the implementations; createCallLog must go on returning a
  // promise, because CallService attaches a `catch` to it.
  jest.clearAllMocks();
  mockIsRouted = false;
});
afterEach(() => jest.useRealTimers());

// Incoming and Missed are left out of the recorded sequence, so the second row is matched as
// "Offhook Disconnected". The repeated Offhook matches no known sequence and gives null. Without
// Dialing there is no start time, and the duration is 0.
test.each<[CallEvent[], string | null, number]>([
  [['Offhook', 'Disconnected'], 'completed', 0],
  [['Offhook', 'Incoming', 'Missed', 'Disconnected'], 'completed', 0],
  [['Dialing', 'Connected', 'Disconnected'], 'completed', 3],
  [['Dialing', 'Disconnected'], 'no-answer', 1],
  [['Offhook', 'Offhook', 'Disconnected'], null, 0],
])('%j is logged once as %s', (events, callStatus, duration) => {
  // Replaced by the next call before any event, so this number must not appear in the log.
  place('555-0100');
  place('(503) 555-0199');
  // The extra pair comes after the followed call has ended and must not produce a second log.
  report(...events, 'Offhook', 'Disconnected');
  expect(jest.mocked(createCallLog).mock.calls).toMatchObject([
    [{ callStatus, duration, contactId: 7, to: '5035550199' }],
  ]);
});

test('a routed call is only fetched, four seconds after its end', () => {
  mockIsRouted = true;
  place('(503) 555-0199');
  report('Offhook', 'Disconnected');
  // The delay starts with the Disconnected event, so one millisecond is still missing here.
  jest.advanceTimersByTime(3999);
  expect(dispatch).not.toHaveBeenCalled();
  jest.advanceTimersByTime(1);
  expect(dispatch).toHaveBeenCalledWith({ type: 'FETCH_TIMELINE_ELEMENTS', timelineId: '5035550199' });
  expect(createCallLog).not.toHaveBeenCalled();
});

test('a call that ends after a change of account is not logged', () => {
  place('5035550231');
  // The owner was captured when the call was placed, so changing the account now makes the first
  // event end the listening.
  mockAccount = 'catering';
  report('Offhook', 'Disconnected');
  expect(createCallLog).not.toHaveBeenCalled();
});
