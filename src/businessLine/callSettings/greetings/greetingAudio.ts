/*
 * Two hooks, one that records a greeting and one that plays it, each giving its screen a time to
 * show and a single toggle. Both keep the native object in a ref, because callbacks and cleanups
 * that run outside a render need its current value, and keep in state only what is drawn. A null
 * time means that nothing runs. Failures end in the same idle state as a normal stop, so the next
 * press starts afresh.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { showPermissionPlaceholder } from '../../../components/PermissionPlaceholder.component';
import {
  checkAudioRecordOrMicrophonePermission,
  requestAudioRecordOrMicrophonePermission,
} from '../../../device/devicePermissionHelpers';
import { DevicePermissions } from '../../../device/DevicePermissions';
import { createSound, type Sound } from '../../../device/sound';
import { startRecording } from '../../../host/recorder';
import type { Recording } from '../../../host/recorderTypes';
import { logError } from '../../../utils/logError';
import { showSaveFailure } from '../showSaveFailure';

export type Take = Awaited<ReturnType<Recording['stop']>>;

/**
 * The permission is requested only if the check does not already find it granted.
 */
async function hasMicrophone(): Promise<boolean> {
  const { GRANTED } = DevicePermissions;
  return (
    (await checkAudioRecordOrMicrophonePermission()) === GRANTED ||
    (await requestAudioRecordOrMicrophonePermission()) === GRANTED
  );
}

/** Starts and stops takes. `elapsedMs` is null while none runs. The microphone is released when the screen closes. */
export function useRecorder(onComplete: (take: Take) => void) {
  const [elapsedMs, setElapsedMs] = useState<number | null>(null);
  const recorder = useRef<{ recording?: Recording; isBusy?: boolean; isClosed?: boolean }>({});

  useEffect(() => {
    // The cleanup uses the same object that the other functions change, so it sees a recording
    // that began after this effect ran. The flag is reset because React may run an effect again on
    // the same ref.
    const state = recorder.current;
    state.isClosed = false;
    return () => {
      state.isClosed = true;
      state.recording?.cancel();
    };
  }, []);

  const fail = (error: unknown) => {
    logError('Unable to record a greeting', error);
    recorder.current.recording = undefined;
    setElapsedMs(null);
    showSaveFailure('greetingRecording');
  };
  const start = async () => {
    if (!(await hasMicrophone())) return showPermissionPlaceholder('microphone');
    const recording = await startRecording({ onProgress: setElapsedMs, onError: fail });
    // The screen may have closed during the permission prompt or the start. Its cleanup then found
    // no recording to cancel, so the late one is cancelled here.
    if (recorder.current.isClosed) return recording.cancel();
    recorder.current.recording = recording;
    setElapsedMs(0);
  };
  const stop = async (recording: Recording) => {
    // Cleared before the wait, so that closing the screen now does not cancel a take that is being
    // finished.
    recorder.current.recording = undefined;
    onComplete(await recording.stop());
    setElapsedMs(null);
  };
  const toggle = async () => {
    const state = recorder.current;
    // Presses are ignored while a start or stop is pending; otherwise two quick presses could
    // start two recordings.
    if (state.isBusy) return;
    state.isBusy = true;
    await (state.recording ? stop(state.recording) : start()).catch(fail);
    state.isBusy = false;
  };

  return { elapsedMs, toggle };
}

/** Plays a greeting. `shownMs` is the position while it plays, and otherwise its duration. */
export function usePlayer(source: string | null | undefined, knownDurationMs: number) {
  const [positionMs, setPositionMs] = useState<number | null>(null);
  const [durationMs, setDurationMs] = useState(knownDurationMs);
  const player = useRef<{ sound?: Sound; isPlaying?: boolean }>({});

  const setPlaying = (isPlaying: boolean) => {
    // The ref changes at once, the state only with the next render. A progress event that arrives
    // after a pause is thus dropped instead of making the player look active again.
    player.current.isPlaying = isPlaying;
    setPositionMs(isPlaying ? 0 : null);
  };
  const release = () => {
    player.current.sound?.release();
    player.current.sound = undefined;
  };
  const load = (address: string) =>
    (player.current.sound ??= createSound(address, {
      // The measured length replaces the known one only if it is positive: 2.5 seconds become 2500
      // ms, while 0 keeps the earlier value.
      onLoad: (seconds) => seconds > 0 && setDurationMs(seconds * 1000),
      onProgress: (seconds) => player.current.isPlaying && setPositionMs(seconds * 1000),
      onPause: () => {
        player.current.sound?.seek(0);
        setPlaying(false);
      },
      onEnd: () => setPlaying(false),
      // The next press loads it again.
      onError: () => {
        // A failed preload stays silent, since nobody has asked for playback yet.
        if (player.current.isPlaying) showSaveFailure('greetingPlayback');
        release();
        setPlaying(false);
      },
    }));

  // As an effect event, load can be called without being a dependency, so the sound is replaced
  // only when the source changes.
  const preload = useEffectEvent(load);
  useEffect(() => {
    if (source) preload(source);
    return release;
  }, [source]);

  const isPlaying = positionMs !== null;
  const toggle = () => {
    if (!source) return;
    // Normally this returns the preloaded sound; after an error it creates a new one.
    const sound = load(source);
    if (isPlaying) {
      sound.pause();
      sound.seek(0);
    } else {
      sound.play();
    }
    setPlaying(!isPlaying);
  };

  return { isPlaying, shownMs: positionMs ?? durationMs, toggle };
}
