/*
 * Runs the real queue and reducer against a small redux store with fake timers. Each test requests
 * messages, moves the clock and compares what the store holds at which millisecond. The queue is a
 * single shared object, so it has to run empty between tests.
 */
import { legacy_createStore as createStore, combineReducers } from 'redux';
import { connectStore } from '../../state/access';
import { snackbarReducer } from './snackbarReducer';
import { SnackbarUtil } from './SnackbarUtil';

const store = createStore(combineReducers({ snackbar: snackbarReducer }));
const shown = () => store.getState().snackbar.message ?? '';

beforeAll(() => {
  connectStore(store as unknown as Parameters<typeof connectStore>[0]);
  jest.useFakeTimers();
});
// Drains the queue; a leftover entry would delay the first message of the next test.
afterEach(() => jest.runAllTimers());

/** What the screen shows, each time it changes, with the time of the change. */
function watch(milliseconds: number): string[] {
  const changes = [`0 ${shown()}`];
  // `start` is declared below, which works because the listener first runs when the clock
  // advances.
  const stop = store.subscribe(() => changes.push(`${jest.now() - start} ${shown()}`));
  const start = jest.now();
  jest.advanceTimersByTime(milliseconds);
  stop();
  return changes;
}

// Default lasts 3000 and long 3500, with 1000 between: 3000 + 1000 = 4000, then 4000 + 3500 + 1000
// = 8500, and the end at 11500.
test('messages follow each other, each for its own time and a second apart', () => {
  SnackbarUtil.showSnackbar('Task saved');
  SnackbarUtil.showSnackbar('Note saved', undefined, undefined, 'long');
  SnackbarUtil.showSnackbar('Tag saved');
  expect(watch(20_000)).toEqual(['0 Task saved', '4000 Note saved', '8500 Tag saved', '11500 ']);
});

// First ends at 3000 and leaves the queue empty, so Second shows at once at 3400. A pause started
// at 3000 would show it again at 4000.
test('a message that comes just after the last one has gone is shown once, for its whole time', () => {
  SnackbarUtil.showSnackbar('First');
  jest.advanceTimersByTime(3400);
  SnackbarUtil.showSnackbar('Second');
  SnackbarUtil.showSnackbar('Third');
  expect(watch(20_000)).toEqual(['0 Second', '4000 Third', '7000 ']);
});

test('a pressed action clears the message, and the next one still waits its turn', () => {
  SnackbarUtil.showSnackbar('Sent', () => {});
  SnackbarUtil.showSnackbar('Archived');
  jest.advanceTimersByTime(1000);
  SnackbarUtil.closeSnackbar();
  expect(watch(10_000)).toEqual(['0 ', '3000 Archived', '6000 ']);
});

test('an entry does not inherit the action of the one before', () => {
  SnackbarUtil.showSnackbar('With action', () => {}, { id: 1 }, 'short', 'Undo');
  SnackbarUtil.push({ message: 'Without' });
  // Short lasts 2500, and the 1000 pause after it brings the second entry at exactly 3500.
  jest.advanceTimersByTime(3500);
  expect(store.getState().snackbar).toEqual({ message: 'Without' });
});
