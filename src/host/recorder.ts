import { AudioModule, RecordingPresets } from 'expo-audio';
import { logError } from '../utils/logError';
import { deleteFile, moveFile } from './files';
import { PROGRESS_INTERVAL_MS, type Recording, type RecordingListeners } from './recorderTypes';

/** Records AAC (mono, 44.1 kHz) in an MPEG-4 file. The caller asks for the microphone permission first. */
export async function startRecording({ onProgress, onError }: RecordingListeners = {}): Promise<Recording> {
  const { android, extension, sampleRate, bitRate } = RecordingPresets.HIGH_QUALITY;
  // The native constructor takes Android's options at the top level.
  const recorder = new AudioModule.AudioRecorder({
    ...android,
    extension,
    sampleRate,
    bitRate,
    numberOfChannels: 1,
  });
  try {
    await recorder.prepareToRecordAsync();
    recorder.record();
  } catch (error) {
    recorder.release();
    throw error;
  }

  const { url } = recorder.getStatus();
  const timer = setInterval(() => onProgress?.(recorder.getStatus().durationMillis), PROGRESS_INTERVAL_MS);
  let isRunning = true;

  const subscription = recorder.addListener('recordingStatusUpdate', ({ hasError, error }) => {
    if (!hasError) return;
    cancel();
    onError?.(new Error(error ?? 'The recording failed'));
  });

  function stopReporting(): void {
    isRunning = false;
    clearInterval(timer);
    subscription.remove();
  }

  function cancel(): void {
    if (!isRunning) return;
    stopReporting();
    recorder.release();
    if (url) deleteFile(url).catch((error) => logError('Deleting a cancelled recording', error));
  }

  async function stop(): ReturnType<Recording['stop']> {
    if (!isRunning) throw new Error('The recording has ended');
    const duration = recorder.getStatus().durationMillis;
    stopReporting();
    // A failed stop does not reject: the native result, which the package leaves untyped, then has no `url`.
    const result = (await recorder.stop().finally(() => recorder.release())) as unknown as { url?: string };
    if (!result.url) throw new Error('Nothing was recorded');
    const file = await moveFile(result.url, 'recordings', `${Date.now()}${extension}`);
    return { file, duration };
  }

  return { stop, cancel };
}
