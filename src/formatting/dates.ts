/*
 * Words times by their distance from now or in one fixed layout, and lengths in seconds as a
 * clock. Each relative formatter is a pair of band sets, one for times ahead and one for times
 * past; the first band that fits and is present in the set supplies the wording. Sentences come
 * from translate and dates from formatLayout, which adapts the English layouts to the language in
 * effect. Loading the module installs the dayjs plugins, but the named formats get their layouts
 * only when formatTimeLocales runs.
 */
import dayjs, { type Dayjs } from 'dayjs';
import advancedFormat from 'dayjs/plugin/advancedFormat';
import localizedFormat from 'dayjs/plugin/localizedFormat';
import updateLocale from 'dayjs/plugin/updateLocale';
import { translate, type TextKey } from '../i18n/translate';
import {
  getTimeFormatter,
  type BandFormat,
  type BandSet,
  type Distance,
  type PointInTime,
} from './dateBands';
import { formatLayout } from './dateLocales';

// The plugin that expands named formats comes last, so that it runs before the one that writes ordinals.
dayjs.extend(advancedFormat);
dayjs.extend(localizedFormat);
dayjs.extend(updateLocale);

/**
 * Outside English, formatLayout finds this clock pattern in a layout and replaces it with LT, so a
 * change here must still match its expression.
 */
const TIME = 'h:mm a';

/**
 * Sets the English layouts that the named formats (LT, l, ll ...) stand for. Runs once, before anything is formatted.
 */
export function formatTimeLocales(): void {
  const formats = {
    LT: TIME,
    LTS: 'h:mm:ss a',
    L: 'MM/DD/YY',
    l: 'M/D/YY',
    LL: 'MMMM Do YYYY',
    ll: 'MMM D, YYYY',
    LLL: `MMMM Do YYYY, ${TIME}`,
    lll: `MMM D YYYY ${TIME}`,
    LLLL: `dddd, MMMM Do YYYY ${TIME}`,
    llll: 'ddd, MMM D, YYYY',
  };
  // Replaces the formats of the English locale only. Spanish, French and Chinese keep those of
  // their own locales, which is how LT becomes 21:05 there.
  dayjs.updateLocale('en', { formats });
}

/**
 * Hours and minutes are negative for times ahead, days for times past; the absolute value lets one
 * unit serve both directions.
 */
const COUNTS = {
  minutes: ({ minutes }: Distance) => Math.abs(minutes),
  hours: ({ hours }: Distance) => Math.abs(hours),
  days: ({ days }: Distance) => Math.abs(days),
  // The week band starts at 8 days and the month band at 31, so neither count can be 0 there.
  // Parts are dropped: 20 days are 2 weeks, 59 days are 1 month.
  weeks: ({ days }: Distance) => Math.floor(Math.abs(days) / 7),
  months: ({ days }: Distance) => Math.floor(Math.abs(days) / 30),
};

/**
 * The clock time is passed with every text, the count only when a unit is named.
 */
const text =
  (key: TextKey, unit?: keyof typeof COUNTS): BandFormat =>
  (distance, time) =>
    translate(key, { time: formatLayout(time, TIME), ...(unit && { count: COUNTS[unit](distance) }) });

const layout =
  (pattern: string): BandFormat =>
  (_distance, time) =>
    formatLayout(time, pattern);

const MAY = 4;
/**
 * May is already the whole name and takes no dot. The brackets make the dot literal, and
 * formatLayout looks for exactly this form to drop it in other languages.
 */
const monthAndDay = (time: Dayjs) => (time.month() === MAY ? 'MMM D' : 'MMM[.] D');
const shortActivityDate: BandFormat = (_distance, time) => formatLayout(time, monthAndDay(time));
const longActivityDate: BandFormat = (_distance, time) => formatLayout(time, `${monthAndDay(time)}, YYYY`);

/**
 * The future side of four formatters below, so a change here shows in all of them.
 */
const due: BandSet = {
  lessThanAnHour: text('appointments.due.todayMinutes', 'minutes'),
  lessThanADay: text('appointments.due.today', 'hours'),
  lessThanTwoDays: text('appointments.due.tomorrow'),
  lessThanAWeek: text('appointments.due.futureDays', 'days'),
  lessThanAMonth: text('appointments.due.futureWeeks', 'weeks'),
  lessThanAYear: text('appointments.due.futureMonths', 'months'),
  def: text('appointments.due.futureOneYear'),
};

export const formatRelativeTime = getTimeFormatter(due, {
  lessThanAnHour: text('appointments.due.pastTodayMinutes', 'minutes'),
  lessThanADay: text('appointments.due.pastToday', 'hours'),
  lessThanTwoDays: text('appointments.due.yesterday'),
  lessThanAWeek: text('appointments.due.pastDays', 'days'),
  lessThanAMonth: text('appointments.due.pastWeeks', 'weeks'),
  lessThanAYear: text('appointments.due.pastMonths', 'months'),
  def: text('appointments.due.pastOneYear'),
});

