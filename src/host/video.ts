import { createVideoPlayer } from 'expo-video';
import { getThumbnailAsync } from 'expo-video-thumbnails';
import { Video } from 'react-native-compressor';
import { withTimeLimit } from '../utils/timing';
import { moveFile, saveFile } from './files';
import type { Conversion, Thumbnail } from './videoTypes';

/** Writes H.264 with the phone's own encoder. The audio track is copied, so `audioRate` has no effect. */
export async function convertVideo({ input, output, target }: Conversion): Promise<void> {
  if (!target) {
    // The player and the encoder share the system's decoders: re-encoding would make no video playable.
    await saveFile(input, 'temporary', output);
    return;
  }
  const compressed = await Video.compress(input, {
    compressionMethod: 'manual',
    maxSize: Math.max(target.width, target.height),
    bitrate: target.videoRate,
  });
  await moveFile(compressed, 'temporary', output);
}

export const makeThumbnail = (address: string): Promise<Thumbnail> => getThumbnailAsync(address, { time: 0 });

const OPEN_TIMEOUT_MS = 10_000;

/** Reads a video's metadata. It always settles, because later videos wait for it. */
export function probeVideo(address: string): Promise<{ duration?: number }> {
  const player = createVideoPlayer(address);
  const opened = new Promise<{ duration?: number }>((resolve, reject) => {
    player.addListener('sourceLoad', ({ duration }) => resolve({ duration }));
    player.addListener('statusChange', ({ error }) => error && reject(new Error(error.message)));
  });
  return withTimeLimit(opened, OPEN_TIMEOUT_MS, () => {
    throw new Error('The player does not open this video');
  }).finally(() => player.release());
}
