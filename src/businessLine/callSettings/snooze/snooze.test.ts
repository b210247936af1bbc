/*
 * Checks the snooze helpers for expiry, window ends and their wording. Expiry runs against a
 * mocked clock and a spied store, while most of the window and text cases pass their own `now`.
 * Local dates are used for the latter because "tomorrow" and 8:00 am depend on the time zone of
 * the machine.
 */
import { configureStore } from '../../../store/configureStore';
import { formatTimeLocales } from '../../../formatting/dates';
import {
  checkIsSnoozeActive,
  getEndText,
  isSameEnd,
  transformSnoozeEndTime,
  transformSnoozeSettings,
} from './snooze';

// Jest's transform hoists these mocks above the imports, so the store is built on them and not on
// the real modules.
jest.mock('../../../host/storage');

jest.mock('./snoozeGql');
jest.mock('../../phoneAccountGql');

const NOW = Date.parse('2026-03-02T12:00:00Z');
/**
 * An offset of 0 ends exactly at `NOW`. That counts as ended, since a snooze runs only while now
 * is before its end.
 */
const endIn = (milliseconds: number) => ({ utcEndTime: new Date(NOW + milliseconds).toISOString() });

test.each([
  ['nothing set', null, null, false],
  ['a moment left', endIn(1), true, false],
  ['just ended', endIn(0), false, true],
  ['no end', {}, false, true],
])('a snooze with %s', (_name, settings, isActive, isCleared) => {
  // `checkIsSnoozeActive` takes no `now`, so the clock itself is replaced.
  jest.spyOn(Date, 'now').mockReturnValue(NOW);
  const dispatch = jest.spyOn(configureStore().store, 'dispatch');
  expect(checkIsSnoozeActive(settings)).toBe(isActive);
  expect(dispatch.mock.calls).toEqual(isCleared ? [[{ type: 'REMOVE_SNOOZE_SETTINGS' }]] : []);
});

/** A local time in March 2026, whose 1st is a Sunday. */
const march = (day: number, hour: number, minute = 0) => new Date(2026, 2, day, hour, minute);

beforeAll(formatTimeLocales);

// In the Monday cases 1 March is a Sunday, whose day 0 is read as 7: 8 - 7 adds one day and gives
// the 2nd. Monday the 2nd adds 8 - 1 = 7 days and gives the 9th.
test.each([
  ['half an hour across midnight', 0, march(3, 23, 45), march(4, 0, 15), '12:15 am'],
  ['tomorrow, chosen late', 3, march(3, 23, 50), march(4, 8), 'tomorrow at 8:00 am'],
  ['tomorrow, when American clocks change', 3, march(7, 12), march(8, 8), 'tomorrow at 8:00 am'],
  ['next Monday on a Sunday', 4, march(1, 12), march(2, 8), 'next Monday at 8:00 am'],
  ['next Monday on a Monday', 4, march(2, 6), march(9, 8), 'next Monday at 8:00 am'],
])('the window of %s', (_name, endWindow, now, end, endTime) => {
  expect(transformSnoozeSettings(endWindow, +now)).toEqual({
    utcEndTime: end.toISOString(),
    endTime,
    endWindow,
  });
});

test.each([
  ['later today', march(7, 15), '3:00 pm'],
  ['Sunday', march(8, 8), 'tomorrow at 8:00 am'],
  ['Monday', march(9, 8), 'next Monday at 8:00 am'],
  ['Tuesday', march(10, 8), '8:00 am'],
])('on a Saturday, an end set elsewhere for %s', (_name, end, text) => {
  expect(transformSnoozeEndTime(end.toISOString(), +march(7, 12))).toBe(text);
});

test('on its last day a snooze no longer ends tomorrow', () => {
  const chosen = transformSnoozeSettings(3, +march(3, 22))!;
  expect(getEndText(chosen, +march(3, 23))).toBe('tomorrow at 8:00 am');
  expect(getEndText(chosen, +march(4, 7))).toBe('8:00 am');
});

// The first pair both end on 4 March. In the second, the pick of 4 March ends on the 5th and the
// other on the 4th.
test('the same text on another day is another end', () => {
  const chosenAt = (now: Date) => transformSnoozeSettings(3, +now)!;
  expect(isSameEnd(chosenAt(march(3, 22)), chosenAt(march(3, 9)))).toBe(true);
  expect(isSameEnd(chosenAt(march(4, 7)), chosenAt(march(3, 9)))).toBe(false);
});
