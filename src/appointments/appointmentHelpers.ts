/*
 * Turns the dates, titles and contacts of appointments into what the app shows and books: a
 * status, a duration, summaries and attendees. Dates in any accepted form first become
 * milliseconds, with NaN for a missing one, so later comparisons fail without a separate check.
 * Both summary functions first cut the name from the title, then add either the duration or the
 * contact's name.
 */
import dayjs from 'dayjs';
import { getContactDisplayName, getDisplayEmail, type NamedContact } from '../formatting/contactNames';
import { translate } from '../i18n/translate';
import { colors } from '../theme/DesignSystem';

type Time = Date | string | null | undefined;
type Text = string | null | undefined;

const MINUTE_MS = 60_000;
/**
 * Inclusive, and compared with minutes rounded down, so the countdown begins just under 61 minutes
 * ahead.
 */
const STARTS_SOON_MINUTES = 60;

/** NaN for a missing or unreadable date. */
const toTime = (time: Time): number => dayjs(time ?? null).valueOf();

/**
 * The fields are set together or not at all.
 */
export interface AppointmentStatus {
  statusText?: string;
  statusColor?: string;
  statusType?: 'startsIn' | 'active' | 'upcoming' | 'completed';
}

/**
 * The order of the checks matters: at the very start both the countdown and "active" apply, and
 * the countdown wins with 0 minutes.
 */
export function getAppointmentStatus(startDate: Time, endDate: Time, now = Date.now()): AppointmentStatus {
  const [start, end] = [toTime(startDate), toTime(endDate)];
  // Rounding down, not toward zero, makes one second past the start -1. Truncation would give zero
  // and keep the countdown running for another minute.
  const minutes = Math.floor((start - now) / MINUTE_MS);
  if (minutes >= 0 && minutes <= STARTS_SOON_MINUTES) {
    const statusText = translate('appointments.startsIn', { time: minutes });
    return { statusText, statusColor: colors.colorGreenOrva, statusType: 'startsIn' };
  }
  if (start <= now && now <= end)
    return { statusText: translate('active'), statusColor: colors.colorGreenOrva, statusType: 'active' };
  // Reached only by starts beyond the countdown; the end isn't needed for it.
  if (now < start)
    return { statusText: translate('upcoming'), statusColor: colors.colorGray90, statusType: 'upcoming' };
  if (now > end)
    return {
      statusText: translate('completedText'),
      statusColor: colors.colorGray70,
      statusType: 'completed',
    };
  // Left for dates that can't be compared, such as a begun appointment without an end.
  return {};
}

interface Period {
  startDate?: Time;
  endDate?: Time;
}

/**
 * Drops a started minute: 45 minutes and 50 seconds give 45.
 */
export const getAppointmentDurationInMinutes = ({ startDate, endDate }: Period): number =>
  Math.trunc((toTime(endDate) - toTime(startDate)) / MINUTE_MS);

/** "Consultation with Maya Lindqvist" becomes "Consultation". */
export function trimUserName(text?: Text): string {
  const words = (text ?? '').split(' ');
  // The last match counts, as a whole word: "Meet with the board with Maya" keeps "Meet with the
  // board".
  const index = words.lastIndexOf('with');
  return (index < 0 ? words : words.slice(0, index)).join(' ');
}

/** The summary as the service lists it: "Consultation | 45 minutes". */
export function getSummaryTitleWithDuration(appointment: Period & { summary?: Text }): string {
  const duration = `${getAppointmentDurationInMinutes(appointment)} minutes`;
  const title = trimUserName(appointment.summary);
  // A title that already carries this duration stays as it is, so applying the function again
  // changes nothing.
  if (title.endsWith(`| ${duration}`)) return title;
  // With an empty title only the duration remains, without a separator.
  return [title, duration].filter(Boolean).join(' | ');
}

/** The summary of a booking: the type's title with the contact's name in place of the owner's. */
export function getAppointmentSummary(appointmentType: { title?: Text }, contact: NamedContact): string {
  const title = trimUserName(appointmentType.title);
  return translate('appointments.summary', {
    title: title.charAt(0).toUpperCase() + title.slice(1),
    name: getContactDisplayName({ contact }),
  });
}

/**
 * The first non-empty entry of the given addresses goes before the contact's own, and a contact
 * without an id gets 0.
 */
export const convertContactsToAttendees = (
  contacts: readonly (NamedContact & { contactId?: number | null })[],
  emailAddresses: readonly { email?: Text }[],
) =>
  contacts.map((contact) => ({
    displayName: getContactDisplayName({ contact, emailAddresses }),
    contactId: contact.contactId ?? 0,
    email: emailAddresses.find(({ email }) => email)?.email || getDisplayEmail(contact.emailAddresses),
  }));
