import dayjs, { type Dayjs } from 'dayjs';

export type PointInTime = string | number | Date | Dayjs | null | undefined;

/** How far a time lies from now. Hours and minutes count backwards from now, days and years forward from today. */
export type Distance = { years: number; days: number; hours: number; minutes: number };

// Tried in this order; if a set lacks a band, its next band applies.
const BANDS = [
  ['lessThanAnHour', ({ years, days, hours }: Distance) => years === 0 && days === 0 && hours === 0],
  ['lessThanADay', ({ years, days }: Distance) => years === 0 && days === 0],
  ['lessThanTwoDays', ({ years, days }: Distance) => years === 0 && Math.abs(days) < 2],
  ['lessThanAWeek', ({ years, days }: Distance) => years === 0 && Math.abs(days) <= 7],
  ['lessThanAMonth', ({ years, days }: Distance) => years === 0 && Math.abs(days) <= 30],
  ['lessThanAYear', ({ years }: Distance) => years === 0],
  ['def', () => true],
] as const;

export type BandFormat = (distance: Distance, time: Dayjs) => string;
export type BandSet = Partial<Record<(typeof BANDS)[number][0], BandFormat>> & { def: BandFormat };

function distanceOf(time: Dayjs, now: Dayjs): Distance {
  const today = now.startOf('day');
  return {
    years: time.diff(today, 'year'),
    days: time.startOf('day').diff(today, 'day'),
    hours: now.diff(time, 'hour'),
    minutes: now.diff(time, 'minute'),
  };
}

export function callTimeFormat(bands: BandSet, time: Dayjs, now: Dayjs): string {
  const distance = distanceOf(time, now);
  const [band] = BANDS.find(([name, holds]) => bands[name] && holds(distance)) ?? ['def' as const];
  return (bands[band] ?? bands.def)(distance, time);
}

export type TimeFormatter = (time: PointInTime, now?: Date) => string | null;

/**
 * A formatter that words a time by its distance from now, with one set of bands for each direction.
 * `byDefault` serves a direction without a set; without either the formatter gives null.
 */
export const getTimeFormatter =
  (future?: BandSet, past?: BandSet, byDefault?: BandFormat): TimeFormatter =>
  (input, now = new Date()) => {
    if (!input) return null;
    const time = dayjs(input);
    if (!time.isValid()) return '';
    const present = dayjs(now);
    const bands = (present.isBefore(time) ? future : past) ?? (byDefault && { def: byDefault });
    return bands ? callTimeFormat(bands, time, present) : null;
  };
