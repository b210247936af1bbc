import { useIsFocused } from '@react-navigation/native';
import { useCallback, useEffect, useState } from 'react';
import { useAppSelector } from '../../state/hooks';
import { logError } from '../../utils/logError';
import { BioAuthService } from './BioAuthService';
import { BiometryType } from './BiometryType';
import { canOfferBiometrics } from './signInOutcomes';

/** What the device offers to a returning user; nothing before somebody has signed in on it once. */
export function useBiometrics() {
  const isKnownDevice = useAppSelector(({ app }) => app.isProvisioned || app.isOnboarded);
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

/** Decides between the e-mail form and the welcome-back view, but never because the form's mode alone changed. */
export function useWelcomeBack(bioType: BiometryType, hasCredentials: boolean, isNewAccount: boolean) {
  const isFocused = useIsFocused();
  const [wasFocused, setWasFocused] = useState(isFocused);
  const [shouldShowEmailSignIn, setShouldShowEmailSignIn] = useState(false);
  const [decided, setDecided] = useState({ reasons: '', isOffered: false });
  if (wasFocused !== isFocused) {
    setWasFocused(isFocused);
    setShouldShowEmailSignIn(false);
  }
  const reasons = [bioType, hasCredentials, shouldShowEmailSignIn].join();
  if (decided.reasons !== reasons) {
    setDecided({
      reasons,
      isOffered: canOfferBiometrics({ bioType, hasCredentials, isNewAccount, shouldShowEmailSignIn }),
    });
  }
  return { shouldShowBioAuth: decided.isOffered, showEmailSignIn: () => setShouldShowEmailSignIn(true) };
}
