import { ImageManipulator } from 'expo-image-manipulator';
import { openCropper } from 'react-native-image-crop-picker';
import { deleteFile } from './files';
import type { PictureSize } from './picture';

const JPEG_QUALITY = 0.85;

/**
 * Lets the user choose a part of a picture in the target's proportions. Resolves with the address of a temporary
 * JPEG of the target's size. Rejects with "User cancelled image selection" if the user cancels.
 */
export async function cropPicture(address: string, { width, height }: PictureSize): Promise<string> {
  const { path } = await openCropper({
    path: address,
    mediaType: 'photo',
    width: Math.round(width),
    height: Math.round(height),
  });
  // The cropper writes several megabytes at full quality, into a folder that the system never clears.
  const picture = await ImageManipulator.manipulate(path).renderAsync();
  const { uri } = await picture.saveAsync({ compress: JPEG_QUALITY });
  await deleteFile(path);
  return uri;
}
