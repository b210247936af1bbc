import { Analytics } from '../../analytics/Analytics';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import { eventName } from '../../analytics/eventName';
import { formatPhoneNumber } from '../../formatting/phoneNumbers';
import { shareText } from '../../host/share';
import { translate } from '../../i18n/translate';
import { getUserFullName } from '../../session/userHelpers';
import { getState } from '../../state/access';
import type { CardUser } from './formatVCard';

/** Opens the system's share sheet with a text that holds the business number. Never rejects. */
export async function shareOrvaBusinessLine(
  user?: CardUser | null,
  businessNumber?: string | null,
): Promise<void> {
  const message = translate('shareOBLMessage', {
    name: getUserFullName(user),
    number: formatPhoneNumber(businessNumber) ?? '',
  });
  const isShared = await shareText({ message }).catch(() => false);
  if (isShared)
    Analytics.trackEvent(eventName(AnalyticsEvents.MORE, AnalyticsEvents.SHARED_OBL), { activityType: null });
}

/** The same for the signed-in user and the open account's line. */
export function shareOwnLine(): void {
  const { currentUser, phoneAccount } = getState().session;
  void shareOrvaBusinessLine(currentUser, phoneAccount?.phoneNumber);
}
