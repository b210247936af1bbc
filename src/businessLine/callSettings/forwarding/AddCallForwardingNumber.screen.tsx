/*
 * Collects a name and number for a new forwarding entry and hands them to the store. The shared
 * form holds the values and decides when they may be saved, the header action submits them, and
 * leaving by another way is compared against the values the form opened with.
 */
import Page from '../../../components/Page.component';
import { translate } from '../../../i18n/translate';
import { routeParams } from '../../../navigation/NavigationParameters.component';
import { NavigationService } from '../../../navigation/NavigationService';
import { useAskBeforeLeaving } from '../../../navigation/useAskBeforeLeaving';
import { useHeaderActions } from '../../../navigation/useHeaderActions';
import { useRunOnce } from '../../../utils/useRunOnce';
import { CallForwardingFields, useCallForwardingDispatch, useCallForwardingForm } from './callForwardingForm';

function AddNumber({ count = 0 }: { count?: number }) {
  // The proposed name counts on from the existing entries: with a count of 2 it is built with
  // number 3.
  const form = useCallForwardingForm({
    name: translate('callForwardingScreen.proposedName', { number: count + 1 }),
  });
  const { createCallForwardingNumber } = useCallForwardingDispatch();
  useAskBeforeLeaving({ input: form.formValue, opened: form.opened });

  // Dispatching only starts the creation, so the screen closes before the service has answered.
  const create = useRunOnce(async () => {
    createCallForwardingNumber(form.formValue);
    NavigationService.back();
    return true;
  });
  useHeaderActions({ rightAction: create, disabled: !form.canSave });

  return (
    <Page isScrollView padded>
      <CallForwardingFields {...form} autoFocus idPrefix="call-forwarding" />
    </Page>
  );
}

export const AddCallForwardingNumber = routeParams(AddNumber);
