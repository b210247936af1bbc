import dayjs from 'dayjs';
import { memo, useEffect, useReducer } from 'react';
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
import { VTText, type VTTextProps } from '../theme/Typography';

type Formatter = (date: PointInTime) => string | null;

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

const getFormatter = (type: string = 'short'): Formatter =>
  Object.hasOwn(formatters, type) ? formatters[type as DateTimeType] : formatShortDate;

const UPDATE_INTERVAL = 60_000;
const HOUR = 3_600_000;

type Props = Omit<VTTextProps, 'children'> & {
  dateTime?: PointInTime;
  type?: DateTimeType;
  /** Gives the bare text, to be nested in the caller's own. */
  isString?: boolean;
};

function DateTimeText({ dateTime, type, isString = false, ...others }: Props) {
  const [, redraw] = useReducer((count: number) => count + 1, 0);

  // Only texts that count minutes change while somebody looks at them.
  useEffect(() => {
    if (type !== 'relative' || !dateTime) return;
    if (Math.abs(dayjs(dateTime).diff()) >= HOUR) return;
    const timer = setInterval(redraw, UPDATE_INTERVAL);
    return () => clearInterval(timer);
  }, [dateTime, type]);

  const text = dateTime ? (getFormatter(type)(dateTime) ?? '') : '';
  return isString ? text : <VTText {...others}>{text}</VTText>;
}

const DateTime = Object.assign(memo(DateTimeText), { getFormatter });
export default DateTime;
