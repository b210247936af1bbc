import type { Action } from 'redux';
import type { Contact } from '../database/models/Contact';
import { SyncStatus } from '../database/syncStatus';
import { dispatch } from '../state/access';
import { logError } from '../utils/logError';
import { ContactActions } from './ContactActions';
import { getUnsyncedContacts } from './contactsWriter';
import { groomContacts, type GroomedContact } from './groomContact';

/** Pushed in batches, so that a large import doesn't block the screens' queries. */
const READ_AT_ONCE = 100;

/** The action to dispatch for each sync status. */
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

/** Dispatches uploads for the contacts that were changed locally. */
export const ContactsSyncRecords = {
  intervals: { syncInterval: 300_000 },

  /** Resolves once the uploads are dispatched, without waiting for them. */
  async syncLocalData(): Promise<void> {
    void push(await getUnsyncedContacts());
  },
};
