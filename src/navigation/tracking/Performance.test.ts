/*
 * Runs the timer against a clock that the tests move by hand, with the event writer and the app
 * state mocked, and checks which events come out and which marks stay silent.
 */
import { createPerfEvent } from '../../analytics/perfEvents';
import { ScreenTimer } from './Performance';

jest.mock('../../analytics/perfEvents', () => ({ createPerfEvent: jest.fn(async () => undefined) }));
jest.mock('../../state/access', () => ({ getState: () => ({ app: { version: '2.0.0' } }) }));

const written = jest.mocked(createPerfEvent);
let now = 0;
let timer: ScreenTimer;

beforeEach(() => {
  written.mockClear();
  now = 1000;
  // The timer reads `now` through the closure at each mark, so assigning a new number moves its
  // clock.
  timer = new ScreenTimer(() => now);
});

test('a screen is timed from the last time somebody asked for it', () => {
  timer.enableReporting();
  timer.markScreenStart('contacts');
  now = 1500;
  // Replaces the start at 1000, so the results are 1620 - 1500 = 120 and 1800 - 1500 = 300.
  timer.markScreenStart('contacts');
  now = 1620;
  timer.markScreenInitialRender('contacts');
  now = 1800;
  timer.markScreenInteractiveRender('contacts');
  expect(written.mock.calls).toEqual([
    [{ screen: 'vantorel.screen.ContactList', timingScreenRenderMs: 120, version: '2.0.0' }],
    [{ screen: 'vantorel.screen.ContactList', timingScreenInteractMs: 300, version: '2.0.0', cached: false }],
  ]);
});

test('neither a mark before reporting began nor a screen that nobody asked for is reported', () => {
  timer.markScreenStart('tasks');
  timer.markScreenInitialRender('tasks');
  timer.enableReporting();
  timer.markScreenInitialRender('dialer');
  expect(written).not.toHaveBeenCalled();
});
