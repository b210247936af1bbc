import dayjs from 'dayjs';
import { isSameDay } from '../calendar/calendarGrid';
import type { AgendaAppointment } from './agendaQuery';

const BOOKABLE_MONTHS = 3;

export interface AgendaEntry {
  kind: 'entry';
  key: string;
  date: Date;
  /** Absent on a day with nothing scheduled. */
  appointment?: AgendaAppointment;
  hasDayMarker: boolean;
}

export interface MonthHeader {
  kind: 'month';
  key: string;
  /** The first day of the month. */
  date: Date;
  isEmpty: boolean;
}

export type AgendaItem = AgendaEntry | MonthHeader;

/** Counts months across years, so that they can be compared and stepped through. */
export const monthNumber = (date: Date): number => date.getFullYear() * 12 + date.getMonth();

function monthHeader(month: number, isEmpty: boolean): MonthHeader {
  const date = new Date(Math.floor(month / 12), month % 12);
  return { kind: 'month', key: `month ${month}`, date, isEmpty };
}

/**
 * The agenda as one list: a header for each month, the appointments in their order, and an empty-day row for each
 * of `days` that has no appointment. Months without entries are listed from the first appointment on.
 */
export function buildAgenda(appointments: readonly AgendaAppointment[], days: readonly Date[]): AgendaItem[] {
  const entries: Omit<AgendaEntry, 'hasDayMarker' | 'kind'>[] = appointments
    .map((appointment) => ({ key: appointment.id, date: new Date(appointment.startDate), appointment }))
    .filter(({ date }) => !Number.isNaN(date.getTime()));
  const firstListedMonth = monthNumber(entries[0]?.date ?? days[0]);
  for (const day of days) {
    if (entries.some(({ date }) => isSameDay(date, day))) continue;
    const later = entries.findIndex(({ date }) => date > day);
    entries.splice(later < 0 ? entries.length : later, 0, { key: day.toDateString(), date: day });
  }

  const items: AgendaItem[] = [];
  let lastMonth: number | undefined;
  entries.forEach((entry, index) => {
    const month = monthNumber(entry.date);
    if (lastMonth === undefined || month > lastMonth) {
      const firstGap = Math.max((lastMonth ?? month) + 1, firstListedMonth);
      for (let empty = firstGap; empty < month; empty += 1) items.push(monthHeader(empty, true));
      items.push(monthHeader(month, false));
      lastMonth = month;
    }
    const hasDayMarker = index === 0 || !isSameDay(entries[index - 1].date, entry.date);
    items.push({ ...entry, kind: 'entry', hasDayMarker });
  });
  return items;
}

/** The initial scroll position: the day's first row, or the month's header if it is directly above. */
export function findDay(items: readonly AgendaItem[], day: Date): number {
  const index = items.findIndex(({ kind, date }) => kind === 'entry' && isSameDay(date, day));
  return Math.max(0, items[index - 1]?.kind === 'month' ? index - 1 : index);
}

export function isBookable(day: Date, now = new Date()): boolean {
  const today = dayjs(now).startOf('day');
  return !today.isAfter(day) && !today.add(BOOKABLE_MONTHS, 'month').isBefore(day);
}
