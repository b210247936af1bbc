/*
 * Maps tip ids to the actions that their cards run. These are plain functions outside React, so
 * they read the store when pressed instead of through hooks. Some also report a click, with the
 * tips as its source. The keys matter beyond this object: `actionTip` takes its ids from them and
 * builds the caption keys with them.
 */
import { Analytics } from '../../analytics/Analytics';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import { eventName } from '../../analytics/eventName';
import { formatTransactionalPhoneNumber } from '../../formatting/transactionalNumber';
import { translate } from '../../i18n/translate';
import { NavigationShortcuts } from '../../navigation/NavigationShortcuts';
import { deepLink } from '../../notifications/deepLink';
import { getState } from '../../state/access';
import { logError } from '../../utils/logError';

const tipSource = (name: string) => eventName(AnalyticsEvents.TIPS, name);

/** What the action tips open. */
export const TipLinks = {
  appointments: (): void => NavigationShortcuts.showAppointmentsFTU(),

  /** A practice text to the user's own phone. */
  message: (source?: string): void => {
    // Read at press time, so the text uses the current user and forwarding number.
    const { currentUser, phoneAccount } = getState().session;
    // Without a user or given name the template gets an empty string, not `undefined`.
    const message = translate('tipContent.testMessage', { username: currentUser?.givenName ?? '' });
    deepLink(`orva://messages/${formatTransactionalPhoneNumber(phoneAccount?.details?.callForwardNumber)}`, {
      message,
    }).catch((error) => logError('Unable to open the practice text', error));
    // The click is reported without waiting for the link, so it counts even if opening fails
    // later.
    Analytics.trackClick(AnalyticsEvents.NEW_MESSAGE, {
      source: source ?? tipSource(AnalyticsEvents.MESSAGE),
    });
  },

  snap: (): void => {
    NavigationShortcuts.showSnapCamera();
    Analytics.trackClick(eventName(AnalyticsEvents.ADD_CONTACT, AnalyticsEvents.SCAN_BUSINESS_CARD), {
      source: AnalyticsEvents.TIPS,
    });
  },

  leads: (): void =>
    NavigationShortcuts.showEditContactDetails({
      title: translate('addContact'),
      isNewContact: true,
      disabled: true,
    }),

  learn: (): void => NavigationShortcuts.showLearnMore(),

  share: (): void => {
    NavigationShortcuts.showConversation({ isNewConversation: true, shouldShowBeacon: true });
    Analytics.trackClick(AnalyticsEvents.NEW_MESSAGE, { source: tipSource(AnalyticsEvents.SHARE) });
  },
};
