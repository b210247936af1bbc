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
  /** The day that the user asked for. If it has no slots, `currentDate` moves on from it. */
  chosenDay?: Date;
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

const moveTo = ({ chosenDay, loadedDays }: DateStep, currentDate: Date): Reaction => ({
  step: { chosenDay, currentDate, loadedDays },
  request: 'days',
});

const choose = (step: DateStep, day: Date): Reaction => moveTo({ ...step, chosenDay: day }, day);

export function openDateStep(startDate: Date | string | null | undefined, now: Date): DateStep {
  const start = dayjs(startDate ?? now);
  if (!start.isAfter(now)) return { currentDate: startOfHour(now), loadedDays: [] };
  return { chosenDay: start.toDate(), currentDate: startOfHour(start.toDate()), loadedDays: [] };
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

function afterSlots({ awaitedDate, ...rest }: DateStep, slots: Slot[]): Reaction {
  // Ignore a response for a day that the user has left.
  if (!awaitedDate) return { step: rest };
  const { currentDate } = rest;
  const step = { ...rest, loadedDays: [...rest.loadedDays, currentDate] };
  if (filterAvailableTimes(slots, currentDate).length > 0) return { step };
  return moveTo(step, dayjs(currentDate).add(1, 'day').startOf('day').toDate());
}

/** The day that the user asked for, if the step has moved on from it. */
export const getFullDay = ({ chosenDay, currentDate }: DateStep): Date | undefined =>
  chosenDay && !isSameDay(chosenDay, currentDate) ? chosenDay : undefined;

/** Each new date requests the free days, then its slots. A day without slots moves the step to the next one. */
export function react(step: DateStep, event: DateEvent, now: Date): Reaction {
  switch (event.kind) {
    case 'monthShown':
      if (dayjs(event.month).isBefore(now, 'month')) return { step };
      return moveTo({ ...step, chosenDay: undefined }, event.month > now ? event.month : startOfHour(now));
    case 'dayPressed':
      if (isSameDay(event.day, step.currentDate)) return { step };
      if (event.type === 'today') return choose(step, startOfHour(now));
      return event.type !== 'unavailable' && event.day > now ? choose(step, event.day) : { step };
    case 'daysLoaded':
      return afterDays(step, event.days);
    case 'slotsLoaded':
      return afterSlots(step, event.slots);
  }
}
