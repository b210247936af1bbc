import { createVideoPlayer } from 'expo-video';
import { getThumbnailAsync } from 'expo-video-thumbnails';
import type { Thumbnail, VideoConverter } from './videoTypes';

/** No converter is known to build with this version of the framework: videos are sent as they were picked. */
export const converter: VideoConverter | null = null;

export const makeThumbnail = (address: string): Promise<Thumbnail> => getThumbnailAsync(address, { time: 0 });

/** What a player learns of the video when it opens it. */
export function probeVideo(address: string): Promise<{ duration?: number }> {
  const player = createVideoPlayer(address);
  return new Promise<{ duration?: number }>((resolve, reject) => {
    player.addListener('sourceLoad', ({ duration }) => resolve({ duration }));
    player.addListener('statusChange', ({ error }) => error && reject(new Error(error.message)));
  }).finally(() => player.release());
}
