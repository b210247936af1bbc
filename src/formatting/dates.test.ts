/*
 * Checks the wording of times by their distance from a given now, the fixed layouts, durations and
 * the start of a day. The relative formatters receive now as a second argument, so the expected
 * texts do not depend on when the tests run. Dates are built from local parts, as the formatters
 * also work in local time. No date language is set here, which leaves the English layouts in
 * effect.
 */
import {
  formatActivityDate,
  formatActivityDateShort,
  formatDuration,
  formatLongDate,
  formatLongWithDayDate,
  formatLongWithDayTime,
  formatMediumDate,
  formatMediumDateWithTime,
  formatPastTimeWithoutTodaysTime,
  formatRelativeTime,
  formatShortDate,
  formatShortDateWithTime,
  formatShortRelativeTime,
  formatShortRelativeWithTime,
  formatTime,
  formatTimeLocales,
  getTodayISO,
  getTomorrowISO,
} from './dates';

// Without this call LT would expand to the layout built into dayjs, with AM and PM in capitals,
// and l would show a four-digit year.
beforeAll(formatTimeLocales);

const noon = new Date(2024, 6, 17, 12, 0); // a Wednesday
const late = new Date(2024, 6, 17, 23, 30);
const early = new Date(2024, 6, 17, 0, 10);
/**
 * Days outside the month roll over: day 0 is June 30, so -13 is June 17, and 17 + 31 is August 17.
 */
const july = (day: number, hour = 12, minute = 0) => new Date(2024, 6, day, hour, minute);

// Days are counted between calendar days, not in spans of 24 hours: 23:50 seen at 0:10 is
// Yesterday after only 20 minutes. The pairs sit on the edges of the bands: 7 days still count as
// days and 8 give 1 week, 30 days give 4 weeks and 31 give 1 month. A year is measured from the
// start of today, so July 17, 2023 at 13:00 is 11 hours short of... a full year by that count and
// reads as 12 months.
test.each([
  [noon, noon, 'Now'],
  [july(17, 11, 59), noon, '1 minute ago'],
  [july(17, 11, 1), noon, '59 minutes ago'],
  [july(17, 10, 59), noon, '1 hour ago'],
  [july(16, 23, 50), early, 'Yesterday'],
  [july(15, 23, 59), noon, '2 days ago'],
  [july(10), noon, '7 days ago'],
  [july(9), noon, '1 week ago'],
  [july(3), noon, '2 weeks ago'],
  [july(-13), noon, '4 weeks ago'],
  [july(-14), noon, '1 month ago'],
  [new Date(2023, 6, 17, 13), noon, '12 months ago'],
  [new Date(2023, 6, 16, 23), noon, 'over a year ago'],
  [july(17, 12, 30), noon, 'in 30 minutes'],
  [july(17, 13), noon, 'in 1 hour'],
  [july(18, 0, 10), late, 'Tomorrow'],
  [july(19, 0), noon, 'in 2 days'],
  [july(24, 23), noon, 'in 7 days'],
  [july(25), noon, 'in 1 week'],
  [july(17 + 31), noon, 'in 1 month'],
  [new Date(2025, 6, 17, 0), noon, 'in over a year'],
])('%s, seen at %s, is "%s"', (time, now, expected) => {
  expect(formatRelativeTime(time, now)).toBe(expected);
});

const yesterday = july(16, 15, 4);
/**
 * Seven days back, which is the last distance that still shows a weekday, and the same weekday as
 * noon.
 */
const lastWeek = july(10, 15, 4);
/**
 * May and June are both needed, because the activity formats put a dot after a month's short name
 * except in May.
 */
const may = new Date(2024, 4, 3, 15, 4);
const june = new Date(2024, 5, 3, 15, 4);
const longAgo = new Date(2023, 0, 5, 15, 4);
const tomorrow = july(18, 15, 4);

test.each([
  [
    'formatShortRelativeTime',
    formatShortRelativeTime,
    ['11:30 am', 'Yesterday', 'Wednesday', 'May 3', 'Jun 3', '1/5/23', 'Tomorrow'],
  ],
  [
    'formatShortRelativeWithTime',
    formatShortRelativeWithTime,
    [
      'Today, 11:30 am',
      'Yesterday, 3:04 pm',
      'Wednesday, 3:04 pm',
      'May 3, 3:04 pm',
      'Jun 3, 3:04 pm',
      'Jan 5, 2023, 3:04 pm',
      'Tomorrow',
    ],
  ],
  [
    'formatShortDateWithTime',
    formatShortDateWithTime,
    ['11:30 am', '7/16/24', '7/10/24', '5/3/24', '6/3/24', '1/5/23', 'Tomorrow'],
  ],
  [
    'formatPastTimeWithoutTodaysTime',
    formatPastTimeWithoutTodaysTime,
    ['Today', 'Yesterday', 'Wednesday', 'May 3', 'Jun 3', '1/5/23', null],
  ],
  [
    'formatActivityDate',
    formatActivityDate,
    [
      '30 min ago',
      'Yesterday at 3:04 pm',
      'Wed at 3:04 pm',
      'May 3',
      'Jun. 3',
      'Jan. 5, 2023',
      'Tomorrow at 3:04 pm',
    ],
  ],
  [
    'formatActivityDateShort',
    formatActivityDateShort,
    ['Today', 'Yesterday', 'Wed', 'May 3', 'Jun. 3', 'Jan. 5, 2023', 'Tomorrow at 3:04 pm'],
  ],
])('%s words each band', (_name, format, expected) => {
  const times = [july(17, 11, 30), yesterday, lastWeek, may, june, longAgo, tomorrow];
  expect(times.map((time) => format(time, noon))).toEqual(expected);
});

test('fixed layouts', () => {
  const time = new Date(2024, 0, 5, 15, 4, 5);
  const formats = [
    formatShortDate,
    formatMediumDate,
    formatMediumDateWithTime,
    formatLongDate,
    formatLongWithDayDate,
    formatLongWithDayTime,
    formatTime,
  ];
  expect(formats.map((format) => format(time))).toEqual([
    '1/5/24',
    'Jan 5, 2024',
    'Jan 5 2024 3:04 pm',
    'January 5th 2024, 3:04 pm',
    'Fri, Jan 5, 2024',
    'Fri, Jan 5 at 3:04pm',
    '3:04 pm',
  ]);
});

test('a missing time has no relative text, an unreadable one an empty text', () => {
  // Zero counts as missing too, not as the start of 1970. The arrow function keeps the index that
  // map passes from arriving as now.
  expect([null, undefined, '', 0].map((time) => formatRelativeTime(time))).toEqual([null, null, null, null]);
  expect([formatRelativeTime('soon'), formatMediumDate('soon'), formatMediumDate(undefined)]).toEqual([
    '',
    '',
    '',
  ]);
});

test.each([
  [0, '0:00'],
  [59, '0:59'],
  [65.9, '1:05'],
  [600, '10:00'],
  [3600, '1:00:00'],
  [3662, '1:01:02'],
  [NaN, '0:00'],
])('%d seconds read %s', (seconds, expected) => {
  expect(formatDuration(seconds)).toBe(expected);
});

test('the day begins at local midnight', () => {
  // The expected text also starts from a local date, so it shifts with the machine's time zone
  // just as the result does.
  expect(getTodayISO(late)).toBe(july(17, 0).toISOString());
  expect(getTomorrowISO(late)).toBe(july(18, 0).toISOString());
});
