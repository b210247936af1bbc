/*
 * Checks the conversion between local time and UTC, the limits on picked times and the weekday on
 * which hours until midnight end. The offsets are passed in, so the results don't depend on the
 * time zone of the machine.
 */
import { DEFAULT_TIMES, pickTime, sameTimeSegments, segmentToMyTimeZone } from './businessHours';

const segment = (beginIsoWeekday: number, beginTime: string, endIsoWeekday: number, endTime: string) => ({
  beginIsoWeekday,
  beginTime,
  endIsoWeekday,
  endTime,
});

// On Sunday at UTC-5, 22:00 plus 300 minutes passes the end of the week and becomes Monday 03:00.
// At UTC+9, Monday 08:00 goes back to Sunday 23:00.
test.each([
  ['Monday at UTC-5', 1, -300, segment(1, '13:00', 2, '03:00')],
  ['Sunday at UTC-5', 7, -300, segment(7, '13:00', 1, '03:00')],
  ['Monday at UTC+9', 1, 540, segment(7, '23:00', 1, '13:00')],
  ['Monday at UTC+5:30', 1, 330, segment(1, '02:30', 1, '16:30')],
])('08:00 to 22:00 on %s converts to UTC and back', (_name, day, offset, inUtc) => {
  const local = segment(day, '08:00', day, '22:00');
  expect(segmentToMyTimeZone(local, true, offset)).toEqual(inUtc);
  expect(segmentToMyTimeZone(inUtc, false, offset)).toEqual(local);
});

// The last column is the value kept for the picked field; the other end must stay unchanged.
test.each([
  ['a start after the end', DEFAULT_TIMES, 'beginTime', '23:00', '21:55'],
  ['an end before the start', DEFAULT_TIMES, 'endTime', '07:00', '08:05'],
  ['a start at the end', DEFAULT_TIMES, 'beginTime', '22:00', '22:00'],
  ['midnight as the end', DEFAULT_TIMES, 'endTime', '00:00', '00:00'],
  [
    'a start before an end at midnight',
    { ...DEFAULT_TIMES, endTime: '00:00' },
    'beginTime',
    '23:00',
    '23:00',
  ],
] as const)('picking %s', (_name, times, field, picked, kept) => {
  expect(pickTime(times, field, picked)).toEqual({ ...times, [field]: kept });
});

// Sunday, day 7, has to wrap to day 1.
test('hours until midnight last until the next day begins', () => {
  const times = { beginTime: '08:00', endTime: '00:00' };
  expect(sameTimeSegments('daily', times).map(({ endIsoWeekday }) => endIsoWeekday)).toEqual([
    2, 3, 4, 5, 6, 7, 1,
  ]);
});
