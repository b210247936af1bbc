/*
 * Keeps the tasks of an account, reminds of them by push and sums them up for a contact. The
 * operation and the web action both write through writeTask, which merges the input over the
 * stored task, stores the result and hands it to scheduleReminder. The timer set there calls
 * remind later. Seeded tasks enter the map without passing through writeTask.
 */
import type { Schema } from '../../../src/generated/operations.generated.ts';
import { userIdOf, type Context } from '../../context.ts';
import type { ServiceModule } from '../../serviceModule.ts';
import { sendPush } from '../devices/pushes.ts';
import { makeTasks, toTaskContact } from './sampleTasks.ts';

declare module '../../state.ts' {
  interface AccountData {
    tasks: Map<number, Schema['Task']>;
  }
}

type Task = Schema['Task'];
type Written = {
  task: Schema['TaskInput'];
  isUnassigningContact?: boolean | null;
  isUnassigningReminder?: boolean | null;
};

/**
 * The longest delay that setTimeout takes, about 24.8 days. Node turns a longer one into 1 ms,
 * which would send the reminder at once.
 */
const LONGEST_TIMER_MS = 2 ** 31 - 1;

function remind({ id, title, description, dueDate }: Task, context: Context): void {
  sendPush(
    context,
    'taskReminder',
    { id, title, description, due_date: dueDate },
    { title: 'Task reminder', body: title ?? '' },
  );
}

/** Every write stores a new object, so the timer of an older version does nothing. */
function scheduleReminder(task: Task, context: Context): void {
  if (task.completed || typeof task.remindTime !== 'number') return;
  // remindTime counts minutes before the due date: 30 puts the reminder 1,800,000 ms ahead of it.
  // Without a due date, parsing the empty text gives NaN.
  const delayMs = Date.parse(task.dueDate ?? '') - task.remindTime * 60_000 - Date.now();
  // Written as a negation so that NaN is caught as well, since every comparison with it is false.
  // A reminder whose time has passed gets no timer.
  if (!(delayMs > 0 && delayMs < LONGEST_TIMER_MS)) return;
  // A deleted task is no longer found in the map, so its timer does nothing either. unref keeps a
  // waiting reminder from holding the process open.
  setTimeout(() => context.account().tasks.get(task.id) === task && remind(task, context), delayMs).unref();
}

function writeTask(
  { task, isUnassigningContact, isUnassigningReminder }: Written,
  context: Context,
): Task | null {
  const { account, state, user } = context;
  const { contacts, tasks } = account();
  const stored = task.id ? tasks.get(task.id) : undefined;
  if (task.id && !stored) return null;
  const now = new Date().toISOString();
  // These two are taken out of the spread because null or a missing value means keep, not clear. A
  // stored reminder of 30 survives a null and goes only with isUnassigningReminder; a new value in
  // the same request wins over that flag.
  const { contact, remindTime, ...given } = task;
  const keptContact = isUnassigningContact ? null : (stored?.contact ?? null);
  const keptReminder = isUnassigningReminder ? null : (stored?.remindTime ?? null);
  const written: Task = {
    title: null,
    description: null,
    type: 'TODO',
    url: null,
    priority: null,
    completed: false,
    dueDate: null,
    userId: userIdOf(user),
    ...stored,
    ...given,
    id: stored?.id ?? (state.lastId += 1),
    contact: contact?.id ? toTaskContact(contacts.get(contact.id)) : keptContact,
    remindTime: remindTime ?? keptReminder,
    creationDate: stored?.creationDate ?? now,
    modificationDate: now,
  };
  // Set after the merge, as it depends on the merged completed value. Later writes to a completed
  // task keep the first completion time, and reopening the task clears it.
  written.completionDate = written.completed ? (stored?.completionDate ?? now) : null;
  tasks.set(written.id, written);
  scheduleReminder(written, context);
  return written;
}

const operations = {
  taskList: (_: unknown, { account }: Context): Schema['TaskList'] => {
    const tasks = [...account().tasks.values()];
    return { count: tasks.length, tasks };
  },
  updateOrCreateTask: writeTask,
  deleteTask: ({ id }: { id: number }, { account }: Context): boolean => {
    account().tasks.delete(id);
    return true;
  },
};

/** The card shows the open task that is due first. */
function summarize({ id }: Schema['Contact'], { account }: Context): Schema['Activity'][] {
  const tasks = [...account().tasks.values()].filter(({ contact }) => contact?.id === id);
  // Tasks without a due date sort behind all dated ones.
  const dueTime = ({ dueDate }: Task) => (dueDate ? Date.parse(dueDate) : Number.MAX_SAFE_INTEGER);
  const open = tasks.filter(({ completed }) => !completed).sort((a, b) => dueTime(a) - dueTime(b));
  // No tasks means no entry. If all are completed there still is one, without a title and with
  // upcoming at 0.
  if (tasks.length === 0) return [];
  return [
    {
      type: 'TASKS',
      body: open[0]?.title,
      metadata: open[0]?.dueDate ? 'Due' : null,
      referenceTime: open[0]?.dueDate,
      upcoming: open.length,
      completed: tasks.length - open.length,
    },
  ];
}

export const tasksModule: ServiceModule = {
  operations,
  activity: summarize,
  seed: ({ contacts }, { now }) => ({ tasks: makeTasks([...contacts.values()], now) }),
  outside: {
    "The newest task's reminder is due": {
      run: (_, context) => {
        // The newest is the last one inserted: a map keeps a key in its place when its value is
        // replaced, so editing an old task does not make it the newest.
        const task = [...context.account().tasks.values()].findLast(({ completed }) => !completed);
        return task ? remind(task, context) : 'There is no open task.';
      },
    },
    'A task is added on the web': {
      fields: { title: 'Order cake boxes' },
      run: ({ title }, context) => void writeTask({ task: { title } }, context),
    },
  },
};
