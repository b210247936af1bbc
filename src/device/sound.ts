import { createSoundPlayer } from '../host/soundPlayer';
import type { SoundListeners, SoundPlayer, SoundSource } from '../host/soundTypes';
import { setAudioMode } from './appInfo';

export type Sound = SoundPlayer & {
  /** Plays through the earpiece, like a call. A new sound uses the loudspeaker. */
  setEarpiece: (isOn: boolean) => void;
};

const playingOnEarpiece = new Set<SoundPlayer>();

/**
 * The audio mode applies to the whole phone, so it is changed only while a sound needs it.
 * Left on, it would send videos and other apps' music to the earpiece.
 */
function route(player: SoundPlayer, needsEarpiece: boolean): void {
  const wasNeeded = playingOnEarpiece.size > 0;
  if (needsEarpiece) playingOnEarpiece.add(player);
  else playingOnEarpiece.delete(player);
  const isNeeded = playingOnEarpiece.size > 0;
  if (isNeeded !== wasNeeded) setAudioMode(isNeeded ? 'IN_COMMUNICATION' : 'NORMAL');
}

/** Starts loading a sound. The caller must release it; calls after that are ignored. */
export function createSound(source: SoundSource, listeners: SoundListeners = {}): Sound {
  const state = { isPlaying: false, isEarpiece: false, isReleased: false };
  const update = (change: Partial<typeof state>) => {
    const { isPlaying, isEarpiece, isReleased } = Object.assign(state, change);
    route(player, isPlaying && isEarpiece && !isReleased);
  };
  let hasFailed = false;

  const player = createSoundPlayer(source, {
    ...listeners,
    onPause: () => {
      update({ isPlaying: false });
      listeners.onPause?.();
    },
    onEnd: () => {
      update({ isPlaying: false });
      listeners.onEnd?.();
    },
    onError: (error) => {
      hasFailed = true;
      update({ isPlaying: false });
      listeners.onError?.(error);
    },
  });

  return {
    play: () => {
      if (state.isReleased || hasFailed) return;
      update({ isPlaying: true });
      player.play();
    },
    pause: () => {
      if (!state.isReleased) player.pause();
      update({ isPlaying: false });
    },
    seek: (seconds) => {
      if (!state.isReleased) player.seek(seconds);
    },
    setEarpiece: (isEarpiece) => update({ isEarpiece }),
    release: () => {
      if (!state.isReleased) player.release();
      update({ isReleased: true });
    },
  };
}
