import { createAudioPlayer } from 'expo-audio';
import type { SoundListeners, SoundPlayer, SoundSource } from './soundTypes';

const PROGRESS_INTERVAL_MS = 250;

/** The bare player. Screens use `createSound`, which also routes the audio. */
export function createSoundPlayer(source: SoundSource, listeners: SoundListeners): SoundPlayer {
  const player = createAudioPlayer(source, { updateInterval: PROGRESS_INTERVAL_MS });
  const seek = (seconds: number) => void player.seekTo(seconds).catch(listeners.onError);
  let hasLoaded = false;

  const subscription = player.addListener('playbackStatusUpdate', (status) => {
    if (status.error) {
      listeners.onError?.(new Error(status.error));
    } else if (status.didJustFinish) {
      // Without the pause, the player would start again after the seek.
      player.pause();
      seek(0);
      listeners.onEnd?.();
    } else if (status.isLoaded && !hasLoaded) {
      hasLoaded = true;
      listeners.onLoad?.(status.duration > 0 ? status.duration : 0);
    } else if (status.playing) {
      listeners.onProgress?.(status.currentTime);
    }
  });

  return {
    play: () => player.play(),
    pause: () => player.pause(),
    seek,
    release: () => {
      subscription.remove();
      player.pause();
      player.remove();
      player.release();
    },
  };
}
