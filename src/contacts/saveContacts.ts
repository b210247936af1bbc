import { showAlert } from '../host/alert';
import { translate } from '../i18n/translate';
import { dispatch } from '../state/access';
import { logError } from '../utils/logError';
import { ContactActions } from './ContactActions';
import type { ContactEntry } from './contactEntries';

/** Writes contacts on the phone and starts their upload. Resolves with their local ids once they are stored. */
export const saveContacts = (contacts: ContactEntry[]): Promise<string[]> =>
  new Promise((resolve, reject) =>
    dispatch(ContactActions.createOrUpdateContacts(contacts, { resolve, reject })),
  );

/** Tells the user that a contact could not be stored. */
export function reportSaveFailure(error: unknown): void {
  logError('A contact could not be stored', error);
  showAlert(translate('snap.couldNotAddContact'), translate('snap.couldNotCreateContact'), [
    { text: translate('ok') },
  ]);
}
