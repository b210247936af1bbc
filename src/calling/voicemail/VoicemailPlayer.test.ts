/*
 * Tests the player against fake sounds that record whether they play and where they are. The fakes
 * also keep the listeners they were given, so a test can report a loaded duration or an error by
 * hand, at the moment it chooses.
 */
import { setProximityEnabled } from '../../host/phone';
import type { SoundListeners } from '../../host/soundTypes';
import { formatRemainingTime, VoicemailPlayer } from './VoicemailPlayer';

type FakeSound = SoundListeners & { isPlaying: boolean; position: number };
/**
 * Jest moves the mock calls above the imports and lets their factories use outside variables whose
 * names begin with "mock", so the prefix has to stay. Sounds pile up across the tests, which is
 * why the newest is read with at(-1).
 */
const mockSounds: FakeSound[] = [];

jest.mock('../../host/phone', () => ({ setProximityEnabled: jest.fn() }));
jest.mock('../../device/sound', () => ({
  createSound(_url: string, listeners: SoundListeners) {
    const sound = { ...listeners, isPlaying: false, position: 0 };
    mockSounds.push(sound);
    const stop = () => (sound.isPlaying = false);
    const seek = (position: number) => (sound.position = position);
    return { play: () => (sound.isPlaying = true), pause: stop, release: stop, seek, setEarpiece() {} };
  },
}));

/**
 * The last value sent to the sensor, or undefined if there was none.
 */
const isAtEar = () => jest.mocked(setProximityEnabled).mock.lastCall?.[0];

function load() {
  const player = new VoicemailPlayer('voicemail.m4a');
  player.load();
  const sound = mockSounds.at(-1)!;
  // The fake never loads by itself. Without this call the duration would stay 0 and no drop would
  // count as inside the recording.
  sound.onLoad?.(75);
  return { player, sound };
}

test.each([
  [0, '01:15'],
  [15.5, ':59'],
  [80, ':00'],
])('75 seconds with %d played read %s', (position, text) => {
  expect(formatRemainingTime({ duration: 75, position })).toBe(text);
});

test.each([
  [30, 30, true],
  [75, 0, false],
  [0, 0, false],
])('the thumb dropped at %d', (seconds, position, isPlaying) => {
  const { player, sound } = load();
  player.play();
  player.dragTo(seconds);
  player.dropAt(seconds);
  expect(sound).toMatchObject({ position, isPlaying });
  expect(player.playback.value).toMatchObject({ position, isPlaying });
});

test('a second voicemail pauses the first, whose closing leaves the sensor on', () => {
  const [first, second] = [load(), load()];
  first.player.play();
  second.player.play();
  expect([first.sound.isPlaying, second.sound.isPlaying]).toEqual([false, true]);
  // The first player is already paused, so releasing it changes nothing about the sensor that the
  // second one now holds.
  first.player.release();
  expect(isAtEar()).toBe(true);
  second.player.toggleSpeaker();
  expect(isAtEar()).toBe(false);
});

test('after a failure, play loads the recording again', () => {
  jest.spyOn(console, 'error').mockImplementationOnce(() => {});
  const { player, sound } = load();
  player.play();
  sound.onError?.(new Error('Offline'));
  expect(player.playback.value).toMatchObject({ hasFailed: true, isPlaying: false });
  expect(isAtEar()).toBe(false);
  player.play();
  // The first entry is the failed sound, stopped when load() released it; the second is its
  // replacement.
  expect([sound.isPlaying, mockSounds.at(-1)?.isPlaying]).toEqual([false, true]);
});
