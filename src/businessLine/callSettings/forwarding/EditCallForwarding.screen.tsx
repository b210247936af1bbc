/*
 * Edits or removes one stored forwarding number. The form's values are compared with those it
 * opened with, and that comparison feeds both the question on leaving and the save that runs on
 * going back. Removal is a separate path through the header action and a confirmation.
 */
import { Analytics } from '../../../analytics/Analytics';
import { AnalyticsEvents } from '../../../analytics/AnalyticsEvents';
import Page from '../../../components/Page.component';
import { showAlert } from '../../../host/alert';
import { translate } from '../../../i18n/translate';
import { routeParams } from '../../../navigation/NavigationParameters.component';
import { NavigationService } from '../../../navigation/NavigationService';
import { useAskBeforeLeaving } from '../../../navigation/useAskBeforeLeaving';
import { useHeaderActions } from '../../../navigation/useHeaderActions';
import type { CallForwardingNumber } from '../../../state/sessionTypes';
import { isSameInput } from '../../../utils/isSameInput';
import { useRunOnce } from '../../../utils/useRunOnce';
import { useSaveOnBack } from '../../useSaveOnBack';
import { CallForwardingFields, useCallForwardingDispatch, useCallForwardingForm } from './callForwardingForm';

/** Going back saves a valid edit, and asks before it discards another one. */
function EditNumber({ callForwardingNumber = { id: '' } }: { callForwardingNumber?: CallForwardingNumber }) {
  const { id } = callForwardingNumber;
  const form = useCallForwardingForm(callForwardingNumber);
  const { updateCallForwardingNumber, deleteCallForwardingNumber } = useCallForwardingDispatch();
  const { opened, formValue } = form;
  // Typing a change and then undoing it counts as unchanged, because values are compared and not
  // keystrokes.
  const isChanged = !isSameInput(formValue, opened);
  // The question on going back is kept for edits that cannot be saved, such as a half-typed
  // number. A valid edit needs none, since going back stores it.
  const allowLeaving = useAskBeforeLeaving({
    input: formValue,
    opened,
    asksOnBack: isChanged && !form.canSave,
  });

  const save = () => {
    // This runs on going back whatever the state of the form, so it has to drop untouched and
    // invalid input itself.
    if (!isChanged || !form.canSave) return;
    // Fields that still match the stored entry are left out. Changing just the name sends the id
    // and the name, and the phone number stays absent from the action.
    const { name, phoneNumber } = formValue;
    // A colleague may have changed the other field meanwhile.
    updateCallForwardingNumber({
      id,
      ...(name !== callForwardingNumber.name && { name }),
      ...(phoneNumber !== callForwardingNumber.phoneNumber && { phoneNumber }),
    });
  };
  // Leaving has to be allowed before the navigation starts, or pending edits could bring up the
  // question about an entry that is being deleted.
  const remove = useRunOnce(async () => {
    deleteCallForwardingNumber(id);
    allowLeaving();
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
  useSaveOnBack(save);
  useHeaderActions({ rightAction: confirmRemoval });

  return (
    <Page isScrollView padded>
      <CallForwardingFields {...form} idPrefix="update-call-forwarding" />
    </Page>
  );
}

export const EditCallForwardingScreen = routeParams(EditNumber);
