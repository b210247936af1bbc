/*
 * Checks when the native module is told to follow the call state.
 */
import { startActivityAsync } from 'expo-intent-launcher';
import { onCallEvent, openAndroidIntent } from './phone';
import { AndroidIntent } from './phoneTypes';

/**
 * Called through an arrow function below, since the mock factory may run before this constant is
 * set.
 */
const mockSetEnabled = jest.fn(async (_enabled: boolean) => {});
jest.mock('expo', () => ({
  requireOptionalNativeModule: () => ({
    addListener: () => ({ remove: () => {} }),
    setCallStateEnabled: (enabled: boolean) => mockSetEnabled(enabled),
  }),
}));

test('the call state is registered again with the intent, and released with the last listener', async () => {
  const [stopFirst, stopSecond] = [onCallEvent(() => {}), onCallEvent(() => {})];
  mockSetEnabled.mockClear();
  await openAndroidIntent(AndroidIntent.CALL, 'tel:4805550142');
  expect(startActivityAsync).toHaveBeenCalledWith(AndroidIntent.CALL, { data: 'tel:4805550142' });
  stopFirst();
  stopFirst();
  stopSecond();
  // True for the intent, true for `stopFirst` while the second listener remains, true again for
  // its repeat, then false.
  expect(mockSetEnabled.mock.calls.flat()).toEqual([true, true, true, false]);
});
