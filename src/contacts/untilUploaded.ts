import { filter, firstValueFrom, timeout } from 'rxjs';
import type { Contact } from '../database/models/Contact';
import { getState } from '../state/access';
import { logError } from '../utils/logError';
import { ContactsSyncRecords } from './ContactsSyncRecords';

const UPLOAD_LIMIT_MS = 50_000;

/** Resolves with whether the service has the contact, which may have been added for this very booking or invoice. */
export async function untilUploaded(contact: Contact): Promise<boolean> {
  if (contact.contactId) return true;
  if (getState().session.isNetworkConnected === false) return false;
  try {
    // The first upload may have failed, and the next one may be minutes away.
    await ContactsSyncRecords.syncLocalData();
    const uploaded = contact.observe().pipe(filter(({ contactId }) => Boolean(contactId)));
    await firstValueFrom(uploaded.pipe(timeout({ first: UPLOAD_LIMIT_MS })));
    return true;
  } catch (error) {
    logError('A contact that is needed at the service was not uploaded', error);
    return false;
  }
}
