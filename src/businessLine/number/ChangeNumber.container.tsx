import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { Analytics } from '../../analytics/Analytics';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import { eventName } from '../../analytics/eventName';
import { SnackbarUtil } from '../../components/overlays/SnackbarUtil';
import { confirm } from '../../device/confirm';
import { translate } from '../../i18n/translate';
import { dispatch } from '../../state/access';
import { PhoneAccountActions } from '../PhoneAccountActions';
import { deletePhoneAccount } from '../phoneAccountGql';
import { useCanChangeNumber, usePhoneAccount } from '../phoneAccountSelectors';
import { ChangeNumberScreen } from './ChangeNumber.screen';
import { chooseNewNumber } from './chooseNewNumber';

const confirmChange = () =>
  confirm({
    title: translate('OrvaBusinessLineScreen.resetNumber.confirm.title'),
    message: translate('OrvaBusinessLineScreen.resetNumber.confirm.description'),
    confirmText: translate('OrvaBusinessLineScreen.resetNumber.confirm.yes'),
  });

export function ChangeNumberContainer() {
  const canChange = useCanChangeNumber();
  const lineNumber = usePhoneAccount()?.phoneNumber;
  const [isBusy, setIsBusy] = useState(false);

  // Once the line has its new number, a user who comes back here has nothing left to confirm.
  const navigation = useNavigation();
  const [openingNumber] = useState(lineNumber);
  const isChanged = Boolean(lineNumber) && lineNumber !== openingNumber;
  useFocusEffect(
    useCallback(() => {
      if (isChanged) navigation.goBack();
    }, [isChanged, navigation]),
  );

  const deleteLine = async (): Promise<boolean> => {
    if (!(await confirmChange())) return false;
    const isDeleted = await deletePhoneAccount().catch(() => false);
    if (!isDeleted) SnackbarUtil.showSnackbar(translate('errors.generic'));
    // Also after a failure: the line may be deleted and only the response lost, and a second deletion is refused.
    dispatch(PhoneAccountActions.load());
    return isDeleted;
  };

  const resetOBLNumber = async () => {
    Analytics.trackClick(
      eventName(AnalyticsEvents.REGISTERED_NUMBER, AnalyticsEvents.CLICKED_CHANGE_OBL_NUMBER),
    );
    if (isBusy || !canChange) return;
    setIsBusy(true);
    // After backing out of the choice of a number there is no line left to delete.
    if (!lineNumber || (await deleteLine())) chooseNewNumber();
    setIsBusy(false);
  };

  return <ChangeNumberScreen isBusy={isBusy} resetOBLNumber={resetOBLNumber} />;
}
