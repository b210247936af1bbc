/*
 * Asks for a trusted number and opens the code verification once a code has been sent to it. The
 * typed text is kept here and handed to the screen, which reports each change and the submit press
 * back. Submitting first compares the number with the line's own and with the confirmed one, then
 * lets replaceTrustedNumbers add it and delete the others, and finally loads the line again.
 * Leaving by the header asks for confirmation unless a confirmed number exists.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { Analytics } from '../../analytics/Analytics';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import { eventName } from '../../analytics/eventName';
import { ContactActions } from '../../contacts/ContactActions';
import { confirm } from '../../device/confirm';
import { isValidPhoneNumber } from '../../formatting/callNumbers';
import { formatPhoneNumber } from '../../formatting/phoneNumbers';
import { isSameNumber } from '../../formatting/transactionalNumber';
import type { TextKey } from '../../i18n/textKeys';
import { translate } from '../../i18n/translate';
import { routeParams } from '../../navigation/NavigationParameters.component';
import { NavigationService } from '../../navigation/NavigationService';
import { NavigationShortcuts } from '../../navigation/NavigationShortcuts';
import type { ParamsOf } from '../../navigation/routeParams';
import type { Modals } from '../../navigation/routes';
import { useAskBeforeLeaving } from '../../navigation/useAskBeforeLeaving';
import { useHeaderActions } from '../../navigation/useHeaderActions';
import { useCurrentUser } from '../../session/sessionHooks';
import { dispatch } from '../../state/access';
import { useRunOnce } from '../../utils/useRunOnce';
import { PhoneAccountActions } from '../PhoneAccountActions';
import { usePhoneAccount, useTrustedNumber } from '../phoneAccountSelectors';
import { isMobileOrFreemium } from '../setup/milestones';
import { showNextStep } from '../setup/showNextStep';
import { replaceTrustedNumbers } from './replaceTrustedNumbers';
import { TrustedNumberSetupScreen } from './TrustedNumberSetup.screen';

/** Why no code may be sent to the number, if there is a reason. */
function objectionTo(typed: string, lineNumber?: string | null, confirmedNumber?: string): TextKey | null {
  // The line's own number is checked first, so a number equal to both gets this message.
  if (isSameNumber(typed, lineNumber)) return 'errors.trustedNumber.sameAsPhoneNumber';
  return isSameNumber(typed, confirmedNumber) ? 'errors.trustedNumber.alreadyRegistered' : null;
}

/**
 * The question is about canceling, so "yes" is the answer that closes the screen and "no" keeps it
 * open.
 */
const confirmCancel = () =>
  confirm({
    title: translate('confirmationDialog.titles.cancelTrustedNumberSetup'),
    message: translate('confirmationDialog.descriptions.cancelTrustedNumberSetup'),
    cancelText: translate('confirmationDialog.options.no'),
    confirmText: translate('confirmationDialog.options.yes'),
  });

/**
 * `isModal` decides what an already confirmed number means. Outside a modal it completes the step
 * and the setup moves on; in a modal the same input shows the alreadyRegistered error.
 */
export function TrustedNumberSetupContainer(props: ParamsOf<typeof Modals.TRUSTED_NUMBER_SETUP>) {
  const { isChangingNumber, isMobileSignup, isModal, phoneNumber } = props;
  const line = usePhoneAccount();
  const confirmedNumber = useTrustedNumber();
  const user = useCurrentUser();
  const navigation = useNavigation();
  const [trustedNumber, setTrustedNumber] = useState('');
  // A text key, translated at rendering; null means that no error is shown.
  const [error, setError] = useState<TextKey | null>(null);
  const [pending, setPending] = useState(false);

  // The last number a code went to. It is the `opened` value beside the typed input, so both are
  // equal again after a successful send.
  const [sentNumber, setSentNumber] = useState('');
  const allowLeaving = useAskBeforeLeaving({ input: trustedNumber, opened: sentNumber });

  const handleChangeText = (text: string) => {
    setTrustedNumber(text);
    // The error was about the previous text, so it goes with the first edit.
    setError(null);
  };

  const submitTrustedNumber = async () => {
    // A press during a running request is dropped, because each request would have another code
    // sent.
    if (pending) return;
    const objection = objectionTo(trustedNumber, phoneNumber, confirmedNumber);
    // The number was verified meanwhile, perhaps on another phone, so this step is done.
    if (line && !isModal && objection === 'errors.trustedNumber.alreadyRegistered') {
      // Needed before moving on: the typed number can still differ from `sentNumber` here, as
      // nothing was sent for it.
      allowLeaving();
      return showNextStep(line, props);
    }
    // Also runs with null, which clears the error of an earlier attempt.
    setError(objection);
    if (objection) return;

    setPending(true);
    // False means that the number was not added. A rejected request arrives as false too, because
    // sendCode catches it, so the lines below still run and end the pending state. Failed
    // deletions of other numbers do not change the result.
    const isSent = await replaceTrustedNumbers(trustedNumber);
    setPending(false);
    if (isMobileOrFreemium() && !isChangingNumber) dispatch(ContactActions.fetchRemote(true));
    if (isSent) {
      setSentNumber(trustedNumber);
      // Adding and deleting have changed the line's list of trusted numbers, so the line is loaded
      // again.
      dispatch(PhoneAccountActions.load());
    } else setError('errors.generic');
    // The setup may have been canceled during the request.
    if (isSent && navigation.isFocused()) {
      NavigationShortcuts.showTrustedNumberCodeVerification({
        isChangingNumber,
        isModal,
        isMobileSignup,
        phoneNumber: formatPhoneNumber(phoneNumber),
        trustedNumber: formatPhoneNumber(trustedNumber) ?? '',
        userEmail: user?.email ?? undefined,
      });
    }
    // Counts presses that led to a request, whether it succeeded or not; input with an objection
    // has returned earlier.
    Analytics.trackClick(eventName(AnalyticsEvents.TRUSTED_SETUP, AnalyticsEvents.SEND_CODE));
  };

  const cancelTrustedNumberSetup = useRunOnce(async () => {
    // With a confirmed number the right side is not evaluated, so no dialog appears and the screen
    // closes at once.
    const shouldClose = Boolean(confirmedNumber) || (await confirmCancel());
    if (shouldClose) NavigationService.back();
    return shouldClose;
  });
  useHeaderActions({ leftAction: cancelTrustedNumberSetup });

  return (
    <TrustedNumberSetupScreen
      disabled={!isValidPhoneNumber(trustedNumber)}
      error={error && translate(error)}
      handleChangeText={handleChangeText}
      isDuringSetup={!isModal}
      pending={pending}
      submit={submitTrustedNumber}
      trustedNumber={trustedNumber}
    />
  );
}

export default routeParams(TrustedNumberSetupContainer);
