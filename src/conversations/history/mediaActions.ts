import { SnackbarUtil } from '../../components/overlays/SnackbarUtil';
import { showPermissionPlaceholder } from '../../components/PermissionPlaceholder.component';
import { checkAndRequestPhotoLibraryPermission } from '../../device/devicePermissionHelpers';
import { getContentType } from '../../device/mediaContentType';
import { randomUuid } from '../../host/digest';
import { baseName } from '../../host/fileNames';
import { deleteFile, saveFile } from '../../host/files';
import { savePicture } from '../../host/photoLibrary';
import { shareFile } from '../../host/share';
import { translate } from '../../i18n/translate';
import { logError } from '../../utils/logError';
import type { MediaEntry } from '../timelineTypes';

export const getMediaName = ({ filename, mediaSid }: MediaEntry): string => filename || mediaSid || '';

/** The sender chooses the name, so it must neither lead to another folder nor replace a file of ours. */
export function getCopyName(media: MediaEntry, unique: string): string {
  const name = baseName(getMediaName(media));
  // The photo library and other apps take the type from the extension.
  const extension = getContentType(name) ? '' : `.${media.contentType?.split('/')[1] ?? 'jpg'}`;
  return `${unique}-${(name + extension).replace(/[^\w.-]/g, '_').slice(-100)}`;
}

const download = (media: MediaEntry): Promise<string> =>
  saveFile(media.mediaUrl ?? '', 'temporary', getCopyName(media, randomUuid().slice(0, 8)));

/** Puts a picture into the photo library, and tells the user how that ended. */
export async function saveMedia(media: MediaEntry): Promise<void> {
  if (!(await checkAndRequestPhotoLibraryPermission())) return showPermissionPlaceholder('photoLibrary');
  try {
    const copy = await download(media);
    await savePicture(copy).finally(() => deleteFile(copy));
    SnackbarUtil.showSnackbar(translate('conversationScreen.imageSaved'));
  } catch (error) {
    logError('Unable to save a picture', error);
    SnackbarUtil.showSnackbar(translate('errors.generic'));
  }
}

/** The copy stays in the temporary folder: the other app reads it later. A failure is only logged. */
export async function shareMedia(media: MediaEntry): Promise<void> {
  try {
    await shareFile(await download(media), media.contentType ?? '');
  } catch (error) {
    logError('Unable to share a picture', error);
  }
}
