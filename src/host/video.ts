import { createVideoPlayer } from 'expo-video';
import { getThumbnailAsync } from 'expo-video-thumbnails';
import type { Thumbnail, VideoConverter } from './videoTypes';

/** No converter is known to build with this version of the framework: videos are sent as they were picked. */
export const converter: VideoConverter | null = null;

export const makeThumbnail = (address: string): Promise<Thumbnail> => getThumbnailAsync(address, { time: 0 });

const OPENS_WITHIN = 10_000;

/** What a player learns of the video when it opens it. Later videos wait for the answer, so it comes in any case. */
export function probeVideo(address: string): Promise<{ duration?: number }> {
  const player = createVideoPlayer(address);
  let timeout: ReturnType<typeof setTimeout>;
  return new Promise<{ duration?: number }>((resolve, reject) => {
    timeout = setTimeout(() => reject(new Error('The player does not open this video')), OPENS_WITHIN);
    player.addListener('sourceLoad', ({ duration }) => resolve({ duration }));
    player.addListener('statusChange', ({ error }) => error && reject(new Error(error.message)));
  }).finally(() => {
    clearTimeout(timeout);
    player.release();
  });
}
