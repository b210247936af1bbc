/*
 * Runs the page for one trusted number, either showing a stored one to rename or delete, or adding
 * a new one. Adding moves step from 'editing' through 'sending' and 'verifying' to 'confirmed',
 * and falls back to 'editing' if no code could be sent. The header button starts adding or
 * deleting, while a changed name is saved on the way back. The fields are filled from the account
 * once, when the page opens, so later reloads of the account leave the user's input alone.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { Analytics } from '../../analytics/Analytics';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import { eventName } from '../../analytics/eventName';
import { SnackbarUtil } from '../../components/overlays/SnackbarUtil';
import { getDeviceName } from '../../device/appInfo';
import { formatPhoneNumber } from '../../formatting/phoneNumbers';
import { isSameNumber } from '../../formatting/transactionalNumber';
import { showAlert } from '../../host/alert';
import type { TextKey } from '../../i18n/textKeys';
import { translate } from '../../i18n/translate';
import { routeParams } from '../../navigation/NavigationParameters.component';
import { NavigationShortcuts } from '../../navigation/NavigationShortcuts';
import type { ParamsOf } from '../../navigation/routeParams';
import type { RouteNames } from '../../navigation/routes';
import { useAskBeforeLeaving } from '../../navigation/useAskBeforeLeaving';
import { useHeaderActions } from '../../navigation/useHeaderActions';
import { dispatch } from '../../state/access';
import { useAppSelector } from '../../state/hooks';
import { useRunOnce } from '../../utils/useRunOnce';
import { PhoneAccountActions } from '../PhoneAccountActions';
import { toWrittenId, usePhoneAccount } from '../phoneAccountSelectors';
import { recordMilestone } from '../setup/milestones';
import { useSaveOnBack } from '../useSaveOnBack';
import { TrustedNumberManagementScreen } from './TrustedNumberManagement.screen';
import { deleteTrustedNumber, updateTrustedNumberName } from './trustedNumbersGql';
import { CODE_LENGTH, sendCode, sendCodeAgain, verifyNumber } from './verificationCodes';

const VERIFY_DELAY_MS = 250;

/** Letters stay, so that a number that holds any is refused rather than shortened. */
const withoutSeparators = (text: string): string => text.replace(/[^0-9a-z]/g, '');

/**
 * A stored '' counts as no name, so the device name is offered; if that is 'unknown', the field
 * starts empty and shows its required error.
 */
function initialName(stored?: string | null): string {
  return stored || (getDeviceName() === 'unknown' ? '' : getDeviceName());
}

/**
 * Only the first button has a handler, so cancelling or dismissing the alert does nothing.
 */
function askToDelete(onConfirm: () => void): void {
  showAlert(
    translate('trustedNumberManagement.confirm.title'),
    translate('trustedNumberManagement.confirm.message'),
    [
      { text: translate('callForwardingScreen.labels.yes'), style: 'destructive', onPress: onConfirm },
      { text: translate('callForwardingScreen.labels.cancel'), style: 'cancel' },
    ],
    { cancelable: true },
  );
}

