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

/** A task as it is passed between screens, flows and the service. */
export interface TaskEntry {
  /** The service's id. */
  id?: number | null;
  /** The row's local key, a UUID. It stays the same when the service assigns an id. */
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
  /** The assignee, as the service sends it. */
  userId?: number | null;
  syncStatus?: SyncStatus | null;
  /** The task before the user changed it. A save then changes only what differs. */
  opened?: TaskEntry;
}
