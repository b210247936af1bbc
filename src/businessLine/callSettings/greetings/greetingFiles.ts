/*
 * Uploads recorded takes and removes the recordings that are no longer wanted. The two jobs share
 * a set of addresses: an upload enters its take before it starts and removes it on success, and
 * the cleanup skips whatever is in the set. After a failure the entry stays, so the caller must
 * either upload again or release the take.
 */
import { createOnce } from '../../../api/createOnce';
import { MultipartUpload } from '../../../api/MultipartUpload';
import { checkOwner, currentOwner } from '../../../api/requestOwner';
import { deleteFile, lastingAddress, listFiles, openFileAs } from '../../../host/files';
import { getState } from '../../../state/access';
import { logError } from '../../../utils/logError';
import { getVoicemails } from './greetingsGql';
import type { NewGreeting } from './VoicemailGreetingActions';

/** The takes whose upload runs, or has failed and may be tried again. */
const needed = new Set<string>();

/**
 * Addresses are converted the same way for adding, deleting and looking up, or the entries would
 * not match. The result tells whether the take was still held.
 */
export const releaseTake = (fileUrl: string): boolean => needed.delete(lastingAddress(fileUrl));

/**
 * "Custom greeting 2" becomes custom_greeting_2, and a name without letters or digits becomes
 * greeting.
 */
const snakeCase = (name: string) => (name.toLowerCase().match(/[\p{L}\p{N}]+/gu) ?? ['greeting']).join('_');

/** Uploads a take and returns the id of the new greeting. */
export async function uploadGreeting({ fileUrl, name, duration }: NewGreeting): Promise<string> {
  const owner = currentOwner();
  // Entered before the first wait, so that a cleanup running meanwhile cannot delete the file.
  needed.add(lastingAddress(fileUrl));
  const { id } = await createOnce<{ id: string }>({
    key: fileUrl,
    readKnown: async () => getState().voicemailGreetings.data.map((greeting) => greeting.id),
    async create(arrived) {
      if (arrived) return arrived;
      const form = new FormData();
      form.append('greeting', await openFileAs(fileUrl, `${snakeCase(name)}.aac`, 'audio/x-aac'));
      // The account may have changed while the file was being opened, so the owner is checked
      // right before the upload.
      checkOwner(owner);
      const greeting = await MultipartUpload.uploadVoicemailGreeting(name, form, duration);
      if (!greeting?.id) throw new Error('The response holds no greeting');
      return greeting;
    },
    find: async (isNew) =>
      (await getVoicemails()).voicemailGreetings.find(
        (greeting) => greeting.name === name && isNew(greeting.createTime, greeting.id),
      ),
  });
  releaseTake(fileUrl);
  return id;
}

/** Deletes the takes that earlier recordings left behind and that no upload needs. */
export async function clearLocallyStoredFiles(): Promise<void> {
  // If the folder cannot be read, the list counts as empty and nothing is deleted.
  const files = await listFiles('recordings').catch((error) => {
    logError('clearLocallyStoredFiles readdir err: ', error);
    return [];
  });
  const unused = files.filter(({ address }) => !needed.has(lastingAddress(address)));
  await Promise.all(
    unused.map(({ address }) =>
      deleteFile(address).catch((error) => logError('clearLocallyStoredFiles delete each err: ', error)),
    ),
  );
}