export function TrustedNumberManagementContainer(
  props: ParamsOf<typeof RouteNames.TRUSTED_NUMBER_MANAGEMENT>,
) {
  const { addNew = false, canDeleteTrustedNumbers, trustedNumberId } = props;
  const navigation = useNavigation();
  const phoneAccount = usePhoneAccount();
  const casId = useAppSelector(({ accountDetails }) => accountDetails.details?.casId);
  // A given id finds its number whether confirmed or not; without one the first confirmed number
  // is taken. When adding without an id nothing is found, even after the reload that follows
  // sending, so digits keeps coming from the field.
  const trustedNumber = phoneAccount?.trustedNumbers?.find(({ id, confirmed }) =>
    trustedNumberId ? id === trustedNumberId : confirmed && !addNew,
  );
  const storedNumber = (trustedNumber && formatPhoneNumber(toWrittenId(trustedNumber), false)) ?? '';

  // The stored name is kept apart from opened.phoneName, which may be the device name.
  // submitPhoneName compares with the stored one, so a number without a name gets the offered
  // device name saved on the way back.
  const [openedName] = useState(trustedNumber?.name);
  const [opened] = useState(() => ({ phoneName: initialName(openedName), phoneNumber: storedNumber }));
  const [phoneName, setPhoneName] = useState(opened.phoneName);
  const [phoneNumber, setPhoneNumber] = useState(opened.phoneNumber);
  const allowLeaving = useAskBeforeLeaving({ input: { phoneName, phoneNumber }, opened });
  const [verificationCode, setVerificationCode] = useState('');
  const [step, setStep] = useState<'editing' | 'sending' | 'verifying' | 'confirmed'>('editing');
  const [errorMessage, setErrorMessage] = useState<TextKey | null>(
    trustedNumber || addNew ? null : 'trustedNumberManagement.empty',
  );
  const verifyTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  // Stops a waiting check when the page is closed.
  useEffect(() => () => clearTimeout(verifyTimer.current), []);

  // A stored number goes by its id, a new one by the field, where "(555) 010-2345" becomes
  // 5550102345.
  const digits = withoutSeparators(trustedNumber?.id ?? phoneNumber);
  const source = AnalyticsEvents.OUTBOUND_NUMBER;

  /** The user may have left during the request, and the settings would close what is open now. */
  const returnToSettings = (params: ParamsOf<typeof RouteNames.PHONE_NUMBER_SETTINGS>) => {
    if (!navigation.isFocused()) return;
    // Comes before the navigation, since a new number still differs from what was opened.
    allowLeaving();
    NavigationShortcuts.showPhoneNumberSettings(params);
  };

  const submitTrustedNumber = async () => {
    if (step !== 'editing') return;
    // The account's own line cannot be its trusted number, so it is refused before a code is sent.
    if (isSameNumber(phoneNumber, phoneAccount?.phoneNumber))
      return setErrorMessage('errors.trustedNumber.sameAsOBL');
    setErrorMessage(null);
    setStep('sending');
    const isSent = await sendCode(phoneNumber, phoneName, casId);
    setStep(isSent ? 'verifying' : 'editing');
    if (isSent) dispatch(PhoneAccountActions.load());
    else setErrorMessage('errors.generic');
    Analytics.trackClick(eventName(AnalyticsEvents.TRUSTED_SETUP, AnalyticsEvents.SEND_CODE), { source });
  };

  const resendCode = () => {
    void sendCodeAgain(phoneNumber, phoneName, casId);
    Analytics.trackClick(AnalyticsEvents.RESEND_CODE, { source });
  };

  const submitVerificationCode = async (code: string) => {
    const isVerified = await verifyNumber(digits, code);
    setErrorMessage(isVerified ? null : 'trustedNumberCodeVerification.codeError');
    // step stays 'verifying', so the code can be typed again.
    if (!isVerified) return;
    dispatch(PhoneAccountActions.load());
    recordMilestone('isCallRoutingEnabled');
    setStep('confirmed');
    returnToSettings({ updatedRegisteredNumber: true });
  };

  const changeCode = (code: string) => {
    setVerificationCode(code);
    if (code.length < CODE_LENGTH) return;
    // Another full code within the delay replaces the waiting one. The code is passed on as an
    // argument, because verificationCode in this closure is still the previous text.
    clearTimeout(verifyTimer.current);
    verifyTimer.current = setTimeout(() => void submitVerificationCode(code), VERIFY_DELAY_MS);
  };

  // The screen closes without waiting, so a failure is shown in a snackbar.
  const submitPhoneName = () => {
    // A new number sends its name along with the code request instead.
    if (addNew || !digits || !phoneName || phoneName === openedName) return;
    updateTrustedNumberName({ name: phoneName, trustedNumber: digits })
      .catch(() => SnackbarUtil.showSnackbar(translate('trustedNumberManagement.renameError')))
      // Also after a failure: the name may be saved and only the response lost.
      .finally(() => dispatch(PhoneAccountActions.load()));
  };

  const deleteNumber = useRunOnce(async (id: string) => {
    // A rejected request counts as not deleted, and the account is reloaded in both cases.
    const isDeleted = await deleteTrustedNumber(id).catch(() => false);
    dispatch(PhoneAccountActions.load());
    if (isDeleted) returnToSettings({ removedTrustedNumber: true });
    else SnackbarUtil.showSnackbar(translate('errors.generic'));
    Analytics.trackClick(`${AnalyticsEvents.DELETE} ${source}`);
    return isDeleted;
  });

  const confirmDeleteTrustedNumber = () => {
    // A number that was found without an id in the route cannot be deleted here.
    if (canDeleteTrustedNumbers && trustedNumberId) askToDelete(() => void deleteNumber(trustedNumberId));
  };

  // For a new number storedNumber is '', so an untouched field is refused. Nine digits, fourteen
  // digits or a remaining letter fail the pattern.
  useHeaderActions({
    disabled: !phoneName || phoneNumber === storedNumber || !/^\d{10,13}$/.test(digits) || step !== 'editing',
    hideSubmitTrusted: step !== 'editing',
    rightAction: addNew ? submitTrustedNumber : confirmDeleteTrustedNumber,
  });
  useSaveOnBack(submitPhoneName);

  return (
    <TrustedNumberManagementScreen
      addNew={addNew}
      errorMessage={errorMessage}
      onChangeCode={changeCode}
      onChangeName={setPhoneName}
      onChangeNumber={setPhoneNumber}
      pending={step === 'sending'}
      phoneName={phoneName}
      phoneNumber={phoneNumber}
      resendCode={resendCode}
      verificationCode={verificationCode}
      verifying={step === 'verifying'}
    />
  );
}

export default routeParams(TrustedNumberManagementContainer);
