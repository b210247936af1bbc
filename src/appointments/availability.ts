import type { Slot } from './appointmentEntries';
import { isSameDay } from './calendar/calendarGrid';

/** The service names a day by its UTC date, wherever the device is. */
function toLocalMidnight(day: string): Date {
  const date = new Date(day);
  return new Date(date.getUTCFullYear(), date.getUTCMonth(), date.getUTCDate());
}

/**
 * The known free days and those of a response, each once, earliest first. Days from `from` on that the response lists
 * as taken go.
 */
export function mergeDays(
  known: readonly Date[],
  days: readonly { day: string; isFree: boolean }[] | null | undefined,
  from: Date,
): Date[] {
  const times = new Set(known.map(Number));
  for (const { day, isFree } of days ?? []) {
    const date = toLocalMidnight(day);
    if (isFree) times.add(+date);
    else if (date > from || isSameDay(date, from)) times.delete(+date);
  }
  return [...times].sort((a, b) => a - b).map((time) => new Date(time));
}

/**
 * The known slots and those of a response, earliest first. The response covers the rest of the day of `from`, so a
 * known slot of that time that it lacks has been taken.
 */
export function mergeSlots(
  known: readonly Slot[],
  slots: readonly Pick<Slot, 'start' | 'end'>[] | null,
  from: Date,
): Slot[] {
  const listed = new Set(slots?.map(({ start }) => start));
  const isTaken = ({ start }: Slot) =>
    !listed.has(start) && new Date(start) >= from && isSameDay(new Date(start), from);
  const byStart = new Map(known.filter((slot) => !isTaken(slot)).map((slot) => [slot.start, slot]));
  for (const { start, end } of slots ?? []) {
    if (!byStart.has(start)) byStart.set(start, { start, end, isFree: true });
  }
  return [...byStart.values()].sort((a, b) => (a.start < b.start ? -1 : 1));
}
