/*
 * Decides where a text message is written. Without an allowed and set up phone account it opens a
 * device URL; otherwise it formats the number, looks up its timeline and shows that conversation
 * or a new one. If the lookup rejects, so does the returned promise, and no conversation is shown.
 */
import { findTimeline } from '../conversations/timelineLookups';
import { openUrl } from '../device/openUrl';
import { isOrvaPhoneSetUp, isPhoneAccountAllowed } from '../flags/lineChecks';
import { formatTransactionalPhoneNumber, type WrittenNumber } from '../formatting/transactionalNumber';
import { NavigationShortcuts } from '../navigation/NavigationShortcuts';
import type { RecordRef } from '../navigation/routeParams';
import { getDirectTextUrl } from './deviceCall';

interface OutgoingText {
  phoneNumber: WrittenNumber;
  contactId?: string | number | null;
  contact?: RecordRef | null;
  isFromContactDetails?: boolean;
}

/** Opens the conversation with a number or, without a business line, the phone's own messaging app. */
export async function sendSms({
  phoneNumber,
  contactId,
  contact,
  isFromContactDetails = false,
}: OutgoingText): Promise<void> {
  // Both checks must pass. The number goes to the device URL as it was given, before any
  // transactional formatting.
  if (!isPhoneAccountAllowed() || !isOrvaPhoneSetUp()) return openUrl(getDirectTextUrl(phoneNumber));
  const number = formatTransactionalPhoneNumber(phoneNumber);
  const timeline = await findTimeline(number);
  // With a timeline, timeline_id is its id and the number travels as timelineId. For a new
  // conversation the number itself takes the place of timeline_id.
  NavigationShortcuts.showConversation(
    timeline
      ? {
          timeline_id: timeline.id,
          timelineId: number,
          contactId,
          contact,
          channel: 'sms',
          showUnreadCount: true,
          isFromContactDetails,
        }
      : { timeline_id: number, isNewConversation: true, contact, isFromContactDetails },
  );
}
