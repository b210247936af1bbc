import dayjs from 'dayjs';

export type DayType = 'current' | 'today' | 'available' | 'unavailable' | 'otherMonth';

export interface CalendarMonth {
  /** Local midnight of its first day. */
  date: Date;
  availableDates?: Date[];
  markedDates?: Date[];
}

export interface CalendarDay {
  date: Date;
  type: DayType;
  isMarked?: boolean;
}

export interface CalendarWeek {
  startOfWeek: Date;
  days: CalendarDay[];
}

const DAYS_IN_WEEK = 7;

// Plain getters: an agenda compares thousands of dates.
export const isSameMonth = (a: Date, b: Date): boolean =>
  a.getMonth() === b.getMonth() && a.getFullYear() === b.getFullYear();
export const isSameDay = (a: Date, b: Date): boolean => a.getDate() === b.getDate() && isSameMonth(a, b);

/** The months from `back` months before the current one to `ahead` months after it. */
export function buildMonths(
  back: number,
  ahead: number,
  availableDates?: Date[],
  markedDates?: Date[],
): CalendarMonth[] {
  const now = new Date();
  return Array.from({ length: back + ahead + 1 }, (_, index) => {
    const date = new Date(now.getFullYear(), now.getMonth() - back + index);
    const isInMonth = (other: Date) => isSameMonth(other, date);
    return {
      date,
      availableDates: availableDates?.filter(isInMonth),
      markedDates: markedDates?.filter(isInMonth),
    };
  });
}

/** The weeks of a month, Sunday to Saturday. Days count as in the month only while it is the visible one. */
export function buildWeeks(
  month: Date,
  availableDates?: Date[],
  selectedDate = new Date(),
  markedDates?: Date[],
  visibleMonth = new Date(),
): CalendarWeek[] {
  const today = new Date();
  const typeOf = (date: Date): DayType => {
    if (isSameDay(date, selectedDate)) return 'current';
    if (isSameDay(date, today)) return 'today';
    if (!isSameMonth(date, visibleMonth)) return 'otherMonth';
    return !availableDates || availableDates.some((free) => isSameDay(free, date))
      ? 'available'
      : 'unavailable';
  };
  const weekCount = Math.ceil((month.getDay() + dayjs(month).daysInMonth()) / DAYS_IN_WEEK);
  return Array.from({ length: weekCount }, (_, week) => {
    const days = Array.from({ length: DAYS_IN_WEEK }, (_, weekday) => {
      const dayOfMonth = 1 - month.getDay() + week * DAYS_IN_WEEK + weekday;
      const date = new Date(month.getFullYear(), month.getMonth(), dayOfMonth);
      return { date, type: typeOf(date), isMarked: markedDates?.some((marked) => isSameDay(marked, date)) };
    });
    return { startOfWeek: days[0].date, days };
  });
}
