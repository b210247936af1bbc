import { MultipartUpload } from '../../../api/MultipartUpload';
import { checkOwner, currentOwner } from '../../../api/requestOwner';
import { deleteFile, lastingAddress, listFiles, openFileAs } from '../../../host/files';
import { logError } from '../../../utils/logError';
import type { NewGreeting } from './VoicemailGreetingActions';

const uploading = new Set<string>();

const snakeCase = (name: string) => (name.toLowerCase().match(/[\p{L}\p{N}]+/gu) ?? ['greeting']).join('_');

/** Uploads a take and returns the id of the new greeting. */
export async function uploadGreeting({ fileUrl, name, duration }: NewGreeting): Promise<string> {
  const owner = currentOwner();
  uploading.add(lastingAddress(fileUrl));
  try {
    const form = new FormData();
    form.append('greeting', await openFileAs(fileUrl, `${snakeCase(name)}.aac`, 'audio/x-aac'));
    checkOwner(owner);
    const greeting = await MultipartUpload.uploadVoicemailGreeting(name, form, duration);
    if (!greeting?.id) throw new Error('The response holds no greeting');
    return greeting.id;
  } finally {
    uploading.delete(lastingAddress(fileUrl));
  }
}

/** Deletes the takes that earlier recordings left behind, except those being uploaded. */
export async function clearLocallyStoredFiles(): Promise<void> {
  const files = await listFiles('recordings').catch((error) => {
    logError('clearLocallyStoredFiles readdir err: ', error);
    return [];
  });
  const unused = files.filter(({ address }) => !uploading.has(lastingAddress(address)));
  await Promise.all(
    unused.map(({ address }) =>
      deleteFile(address).catch((error) => logError('clearLocallyStoredFiles delete each err: ', error)),
    ),
  );
}
