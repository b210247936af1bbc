import { Analytics } from '../../../analytics/Analytics';
import { AnalyticsEvents } from '../../../analytics/AnalyticsEvents';
import Page from '../../../components/Page.component';
import { showAlert } from '../../../host/alert';
import { translate } from '../../../i18n/translate';
import { routeParams } from '../../../navigation/NavigationParameters.component';
import { NavigationService } from '../../../navigation/NavigationService';
import { useHeaderActions } from '../../../navigation/useHeaderActions';
import type { CallForwardingNumber } from '../../../state/sessionTypes';
import { useRunOnce } from '../../../utils/useRunOnce';
import { CallForwardingFields, useCallForwardingDispatch, useCallForwardingForm } from './callForwardingForm';

const MIN_LENGTH = 10;

/** The header's back button saves a valid edit. */
function EditNumber({ callForwardingNumber = { id: '' } }: { callForwardingNumber?: CallForwardingNumber }) {
  const { id } = callForwardingNumber;
  const form = useCallForwardingForm(callForwardingNumber);
  const { updateCallForwardingNumber, deleteCallForwardingNumber } = useCallForwardingDispatch();
  const { name, phoneNumber } = form.formValue;

  const save = () => {
    if (!form.isDirty || !name || phoneNumber.length < MIN_LENGTH) return;
    // A colleague may have changed the other field meanwhile.
    updateCallForwardingNumber({
      id,
      ...(name !== callForwardingNumber.name && { name }),
      ...(phoneNumber !== callForwardingNumber.phoneNumber && { phoneNumber }),
    });
  };
  const remove = useRunOnce(async () => {
    deleteCallForwardingNumber(id);
    NavigationService.back();
    Analytics.trackClick(`${AnalyticsEvents.DELETE} ${AnalyticsEvents.INBOUND_NUMBER}`);
    return true;
  });
  const confirmRemoval = () =>
    showAlert(
      translate('callForwardingScreen.labels.delete'),
      translate('callForwardingScreen.labels.message'),
      [
        { text: translate('callForwardingScreen.labels.yes'), onPress: () => void remove() },
        { text: translate('callForwardingScreen.labels.cancel'), style: 'cancel' },
      ],
      { cancelable: true },
    );
  useHeaderActions({ leftAction: save, rightAction: confirmRemoval });

  return (
    <Page isScrollView padded>
      <CallForwardingFields {...form} idPrefix="update-call-forwarding" />
    </Page>
  );
}

export const EditCallForwardingScreen = routeParams(EditNumber);
