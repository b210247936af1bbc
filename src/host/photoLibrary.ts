import { Asset } from 'expo-media-library';

/** Copies a picture file into the photo library, which takes its type from the file's extension. */
export async function savePicture(address: string): Promise<void> {
  await Asset.create(address);
}