/**
 * A missing band passes its times on to the next one: the whole of today shows the clock time, and
 * from 8 days up to a year the month and day appear without a year, even across New Year.
 */
export const formatShortRelativeTime = getTimeFormatter(due, {
  lessThanADay: layout('LT'),
  lessThanTwoDays: text('appointments.due.yesterday'),
  lessThanAWeek: layout('dddd'),
  lessThanAYear: layout('MMM D'),
  def: layout('l'),
});

export const formatShortRelativeWithTime = getTimeFormatter(due, {
  lessThanADay: text('starredElementsList.dateTime.today'),
  lessThanTwoDays: text('starredElementsList.dateTime.yesterday'),
  lessThanAWeek: layout(`dddd, ${TIME}`),
  lessThanAYear: layout(`MMM D, ${TIME}`),
  def: layout(`ll, ${TIME}`),
});

/**
 * Yesterday already falls through to def and shows as a date.
 */
export const formatShortDateWithTime = getTimeFormatter(due, {
  lessThanADay: layout('LT'),
  def: layout('l'),
});

/**
 * With neither a future set nor a default, a time after now gives null, even if it is later today.
 */
export const formatPastTimeWithoutTodaysTime = getTimeFormatter(undefined, {
  lessThanADay: text('today'),
  lessThanTwoDays: text('yesterday'),
  lessThanAWeek: layout('dddd'),
  lessThanAYear: layout('MMM D'),
  def: layout('l'),
});

const upcomingActivity: BandSet = {
  lessThanAnHour: text('activityFeed.time.future', 'minutes'),
  lessThanADay: text('activityFeed.time.todayAt'),
  lessThanTwoDays: text('activityFeed.time.tomorrowAt'),
  lessThanAWeek: layout(`ddd ${TIME}`),
  lessThanAYear: shortActivityDate,
  def: longActivityDate,
};

export const formatActivityDate = getTimeFormatter(upcomingActivity, {
  lessThanAnHour: text('activityFeed.time.past', 'minutes'),
  lessThanADay: text('activityFeed.time.todayAt'),
  lessThanTwoDays: text('activityFeed.time.yesterdayAt'),
  lessThanAWeek: layout(`ddd [at] ${TIME}`),
  lessThanAYear: shortActivityDate,
  def: longActivityDate,
});

/**
 * Has no band for the last hour, so 30 minutes ago reads Today. Times ahead keep their clock time,
 * as in the longer form.
 */
export const formatActivityDateShort = getTimeFormatter(upcomingActivity, {
  lessThanADay: text('today'),
  lessThanTwoDays: text('yesterday'),
  lessThanAWeek: layout('ddd'),
  lessThanAYear: shortActivityDate,
  def: longActivityDate,
});

/** A formatter of one fixed layout; a missing or unreadable date gives an empty text. */
const plain =
  (pattern: string) =>
  (input: PointInTime): string => {
    // dayjs takes undefined as the current time but null as invalid, so a missing date must be
    // turned into null.
    const time = dayjs(input ?? null);
    return time.isValid() ? formatLayout(time, pattern) : '';
  };

export const formatShortDate = plain('l');
export const formatMediumDate = plain('ll');
export const formatMediumDateWithTime = plain('lll');
export const formatLongDate = plain('LLL');
export const formatLongWithDayDate = plain('ddd, MMM D, YYYY');
export const formatLongWithDayTime = plain('ddd, MMM D [at] h:mma');
export const formatTime = plain('LT');

/** A length in seconds as minutes and seconds, with the hours in front once there are any: 1:05, 1:01:05. */
export function formatDuration(seconds: number): string {
  // NaN becomes 0 and negative lengths are raised to 0. For 3662 this gives 1 hour, 61 % 60 = 1
  // minute and 2 seconds, hence 1:01:02; the minutes are padded only behind hours.
  const whole = Math.max(0, Math.floor(seconds) || 0);
  const hours = Math.floor(whole / 3600);
  const minutes = String(Math.floor(whole / 60) % 60);
  const clock = `${hours ? minutes.padStart(2, '0') : minutes}:${String(whole % 60).padStart(2, '0')}`;
  return hours ? `${hours}:${clock}` : clock;
}

// Rounded last: where the clocks change at midnight, a day can start at 1:00.
const startOfDayISO = (now: Date, daysAhead: number) =>
  dayjs(now).add(daysAhead, 'day').startOf('day').toISOString();

/** Local midnight as the service writes timestamps, for comparing due dates with it. */
export const getTodayISO = (now = new Date()): string => startOfDayISO(now, 0);
/**
 * The text is in UTC: two hours east of it, the midnight that begins July 18 reads 22:00 on July
 * 17.
 */
export const getTomorrowISO = (now = new Date()): string => startOfDayISO(now, 1);
