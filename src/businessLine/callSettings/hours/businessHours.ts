import dayjs from 'dayjs';
import { formatLayout } from '../../../formatting/dateLocales';
import { translate } from '../../../i18n/translate';
import type { BusinessHoursSegment, PhoneLineDetails } from '../../../state/sessionTypes';

export const DEFAULT_BEGIN_TIME = '08:00';
export const DEFAULT_END_TIME = '22:00';
export const MINUTE_INTERVAL = 5;

const DAY_MINUTES = 24 * 60;
const WEEK_MINUTES = 7 * DAY_MINUTES;

export const SCHEDULE_TYPES = ['off', 'daily', 'weekdays', 'custom'] as const;
export type ScheduleType = (typeof SCHEDULE_TYPES)[number];

/** Times of day as "HH:mm". */
export type Times = Pick<BusinessHoursSegment, 'beginTime' | 'endTime'>;

export const DEFAULT_TIMES: Times = { beginTime: DEFAULT_BEGIN_TIME, endTime: DEFAULT_END_TIME };

/** The ISO weekdays of the schedules that have the same hours on each day. */
const SAME_TIME_DAYS = { daily: [1, 2, 3, 4, 5, 6, 7], weekdays: [1, 2, 3, 4, 5] };

const wrap = (minutes: number, length: number) => ((minutes % length) + length) % length;
const twoDigits = (value: number) => String(value).padStart(2, '0');

function minutesOf(time: string): number {
  const [hours, minutes] = time.split(':').map(Number);
  return hours * 60 + minutes;
}

function timeOf(minutes: number): string {
  const ofDay = wrap(minutes, DAY_MINUTES);
  return `${twoDigits(Math.floor(ofDay / 60))}:${twoDigits(ofDay % 60)}`;
}

/** In minutes east of UTC. */
export const getUtcOffset = (): number => -new Date().getTimezoneOffset();

/** From UTC to local time, or back. Today's offset applies to the whole week. */
export function segmentToMyTimeZone(
  segment: BusinessHoursSegment,
  toUtc = false,
  offset = getUtcOffset(),
): BusinessHoursSegment {
  const shift = (weekday: number, time: string) => {
    const minutes = wrap(
      (weekday - 1) * DAY_MINUTES + minutesOf(time) + (toUtc ? -offset : offset),
      WEEK_MINUTES,
    );
    return [Math.floor(minutes / DAY_MINUTES) + 1, timeOf(minutes)] as const;
  };
  const [beginIsoWeekday, beginTime] = shift(segment.beginIsoWeekday, segment.beginTime);
  const [endIsoWeekday, endTime] = shift(segment.endIsoWeekday, segment.endTime);
  return { beginIsoWeekday, beginTime, endIsoWeekday, endTime };
}

export const todayAt = (time: string) => dayjs().startOf('day').minute(minutesOf(time));

export function getDescriptionFromSegment({ beginTime, endTime }: Times): string {
  const [begin, end] = [beginTime, endTime].map((time) => formatLayout(todayAt(time), 'hh:mm a'));
  return translate('moreScreen.scheduledSnooze.range', { begin, end });
}

/** A day that ends at midnight ends with the day. */
const MIDNIGHT = '00:00';

/** A time that would pass the other end stops one step short of it. */
export function pickTime({ beginTime, endTime }: Times, field: keyof Times, picked: string): Times {
  const isPast = (begin: string, end: string) => end !== MIDNIGHT && begin > end;
  if (field === 'beginTime')
    return {
      beginTime: isPast(picked, endTime) ? timeOf(minutesOf(endTime) - MINUTE_INTERVAL) : picked,
      endTime,
    };
  return {
    beginTime,
    endTime: isPast(beginTime, picked) ? timeOf(minutesOf(beginTime) + MINUTE_INTERVAL) : picked,
  };
}

const segmentOn = (day: number, { beginTime, endTime }: Times): BusinessHoursSegment => ({
  beginIsoWeekday: day,
  beginTime,
  endIsoWeekday: endTime === MIDNIGHT ? (day % 7) + 1 : day,
  endTime,
});

export const findDay = (segments: BusinessHoursSegment[], day?: number) =>
  segments.find(({ beginIsoWeekday }) => beginIsoWeekday === day);

/** Replaces a day's hours; null switches the day off. */
export const withDay = (
  segments: BusinessHoursSegment[],
  day: number,
  times: Times | null,
): BusinessHoursSegment[] => [
  ...segments.filter(({ beginIsoWeekday }) => beginIsoWeekday !== day),
  ...(times ? [segmentOn(day, times)] : []),
];

export const sameTimeSegments = (type: keyof typeof SAME_TIME_DAYS, times: Times = DEFAULT_TIMES) =>
  SAME_TIME_DAYS[type].map((day) => segmentOn(day, times));

/** The segments with which a schedule of this type starts. */
export const segmentsFor = (type: ScheduleType, segments: BusinessHoursSegment[]): BusinessHoursSegment[] =>
  type === 'daily' || type === 'weekdays' ? sameTimeSegments(type, segments[0]) : segments;

/** The line's schedule in local time. */
export const scheduleOf = (details?: PhoneLineDetails | null) => ({
  type: SCHEDULE_TYPES.find((type) => type === details?.businessHoursType) ?? 'off',
  segments: (details?.businessHours ?? []).map((segment) => segmentToMyTimeZone(segment)),
});
