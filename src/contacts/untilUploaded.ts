import type { Contact } from '../database/models/Contact';
import { dispatch, getState } from '../state/access';
import { enqueueForRecord } from '../sync/enqueueForRecord';
import { logError } from '../utils/logError';
import { withTimeLimit } from '../utils/timing';
import { ContactActions } from './ContactActions';
import { groomContacts } from './groomContact';

const UPLOAD_LIMIT_MS = 50_000;

/** Resolves with whether the service has the contact, which may have been added for this very booking or invoice. */
export async function untilUploaded(contact: Contact): Promise<boolean> {
  if (contact.contactId) return true;
  if (getState().session.isNetworkConnected === false) return false;
  try {
    const [groomed] = await groomContacts([contact]);
    // The first upload may have failed, and the next one may be minutes away.
    dispatch(ContactActions.update(groomed));
    const ended = enqueueForRecord(contact.id, async () => undefined);
    await withTimeLimit(ended, UPLOAD_LIMIT_MS, () => undefined);
  } catch (error) {
    logError('A contact that is needed at the service was not uploaded', error);
  }
  return Boolean(contact.contactId);
}
