/*
 * Supplies the steps with which a history exercises tasks, and the two views by which their
 * outcome is compared. A step picks a phone or a task at the service, makes one change and records
 * it on the matching `Expected`; it returns a sentence about it, or null if there was nothing to
 * change. `onPhone` and `atService` bring both sides into the same `Observed` shape. Records and
 * expectations are matched by title, not by id.
 */
import type { CurrentUser } from '../state/sessionTypes';
import type { TaskEntry } from '../tasks/taskTypes';
import { living, WEB, type History, type RecordKind, type Step } from './History';
import { Expected, type Observed } from './model';
import type { Phone } from './Phone';
import { syncedRows } from './syncedRows';
import { advance } from './virtualTime';

const REFRESH_MS = 5000;
const KIND = 'task';

/**
 * False, null and undefined all become '', so a task that was never ticked equals one that was
 * unticked.
 */
const tick = (isCompleted?: boolean | null): string => (isCompleted ? 'done' : '');

const observe = ({ id, title, description, completed }: TaskEntry): Observed => ({
  name: title ?? '',
  id,
  values: { description: description ?? '', completed: tick(completed) },
});

const { read: readRows, hasUnsent } = syncedRows('Tasks');

/**
 * The raw columns are spread first, so that `taskId` replaces an id among them.
 */
const onPhone = (phone: Phone): Promise<Observed[]> =>
  phone.run(async () =>
    (await readRows(phone)).map((row) => observe({ ...row._raw, id: row.taskId } as TaskEntry)),
  );

const atService = ({ account }: History): Observed[] => [...account.tasks.values()].map(observe);

const save = (phone: Phone, task: TaskEntry) =>
  phone.run(() => phone.app.TasksSync.createOrUpdateTasks([task], false));

const USER = { id: '101' } as CurrentUser;

/**
 * Picks among the rows whose title is still expected, or returns null if there are none. The index
 * may exceed the number of rows: 17 with 3 rows gives row 2. Callers draw it before the rows are
 * counted, so the draw happens even when nothing can be picked.
 */
async function pickRow({ expected }: History, phone: Phone, index: number) {
  const names = expected.flatMap(({ kind, name, isDeleted }) => (kind === KIND && !isDeleted ? name : []));
  const rows = (await phone.run(() => readRows(phone))).filter(({ title }) => names.includes(title ?? ''));
  return rows.length > 0 ? rows[index % rows.length] : null;
}

/**
 * The assertion relies on the caller passing a title that was already matched against the expected
 * names, as `pickRow` does.
 */
const find = ({ expected }: History, title?: string | null): Expected =>
  expected.find(({ kind, name }) => kind === KIND && name === title)!;

const add: Step = async (history, random) => {
  const phone = random.pick(history.phones);
  const id = history.nextId();
  const task = new Expected(KIND, `Bake ${id}`, phone.name);
  task.set(phone.name, 'description', `tray ${id}`);
  task.set(phone.name, 'completed', '');
  const { completeTask, openTaskForm } = phone.app;
  const form = await phone.run(() => openTaskForm({ title: task.name }));
  await save(phone, { ...completeTask(form, USER), description: `tray ${id}` });
  // Reached only when the save has resolved; a save that throws leaves no expectation behind.
  history.expected.push(task);
  return `${phone.name} adds ${task.name}`;
};

const edit: Step = async (history, random) => {
  const phone = random.pick(history.phones);
  const row = await pickRow(history, phone, random.below(100));
  if (!row) return null;
  const description = `tray ${history.nextId()}`;
  const { completeTask, openTaskForm } = phone.app;
  const form = await phone.run(() => openTaskForm({ id: row.id }));
  await save(phone, { ...completeTask(form, USER), description });
  // The last argument is the description the form was opened with, which is what this change
  // replaces.
  find(history, row.title).set(phone.name, 'description', description, form.task.description ?? '');
  return `${phone.name} changes ${row.title}: "${description}"`;
};

const toggle: Step = async (history, random) => {
  const phone = random.pick(history.phones);
  const row = await pickRow(history, phone, random.below(100));
  if (!row) return null;
  const task = await phone.run(() => phone.app.readTask(row));
  const completed = !task.completed;
  // Unticking clears the completion date, ticking keeps the one that was read. `opened` carries
  // the task as it was before the change.
  await save(phone, {
    ...task,
    completed,
    completionDate: completed ? task.completionDate : null,
    opened: task,
  });
  find(history, row.title).set(phone.name, 'completed', tick(completed), tick(task.completed));
  return `${phone.name} ${completed ? 'ticks' : 'unticks'} ${row.title}`;
};

const remove: Step = async (history, random) => {
  const phone = random.pick(history.phones);
  const row = await pickRow(history, phone, random.below(100));
  if (!row) return null;
  const { title, kid } = row;
  // Marked before the phone deletes, so the deletion is expected even if the call below fails.
  find(history, title).delete(phone.name);
  await phone.run(() => phone.app.TasksSync.deleteTasks([kid]));
  return `${phone.name} deletes ${title}`;
};

const editOnWeb: Step = (history, random) => {
  const names = living(history, KIND).map(({ name }) => name);
  // A task that has not reached the service yet can't be picked here, even if a phone has it.
  const tasks = [...history.account.tasks.values()].filter(({ title }) => names.includes(title ?? ''));
  if (tasks.length === 0) return null;
  const task = random.pick(tasks);
  const description = `web ${history.nextId()}`;
  find(history, task.title).set(WEB, 'description', description, task.description ?? '');
  const modificationDate = history.noteWebChange(task.id);
  // Puts a new object in the map, so the entry picked above keeps its old values.
  history.account.tasks.set(task.id, { ...task, description, modificationDate });
  return `a colleague changes ${task.title}: "${description}"`;
};

export const tasks: RecordKind = {
  name: KIND,
  steps: { add, edit, toggle, remove, editOnWeb },
  hasUnsent,
  onPhone,
  atService,
  heal: async (phone) => {
    phone.dispatch({ type: 'REFRESH_TASKS' });
    // Timers fire only while virtual time advances, so the refresh gets its time here.
    await advance(REFRESH_MS);
  },
};
