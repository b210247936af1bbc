/*
 * Plays a sound with an audio element and turns the element's events into calls of the listeners.
 * The source is downloaded as a blob and given to the element through an object URL; its metadata
 * then yields the duration. The `players` map doubles as the open flag: `release` removes the
 * element, after which `whileOpen` drops late reports.
 */
import { readContent } from './browserFiles';
import { exposeControls } from './controls';
import type { SoundListeners, SoundPlayer, SoundSource } from './soundTypes';

const players = new Map<HTMLAudioElement, SoundSource>();

exposeControls('sound', {
  /** The sounds that have not been released. */
  list: () =>
    [...players].map(([audio, source]) => ({
      source,
      isPlaying: !audio.paused,
      position: audio.currentTime,
    })),
});

/** Recordings made by a browser do not state their duration. */
async function measure(content: Blob): Promise<number> {
  // Serves only to decode, so a length of one sample is enough.
  const context = new OfflineAudioContext({ length: 1, sampleRate: 44_100 });
  return (await context.decodeAudioData(await content.arrayBuffer())).duration;
}

export function createSoundPlayer(source: SoundSource, listeners: SoundListeners): SoundPlayer {
  const audio = new Audio();
  players.set(audio, source);
  let isWanted = false;
  const whileOpen = (report: () => void) => {
    if (players.has(audio)) report();
  };
  const fail = (error: Error) => whileOpen(() => listeners.onError?.(error));

  // Downloaded first: an audio element cannot seek in a response without range support.
  readContent(String(source)).then((content) => {
    audio.onloadedmetadata = async () => {
      // Without a stated duration this is not finite, and the whole sound is decoded to measure
      // it; 0 means that this failed too.
      const duration = Number.isFinite(audio.duration)
        ? audio.duration
        : await measure(content).catch(() => 0);
      whileOpen(() => listeners.onLoad?.(duration));
    };
    whileOpen(() => (audio.src = URL.createObjectURL(content)));
  }, fail);

  audio.onerror = () => fail(new Error(audio.error?.message || 'The browser cannot play this sound'));
  audio.ontimeupdate = () => {
    // A seek fires this event as well, which is no progress while the sound is paused.
    if (!audio.paused) listeners.onProgress?.(audio.currentTime);
  };
  audio.onpause = () => {
    // Leaves only pauses from outside: `pause` clears `isWanted` first, and at the end of the
    // sound `ended` is true.
    if (isWanted && audio.paused && !audio.ended) whileOpen(() => listeners.onPause?.());
  };
  audio.onended = () => {
    audio.currentTime = 0;
    whileOpen(() => listeners.onEnd?.());
  };

  return {
    play: () => {
      isWanted = true;
      audio.play().catch((error: Error) => {
        // The other rejections mean a pause, or a failure that `onerror` reports.
        if (error.name === 'NotAllowedError') fail(error);
      });
    },
    pause: () => {
      isWanted = false;
      audio.pause();
    },
    seek: (seconds) => {
      audio.currentTime = seconds;
    },
    release: () => {
      // Comes before the pause, so that the pause event is no longer reported.
      players.delete(audio);
      audio.pause();
      URL.revokeObjectURL(audio.src);
    },
  };
}
