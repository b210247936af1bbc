/*
 * Shows banners about the account, the connection, sending errors and sharing a contact card. Each
 * render builds the full list of notices from the store and the props, then keeps those whose
 * condition holds, that the screen asked for and that weren't dismissed. What remains is rendered
 * in list order, and the first set that isn't empty is reported to analytics.
 */
import { useEffect, useRef, useState, type ComponentProps } from 'react';
import { Analytics } from '../analytics/Analytics';
import { AnalyticsEvents } from '../analytics/AnalyticsEvents';
import Banner from '../components/Banner.component';
import { translate } from '../i18n/translate';
import { NavigationShortcuts } from '../navigation/NavigationShortcuts';
import { useAppSelector } from '../state/hooks';
import { loadVCard } from './compose/loadVCard';
import { openMessageLimitsArticle, RATE_LIMITED } from './sendFailures';
import type { TimelineId } from './timelineTypes';

export type BannerType = 'unverified' | 'suspended' | 'offline' | 'mostRecentError' | 'share-v-card';

interface Props {
  /**
   * Selects which banners this screen may show. The order given here has no effect.
   */
  types: readonly BannerType[];
  trackSource?: string;
  phoneNumber?: TimelineId;
  isEmptyConversation?: boolean;
  isSavedToContact?: boolean;
  messagesLoaded?: boolean;
}

interface Notice extends ComponentProps<typeof Banner> {
  type: BannerType;
  event: string;
  /**
   * Whether the banner's condition is met now, before the screen's choice and dismissals are
   * considered.
   */
  holds: boolean;
  isDismissable?: boolean;
}

/** All banners in display order. */
function useNotices({ phoneNumber, isEmptyConversation, isSavedToContact, messagesLoaded }: Props): Notice[] {
  // Any falsy value, not just false, brings up the offline banner.
  const isConnected = useAppSelector(({ session }) => session.isNetworkConnected);
  const status = useAppSelector(({ session }) => session.phoneAccount?.status);
  // Null alone means that there is no error. The rate limit code gets its own text and a link;
  // other codes share a general title without one.
  const errorCode = useAppSelector(({ timelines }) => timelines.mostRecentErrorCode);
  // The position in this array decides the order on the screen.
  return [
    {
      type: 'unverified',
      event: AnalyticsEvents.BANNER_UNVERIFIED,
      holds: status === 'unverified',
      warning: true,
      title: translate('banners.unverifiedTopic'),
      link: translate('banners.unverifiedLink'),
      onLinkClick: () => {
        NavigationShortcuts.showTrustedNumberSetup({ isMobileSignup: true, phoneNumber, showModal: true });
        Analytics.trackClick(AnalyticsEvents.FEEDBACK, { source: AnalyticsEvents.BANNER_UNVERIFIED });
      },
    },
    {
      type: 'suspended',
      event: AnalyticsEvents.BANNER_SUSPENDED,
      holds: status === 'suspended',
      warning: true,
      title: translate('banners.suspendedAccount'),
      link: translate('banners.contactUs'),
      onLinkClick: () => {
        NavigationShortcuts.showFeedbackForm({
          title: translate('banners.contactUs'),
          placeholder: translate('banners.askAQuestion'),
          reason: 'Suspended Account',
        });
        Analytics.trackClick(AnalyticsEvents.FEEDBACK, { source: AnalyticsEvents.BANNER_SUSPENDED });
      },
    },
    {
      type: 'offline',
      event: AnalyticsEvents.BANNER_OFFLINE,
      holds: !isConnected,
      warning: true,
      title: translate('banners.offline'),
    },
    {
      type: 'mostRecentError',
      event: AnalyticsEvents.BANNER_MOST_RECENT_ERROR,
      holds: errorCode !== null,
      isDismissable: true,
      warning: true,
      ...(errorCode === RATE_LIMITED
        ? {
            title: translate('banners.mostRecentError.rateLimit'),
            link: translate('messagingSetupScreen.learnMore'),
            onLinkClick: openMessageLimitsArticle,
          }
        : { title: translate('banners.serviceError') }),
    },
    {
      type: 'share-v-card',
      event: AnalyticsEvents.BANNER_SHARE_VCARD,
      holds: Boolean(messagesLoaded && isEmptyConversation && isSavedToContact),
      isDismissable: true,
      icon: 'contact_card',
      title: translate('banners.shareContact'),
      link: translate('banners.share'),
      onLinkClick: () => loadVCard(phoneNumber, AnalyticsEvents.BANNER_SHARE_VCARD),
    },
  ];
}

/** The banners at the top of the message and call screens. Only those that appear first are reported. */
export function CommunicationsBanner(props: Props) {
  // Kept by type in this component's state, so a dismissed banner stays away until the component
  // is mounted anew, even if its condition ends and returns.
  const [dismissed, setDismissed] = useState<BannerType[]>([]);
  const shown = useNotices(props).filter(
    ({ holds, type }) => holds && props.types.includes(type) && !dismissed.includes(type),
  );

  // A ref, because setting it must not cause another render.
  const hasReported = useRef(false);
  // Has no dependency list, so it runs after each render until something is shown. If nothing
  // shows at first and the offline banner comes later, that one is reported; a suspended banner
  // that joins it afterwards is not.
  useEffect(() => {
    if (hasReported.current) return;
    hasReported.current = shown.length > 0;
    for (const { event } of shown)
      Analytics.trackEvent(AnalyticsEvents.BANNER_DISPLAYED, { source: props.trackSource, type: event });
  });

  // Takes out the fields that serve this component, so that the spread passes only the banner's
  // own props.
  return shown.map(({ type, event, holds, isDismissable, ...banner }) => {
    const dismiss = () => {
      setDismissed([...dismissed, type]);
      Analytics.trackClick(AnalyticsEvents.DISMISS_BANNER, { type: event });
    };
    // The filter above lets through only notices that hold, so active is true here. Without
    // isDismissable the banner gets no dismiss handler.
    return <Banner {...banner} active={holds} key={type} onDismiss={isDismissable ? dismiss : undefined} />;
  });
}
