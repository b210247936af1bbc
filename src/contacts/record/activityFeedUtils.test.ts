/*
 * Checks the feed's helpers, mostly through tables of input and expected result. The texts,
 * colours and reminder times are computed from the arguments alone; the conversation lookup runs
 * against the local database, which is reset first.
 */
import dayjs from 'dayjs';
import { resetRecords } from '../../database/resetRecords';
import localDatabase from '../../database/localDatabase';
import { getCollection } from '../../database/recordHelpers';
import type { ActivityEntry } from '../contactEntries';
import { getActivityBody, getActivityMetadataType, getMoreText } from './activityFeedUtils';
import { findConversations } from './activityKinds';
import { REMINDER_TIMES } from './reminders';

// The item on the card is not counted, so 3 quotes give +2 and a single one gives no text. Past
// appointments are the exception and count in full: 3 upcoming and 2 completed give +2 and +2.
test.each<[ActivityEntry, string]>([
  [{ type: 'APPOINTMENTS', upcoming: 3, completed: 2 }, '+2 future appointments, +2 past appointments'],
  [{ type: 'APPOINTMENTS', upcoming: 0, completed: 1 }, '+1 past appointment'],
  [{ type: 'APPOINTMENTS', upcoming: 1 }, ''],
  [{ type: 'MONEY', completed: 1 }, ''],
  [{ type: 'MONEY', completed: 3 }, '+2 more quotes or invoices'],
  [{ type: 'CALLS', completed: 2, upcoming: 9 }, '+1 more call'],
  [{ type: 'MESSAGES', upcoming: 4, completed: 9 }, '+3 unread messages'],
  [{ type: 'TASKS', upcoming: 0, completed: 9 }, ''],
  [{ type: 'REVIEWS', completed: 3 }, '+2 more reviews'],
])('%j counts "%s"', (activity, text) => {
  expect(getMoreText(activity)).toBe(text);
});

/**
 * A fixed moment, so that the offsets in seconds below give the same result on each run.
 */
const now = new Date('2024-05-06T10:00:00Z');

// The rows lie on both sides of the limits: one minute for a due task, 15 minutes (900 seconds)
// for an appointment. An ongoing appointment is highlighted whatever its time.
test.each([
  ['TASKS', 'Due', -30, 'error'],
  ['TASKS', 'Due', 30, 'brandDark'],
  ['TASKS', 'Due', 300, 'subtle'],
  ['TASKS', 'Done', -30, 'subtle'],
  ['APPOINTMENTS', 'Next', 600, 'brandDark'],
  ['APPOINTMENTS', 'Next', 1200, 'subtle'],
  ['APPOINTMENTS', 'Last', -600, 'subtle'],
  ['APPOINTMENTS', 'Ongoing', -600, 'brandDark'],
])('%s, "%s" in %d seconds is shown as %s', (type, metadata, seconds, color) => {
  const referenceTime = dayjs(now).add(seconds, 'second').toISOString();
  expect(getActivityMetadataType({ type, metadata, referenceTime }, now).text).toBe(color);
});

test('only a count of exactly zero means caught up', () => {
  expect(getActivityBody({ type: 'TASKS', upcoming: null, body: 'Call' })).toBe('Call');
  expect(getActivityBody({ type: 'TASKS', upcoming: 0, body: 'Call' })).toMatch(/caught up/);
});

// 6 May 2024 is a Monday. The last row shows that the fifth choice, made on a Monday before eight,
// skips to the next Monday instead of the same morning.
test.each([
  ['first', '2024-05-05 23:45', '2024-05-06 00:15'],
  ['fourth', '2024-05-05 23:45', '2024-05-06 08:00'],
  ['fifth', '2024-05-05 12:00', '2024-05-06 08:00'],
  ['fifth', '2024-05-06 07:00', '2024-05-13 08:00'],
] as const)('the %s reminder chosen at %s is due at %s', (choice, chosenAt, due) => {
  expect(REMINDER_TIMES[choice](dayjs(chosenAt)).format('YYYY-MM-DD HH:mm')).toBe(due);
});

test("a contact without numbers does not get a stranger's conversation", async () => {
  await resetRecords();
  // The second row has no time for a last element, so the lookup must drop it although its number
  // matches.
  const timelines = [{ timelineId: '15035550101', lastElementCreateTime: 1 }, { timelineId: '15035550102' }];
  await localDatabase.write(() =>
    localDatabase.batch(timelines.map((row) => getCollection('Timelines').prepareCreateFromDirtyRaw(row))),
  );
  expect(await findConversations([])).toEqual([]);
  expect(await findConversations(['15035550101'])).toHaveLength(1);
  expect(await findConversations(['15035550102'])).toEqual([]);
});
