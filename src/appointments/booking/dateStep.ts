import dayjs from 'dayjs';
import type { Slot } from '../appointmentEntries';
import { isSameDay, type DayType } from '../calendar/calendarGrid';

export interface DateStep {
  /** The day whose slots are shown; for today, from which hour on. */
  currentDate: Date;
  /** The date whose slots were requested and have not arrived. */
  awaitedDate?: Date;
  /** The days whose slots have arrived since the step opened. */
  loadedDays: Date[];
}

export type DateEvent =
  | { kind: 'monthShown'; month: Date }
  | { kind: 'dayPressed'; day: Date; type: DayType }
  | { kind: 'daysLoaded'; days: Date[] }
  | { kind: 'slotsLoaded'; slots: Slot[] };

export interface Reaction {
  step: DateStep;
  /** What to fetch for the step's current date. */
  request?: 'days' | 'slots';
}

const startOfHour = (date: Date): Date => dayjs(date).startOf('hour').toDate();

export const filterAvailableTimes = (slots: readonly Slot[], date: Date): Slot[] =>
  slots.filter(({ start }) => new Date(start) > date && isSameDay(new Date(start), date));

/** The date itself if its day is free, else the next free day, else the last one. */
export function getNextAvailableDay(days: readonly Date[], date: Date): Date {
  const next = days.find((day) => isSameDay(day, date) || day > date) ?? days.at(-1) ?? date;
  return isSameDay(next, date) ? date : next;
}

const moveTo = (step: DateStep, currentDate: Date): Reaction => ({
  step: { currentDate, loadedDays: step.loadedDays },
  request: 'days',
});

export function openDateStep(startDate: Date | string | null | undefined, now: Date): DateStep {
  const start = dayjs(startDate ?? now);
  return { currentDate: startOfHour(start.isAfter(now) ? start.toDate() : now), loadedDays: [] };
}

function afterDays(step: DateStep, days: Date[]): Reaction {
  const lastDay = days.at(-1);
  if (!lastDay) return { step };
  const next = getNextAvailableDay(days, step.currentDate);
  if (isSameDay(next, lastDay)) {
    if (next !== step.currentDate) return moveTo(step, next);
    // Without slots the step moves past the last day and is sent back to it. Requesting again would loop forever.
    if (step.loadedDays.some((day) => isSameDay(day, lastDay))) return { step };
  }
  return { step: { ...step, awaitedDate: step.currentDate }, request: 'slots' };
}

function afterSlots({ awaitedDate, currentDate, loadedDays }: DateStep, slots: Slot[]): Reaction {
  // Ignore a response for a day that the user has left.
  if (!awaitedDate) return { step: { currentDate, loadedDays } };
  const step = { currentDate, loadedDays: [...loadedDays, currentDate] };
  if (filterAvailableTimes(slots, currentDate).length > 0) return { step };
  return moveTo(step, dayjs(currentDate).add(1, 'day').startOf('day').toDate());
}

/** Each new date requests the free days, then its slots. A day without slots moves the step to the next one. */
export function react(step: DateStep, event: DateEvent, now: Date): Reaction {
  switch (event.kind) {
    case 'monthShown':
      if (dayjs(event.month).isBefore(now, 'month')) return { step };
      return moveTo(step, event.month > now ? event.month : startOfHour(now));
    case 'dayPressed':
      if (isSameDay(event.day, step.currentDate)) return { step };
      if (event.type === 'today') return moveTo(step, startOfHour(now));
      return event.type !== 'unavailable' && event.day > now ? moveTo(step, event.day) : { step };
    case 'daysLoaded':
      return afterDays(step, event.days);
    case 'slotsLoaded':
      return afterSlots(step, event.slots);
  }
}
