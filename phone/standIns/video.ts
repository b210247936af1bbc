/*
 * Simulates video playback, thumbnails and compression with one fixed sample and no clock of its
 * own. Each player created by the app joins a shared list, and its source loads in a deferred
 * step. From then on the app starts and pauses players, while a test moves time, ends playback or
 * makes it fail. Those test functions reach only the players that are playing and not released, so
 * playback has to start first.
 */
import type { Android } from '../runtime/Android.ts';
import { recorded } from '../runtime/NativeModules.ts';
import { isReleased, SharedObject, SharedRef } from '../runtime/sharedObjects.ts';

export const SAMPLE_VIDEO = { width: 1280, height: 720, duration: 8 };

/** expo-video, its thumbnails and the compressor. Every video is the sample, and ends when a test says so. */
export function installVideo({ disk, modules, runtime }: Android) {
  const { width, height, duration } = SAMPLE_VIDEO;
  const players: VideoPlayer[] = [];

  function setPlaying(player: VideoPlayer, isPlaying: boolean): void {
    player.playing = isPlaying;
    modules.emitFrom(player, 'playingChange', { isPlaying });
  }

  function setStatus(player: VideoPlayer, status: string, error?: { message: string }): void {
    // The event goes out before the assignment, because `oldStatus` reads the former value: the
    // first load reports `readyToPlay` with an old status of `idle`.
    modules.emitFrom(player, 'statusChange', { status, oldStatus: player.status, error });
    player.status = status;
  }

  function load(player: VideoPlayer, videoSource: unknown): void {
    // A player without a source stays `idle` with a duration of 0 until `replaceAsync` brings one.
    if (!videoSource) return;
    // Deferred because the constructor calls this: the app needs the player in hand before it can
    // listen for these events.
    runtime.later(() => {
      player.duration = duration;
      modules.emitFrom(player, 'sourceLoad', {
        videoSource,
        duration,
        availableVideoTracks: [{ size: { width, height } }],
      });
      setStatus(player, 'readyToPlay');
    });
  }

  class VideoPlayer extends SharedObject {
    status = 'idle';
    playing = false;
    muted = false;
    loop = false;
    duration = 0;
    currentTime = 0;

    constructor(source: unknown) {
      super();
      players.push(this);
      load(this, source);
    }

    play() {
      setPlaying(this, true);
    }

    pause() {
      setPlaying(this, false);
    }

    replay() {
      this.currentTime = 0;
      setPlaying(this, true);
    }

    seekBy(seconds: number) {
      this.currentTime += seconds;
    }

    generateThumbnailsAsync(times: number[]) {
      // One reference per requested time, so three times give three thumbnails, all of the
      // sample's size.
      return Array.from(times, () => Object.assign(new SharedRef(), { width, height }));
    }

    replaceAsync(source: unknown) {
      load(this, source);
    }
  }

  modules.expo('ExpoVideo', { VideoPlayer });
  modules.expo('ExpoVideoThumbnails', { getThumbnail: () => ({ uri: disk.addFile('jpg'), width, height }) });
  modules.hybridFactories.Compressor = () =>
    modules.hybrid('Compressor', {
      compress(address: string, _options: object, onProgress?: (progress: number) => void) {
        const content = disk.readFile(address);
        runtime.later(() => onProgress?.(1));
        // The output is the first half of the input, so the app sees a smaller file. An odd length
        // rounds down: 9 bytes give 4.
        return disk.addFile('mp4', content.subarray(0, content.length / 2));
      },
      getVideoMetaData: (address: string) => ({
        ...SAMPLE_VIDEO,
        extension: 'mp4',
        size: disk.readFile(address).length,
      }),
      createVideoThumbnail: () => ({ path: disk.addFile('jpg'), size: 1, mime: 'image/jpeg', width, height }),
      getRealPath: (address: string) => address,
      ...recorded('activateBackgroundTask', 'deactivateBackgroundTask'),
    });

  // Filters anew on each call and returns a separate array, so `finish` can stop players while it
  // loops over them.
  const playing = () => players.filter((player) => player.playing && !isReleased(player));
  return {
    get isPlaying() {
      return playing().length > 0;
    },
    advanceTo(currentTime: number) {
      for (const player of playing()) {
        // Set before the event, so a listener that reads the player sees the same time as in the
        // payload.
        player.currentTime = currentTime;
        modules.emitFrom(player, 'timeUpdate', { currentTime, bufferedPosition: duration });
      }
    },
    finish() {
      for (const player of playing()) {
        modules.emitFrom(player, 'playToEnd');
        setPlaying(player, false);
      }
    },
    fail: (message: string) => playing().forEach((player) => setStatus(player, 'error', { message })),
  };
}
