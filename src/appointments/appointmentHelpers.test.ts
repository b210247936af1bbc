/*
 * Checks the appointment status at its boundaries, the two forms of a summary, the location text
 * and the month grid. The status and duration cases count from one fixed moment, so they don't
 * depend on the clock.
 */
import { configureStore } from '../store/configureStore';
import {
  getAppointmentStatus,
  getAppointmentSummary,
  getSummaryTitleWithDuration,
} from './appointmentHelpers';
import { buildWeeks } from './calendar/calendarGrid';
import { describeLocation } from './locationTypes';

beforeAll(() => void configureStore());

const now = Date.parse('2031-03-09T12:00:00Z');
const inSeconds = (seconds: number) => new Date(now + seconds * 1000).toISOString();

// The minutes are rounded down: 3660 seconds are 61 minutes and too far off, while 3659 count as
// 60. At -1800 the end equals the present and is still active; one second later it has passed.
test.each([
  [3660, 'upcoming', 'Upcoming'],
  [3659, 'startsIn', 'Starts in 60 min'],
  [0, 'startsIn', 'Starts in 0 min'],
  [-1800, 'active', 'Active'],
  [-1801, 'completed', 'Completed'],
])('half an hour that starts in %i seconds is %s', (seconds, statusType, statusText) => {
  expect(getAppointmentStatus(inSeconds(seconds), inSeconds(seconds + 1800), now)).toMatchObject({
    statusText,
    statusType,
  });
});

// Missing dates become NaN, which fails every comparison, so no branch is taken.
test('an appointment without dates has no status', () => {
  expect(getAppointmentStatus(null, undefined, now)).toEqual({});
});

// Only the last separate word "with" cuts the title, so "Meet with the board" survives and
// "without" is no match. The booked form capitalizes "intro", the pushed form leaves it, and a
// duration already in the title isn't added twice.
test.each([
  ['intro with Maya Lindqvist', 'Intro with Ann Moss', 'intro | 45 minutes'],
  ['Meet with the board with Maya', 'Meet with the board with Ann Moss', 'Meet with the board | 45 minutes'],
  ['Tasting | 45 minutes', 'Tasting | 45 minutes with Ann Moss', 'Tasting | 45 minutes'],
  ['Baking without gluten', 'Baking without gluten with Ann Moss', 'Baking without gluten | 45 minutes'],
])('summaries of "%s"', (title, booked, pushed) => {
  expect(getAppointmentSummary({ title }, { givenName: 'Ann', familyName: 'Moss' })).toBe(booked);
  expect(
    getSummaryTitleWithDuration({ summary: title, startDate: inSeconds(0), endDate: inSeconds(2700) }),
  ).toBe(pushed);
});

// The patterns fix the wording and the last four digits, and leave the formatting of the number
// open.
test.each([
  ['CLIENT_SET_PHONE', 'Mobile 503.555.0177', 'Ann', /^Call Ann at .*0177$/],
  ['PHONE', '5035550110', '', /^Contact will call .*0110$/],
  ['PHONE', 'The shop phone', 'Ann', /^The shop phone$/],
  ['IN_PERSON', 'Dock 5035550110', 'Ann', /^Dock 5035550110$/],
])('the location of %s at "%s"', (locationType, location, name, text) => {
  expect(describeLocation(location, { locationType }, name)).toMatch(text);
});

// Both Februaries begin on a Sunday: 28 days fill four weeks, 29 need a fifth. March and November
// 2031 begin on a Saturday and spill into a sixth.
test.each([
  ['February 2026', new Date(2026, 1), 4],
  ['February 2032', new Date(2032, 1), 5],
  ['March 2031, with the clock change in spring', new Date(2031, 2), 6],
  ['November 2031, with the one in autumn', new Date(2031, 10), 6],
])('the grid of %s has every day once, at midnight', (_name, month, weekCount) => {
  const weeks = buildWeeks(month, [], new Date(2000, 0), undefined, month);
  // Days of the neighboring months that fill up the outer weeks are left out of the comparison.
  const days = weeks.flatMap((week) => week.days).filter(({ date }) => date.getMonth() === month.getMonth());
  // Checks the number of weeks and their start on Sunday at once.
  expect(weeks.map(({ startOfWeek }) => startOfWeek.getDay())).toEqual(Array(weekCount).fill(0));
  // Where the clocks change at midnight, such a day begins at one.
  expect(days.map(({ date }) => date)).toEqual(
    days.map((_, index) => new Date(month.getFullYear(), month.getMonth(), index + 1)),
  );
});
