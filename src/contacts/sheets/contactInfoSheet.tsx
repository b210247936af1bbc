/*
 * Shows a contact in a bottom sheet and leads from there to its full record. The sheet's header
 * action calls the same function that other code can call directly, so both ways navigate and
 * track alike. Without a contact neither function does anything, tracking included.
 */
import { Analytics } from '../../analytics/Analytics';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import { BottomSheetService } from '../../components/overlays/BottomSheetService';
import type { WrittenNumber } from '../../formatting/transactionalNumber';
import { translate } from '../../i18n/translate';
import { NavigationShortcuts } from '../../navigation/NavigationShortcuts';
import type { RecordRef } from '../../navigation/routeParams';
import { ContactDetails } from '../details/ContactDetails.container';

const { BOTTOM_SHEET, CONTACT, CONTACT_DETAILS } = AnalyticsEvents;

export function showContactRecord(contact?: RecordRef | null): void {
  if (!contact) return;
  NavigationShortcuts.showContactRecord({ contact });
  // The source joins two event names with a space, which tells clicks made from the sheet apart by
  // their text.
  Analytics.trackClick(CONTACT, { source: `${CONTACT_DETAILS} ${BOTTOM_SHEET}` });
}

interface ContactSheet {
  contact?: RecordRef | null;
  /** The number of the conversation that the sheet is opened from. */
  phoneNumber?: WrittenNumber | null;
  /**
   * Reported as the source of the opening only; the later step to the record has its own fixed
   * source.
   */
  trackSource?: string;
}

/** Shows a contact's details over the current screen, with a link to its record. */
export function showContactBottomSheet({ contact, phoneNumber, trackSource }: ContactSheet): void {
  if (!contact) return;
  BottomSheetService.showBottomSheet({
    dismissLabel: translate('close'),
    header: {
      title: translate('contactInfo'),
      right: { label: translate('view'), action: () => showContactRecord(contact) },
    },
    isScrollView: true,
    // The conversation's number is handed on as currentPhone, next to the contact.
    renderContent: () => <ContactDetails contact={contact} currentPhone={phoneNumber} />,
  });
  Analytics.trackClick(CONTACT_DETAILS, { source: trackSource });
}
