export const PROGRESS_INTERVAL_MS = 250;

export type RecordingListeners = {
  onProgress?: (elapsedMs: number) => void;
  /** The system ended the recording, which is lost. */
  onError?: (error: Error) => void;
};

export type Recording = {
  /**
   * Resolves with the address of a file in the folder "recordings" and its duration in milliseconds. Rejects if nothing
   * was recorded.
   */
  stop: () => Promise<{ file: string; duration: number }>;
  /** Frees the microphone and discards the recording. Does nothing after `stop`. */
  cancel: () => void;
};
