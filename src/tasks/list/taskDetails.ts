import type { Contact } from '../../database/models/Contact';
import type { EmailAddress } from '../../database/models/EmailAddress';
import type { PhoneNumber } from '../../database/models/PhoneNumber';
import type { Task } from '../../database/models/Task';
import type { Users } from '../../database/models/Users';
import { getNamedUsers } from '../../session/UsersTable';

/** What an open row shows beside the task itself. */
export type TaskDetails = {
  contact: Contact | null;
  emailAddresses: EmailAddress[];
  phoneNumbers: PhoneNumber[];
  user: Users | null;
  /** The assignee is only shown if the account has several users. */
  hasSeveralUsers: boolean;
};

const orElse = <T>(read: Promise<T>, missing: T): Promise<T> => read.catch(() => missing);

/** Each lookup may fail on its own; the row opens with the rest. */
export async function readTaskDetails(task: Task): Promise<TaskDetails> {
  const [contact, user, users] = await Promise.all([
    orElse<Contact | null>(task.contact.fetch(), null),
    orElse<Users | null>(task.user.fetch(), null),
    orElse(getNamedUsers(), []),
  ]);
  const [emailAddresses, phoneNumbers] = await Promise.all([
    orElse(contact?.emailAddresses.fetch() ?? Promise.resolve([]), []),
    orElse(contact?.phoneNumbers.fetch() ?? Promise.resolve([]), []),
  ]);
  return { contact, emailAddresses, phoneNumbers, user, hasSeveralUsers: users.length > 1 };
}
