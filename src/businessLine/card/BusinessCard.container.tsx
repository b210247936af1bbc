/*
 * Prepares the business card for its screen: the user, the business number, the text of the QR
 * code and three ways to share. Sharing by text or email opens the matching screen with the card
 * attached, and sharing by another app hands over the user and the number. The three paths end in
 * the same tracking event, told apart by its via value.
 */
import { useMemo } from 'react';
import { Analytics } from '../../analytics/Analytics';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import { NavigationShortcuts } from '../../navigation/NavigationShortcuts';
import { useCurrentUser } from '../../session/sessionHooks';
import { usePhoneAccount } from '../phoneAccountSelectors';
import { BusinessCardScreen } from './BusinessCard.screen';
import { qrCardText } from './qrCardText';
import { shareOrvaBusinessLine } from './shareOrvaBusinessLine';

const trackShare = (via: string) => Analytics.trackEvent(AnalyticsEvents.SHARE_NUMBER_SUBMITTED, { via });

/**
 * Needs nothing from the component, so it lives outside and keeps one identity across renders. The
 * event records that the conversation was opened, not that a message was sent.
 */
function shareByText(): void {
  NavigationShortcuts.showConversation({ isNewConversation: true, isSendingVCF: true });
  Analytics.trackClick(AnalyticsEvents.NEW_MESSAGE, { source: AnalyticsEvents.SHARE_NUMBER_SETTINGS });
  trackShare(AnalyticsEvents.MESSAGE);
}

function shareByEmail(): void {
  NavigationShortcuts.showEmailModal({ isSendingVCF: true });
  Analytics.trackClick(AnalyticsEvents.NEW_EMAIL, { source: AnalyticsEvents.SHARE_NUMBER_SETTINGS });
  trackShare(AnalyticsEvents.EMAIL);
}

export function BusinessCardContainer() {
  const user = useCurrentUser();
  const businessNumber = usePhoneAccount()?.phoneNumber;
  // Rebuilt only when the user or the number changes. The empty object stands inside the callback,
  // so a missing user doesn't create a new dependency on each render.
  const vCard = useMemo(() => qrCardText(user ?? {}, businessNumber), [user, businessNumber]);

  // The share isn't awaited, so the event is tracked whether or not the user completes it.
  const shareByOtherApp = () => {
    void shareOrvaBusinessLine(user, businessNumber);
    trackShare(AnalyticsEvents.SHARE_VIA_OTHER_APPS);
  };

  return (
    <BusinessCardScreen
      businessNumber={businessNumber}
      shareByEmail={shareByEmail}
      shareByOtherApp={shareByOtherApp}
      shareByText={shareByText}
      user={user}
      vCard={vCard}
    />
  );
}
