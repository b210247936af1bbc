/** An address, or an imported sound file. */
export type SoundSource = string | number;

/** Times are in seconds. */
export type SoundListeners = {
  /** Called once. The duration is 0 if the file does not state one. */
  onLoad?: (duration: number) => void;
  /** Called about four times a second during playback. */
  onProgress?: (position: number) => void;
  /** The phone paused the sound: another app plays, or the headphones were pulled out. */
  onPause?: () => void;
  /** Playback reached the end. The sound is paused at 0 again. */
  onEnd?: () => void;
  /** Loading or playback failed. The sound stays unusable: release it and create a new one. */
  onError?: (error: Error) => void;
};

export type SoundPlayer = {
  /** May be called before the sound has loaded. */
  play: () => void;
  pause: () => void;
  seek: (seconds: number) => void;
  /** Stops the sound. No listener is called afterwards. */
  release: () => void;
};
