/*
 * Provides a recorder and players whose state is held in plain fields, with no real sound.
 * Playback changes go through `update`, which first assigns the fields and then emits the whole
 * status, so listeners see the new state. The returned controls act on the players that are
 * playing at that moment.
 */
import { randomUUID } from 'node:crypto';
import type { Android } from '../runtime/Android.ts';
import { recorded } from '../runtime/NativeModules.ts';
import { SharedObject } from '../runtime/sharedObjects.ts';
import type { Permissions } from './permissions.ts';

const DURATION_SECONDS = 12;

/**
 * The class is made anew for each installation, because its methods need that phone's disk and
 * permissions.
 */
function defineRecorder({ disk, modules }: Android, permissions: Permissions) {
  return class AudioRecorder extends SharedObject {
    readonly id = randomUUID();
    uri = '';
    isRecording = false;
    currentTime = 0;
    #isPrepared = false;

    prepareToRecordAsync() {
      // A missing permission stops the recording here. `record` doesn't ask again; without
      // preparation it just leaves `isRecording` false.
      if (!permissions.describe('RECORD_AUDIO').granted)
        throw new Error('RECORD_AUDIO permission has not been granted');
      this.#isPrepared = true;
      // Each preparation adds a file, so a recorder that is used twice gives two addresses.
      this.uri = disk.addFile('m4a');
    }

    record() {
      this.isRecording = this.#isPrepared;
      // The full length is there at once, so `getStatus` reports 12 * 1000 = 12000 ms, and pausing
      // or stopping doesn't lower it.
      this.currentTime = DURATION_SECONDS;
    }

    pause() {
      this.isRecording = false;
    }

    stop() {
      // Stopping also ends the preparation, so the next recording must begin with
      // `prepareToRecordAsync`. The address stays, as the event and the result both need it.
      this.isRecording = this.#isPrepared = false;
      const status = { id: this.id, isFinished: true, hasError: false, error: null, url: this.uri };
      modules.emitFrom(this, 'recordingStatusUpdate', status);
      return { url: this.uri };
    }

    getStatus() {
      const { isRecording, uri: url, currentTime } = this;
      return {
        canRecord: this.#isPrepared,
        isRecording,
        url,
        durationMillis: currentTime * 1000,
        metering: -30,
      };
    }
  };
}

/** expo-audio. Every sound loads at once, and time passes only when a test says so. */
export function installAudio(android: Android, permissions: Permissions) {
  const { modules, runtime } = android;
  const players: AudioPlayer[] = [];

  // `extra` is spread last, so it overrides the player's own status. It isn't stored: a status
  // sent after 'ended' says 'ready' again.
  function report(player: AudioPlayer, extra: object = {}): void {
    modules.emitFrom(player, 'playbackStatusUpdate', { ...player.currentStatus, ...extra });
  }

  // `Object.assign` returns the player itself, so `report` reads its status after the change.
  function update(player: AudioPlayer, changes: Partial<AudioPlayer>, extra?: object): void {
    report(Object.assign(player, changes), extra);
  }

  // Loading goes through `runtime.later`, which gives the code that creates a player the chance to
  // add a listener before the loaded status is sent. An empty source loads nothing and sends
  // nothing.
  function load(player: AudioPlayer, source: unknown): void {
    if (source)
      runtime.later(() => update(player, { isLoaded: true, duration: DURATION_SECONDS, currentTime: 0 }));
  }

  class AudioPlayer extends SharedObject {
    readonly id = randomUUID();
    isLoaded = false;
    isBuffering = false;
    playing = false;
    muted = false;
    loop = false;
    volume = 1;
    playbackRate = 1;
    duration = 0;
    currentTime = 0;

    constructor(source: unknown) {
      super();
      players.push(this);
      load(this, source);
    }

    get paused() {
      return !this.playing;
    }

    /**
     * Built from the fields at each read. The status calls the field `mute`, while the player
     * calls it `muted`.
     */
    get currentStatus() {
      const {
        id,
        isLoaded,
        isBuffering,
        playing,
        muted: mute,
        loop,
        playbackRate,
        duration,
        currentTime,
      } = this;
      const playback = { playbackState: isLoaded ? 'ready' : 'idle', didJustFinish: false, error: null };
      return {
        id,
        isLoaded,
        isBuffering,
        playing,
        mute,
        loop,
        playbackRate,
        duration,
        currentTime,
        ...playback,
      };
    }

    play() {
      update(this, { playing: true });
    }

    pause() {
      update(this, { playing: false });
    }

    seekTo(currentTime: number) {
      update(this, { currentTime });
    }

    setPlaybackRate(playbackRate: number) {
      update(this, { playbackRate });
    }

    /**
     * `playing` is left alone, so a player that was playing continues with the new source, from 0,
     * once it has loaded.
     */
    replace(source: unknown) {
      load(this, source);
    }

    remove() {}
  }

  modules.expo('ExpoAudio', {
    AudioPlayer,
    AudioRecorder: defineRecorder(android, permissions),
    ...recorded('setAudioModeAsync', 'setIsAudioActiveAsync'),
    ...permissions.expoFunctions('RECORD_AUDIO', 'Recording'),
  });

  // Gives a new list on each call, so the controls can change `playing` while they go through it.
  const playing = () => players.filter((player) => player.playing);
  return {
    get isPlaying() {
      return playing().length > 0;
    },
    advanceTo: (currentTime: number) => playing().forEach((player) => update(player, { currentTime })),
    /** Another app starts to play. */
    interrupt: () => playing().forEach((player) => update(player, { playing: false })),
    // A player of 12 seconds ends with `currentTime` 12 and `playing` false. The finished marks go
    // only into this one status.
    finish: () =>
      playing().forEach((player) =>
        update(
          player,
          { playing: false, currentTime: player.duration },
          { playbackState: 'ended', didJustFinish: true },
        ),
      ),
    // The error is sent once; `currentStatus` itself goes on reporting null.
    fail: (error: string) => playing().forEach((player) => update(player, { playing: false }, { error })),
  };
}
