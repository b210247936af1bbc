/*
 * Records the microphone with `MediaRecorder` and keeps the result under "recordings". Both `stop`
 * and `cancel` go through the same clean-up, but `stop` then waits for the recorded blob and saves
 * it. An end that neither of them asked for is reported through `onError`.
 */
import { keep, keyOf } from './browserFiles';
import { checkPermission } from './permissions';
import { PROGRESS_INTERVAL_MS, type Recording, type RecordingListeners } from './recorderTypes';

/** Records from the browser's microphone, in the browser's own format: few can encode AAC. */
export async function startRecording({ onProgress, onError }: RecordingListeners = {}): Promise<Recording> {
  if ((await checkPermission('RECORD_AUDIO')) !== 'granted') throw new Error('No microphone permission');
  const stream = await navigator.mediaDevices.getUserMedia({ audio: { channelCount: 1 } });
  const recorder = new MediaRecorder(stream);
  // `start` is given no interval, so the data arrives as a single blob once the recorder stops.
  const recorded = new Promise<Blob>((resolve) => (recorder.ondataavailable = ({ data }) => resolve(data)));
  recorder.start();

  const startTime = performance.now();
  const elapsed = () => Math.round(performance.now() - startTime);
  const timer = setInterval(() => onProgress?.(elapsed()), PROGRESS_INTERVAL_MS);

  function cancel(): void {
    clearInterval(timer);
    // Detached first, or the stop below would be reported as an interruption.
    recorder.onstop = null;
    recorder.stop();
    stream.getTracks().forEach((track) => track.stop());
  }

  // The recorder stops by itself after an error, and when the microphone is unplugged.
  recorder.onstop = () => {
    cancel();
    onError?.(new Error('The recording was interrupted'));
  };

  async function stop(): ReturnType<Recording['stop']> {
    if (recorder.state === 'inactive') throw new Error('The recording has ended');
    // Read before the wait for the data, which would lengthen it.
    const duration = elapsed();
    cancel();
    const content = await recorded;
    if (content.size === 0) throw new Error('Nothing was recorded');
    return { file: await keep(keyOf('recordings', String(Date.now())), content), duration };
  }

  return { stop, cancel };
}
