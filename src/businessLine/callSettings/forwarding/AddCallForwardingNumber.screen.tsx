import Page from '../../../components/Page.component';
import { isSameNumber } from '../../../formatting/transactionalNumber';
import { translate } from '../../../i18n/translate';
import { routeParams } from '../../../navigation/NavigationParameters.component';
import { NavigationService } from '../../../navigation/NavigationService';
import { useAskBeforeLeaving } from '../../../navigation/useAskBeforeLeaving';
import { useHeaderActions } from '../../../navigation/useHeaderActions';
import { Typography } from '../../../theme/Typography';
import { useRunOnce } from '../../../utils/useRunOnce';
import { usePhoneAccount } from '../../phoneAccountSelectors';
import { CallForwardingFields, useCallForwardingDispatch, useCallForwardingForm } from './callForwardingForm';

/** A ten-digit number as it is formatted while typing. */
const COMPLETE_LENGTH = '(503) 555-0100'.length;

function AddNumber({ count = 0 }: { count?: number }) {
  const form = useCallForwardingForm({
    name: translate('callForwardingScreen.proposedName', { number: count + 1 }),
  });
  const { createCallForwardingNumber } = useCallForwardingDispatch();
  const { name, phoneNumber } = form.formValue;
  useAskBeforeLeaving({ isChanged: phoneNumber !== '' });
  const isOwnLine = isSameNumber(phoneNumber, usePhoneAccount()?.phoneNumber);

  const create = useRunOnce(async () => {
    createCallForwardingNumber(form.formValue);
    NavigationService.back();
    return true;
  });
  useHeaderActions({
    rightAction: create,
    disabled: !form.isDirty || !name || phoneNumber.length < COMPLETE_LENGTH || isOwnLine,
  });

  return (
    <Page isScrollView padded>
      <CallForwardingFields {...form} autoFocus idPrefix="call-forwarding" />
      {isOwnLine && (
        <Typography.body2 type="error">{translate('errors.trustedNumber.sameAsOBL')}</Typography.body2>
      )}
    </Page>
  );
}

export const AddCallForwardingNumber = routeParams(AddNumber);
