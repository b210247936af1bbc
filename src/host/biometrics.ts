import { authenticateAsync, getEnrolledLevelAsync, SecurityLevel } from 'expo-local-authentication';

export type Sensor = 'touch' | 'face' | 'biometrics';

export interface BiometricPrompt {
  /** The kind of sensor that can be used now, or null. */
  getSensor: () => Promise<Sensor | null>;
  /** Whether authentication succeeded; false if the user cancelled. */
  show: (message: string, cancelLabel: string) => Promise<boolean>;
}

const CANCELLATIONS = ['user_cancel', 'app_cancel', 'system_cancel', 'user_fallback'];

function failure(code: string): Error {
  const error = new Error(code);
  error.name = code === 'not_enrolled' ? 'BiometricsNotEnrolled' : 'BiometricsFailed';
  return error;
}

export const createBiometricPrompt = (): BiometricPrompt => ({
  // Android doesn't report which sensor it will use. Weak ones, such as face unlock by the camera, don't count.
  getSensor: async () =>
    (await getEnrolledLevelAsync()) === SecurityLevel.BIOMETRIC_STRONG ? 'biometrics' : null,
  show: async (promptMessage, cancelLabel) => {
    const result = await authenticateAsync({
      promptMessage,
      cancelLabel,
      biometricsSecurityLevel: 'strong',
      disableDeviceFallback: true,
    });
    if (result.success) return true;
    if (CANCELLATIONS.includes(result.error)) return false;
    throw failure(result.error);
  },
});
