/*
 * Prepares the data of the task editor and completes it for saving. `openTaskForm` turns the
 * route's ids into a `TaskForm`, either from a stored row or from defaults; the form then edits
 * `task`, and `completeTask` fills in what was left open. The contact picker's options come from
 * `readContactChoices` and are searched with `filterByName`.
 */
import { Q } from '@nozbe/watermelondb';
import type { SelectOption } from '../../components/inputs/SelectOption';
import type { Contact } from '../../database/models/Contact';
import type { Users } from '../../database/models/Users';
import { getCollection } from '../../database/recordHelpers';
import { SyncStatus } from '../../database/syncStatus';
import { CONTACT_TABLE_NAME } from '../../database/tables/Contact';
import { TASK_TABLE_NAME } from '../../database/tables/Task';
import { getContactDisplayName } from '../../formatting/contactNames';
import { getTomorrowAt9 } from '../../formatting/dueDates';
import { getNamedUsers } from '../../session/UsersTable';
import type { CurrentUser } from '../../state/sessionTypes';
import { findRelated, readTask } from '../taskRows';
import type { TaskContact, TaskEntry } from '../taskTypes';

/** What an editor starts from. */
export type TaskForm = {
  task: TaskEntry;
  isNewTask: boolean;
  /** The contact for whom the editor was opened. */
  contact: Contact | null;
  users: Users[];
};

type Person = Pick<Contact, 'id' | 'contactId' | 'givenName' | 'familyName' | 'cache_emailAddress'>;

/**
 * The two ids are easy to swap: `id` takes the record's `contactId`, while `localId` takes the
 * database row's own id, which the contact picker matches on.
 */
export const toTaskContact = (person: Person): TaskContact => ({
  id: person.contactId,
  localId: person.id,
  firstName: person.givenName,
  lastName: person.familyName,
  email: person.cache_emailAddress,
});

/** Tomorrow at 9:00 with the current seconds, so that tasks created in a row have distinct due dates. */
function defaultDueDate(now: Date): Date {
  const dueDate = getTomorrowAt9(now);
  // Opened at 14:20:37.250, the form proposes tomorrow at 09:00:37.250.
  dueDate.setSeconds(now.getSeconds(), now.getMilliseconds());
  return dueDate;
}

type Opening = { id?: string; contactId?: string | null; title?: string };

export async function openTaskForm({ id, contactId, title }: Opening, now = new Date()): Promise<TaskForm> {
  // The three reads run side by side. Failing to read the users just leaves that list empty, which
  // hides the assignee field; a failed task or contact read rejects the whole call.
  const [row, contact, users] = await Promise.all([
    findRelated(TASK_TABLE_NAME, id),
    findRelated(CONTACT_TABLE_NAME, contactId),
    getNamedUsers().catch(() => []),
  ]);
  // An `id` that finds no row also ends here and opens the form for a new task. A `remindTime` of
  // 0 is a reminder at the due time itself.
  if (!row) {
    return {
      task: { title, dueDate: defaultDueDate(now), remindTime: 0 },
      isNewTask: true,
      contact,
      users,
    };
  }
  // Drop `userId`: the form changes the assignee through `user` only.
  const { userId: _userId, ...task } = await readTask(row);
  // The route's contact wins over the one stored with the task. A contact found through the row
  // isn't returned as `contact`, so the form still lets the user change it.
  const own = contact ?? (await findRelated(CONTACT_TABLE_NAME, row.contactId));
  const opened = { ...task, ...(own && { contact: toTaskContact(own) }) };
  // `opened` keeps the values from before any edit. It travels inside `task`, so the form's
  // spreads carry it along.
  return { task: { ...opened, opened }, isNewTask: false, contact, users };
}

type Choice<Value> = SelectOption & { label: string; value: Value };
export type ContactChoice = Choice<string> & { contact: TaskContact };

/**
 * SQLite's `is` yields false for a null column where `=` would yield null, so the `not` around
 * this condition keeps contacts whose status is null.
 */
const isDeleted = `"_status" is 'deleted' or "offlineSyncStatus" is '${SyncStatus.DELETED}'`;

/** All named contacts. Read as raw rows, because an account may have 50,000 of them. */
export async function readContactChoices(): Promise<ContactChoice[]> {
  const sql = `select "id", "contactId", "givenName", "middleName", "familyName", "cache_companyName", "cache_emailAddress"
    from "${CONTACT_TABLE_NAME}" where not (${isDeleted}) order by "sortingName"`;
  const people: Person[] = await getCollection(CONTACT_TABLE_NAME)
    .query(Q.unsafeSqlQuery(sql))
    .unsafeFetchRaw();
  return people
    .map((person) => ({
      label: getContactDisplayName({
        contact: person,
        emailAddresses: [{ email: person.cache_emailAddress }],
      }),
      value: person.id,
      contact: toTaskContact(person),
    }))
    .filter(({ label }) => label);
}

/** Finds the text anywhere in a name. */
export function filterByName(query: string, options: readonly SelectOption[]): readonly SelectOption[] {
  const text = query.toLowerCase();
  return options.filter(({ label }) => label?.toLowerCase().includes(text));
}

/** The task to save, with the default assignee and the route's contact filled in. */
export function completeTask(
  { task, contact, isNewTask, users }: TaskForm,
  currentUser: CurrentUser,
): TaskEntry {
  // `{ id: null }` counts as a user here, so a deliberate choice of nobody survives. An existing
  // task without `user` stays unassigned when there are two users, but goes to the current user
  // when there is at most one.
  const isOwn = !task.user && (isNewTask || users.length <= 1);
  return {
    ...task,
    ...(isOwn && { user: { id: Number(currentUser.id) } }),
    ...(contact && { contact: toTaskContact(contact) }),
  };
}
