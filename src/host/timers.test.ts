/*
 * Runs the timer code on Jest's fake clock, with a mocked second thread that records its alarm in
 * `mockClock` instead of waiting for it. A test picks the app state with `startAs`, sets timers
 * through the replaced globals and calls `ring` to play the moment when the alarm goes off.
 */
import { getAppState } from './appState';
import { installBackgroundTimers } from './timers';

jest.mock('./appState', () => ({ getAppState: jest.fn(), onAppState: jest.fn() }));

// The second thread has timers of its own, which keep running.
const mockClock: { alarm?: { ring: () => void; waitMs: number } } = {};
jest.mock('react-native-worklets', () => ({
  createWorkletRuntime: () => ({}),
  scheduleOnRN: (run: () => void) => run(),
  scheduleOnRuntime: (_runtime: object, run: () => void) => {
    // The globals are swapped only while the worklet runs. Afterwards the timer functions under
    // test have to be back in place.
    const { setTimeout, clearTimeout } = globalThis;
    Object.assign(globalThis, {
      setTimeout: (ring: () => void, waitMs: number) => void (mockClock.alarm = { ring, waitMs }),
      clearTimeout: () => delete mockClock.alarm,
    });
    run();
    Object.assign(globalThis, { setTimeout, clearTimeout });
  },
}));

afterEach(() => {
  jest.useRealTimers();
  delete mockClock.alarm;
});

function startAs(state: 'active' | 'background'): void {
  jest.useFakeTimers();
  jest.mocked(getAppState).mockReturnValue(state);
  installBackgroundTimers();
}

/** The script thread is halted meanwhile, so the fake timers don't advance. */
function ring(): void {
  const { ring: wake, waitMs } = mockClock.alarm!;
  // This moves the date without running any fake timer, so callbacks can only come from `wake`.
  jest.setSystemTime(Date.now() + waitMs);
  wake();
}

test('in the background the script thread wakes for each timer that is due, and not in between', () => {
  startAs('background');
  expect(mockClock.alarm).toBeUndefined();
  const fired: string[] = [];
  setTimeout(() => fired.push('late'), 5000);
  setInterval(() => fired.push('each 2 s'), 2000);
  const cancelled = setTimeout(() => fired.push('cancelled'), 1000);
  clearTimeout(cancelled);

  const waits: (number | undefined)[] = [];
  for (let count = 0; count < 4; count += 1) {
    waits.push(mockClock.alarm?.waitMs);
    ring();
  }
  // The first wait is that of the cancelled timer, as clearing leaves the alarm set; that ring
  // fires nothing. The rings at 2000 and 4000 ms fire the interval, the one at 5000 ms the
  // timeout.
  expect(waits).toEqual([1000, 1000, 2000, 1000]);
  expect(fired).toEqual(['each 2 s', 'each 2 s', 'late']);
});

test('a timer that throws does not stop the others', () => {
  startAs('background');
  const other = jest.fn();
  setTimeout(() => {
    throw new Error('broken');
  }, 1000);
  setTimeout(other, 1000);
  expect(ring).toThrow('broken');
  // The first ring set a new alarm before its error got out, so the other timer is still pending
  // and fires now.
  ring();
  expect(other).toHaveBeenCalledTimes(1);
});

test('in the foreground the second thread sleeps', () => {
  startAs('active');
  setTimeout(jest.fn(), 1000);
  expect(mockClock.alarm).toBeUndefined();
});
