import { nameIn, offerDownload, readContent } from './browserFiles';
import { exposeControls } from './controls';

const saved: { name: string; size: number }[] = [];
exposeControls('photoLibrary', { saved });

/** The browser's downloads stand in for the photo library. */
export async function savePicture(address: string): Promise<void> {
  const content = await readContent(address);
  saved.push({ name: nameIn(address), size: content.size });
  offerDownload(address, content);
}
