/*
 * Emulates a biometric sensor, with its kind kept in localStorage and a system dialog in place of
 * the touch.
 */
import type { BiometricPrompt, Sensor } from './biometrics';
import { exposeControls } from './controls';
import { askInSystemDialog } from './systemDialog';

export type { BiometricPrompt, Sensor };

const KEY = 'orva.biometrics';

/** The emulated sensor setting, kept across reloads. Without it there is no sensor. */
const getSensor = (): Sensor | null => localStorage.getItem(KEY) as Sensor | null;

exposeControls('biometrics', {
  setSensor: (sensor: Sensor | null) =>
    sensor ? localStorage.setItem(KEY, sensor) : localStorage.removeItem(KEY),
});

export const createBiometricPrompt = (): BiometricPrompt => ({
  getSensor: async () => getSensor(),
  // Any answer other than 'recognised' gives false, which callers read as a cancellation.
  show: async (message, cancelLabel) =>
    (await askInSystemDialog(message, { recognised: 'Touch the sensor', cancelled: cancelLabel })) ===
    'recognised',
});
