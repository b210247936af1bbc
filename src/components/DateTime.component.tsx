/*
 * Turns a point in time into text with a formatter chosen by name and renders it as a text element
 * or a bare string. While a relative text is less than an hour from now, in either direction, the
 * component redraws itself every minute. The formatter lookup is also attached to the component,
 * for callers that need the text without rendering.
 */
import dayjs from 'dayjs';
import { memo, useReducer } from 'react';
import type { PointInTime } from '../formatting/dateBands';
import {
  formatActivityDate,
  formatActivityDateShort,
  formatLongDate,
  formatLongWithDayDate,
  formatMediumDate,
  formatMediumDateWithTime,
  formatPastTimeWithoutTodaysTime,
  formatRelativeTime,
  formatShortDate,
  formatShortDateWithTime,
  formatShortRelativeTime,
  formatShortRelativeWithTime,
  formatTime,
} from '../formatting/dates';
import { useToday } from '../host/useCurrentTime';
import { VTText, type VTTextProps } from '../theme/Typography';
import { useInterval } from '../utils/timerHooks';

type Formatter = (date: PointInTime) => string | null;

/**
 * `satisfies` checks each entry against `Formatter` but keeps the exact keys, from which
 * `DateTimeType` is derived. A new entry therefore extends that type by itself.
 */
const formatters = {
  'past-without-todays-time': formatPastTimeWithoutTodaysTime,
  relative: formatRelativeTime,
  short: formatShortDate,
  'short-with-time': formatShortDateWithTime,
  'short-relative': formatShortRelativeTime,
  'short-relative-with-time': formatShortRelativeWithTime,
  long: formatLongDate,
  'long-with-day-of-week': formatLongWithDayDate,
  medium: formatMediumDate,
  'medium-with-time': formatMediumDateWithTime,
  time: formatTime,
  activity: formatActivityDate,
  'activity-short': formatActivityDateShort,
} satisfies Record<string, Formatter>;

export type DateTimeType = keyof typeof formatters;

/**
 * A missing or unknown name falls back to the short date. `Object.hasOwn` matters because a plain
 * lookup of a name like `toString` would find an inherited function.
 */
const getFormatter = (type: string = 'short'): Formatter =>
  Object.hasOwn(formatters, type) ? formatters[type as DateTimeType] : formatShortDate;

const UPDATE_INTERVAL_MS = 60_000;
const HOUR_MS = 3_600_000;

type Props = Omit<VTTextProps, 'children'> & {
  dateTime?: PointInTime;
  type?: DateTimeType;
  /** Renders a plain string, for nesting in the caller's text element. */
  isString?: boolean;
};

function DateTimeText({ dateTime, type, isString = false, ...others }: Props) {
  useToday();
  // The count itself is never read; raising it is just a way to force a render.
  const [, redraw] = useReducer((count: number) => count + 1, 0);

  // Only texts that count minutes need periodic updates.
  const countsMinutes = type === 'relative' && dateTime && Math.abs(dayjs(dateTime).diff()) < HOUR_MS;
  // The condition is worked out anew on each render: a text 59 minutes old still asks for the
  // interval, and the first render past the hour passes null instead.
  useInterval(redraw, countsMinutes ? UPDATE_INTERVAL_MS : null);

  // A missing date and a formatter that returns null both end as an empty string, so null is never
  // rendered as text.
  const text = dateTime ? (getFormatter(type)(dateTime) ?? '') : '';
  // As a string the result carries no styling, so the remaining text props are dropped.
  return isString ? text : <VTText {...others}>{text}</VTText>;
}

/**
 * `memo` returns an object, so the lookup can be added to it as a property and reached as
 * `DateTime.getFormatter`.
 */
const DateTime = Object.assign(memo(DateTimeText), { getFormatter });
export default DateTime;
