import { translate, type TextKey } from '../i18n/translate';

export const TASK_SECTIONS = {
  COMPLETE: 'completed',
  PAST_DUE: 'pastDue',
  TODAY: 'today',
  UPCOMING: 'upcoming',
  NO_DUE_DATE: 'noDueDate',
} as const;

export type TaskSectionKey = (typeof TASK_SECTIONS)[keyof typeof TASK_SECTIONS];

type Dated = { completed: boolean | null; completionDate: string; dueDate: string | null };
export type TaskSection<T> = { key: TaskSectionKey; title: string; data: T[] };

/** The start of the user's day and of the next, as the service writes timestamps. */
type Day = { today: string; tomorrow: string };

/** In display order. Completed tasks form one untitled section. */
const titles: Record<TaskSectionKey, TextKey | null> = {
  [TASK_SECTIONS.COMPLETE]: null,
  [TASK_SECTIONS.PAST_DUE]: 'tasksScreen.past',
  [TASK_SECTIONS.TODAY]: 'tasksScreen.today',
  [TASK_SECTIONS.UPCOMING]: 'tasksScreen.upcoming',
  [TASK_SECTIONS.NO_DUE_DATE]: 'tasksScreen.noDueDate',
};

/** The due date, or null if it is missing or not an ISO date, the only form that every script engine reads. */
export function readableDueDate<T extends Date | string>(dueDate: T | null | undefined): T | null {
  if (typeof dueDate === 'string' && !/^\d{4}-\d\d-\d\d/.test(dueDate)) return null;
  return dueDate && !Number.isNaN(new Date(dueDate).getTime()) ? dueDate : null;
}

/** None for a task that waits for its deletion: it is neither done nor open. */
export function sectionOf(task: Dated, { today, tomorrow }: Day): TaskSectionKey | null {
  const { completed } = task;
  const dueDate = readableDueDate(task.dueDate);
  if (completed === null) return null;
  if (completed) return TASK_SECTIONS.COMPLETE;
  if (dueDate === null) return TASK_SECTIONS.NO_DUE_DATE;
  if (dueDate < today) return TASK_SECTIONS.PAST_DUE;
  return dueDate < tomorrow ? TASK_SECTIONS.TODAY : TASK_SECTIONS.UPCOMING;
}

const orderOf = ({ completed, completionDate, dueDate }: Dated): string =>
  (completed ? completionDate : dueDate) ?? '';

function byOrder(left: Dated, right: Dated): number {
  const [a, b] = [orderOf(left), orderOf(right)];
  return a < b ? -1 : Number(a > b);
}

/** The sections that have tasks, of those that the list shows. */
export function getSections<T extends Dated>(
  tasks: readonly T[],
  shown: readonly TaskSectionKey[],
  day: Day,
): TaskSection<T>[] {
  return (Object.keys(titles) as TaskSectionKey[])
    .filter((key) => shown.includes(key))
    .map((key) => {
      const data = tasks.filter((task) => sectionOf(task, day) === key).sort(byOrder);
      const title = titles[key];
      return { key, title: title ? translate(title) : '', data };
    })
    .filter(({ data }) => data.length > 0);
}
