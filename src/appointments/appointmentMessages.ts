/*
 * Prepares messages about an appointment and hands them to a conversation, the e-mail modal or the
 * device's share sheet. The reminder runs through the whole path: its text is filled in from a
 * translation, the contact's timeline is looked up, and the conversation opens with the text. The
 * e-mail and the share sheet take their content directly.
 */
import { Analytics } from '../analytics/Analytics';
import { AnalyticsEvents } from '../analytics/AnalyticsEvents';
import type { IconName } from '../components/iconGlyphMap';
import { findTimeline } from '../conversations/timelineLookups';
import type { Contact } from '../database/models/Contact';
import type { EmailAddress } from '../database/models/EmailAddress';
import type { PhoneNumber } from '../database/models/PhoneNumber';
import { isIOS } from '../device/appInfo';
import { getContactDisplayName } from '../formatting/contactNames';
import { formatLongWithDayTime } from '../formatting/dates';
import { shareText } from '../host/share';
import type { SharedText } from '../host/sharedText';
import { translate } from '../i18n/translate';
import { NavigationShortcuts } from '../navigation/NavigationShortcuts';
import type { CurrentUser } from '../state/sessionTypes';
import { logError } from '../utils/logError';
import { sleep } from '../utils/timing';

/** The share sheet must not open while the bottom sheet is still closing. */
const SHARE_DELAY_MS = 500;

/**
 * The keys define the message kinds, so a new entry here extends the type as well. The constant
 * assertion keeps the values as literal translation keys.
 */
const BODIES = { reminder: 'appointments.reminderBody', followUp: 'appointments.followUpBody' } as const;

export type MessageKind = keyof typeof BODIES;

/**
 * A user without a company profile gets an empty company name in the text.
 */
export const getMessageBody = (
  kind: MessageKind,
  { startDate }: { startDate: string | null },
  user: CurrentUser,
): string =>
  translate(BODIES[kind], {
    company: user.companyProfile?.companyName ?? '',
    date: formatLongWithDayTime(startDate),
  });

/** Opens the conversation with the contact's first number. The message waits in the composer. */
export async function showTextMessage(
  message: string,
  contact: Contact | null,
  phoneNumbers: readonly PhoneNumber[],
): Promise<void> {
  // Undefined if the contact has no number or the first one lacks this format; later numbers
  // aren't tried.
  const number = phoneNumbers[0]?.transactionalFormat ?? undefined;
  // Navigation waits for this lookup, because its result decides which parameters the conversation
  // gets.
  const timeline = await findTimeline(number);
  // A known timeline is opened by its id. Otherwise the number itself takes the place of the id,
  // and the flag marks the conversation as new.
  NavigationShortcuts.showConversation({
    channel: 'sms',
    contactId: contact?.id,
    message,
    ...(timeline
      ? { timeline_id: timeline.id }
      : { timeline_id: number, isNewConversation: true, isFromContactDetails: true }),
  });
}

/**
 * Resolves once the conversation has been requested, and rejects if the timeline lookup fails.
 */
export const showAppointmentReminderText = (
  appointment: { startDate: string | null },
  contact: Contact | null,
  currentUser: CurrentUser,
  phoneNumbers: readonly PhoneNumber[],
): Promise<void> =>
  showTextMessage(getMessageBody('reminder', appointment, currentUser), contact, phoneNumbers);

/**
 * Without a reschedule link the body is still filled in, with empty text in its place.
 */
export function showRescheduleEmail(
  { customerReschedule }: { customerReschedule: string | null },
  contact: Contact | null,
  emailAddresses: EmailAddress[],
): void {
  NavigationShortcuts.showEmailModal({
    subject: translate('rescheduleSubject'),
    body: translate('rescheduleBody', { customerReschedule: customerReschedule ?? '' }),
    displayName: getContactDisplayName({ contact, emailAddresses }),
    emailAddresses,
  });
  // Counts the click under the same event as other new e-mails, told apart by its source.
  Analytics.trackClick(AnalyticsEvents.NEW_EMAIL, { source: AnalyticsEvents.RESCHEDULE_APPOINTMENT });
}

export const getShareIcon = (): IconName => (isIOS() ? 'share_ios' : 'share_android');

/** Opens the device's share sheet after a choice in the bottom sheet. A failure is only logged. */
export async function shareAfterSheet(content: SharedText): Promise<void> {
  // The wait has to come before the call, or the two sheets would overlap.
  await sleep(SHARE_DELAY_MS);
  // The rejection ends here, so callers can't learn from the promise whether the sheet opened.
  await shareText(content).catch((error) => logError('Unable to open the share sheet', error));
}
