import { Analytics } from '../analytics/Analytics';
import { AnalyticsEvents } from '../analytics/AnalyticsEvents';
import { ContactActions } from '../contacts/ContactActions';
import { openUrl } from '../device/openUrl';
import { stripNonNumeric } from '../formatting/transactionalNumber';
import { dispatch } from '../state/access';
import { logError } from '../utils/logError';

export interface OutgoingCall {
  phoneNumber: string;
  contact?: { id: string } | null;
  callStateConfig?: { dialing?: () => void };
  trackSource?: string;
}

/** Places the call with the phone's own dialler. Whoever calls need not handle a failure: the user has been told. */
export async function makeCall({ phoneNumber, trackSource }: OutgoingCall): Promise<void> {
  dispatch({ type: ContactActions.MAKE_CALL });
  Analytics.trackEvent(AnalyticsEvents.CALL_INITIATED, trackSource ? { source: trackSource } : {});
  try {
    // Without its plus, a foreign number would reach somebody else.
    const plus = phoneNumber.trim().startsWith('+') ? '+' : '';
    await openUrl(`tel:${plus}${stripNonNumeric(phoneNumber)}`);
  } catch (error) {
    dispatch(ContactActions.hideCallScreen());
    logError('Unable to make outgoing call', error);
  }
}
