import type { Action } from 'redux';
import type { Contact } from '../database/models/Contact';
import { SyncStatus } from '../database/syncStatus';
import { dispatch } from '../state/access';
import { logError } from '../utils/logError';
import { ContactActions } from './ContactActions';
import { getUnsyncedContacts } from './contactsWriter';
import { groomContacts, type GroomedContact } from './groomContact';

/** An import can bring thousands; the database has to serve the screens in between. */
const READ_AT_ONCE = 100;

/** What the service is asked for, by what happened to the contact here. */
const requests: Record<string, ((contact: GroomedContact) => Action) | undefined> = {
  [SyncStatus.CREATED]: ContactActions.update,
  [SyncStatus.UPDATED]: ContactActions.update,
  [SyncStatus.DELETED]: ContactActions.delete,
};

async function push(contacts: Contact[]): Promise<void> {
  try {
    for (let start = 0; start < contacts.length; start += READ_AT_ONCE) {
      const part = contacts.slice(start, start + READ_AT_ONCE);
      const groomed = await groomContacts(part);
      part.forEach(({ offlineSyncStatus }, index) => {
        const request = requests[offlineSyncStatus ?? ''];
        if (request) dispatch(request(groomed[index]));
      });
    }
  } catch (error) {
    logError('Local contacts could not be read for their upload', error);
  }
}

/** Hands what was written here first to the flow that takes it to the service. */
export const ContactsSyncRecords = {
  intervals: { syncInterval: 300_000 },

  /** Resolves once the contacts have been found, and waits for no upload. */
  async syncLocalData(): Promise<void> {
    void push(await getUnsyncedContacts());
  },
};
