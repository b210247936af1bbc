import { useCallback, useEffect, useState } from 'react';
import { logError } from '../../analytics/logError';
import { createHookFromSelector } from '../../store/hooks';
import { BioAuthService } from './BioAuthService';
import { BiometryType } from './BiometryType';

const useIsKnownDevice = createHookFromSelector(({ app }) => app.isProvisioned || app.isOnboarded);

/** What the device offers to a returning user; nothing before somebody has signed in on it once. */
export function useBiometrics() {
  const isKnownDevice = useIsKnownDevice();
  const [bioType, setBioType] = useState<BiometryType>(BiometryType.NONE);
  const [signInButtonText, setSignInButtonText] = useState('');
  const [hasCredentials, setHasCredentials] = useState(false);

  const refresh = useCallback(() => {
    if (!isKnownDevice) return;
    const ask = <Answer>(question: Promise<Answer>, keep: (answer: Answer) => void) =>
      question.then(keep, (error) => logError('Unable to ask for biometrics', error));
    void ask(BioAuthService.hasBioAuthCredentials(), setHasCredentials);
    void ask(BioAuthService.getButtonText(), setSignInButtonText);
    void ask(BioAuthService.getSupportedBiometricType(), setBioType);
  }, [isKnownDevice]);

  useEffect(refresh, [refresh]);

  return { bioType, signInButtonText, hasCredentials, refresh, giveUp: () => setBioType(BiometryType.NONE) };
}
