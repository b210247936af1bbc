/*
 * Offers the camera permission, picture picking and video shrinking as trials to run by hand. Each
 * trial is an async function, and the two written here resolve to a line of text describing the
 * outcome. The functions are handed over uncalled, so loading the module asks the device for
 * nothing.
 */
import { requestCameraPermission } from '../../src/device/devicePermissionHelpers';
import { MediaFormat } from '../../src/device/MediaFormat';
import { MediaSelectionService } from '../../src/device/MediaSelectionService';
import { getFileSize } from '../../src/host/files';
import type { Section } from '../section';
import { trialExamples } from '../Trial';

async function pickPicture(): Promise<string> {
  const picked = await MediaSelectionService.selectMedia();
  return picked.resolution === 'image-selected'
    ? `${picked.filename}, ratio ${picked.ratio}`
    : picked.resolution;
}

async function shrinkVideo(): Promise<string> {
  const picked = await MediaSelectionService.selectMedia({ mediaType: 'video' });
  // A cancelled pick has to leave here, before the steps below use the picked file. Nothing is
  // caught in this function, so a failing step rejects the promise for the caller.
  if (picked.resolution === 'cancel') return picked.resolution;
  const small = await MediaFormat.downsizeVideo(await MediaFormat.prepareMediaPreview(picked));
  return `${picked.fileSize} bytes became ${await getFileSize(small)}`;
}

const trials = {
  'Ask for the camera': requestCameraPermission,
  'Pick a picture': pickPicture,
  'Shrink a video': shrinkVideo,
};

const section: Section = {
  title: 'Device services',
  examples: trialExamples(trials),
};
export default section;
