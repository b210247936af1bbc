import type { Schema } from '../../../src/generated/operations.generated.ts';

type Slot = Schema['AvailableTime'];

const MINUTE_MS = 60_000;
const STEP_MINUTES = 30;
const BOOKABLE_DAYS = 90;
/** Opening hours by weekday, Sunday first, in the time zone of this machine. */
const HOURS: ([opens: number, closes: number] | null)[] = [
  null,
  [9, 17],
  [9, 17],
  [9, 17],
  [9, 17],
  [9, 17],
  [9, 13],
];

/** Every future slot of a type within the opening hours that no appointment of its calendar overlaps. */
export function getFreeSlots(
  type: Schema['AppointmentType'],
  appointments: Iterable<Schema['Appointment']>,
  now = new Date(),
): Slot[] {
  const busy = [...appointments]
    .filter(({ calendarId }) => calendarId === type.calendarId)
    .map(({ startDate, endDate }) => [Date.parse(startDate), Date.parse(endDate)])
    .filter(([, end]) => end > +now);
  const slots: Slot[] = [];
  for (let offset = 0; offset < BOOKABLE_DAYS; offset += 1) {
    const at = (minutes: number) =>
      new Date(now.getFullYear(), now.getMonth(), now.getDate() + offset, 0, minutes);
    const [opens, closes] = HOURS[at(0).getDay()] ?? [0, 0];
    for (let minutes = opens * 60; minutes + type.durationMinutes <= closes * 60; minutes += STEP_MINUTES) {
      const start = at(minutes);
      const end = new Date(+start + type.durationMinutes * MINUTE_MS);
      const isFree = start > now && !busy.some(([from, to]) => from < +end && to > +start);
      if (isFree) slots.push({ start: start.toISOString(), end: end.toISOString() });
    }
  }
  return slots;
}

/** Gives the date of an instant in a time zone, as "2031-03-09". */
export function dayIn(timeZone?: string | null): (instant: string) => string {
  const { format } = new Intl.DateTimeFormat('en-CA', { timeZone: timeZone || 'UTC' });
  return (instant) => format(new Date(instant));
}

/** The dates of a day's month and of the next one. */
export function twoMonthsFrom(day: string): string[] {
  const [year, month] = day.split('-').map(Number);
  const dates: string[] = [];
  for (let date = 1; Date.UTC(year, month - 1, date) < Date.UTC(year, month + 1); date += 1) {
    dates.push(new Date(Date.UTC(year, month - 1, date)).toISOString().slice(0, 10));
  }
  return dates;
}
