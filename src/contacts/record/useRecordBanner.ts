/*
 * Decides which banner a contact record shows and supplies its handlers. `showMissing` puts the
 * missing detail into state, where it outranks the connection until it is dismissed, filled in or
 * overtaken by a change of the connection.
 */
import { useState } from 'react';
import { Analytics } from '../../analytics/Analytics';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import { triggerHaptic } from '../../host/haptics';
import { translate } from '../../i18n/translate';
import { NavigationShortcuts } from '../../navigation/NavigationShortcuts';
import { useAppSelector } from '../../state/hooks';
import type { ContactRecord } from './useContactRecord';

export type MissingDetail = 'phone' | 'email';

export interface RecordBanner {
  /** "blocked" is the resting state: that banner shows only while a number is blocked. */
  bannerType: MissingDetail | 'offline' | 'blocked';
  onDismiss: () => void;
  onEditContactDetails: () => void;
}

const eventTypeOf = (detail: MissingDetail | null) =>
  detail === 'phone' ? AnalyticsEvents.BANNER_ADD_PHONE : AnalyticsEvents.BANNER_ADD_EMAIL;

export function useRecordBanner({ contact, emailAddresses, phoneNumbers }: ContactRecord) {
  const isOffline = useAppSelector(({ session }) => session.isNetworkConnected === false);
  // `wasOffline` is the connection at the time the banner was raised, kept for the comparison
  // below. That check resets the state during rendering, so React renders again before the
  // outdated banner appears; it can't loop, as null fails its first condition.
  const [missing, setMissing] = useState<{ detail: MissingDetail; wasOffline: boolean } | null>(null);
  // A row with an empty number or address counts as missing, just like no row at all.
  const has = {
    phone: phoneNumbers.some(({ number }) => number),
    email: emailAddresses.some(({ email }) => email),
  };
  // A change of the connection replaces the banner, and so does adding what was missing.
  if (missing && (missing.wasOffline !== isOffline || has[missing.detail])) setMissing(null);
  const eventType = eventTypeOf(missing?.detail ?? null);

  const onDismiss = () => {
    setMissing(null);
    Analytics.trackClick(AnalyticsEvents.DISMISS_BANNER, { type: eventType });
  };
  // When offline with `phone` missing, the type is 'phone'; after dismissal it falls back to
  // 'offline'.
  const banner: RecordBanner = {
    bannerType: missing?.detail ?? (isOffline ? 'offline' : 'blocked'),
    onDismiss,
    // Also dismisses the banner, so two click events follow. `eventType` is a constant of this
    // render and stays valid after the state is cleared.
    onEditContactDetails: () => {
      NavigationShortcuts.showEditContactDetails({ kid: contact.id, title: translate('editContact') });
      onDismiss();
      Analytics.trackClick(AnalyticsEvents.EDIT_CONTACT, { source: eventType });
    },
  };
  // Takes the event type from its argument, because `eventType` still belongs to the detail of the
  // current render.
  const showMissing = (detail: MissingDetail) => {
    triggerHaptic('impactMedium');
    setMissing({ detail, wasOffline: isOffline });
    Analytics.trackEvent(AnalyticsEvents.BANNER_DISPLAYED, {
      source: AnalyticsEvents.CONTACT_RECORD,
      type: eventTypeOf(detail),
    });
  };
  return { ...banner, showMissing };
}
