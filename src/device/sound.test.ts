/*
 * Checks that the phone's audio mode follows the sounds playing on the earpiece, and that a
 * released sound leaves its native player alone. The host modules are mocked: one records the
 * modes set, the other hands out fake players. A helper starts a sound and returns it with its
 * player's listeners, so that a test can act as the user or as the phone.
 */
import { setAudioMode } from '../host/appInfo';
import { createSoundPlayer } from '../host/soundPlayer';
import type { SoundListeners } from '../host/soundTypes';
import { createSound, type Sound } from './sound';

jest.mock('../host/appInfo', () => ({ operatingSystem: 'android', setAudioMode: jest.fn(async () => {}) }));
jest.mock('../host/soundPlayer');

const player = { play: jest.fn(), pause: jest.fn(), seek: jest.fn(), release: jest.fn() };
const modes = () => jest.mocked(setAudioMode).mock.calls.flat();

function playOnEarpiece(): [Sound, SoundListeners] {
  const sound = createSound('https://media.example/voicemail.m4a');
  sound.setEarpiece(true);
  sound.play();
  // The second argument holds the listeners as createSound wrapped them, so calling one also
  // updates the sound's state.
  return [sound, jest.mocked(createSoundPlayer).mock.lastCall![1]];
}

beforeEach(() => {
  jest.clearAllMocks();
  // Each sound needs an object of its own, because sound.ts counts players in a Set: with a shared
  // one, releasing the first of two sounds would already end the call mode.
  jest.mocked(createSoundPlayer).mockImplementation(() => ({ ...player }));
});

test.each<[string, (sound: Sound, listeners: SoundListeners) => void]>([
  ['is paused', (sound) => sound.pause()],
  ['moves to the loudspeaker', (sound) => sound.setEarpiece(false)],
  ['is released', (sound) => sound.release()],
  ['is paused by the phone', (_sound, { onPause }) => onPause?.()],
  ['ends', (_sound, { onEnd }) => onEnd?.()],
  ['fails', (_sound, { onError }) => onError?.(new Error('Source error'))],
])('the phone leaves the call mode when the sound %s', (_name, stop) => {
  stop(...playOnEarpiece());
  expect(modes()).toEqual(['IN_COMMUNICATION', 'NORMAL']);
});

test('the call mode lasts until the last sound on the earpiece stops', () => {
  // Two players are in the Set now. The first release leaves one, so the mode stays; the second
  // empties it.
  const [[first], [second]] = [playOnEarpiece(), playOnEarpiece()];
  first.release();
  expect(modes()).toEqual(['IN_COMMUNICATION']);
  second.release();
  expect(modes()).toEqual(['IN_COMMUNICATION', 'NORMAL']);
});

test('a released native player, which would throw, is not called again', () => {
  const [sound] = playOnEarpiece();
  sound.release();
  // Forgets the calls of the set-up and the first release, so that only later ones would show.
  jest.clearAllMocks();
  sound.play();
  sound.seek(1);
  sound.pause();
  sound.release();
  expect([...Object.values(player).flatMap(({ mock }) => mock.calls), ...modes()]).toEqual([]);
});
