import type { SyncStatus } from '../database/syncStatus';

type Text = string | null;

export interface TaskContact {
  /** The service's id; null while the contact itself waits for its upload. */
  id?: number | null;
  localId?: string;
  firstName?: Text;
  lastName?: Text;
  givenName?: Text;
  familyName?: Text;
  email?: Text;
}

/** A task as screens, flows and the service hand it to each other. */
export interface TaskEntry {
  /** The service's id. */
  id?: number | null;
  /** The key that a task has from the device on which it was written or first seen. It stays with its row. */
  kid?: string;
  title?: Text;
  description?: Text;
  type?: Text;
  url?: Text;
  priority?: number | null;
  completed?: boolean | null;
  completionDate?: Text;
  creationDate?: Text;
  modificationDate?: Text;
  dueDate?: Text | Date;
  /** Minutes before the due time; null for no reminder. */
  remindTime?: number | null;
  contact?: TaskContact | null;
  user?: { id?: number | null; givenName?: Text; familyName?: Text } | null;
  /** The service names the user this way. */
  userId?: number | null;
  syncStatus?: SyncStatus | null;
}
