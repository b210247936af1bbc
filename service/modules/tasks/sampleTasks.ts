import type { Schema } from '../../../src/generated/operations.generated.ts';

type Task = Schema['Task'];
type Sample = {
  title: string;
  /** Days from today, and the hour of that day. Absent: the task has no due date. */
  due?: [days: number, hour: number];
  doneDaysAgo?: number;
  description?: string;
  remindTime?: number;
  /** The index of its contact in the account's list. */
  contact?: number;
  userId?: number;
};

const FIRST_ID = 7001;
const OWNER = 101;
const SHOP_MANAGER = 102;

// prettier-ignore
const samples: Sample[] = [
  { title: 'Send the invoice for the wedding cake', due: [-6, 10], remindTime: 60, contact: 0, description: 'Deposit of $120 is already paid.' },
  { title: 'Call the flour mill about the late delivery', due: [-2, 9], remindTime: 0, userId: SHOP_MANAGER },
  { title: 'Email the tasting menu', due: [-1, 16], contact: 1 },
  { title: 'Confirm the number of croissants for the office breakfast', due: [0, 8], remindTime: 15, contact: 2 },
  { title: 'Order vanilla and parchment paper', due: [0, 18], userId: SHOP_MANAGER },
  { title: 'Follow up on the birthday cake', due: [1, 9], remindTime: 0, contact: 3, description: 'Chocolate, 20 guests, no nuts.' },
  { title: 'Have the big oven serviced', due: [3, 7], remindTime: 1440, userId: SHOP_MANAGER },
  { title: 'Message the florist about the shop window', due: [6, 11], contact: 4 },
  { title: 'Plan the holiday cookie boxes', due: [19, 9], remindTime: 1440, description: 'Three sizes. Ask the regulars which ones they liked last year.' },
  { title: 'Try the new rye recipe' },
  { title: 'Renew the food safety certificate', due: [-9, 12], doneDaysAgo: 10 },
  { title: 'Send a thank-you note to the school', due: [-4, 15], doneDaysAgo: 4, contact: 5 },
];

/** The contact as it is embedded in a task. */
export const toTaskContact = (contact?: Schema['Contact']): Task['contact'] =>
  contact
    ? {
        id: contact.id,
        firstName: contact.givenName,
        lastName: contact.familyName,
        email: contact.emailAddresses?.[0]?.email ?? null,
      }
    : null;

/** Sample tasks, dated relative to the start of the service. */
export function makeTasks(contacts: Schema['Contact'][], now: Date): Map<number, Task> {
  const at = (days: number, hour: number): string =>
    new Date(now.getFullYear(), now.getMonth(), now.getDate() + days, hour).toISOString();
  const tasks = samples.map((sample, index): Task => {
    const { title, due, doneDaysAgo, description = null, remindTime = null, userId = OWNER } = sample;
    const contact = sample.contact === undefined ? undefined : contacts[sample.contact];
    const created = at(-14, 9 + (index % 8));
    return {
      id: FIRST_ID + index,
      title,
      description,
      type: 'TODO',
      url: null,
      priority: 1,
      completed: doneDaysAgo !== undefined,
      completionDate: doneDaysAgo === undefined ? null : at(-doneDaysAgo, 14),
      creationDate: created,
      modificationDate: created,
      dueDate: due ? at(...due) : null,
      remindTime,
      userId,
      contact: toTaskContact(contact),
    };
  });
  return new Map(tasks.map((task) => [task.id, task]));
}
