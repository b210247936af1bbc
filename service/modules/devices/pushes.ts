/*
 * Turns an event about a record, such as a viewed quote, into a push for each device on the
 * account. The table gives the payload field, button category and preference for the event's type.
 * `sendPush` then decides per device, since the devices of one account can belong to users with
 * different preferences.
 */
import {
  NotificationCategoryId as Category,
  type NotificationType,
} from '../../../src/notifications/notificationConstants.ts';
import type { Context } from '../../context.ts';

/** The payload's field for the record, the category of the buttons, and the preference that can turn the push off. */
type Kind = [field: string, category?: string, preference?: string];

/**
 * `satisfies` checks the entries but keeps the exact keys, so `sendPush` accepts only the types
 * listed here. A kind without a third entry can't be turned off by a preference. The undefined in
 * `appointmentDeleted` holds the category's place.
 */
const KINDS = {
  taskReminder: ['task', Category.IOS_TASK_REMINDER],
  smsMessage: ['sms', Category.IOS_SMS_RECEIVED],
  incomingCallStarted: ['call'],
  incoming: ['call', Category.IOS_INCOMING_CALL_COMPLETED],
  callMissed: ['call', Category.IOS_CALL_MISSED],
  voicemail: ['voicemail', Category.IOS_CALL_MISSED],
  appointmentCreated: ['appointment', Category.IOS_APPOINTMENT_CREATED, 'appointments'],
  appointmentDeleted: ['appointment', undefined, 'appointments'],
  quoteViewed: ['quote', Category.IOS_QUOTE_VIEWED, 'quotes'],
  quoteAccepted: ['quote', Category.IOS_QUOTE_ACCEPTED, 'quotes'],
  invoiceViewed: ['invoice', Category.IOS_INVOICE_VIEWED, 'invoices'],
  invoicePaid: ['invoice', Category.IOS_INVOICE_PAID, 'invoices'],
  leadCaptured: ['contact', Category.IOS_LEAD_CAPTURED, 'leadForm'],
} satisfies Partial<Record<NotificationType, Kind>>;

/** Pushes to the devices on which the account is open. Without `shown` the push is silent. */
export function sendPush(
  { account, state }: Pick<Context, 'account' | 'state'>,
  type: keyof typeof KINDS,
  record: object,
  shown?: { title: string; body: string },
): void {
  const [field, category, preference]: Kind = KINDS[type];
  const { pushTokens, notificationPreferences } = account();
  for (const token of pushTokens) {
    const preferences = notificationPreferences.get(state.devices.get(token) ?? '');
    // Only an explicit false stops the push; a user who has stored nothing still gets it.
    if (preference && preferences?.get(preference)?.isEnabled === false) continue;
    // The sound sits in the preference with the empty key. Without one, the push plays
    // `complete.mp3`.
    const sound = preferences?.get('')?.sound ?? 'complete';
    // The record travels as JSON text under its kind's field, so a viewed quote arrives as `type`
    // plus a `quote` string that the receiver has to parse.
    state.push.send(token, {
      data: { type, [field]: JSON.stringify(record) },
      notification: shown && { ...shown, sound: sound === 'device default' ? 'default' : `${sound}.mp3` },
      category,
    });
  }
}

type Named = { givenName?: string | null; familyName?: string | null } | null;

/**
 * Missing parts are dropped before joining, so a person with one name gets no stray space, and no
 * person gives an empty string.
 */
export const nameOf = (person?: Named): string =>
  [person?.givenName, person?.familyName].filter(Boolean).join(' ');
