/*
 * Plays a voicemail recording and publishes its state as one Playback value. Commands and the
 * sound's own reports both change that value through update(), which keeps the shared playing
 * reference, the proximity sensor and the earpiece in step with it. Calling playback.next()
 * directly would leave those behind. load() has to come before the other commands, because it
 * creates the sound they act on.
 */
import { BehaviorSubject } from 'rxjs';
import { createSound, type Sound } from '../../device/sound';
import { setProximityEnabled } from '../../host/phone';
import { logError } from '../../utils/logError';

export interface Playback {
  /** In seconds, like `position`; 0 until the recording has loaded. */
  duration: number;
  position: number;
  isPlaying: boolean;
  isSpeakerOn: boolean;
  hasFailed: boolean;
}

/** One recording: it plays through the earpiece unless the speaker is on. */
export class VoicemailPlayer {
  /** Only one voicemail plays at a time, and only that one may hold the proximity sensor. */
  private static playing: VoicemailPlayer | null = null;

  readonly playback = new BehaviorSubject<Playback>({
    duration: 0,
    position: 0,
    isPlaying: false,
    isSpeakerOn: false,
    hasFailed: false,
  });

  private sound: Sound | null = null;

  constructor(private readonly audioUrl: string) {}

  load(): void {
    // A retry or a second load must not leave the earlier sound alive beside the new one.
    this.sound?.release();
    this.sound = createSound(this.audioUrl, {
      onLoad: (duration) => this.update({ duration }),
      // Progress that arrives after a pause is dropped. Otherwise a late report could pull the
      // thumb away from where it is being dragged.
      onProgress: (position) => this.playback.value.isPlaying && this.update({ position }),
      onPause: () => this.update({ isPlaying: false }),
      onEnd: () => this.update({ isPlaying: false, position: 0 }),
      onError: (error) => {
        logError(
          this.playback.value.duration > 0 ? 'unable to play audio' : 'unable to initialize audio player',
          error,
        );
        this.update({ hasFailed: true, isPlaying: false, position: 0 });
      },
    });
    this.update({ hasFailed: false });
  }

  /** After a failure it loads the recording again. */
  play(): void {
    const { hasFailed, isPlaying } = this.playback.value;
    if (isPlaying) return;
    // Has to come before the update, which makes this player the playing one. Afterwards the call
    // would pause this recording and leave the other one running.
    VoicemailPlayer.playing?.pause();
    if (hasFailed) this.load();
    this.update({ isPlaying: true });
    this.sound?.play();
  }

  pause(): void {
    if (!this.playback.value.isPlaying) return;
    this.sound?.pause();
    this.update({ isPlaying: false });
  }

  dragTo(position: number): void {
    this.pause();
    this.update({ position });
  }

  /** Plays from there. At either end of the slider it rewinds and stays paused. */
  dropAt(seconds: number): void {
    // With 75 seconds loaded, 30 is inside and plays from there, while 0 and 75 both become 0.
    // Before loading, the duration is 0 and no position is inside.
    const isInside = seconds > 0 && seconds < this.playback.value.duration;
    const position = isInside ? seconds : 0;
    this.dragTo(position);
    this.sound?.seek(position);
    if (isInside) this.play();
  }

  toggleSpeaker(): void {
    this.update({ isSpeakerOn: !this.playback.value.isSpeakerOn });
  }

  release(): void {
    // If this player is playing, the update gives up the shared reference and the sensor. If
    // another one is, isPlaying doesn't change here and both stay with that one.
    this.update({ isPlaying: false, position: 0 });
    this.sound?.release();
    this.sound = null;
  }

  private update(change: Partial<Playback>): void {
    const previous = this.playback.value;
    const next = { ...previous, ...change };
    // Written just when isPlaying changes. Otherwise a paused player that receives its duration
    // would clear the reference to the one that is playing.
    if (next.isPlaying !== previous.isPlaying) VoicemailPlayer.playing = next.isPlaying ? this : null;
    if (isAtEar(next) !== isAtEar(previous)) setProximityEnabled(isAtEar(next));
    this.sound?.setEarpiece(!next.isSpeakerOn);
    this.playback.next(next);
  }
}

const isAtEar = ({ isPlaying, isSpeakerOn }: Playback): boolean => isPlaying && !isSpeakerOn;

const twoDigits = (count: number) => String(count).padStart(2, '0');

/** "01:15", and under a minute ":59". */
export function formatRemainingTime({ duration, position }: Pick<Playback, 'duration' | 'position'>): string {
  // With 15.5 of 75 seconds played, 59.5 remain and are cut to 59, shown as ":59". A position past
  // the end gives 0 instead of a negative time.
  const seconds = Math.max(0, Math.floor(duration - position));
  const minutes = seconds > 59 ? twoDigits(Math.floor(seconds / 60) % 60) : '';
  return `${minutes}:${twoDigits(seconds % 60)}`;
}
