/*
 * Checks how tasks are assigned to sections and how the list of sections is put together. The
 * bounds of the day are fixed and passed in, so the results depend neither on the clock nor on the
 * time zone of the machine.
 */
import { getSections, sectionOf, TASK_SECTIONS, type TaskSectionKey } from './taskSections';

// The user is one hour east of UTC, so the local day starts at 23:00 UTC.
const day = { today: '2024-03-09T23:00:00.000Z', tomorrow: '2024-03-10T23:00:00.000Z' };
const task = (dueDate: string | null, completed: boolean | null = false, completionDate = '') => ({
  dueDate,
  completed,
  completionDate,
});

test.each<[string, ReturnType<typeof task>, TaskSectionKey | null]>([
  ['a moment before midnight', task('2024-03-09T22:59:59.999Z'), 'pastDue'],
  ['midnight itself', task(day.today), 'today'],
  ['the next midnight', task(day.tomorrow), 'upcoming'],
  ['no date', task(null), 'noDueDate'],
  ['done, though past due', task('2024-03-01T08:00:00.000Z', true), 'completed'],
  ['deleted, but not yet at the service', task(null, null), null],
])('%s', (_name, entry, section) => expect(sectionOf(entry, day)).toBe(section));

test('sections come in their order, without the empty and the hidden ones, each sorted', () => {
  const tasks = [
    task('2024-03-12T08:00:00.000Z'),
    task('2024-03-11T08:00:00.000Z'),
    task('2024-03-02T08:00:00.000Z'),
    task(null, true, '2024-03-08T08:00:00.000Z'),
    task(null, true),
  ];
  const shown = (...keys: TaskSectionKey[]) =>
    getSections(tasks, keys, day).map(({ key, data }) => [key, ...data]);
  const { COMPLETE, PAST_DUE, TODAY, UPCOMING } = TASK_SECTIONS;
  // The keys are asked for in reverse, yet past due comes first; today is left out because no task
  // falls into it.
  expect(shown(UPCOMING, TODAY, PAST_DUE)).toEqual([
    [PAST_DUE, tasks[2]],
    [UPCOMING, tasks[1], tasks[0]],
  ]);
  // The empty completion date sorts before a real one, so the fifth task precedes the fourth.
  expect(shown(COMPLETE)).toEqual([[COMPLETE, tasks[4], tasks[3]]]);
});
