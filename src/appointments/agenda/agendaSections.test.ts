/*
 * Checks the agenda list and the booking window with fixed dates in 2031. Each list is flattened
 * to one short line of text, so a single expected string covers the order of rows, the month
 * headers, the day markers and the empty days.
 */
import dayjs from 'dayjs';
import type { AgendaAppointment } from './agendaQuery';
import { buildAgenda, isBookable, type AgendaItem } from './agendaSections';

/**
 * Text without a time becomes local midnight, as the chosen days and the window's edges need.
 */
const at = (text: string) => dayjs(`2031-${text}`).toDate();

/** A month is its name, in brackets if empty. A row is its day, or "+" without a day marker; "-" marks an empty day. */
function describeItem(item: AgendaItem): string {
  const month = dayjs(item.date).format('MMM');
  if (item.kind === 'month') return item.isEmpty ? `(${month})` : month;
  return `${item.hasDayMarker ? item.date.getDate() : '+'}${item.appointment ? '' : '-'}`;
}

// The repeated March 9 yields one row, because the first pass inserts an entry that the second
// pass finds.
test.each([
  ['no appointments', [], ['03-09', '03-09'], 'Mar 9-'],
  [
    'months between appointments',
    ['01-31 10:00', '04-02 10:00'],
    ['01-31', '01-31'],
    'Jan 31 (Feb) (Mar) Apr 2',
  ],
  ['a chosen day between others', ['03-02 10:00', '03-20 10:00'], ['03-02', '03-09'], 'Mar 2 9- 20'],
  ['a chosen day after the last month', ['03-02 10:00'], ['03-01', '06-05'], 'Mar 1- 2 (Apr) (May) Jun 5-'],
  ['a chosen day before the first month', ['04-02 10:00'], ['04-02', '01-05'], 'Jan 5- Apr 2'],
  [
    'both ends of a day with a clock change',
    ['03-09 00:00', '03-09 23:59', '03-10 00:00'],
    ['03-09 12:00', '03-10'],
    'Mar 9 + 10',
  ],
])('%s', (_name, starts, days, expected) => {
  // The start text doubles as the id, so starts must differ within a case.
  const appointments = starts.map((id) => ({ id, startDate: at(id).toISOString() }) as AgendaAppointment);
  expect(buildAgenda(appointments, days.map(at)).map(describeItem).join(' ')).toBe(expected);
});

// Both edges count: three months from March 9 end at midnight on June 9. With the clock at 15:00,
// March 9 itself still passes, since today is taken from its start.
test.each([
  ['03-08 23:59', false],
  ['03-09', true],
  ['06-09', true],
  ['06-10', false],
])('on March 9, an empty day %s can be booked: %s', (day, expected) => {
  expect(isBookable(at(day), at('03-09 15:00'))).toBe(expected);
});
