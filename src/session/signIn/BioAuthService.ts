import { KeychainService } from '../../api/KeychainService';
import { showAlert } from '../../host/alert';
import { createBiometricPrompt, type Sensor } from '../../host/biometrics';
import { translate, type TextKey } from '../../i18n/translate';
import { logError } from '../../utils/logError';
import { BiometryType } from './BiometryType';

const TYPE_OF: Record<Sensor, BiometryType> = {
  touch: BiometryType.TOUCH_ID,
  face: BiometryType.FACE_ID,
  biometrics: BiometryType.BIOMETRIC,
};

const TEXTS: { [Type in BiometryType]?: [label: TextKey, button: TextKey] } = {
  [BiometryType.FACE_ID]: ['login.faceId', 'login.signinWithFaceId'],
  [BiometryType.TOUCH_ID]: ['login.touchId', 'login.signInWithTouchId'],
  [BiometryType.BIOMETRIC]: ['login.biometric', 'login.signInWithBiometrics'],
};

const NOT_ENROLLED = ['BiometricsNotEnrolled', 'LAErrorTouchIDNotEnrolled'];

function textOf(type: BiometryType, which: 0 | 1): string {
  const key = TEXTS[type]?.[which];
  return key ? translate(key) : '';
}

/**
 * Biometric sign-in. The last e-mail and password stay in secure storage's default entry, also after a sign-out; the
 * refresh token has its own entry.
 */
export const BioAuthService = {
  getBio: createBiometricPrompt,

  getSupportedBiometricType: async (): Promise<BiometryType> => {
    const sensor = await BioAuthService.getBio().getSensor();
    return sensor ? TYPE_OF[sensor] : BiometryType.NONE;
  },

  getButtonText: async (): Promise<string> =>
    BioAuthService.renderBioTypeMessage(await BioAuthService.getSupportedBiometricType()),

  hasBioAuthCredentials: async (): Promise<boolean> =>
    Boolean(await BioAuthService.getCredentialsFromKeychain()),

  /** The stored credentials after successful authentication; nothing if the user cancels. */
  biometricAuthenticate: async () => {
    const type = await BioAuthService.getSupportedBiometricType();
    const label = BioAuthService.renderBioType(type);
    const stored = await BioAuthService.getCredentialsFromKeychain();
    try {
      if (!stored || type === BiometryType.NONE) {
        throw Object.assign(new Error('Nothing to sign in with'), { name: 'BiometricsNotEnrolled' });
      }
      const message = translate('login.loginUsername', { username: stored.username });
      return (await BioAuthService.getBio().show(message, translate('cancel'))) ? stored : undefined;
    } catch (error) {
      BioAuthService.handleBiometricAuthError(error as Error, label);
      throw error;
    }
  },

  handleBiometricAuthError: ({ name, message }: Pick<Error, 'name' | 'message'>, bioType: string): void => {
    if (NOT_ENROLLED.includes(name))
      showAlert(translate('login.noBiometrics'), translate('login.setupBiometrics', { bioType }));
    else logError('There was an error during bio authentication: ', { name, message });
  },

  updateCredentials: async (username: string, password: string): Promise<void> => {
    try {
      await KeychainService.setGenericPassword(username, password);
    } catch (error) {
      logError('Failed to update user credentials', error);
    }
  },

  clearCredentials: async (): Promise<void> => {
    try {
      await KeychainService.resetGenericPassword();
    } catch (error) {
      logError('Failed to reset generic password', error);
    }
  },

  renderBioType: (type: BiometryType): string => textOf(type, 0),
  renderBioTypeMessage: (type: BiometryType): string => textOf(type, 1),

  getCredentialsFromKeychain: async () => {
    try {
      return (await KeychainService.getGenericPassword()) || undefined;
    } catch (error) {
      logError('Failed to read user credentials', error);
      return undefined;
    }
  },
};
