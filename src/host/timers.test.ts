import { getAppState } from './appState';
import { installBackgroundTimers } from './timers';

jest.mock('./appState', () => ({ getAppState: jest.fn(), onAppState: jest.fn() }));

// The second thread has timers of its own, which keep running.
const mockClock: { beat?: () => void } = {};
jest.mock('react-native-worklets', () => ({
  createWorkletRuntime: () => ({}),
  scheduleOnRN: (run: () => void) => run(),
  scheduleOnRuntime: (_runtime: object, run: () => void) => {
    const { setInterval } = globalThis;
    Object.assign(globalThis, { setInterval: (beat: () => void) => void (mockClock.beat = beat) });
    run();
    Object.assign(globalThis, { setInterval });
  },
}));

afterEach(() => {
  jest.useRealTimers();
  delete mockClock.beat;
});

test.each([
  ['background', 1],
  ['active', 0],
] as const)('with the script thread halted, a process started as %s fires %i due timer', (state, count) => {
  jest.useFakeTimers();
  jest.mocked(getAppState).mockReturnValue(state);
  installBackgroundTimers();
  const due = jest.fn();
  const later = jest.fn();
  setTimeout(due, 1000);
  setTimeout(later, 5000);

  jest.setSystemTime(Date.now() + 1000);
  mockClock.beat?.();
  mockClock.beat?.();

  expect(due).toHaveBeenCalledTimes(count);
  expect(later).not.toHaveBeenCalled();
});
