/*
 * Checks what checkIsSnoozeActive returns and whether it clears the settings, with storage mocked
 * and the clock held at NOW.
 */
import { configureStore } from '../store/configureStore';
import { checkIsSnoozeActive } from './snooze';

jest.mock('../host/storage', () => ({ storage: { getItem: async () => null, setItem: async () => {} } }));

const NOW = Date.parse('2026-03-02T12:00:00Z');
/**
 * endIn(1) is still running, while endIn(0) ends exactly at NOW and counts as ended, because the
 * comparison is strict.
 */
const endIn = (milliseconds: number) => ({ utcEndTime: new Date(NOW + milliseconds).toISOString() });

test.each([
  ['nothing set', null, null, false],
  ['a moment left', endIn(1), true, false],
  ['just ended', endIn(0), false, true],
  ['no end', {}, false, true],
])('a snooze with %s', (_name, settings, isActive, isCleared) => {
  jest.spyOn(Date, 'now').mockReturnValue(NOW);
  const dispatch = jest.spyOn(configureStore().store, 'dispatch');
  expect(checkIsSnoozeActive(settings)).toBe(isActive);
  expect(dispatch.mock.calls).toEqual(isCleared ? [[{ type: 'REMOVE_SNOOZE_SETTINGS' }]] : []);
});
