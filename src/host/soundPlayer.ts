import { createAudioPlayer } from 'expo-audio';
import type { SoundListeners, SoundPlayer, SoundSource } from './soundTypes';

const PROGRESS_INTERVAL_MS = 250;

/** The bare player. Screens use `createSound`, which also routes the audio. */
export function createSoundPlayer(source: SoundSource, listeners: SoundListeners): SoundPlayer {
  const player = createAudioPlayer(source, { updateInterval: PROGRESS_INTERVAL_MS });
  const seek = (seconds: number) => void player.seekTo(seconds).catch(listeners.onError);
  let hasLoaded = false;
  let isPlaying = false;

  const subscription = player.addListener('playbackStatusUpdate', (status) => {
    if (status.error) {
      listeners.onError?.(new Error(status.error));
    } else if (status.didJustFinish) {
      isPlaying = false;
      // Without the pause, the player would start again after the seek.
      player.pause();
      seek(0);
      listeners.onEnd?.();
    } else if (status.isLoaded && !hasLoaded) {
      hasLoaded = true;
      listeners.onLoad?.(status.duration > 0 ? status.duration : 0);
    } else if (status.playing) {
      isPlaying = true;
      listeners.onProgress?.(status.currentTime);
    } else if (isPlaying && !player.playing && !player.isBuffering) {
      // The status alone may be older than the last call of `play`.
      isPlaying = false;
      // Otherwise the player would go on by itself when the other app stops.
      player.pause();
      listeners.onPause?.();
    }
  });

  return {
    play: () => player.play(),
    pause: () => {
      isPlaying = false;
      player.pause();
    },
    seek,
    release: () => {
      subscription.remove();
      player.pause();
      player.remove();
      player.release();
    },
  };
}
