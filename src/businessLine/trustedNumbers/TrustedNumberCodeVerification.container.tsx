/*
 * Checks the code sent to a trusted number and, once it is accepted, moves the setup on. The typed
 * text, a running check and a running resend are held here and passed to the screen, which calls
 * back to submit or resend. A rejected code leaves the text in place and shows an alert, so the
 * user can correct it. An accepted one records the milestone, reloads the phone account and then
 * either closes the modal or opens the setup confirmation.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { Analytics } from '../../analytics/Analytics';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import { eventName } from '../../analytics/eventName';
import { showAlert } from '../../host/alert';
import { translate } from '../../i18n/translate';
import { routeParams } from '../../navigation/NavigationParameters.component';
import { NavigationService } from '../../navigation/NavigationService';
import { NavigationShortcuts } from '../../navigation/NavigationShortcuts';
import type { ParamsOf } from '../../navigation/routeParams';
import type { RouteNames } from '../../navigation/routes';
import { dispatch } from '../../state/access';
import { logError } from '../../utils/logError';
import { PhoneAccountActions } from '../PhoneAccountActions';
import { isMobileOrFreemium, recordMilestone } from '../setup/milestones';
import { closeFinishedSteps } from '../setup/showNextStep';
import { TrustedNumberCodeVerificationScreen } from './TrustedNumberCodeVerification.screen';
import { addNumberToUserContact } from './userContactNumber';
import { CODE_LENGTH, sendCodeAgain, useResendLock, verifyNumber } from './verificationCodes';

export function TrustedNumberCodeVerificationContainer(
  props: ParamsOf<typeof RouteNames.TRUSTED_NUMBER_CODE_VERIFICATION>,
) {
  const { isChangingNumber, isMobileSignup, isModal, phoneNumber, trustedNumber = '', userEmail } = props;
  const navigation = useNavigation();
  const [code, setCode] = useState('');
  const [pending, setPending] = useState(false);
  const [isResending, setIsResending] = useState(false);
  const resend = useResendLock();

  const resendCode = async () => {
    // isResending keeps the link off during the request, and the lock takes over when it has
    // ended.
    setIsResending(true);
    await sendCodeAgain(trustedNumber);
    setIsResending(false);
    resend.lock();
    Analytics.trackClick(eventName(AnalyticsEvents.TRUSTED_SETUP, AnalyticsEvents.RESEND_CODE));
  };

  const submitCode = async () => {
    if (pending) return;
    setPending(true);
    const isVerified = await verifyNumber(trustedNumber, code);
    setPending(false);
    if (!isVerified)
      return showAlert(
        translate('trustedNumberCodeVerification.codeErrorTitle'),
        translate('trustedNumberCodeVerification.codeError'),
      );

    // Follows the 'isOBLSetUp' milestone that showNextStep records while no trusted number is
    // confirmed.
    recordMilestone('isCallRoutingEnabled');
    // The code is used up by now, so the setup goes on whatever becomes of the contact.
    if (isMobileOrFreemium() && !isChangingNumber && userEmail)
      addNumberToUserContact(userEmail, trustedNumber).catch((error) =>
        logError("Unable to update the user's contact", error),
      );
    // Runs without waiting for the contact update, whose failure is only logged.
    dispatch(PhoneAccountActions.load());
    if (isModal) {
      // If the user has left, this would close a form that was opened meanwhile, with the text in it.
      if (navigation.isFocused()) NavigationService.dismissModalStack();
    } else {
      NavigationShortcuts.showSetupConfirmation({ isMobileSignup, phoneNumber });
      // The confirmation is opened before the finished steps are taken out of the history, the
      // same order as in showNextStep.
      closeFinishedSteps('trustedNumber', 'code');
    }
    Analytics.trackClick(eventName(AnalyticsEvents.TRUSTED_SETUP, AnalyticsEvents.SUBMIT));
  };

  // The button stays off until the text has CODE_LENGTH characters, and a resend needs both no
  // lock and no running request.
  return (
    <TrustedNumberCodeVerificationScreen
      code={code}
      disabled={code.length < CODE_LENGTH}
      handleChangeText={setCode}
      pending={pending}
      resendActive={!resend.isLocked && !isResending}
      resendCode={resendCode}
      submit={submitCode}
    />
  );
}

export default routeParams(TrustedNumberCodeVerificationContainer);
