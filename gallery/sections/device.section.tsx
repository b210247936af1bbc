import { useState } from 'react';
import { Text, View } from 'react-native';
import Button from '../../src/components/Button.component';
import { requestCameraPermission } from '../../src/device/devicePermissionHelpers';
import { MediaFormat } from '../../src/device/MediaFormat';
import { MediaSelectionService } from '../../src/device/MediaSelectionService';
import { getFileSize } from '../../src/host/files';
import type { Section } from '../section';

async function pickPicture(): Promise<string> {
  const picked = await MediaSelectionService.selectMedia();
  return picked.resolution === 'image-selected'
    ? `${picked.filename}, ratio ${picked.ratio}`
    : picked.resolution;
}

async function shrinkVideo(): Promise<string> {
  const picked = await MediaSelectionService.selectMedia({ mediaType: 'video' });
  if (picked.resolution === 'cancel') return picked.resolution;
  const small = await MediaFormat.downsizeVideo(await MediaFormat.prepareMediaPreview(picked));
  return `${picked.fileSize} bytes became ${await getFileSize(small)}`;
}

/** Runs something that asks the device, and shows what came of it. */
function Trial({ text, run }: { text: string; run: () => Promise<string> }) {
  const [outcome, setOutcome] = useState('');
  const start = () => {
    setOutcome('');
    run().then(setOutcome, (error: Error) => setOutcome(error.message));
  };
  return (
    <View>
      <Button onPress={start} text={text} />
      <Text testID={text}>{outcome}</Text>
    </View>
  );
}

const trials = {
  'Ask for the camera': requestCameraPermission,
  'Pick a picture': pickPicture,
  'Shrink a video': shrinkVideo,
};

const section: Section = {
  title: 'Device services',
  examples: Object.entries(trials).map(([name, run]) => ({ name, element: <Trial run={run} text={name} /> })),
};
export default section;
