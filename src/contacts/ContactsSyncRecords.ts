import { promiseMap } from '../database/promiseMap';
import { SyncStatus } from '../database/syncStatus';
import type { Contact } from '../database/models/Contact';
import { dispatch } from '../store/access';
import { ContactActions } from './ContactActions';
import { getUnsyncedContacts } from './contactsWriter';
import { groomContact } from './groomContact';

/** An import can bring thousands. Read all at once, they would keep every screen waiting for the database. */
const READ_AT_ONCE = 5;

async function push(contact: Contact): Promise<void> {
  const groomed = await groomContact(contact);
  if (!groomed) return;
  const { offlineSyncStatus: status } = contact;
  if (status === SyncStatus.DELETED) dispatch(ContactActions.delete(groomed));
  else if (status === SyncStatus.CREATED || status === SyncStatus.UPDATED)
    dispatch(ContactActions.update(groomed));
}

/** Hands what was written here first to the flow that takes it to the service. */
export const ContactsSyncRecords = {
  intervals: { syncInterval: 300_000 },

  /** Resolves once the contacts have been read, and waits for no upload. */
  async syncLocalData(): Promise<void> {
    const contacts = await getUnsyncedContacts();
    void promiseMap(
      contacts.map((contact) => () => push(contact)),
      READ_AT_ONCE,
    );
  },
};
