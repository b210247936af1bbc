/*
 * Turns a push payload into store actions, chosen by the payload's type. NotificationHandler looks
 * up the handler and calls it with the payload, the pressed button and whether the user opened the
 * notification. An arrival at most refreshes data or reports something, while an opened one
 * usually ends in a link stored together with the record it needs, so that the screen need not
 * wait for the service. Payload fields are unchecked input: handlers read them through the parsing
 * helpers and stop quietly when a needed id or number is absent.
 */
import { Analytics } from '../analytics/Analytics';
import { getApiBase } from '../api/environments';
import { AppointmentsActions } from '../appointments/AppointmentsActions';
import { deleteAppointment } from '../appointments/appointmentsWriter';
import { markCallReceived } from '../calling/callLogGql';
import { CustomFieldActions } from '../contacts/customFields/CustomFieldActions';
import { formatLinkToConversationUrl } from '../conversations/sendFailures';
import { TimelineActions } from '../conversations/TimelineActions';
import { findTimeline } from '../conversations/timelineLookups';
import { isWithheldNumber } from '../formatting/phoneNumbers';
import { formatTransactionalPhoneNumber, toWrittenNumber } from '../formatting/transactionalNumber';
import { InvoiceStatus, QuoteStatus } from '../money/moneyStatus';
import { appProvisioningActions } from '../signUp/appProvisioningActions';
import { dispatch, getState } from '../state/access';
import { AppActions } from '../state/AppActions';
import { TaskActions as TaskStoreActions } from '../tasks/TaskActions';
import {
  IncomingCallActions,
  NotificationTypes,
  SmsActions,
  TaskActions,
  type NotificationType,
} from './notificationConstants';
import {
  transformAppointmentAttendeeToContact,
  transformAppointmentNotificationToAppointment,
  transformInvoiceNotificationToInvoice,
  transformLeadNotificationToContact,
  transformQuoteNotificationToQuote,
  transformTaskNotificationToTask,
} from './notificationRecords';
import { asId, asList, asObject, asText, asTransactional, parseKind, type Fields } from './payloadFields';

/**
 * `wasOpened` is false for a push that has only arrived. No handler navigates: links wait in the store for the tabs.
 */
type Handler = (payload: Fields, actionId: string | undefined, wasOpened: boolean) => void | Promise<void>;

/**
 * Stores the record beside the link. It returns nothing, so handlers can leave with it in a return
 * statement.
 */
const openLink = (url: string, payload?: Fields): void =>
  void dispatch(AppActions.setDeepLinkUrl(url, payload));

/** A handler that acts only on an opened notification, with the object in one of the payload's fields. */
const whenOpened =
  (field: string, handle: (record: Fields, press: { type: unknown; actionId?: string }) => void): Handler =>
  (payload, actionId, wasOpened) => {
    // A missing or unreadable field ends the handler without an error.
    const record = parseKind(payload[field]);
    if (wasOpened && record) handle(record, { type: payload.type, actionId });
  };

export const handleTaskReminderNotification = whenOpened('task', (record, { actionId }) => {
  const task = transformTaskNotificationToTask(record);
  // Both the link and the request address below are built from the id.
  if (!task.id) return;
  // A tap on the notification itself has no action id and so opens the task too.
  if (actionId !== TaskActions.MARK_AS_COMPLETE) return openLink(`vantorel://tasks/${task.id}`, { task });
  const url = `${getApiBase()}/crm/rest/v1/tasks/${task.id}`;
  const options = { isUnassigningReminder: false, isUnassigningContact: false };
  // No link is stored on this path, in keeping with a button that does not open the app.
  dispatch(TaskStoreActions.update({ completed: true, url, id: task.id }, options));
});

export const handleSmsNotification: Handler = (payload, actionId, wasOpened) => {
  const sms = parseKind(payload.sms);
  const number = formatTransactionalPhoneNumber(asText(sms?.contact_number));
  if (!number) return;
  // The conversation's own id wins; the contact's number stands in when there is none. The number
  // is required in either case.
  const conversationId = asTransactional(sms?.conversation_id) ?? number;
  // An arrival loads the new message into the conversation. An opened notification only stores a
  // link.
  if (!wasOpened) dispatch(TimelineActions.fetchElements(conversationId));
  else if (actionId === SmsActions.SET_REMINDER) openLink('vantorel://tasks/new');
  else openLink(formatLinkToConversationUrl(conversationId));
};

function trackContactCard(change: 'reset' | 'replaced'): void {
  // Reported only for accounts that have an incoming number.
  if (getState().session.phoneAccount?.incomingPhoneNumber)
    Analytics.trackEvent(`Caller ID V2 - contact card ${change}`);
}

export const resetContactCard = (): void => trackContactCard('reset');

export const handleCallNotification: Handler = async (payload, actionId, wasOpened) => {
  resetContactCard();
  // A voicemail push may carry its data under its own field, which is read only when call yields
  // nothing.
  const call = parseKind(payload.call) ?? parseKind(payload.voicemail);
  const from = asTransactional(call?.from);
  if (!from) return;
  // Done on arrival and again on a press, before the button is considered.
  dispatch(TimelineActions.fetchElements(from));
  if (!wasOpened) return;

  const contactId = asId(call?.contact_id);
  switch (actionId) {
    case IncomingCallActions.ADD_NOTE_OR_TASK:
      return openLink('orva://postcall', { contactId, phoneNumber: toWrittenNumber(from) });
    case IncomingCallActions.CALL_BACK:
      // There is no number to dial, so this leaves the switch and falls to the call's own link at
      // the end.
      if (isWithheldNumber(from)) break;
      return openLink('orva://dialer', { query: toWrittenNumber(from) });
    case IncomingCallActions.SEND_MESSAGE:
      // The existing conversation opens only if the caller is a known contact and a timeline is
      // found. Without a contact id the lookup is not even made, and a new message to the number
      // opens instead.
      if (contactId && (await findTimeline(from)))
        return openLink(formatLinkToConversationUrl(from, contactId));
      return openLink('orva://messages/new', { phoneNumber: toWrittenNumber(from) });
  }
  // Reached by a tap on the notification itself, by an unknown button and by calling back a
  // withheld number.
  openLink(`orva://communication/messages/${from}`);
};

export async function setContactCard(payload: Fields): Promise<void> {
  // The call may come as an object or in a form that parseKind reads. With neither, the empty
  // object makes the steps below do nothing.
  const call = asObject(payload.call) ?? parseKind(payload.call) ?? {};
  if ([call.first_name, call.last_name, call.from].some(asText)) trackContactCard('replaced');
  const callSid = asText(call.call_sid);
  // A failure is dropped, so it cannot disturb whoever awaits the contact card.
  if (callSid) await markCallReceived(callSid).catch(() => undefined);
}

export const handleCallStartedNotification: Handler = setContactCard;

const openAppointment = whenOpened('appointment', (record, { type }) => {
  // Only the first attendee counts; without one, no link is stored.
  const attendee = asList(record.attendees)?.[0];
  if (!attendee) return;
  const appointment = transformAppointmentNotificationToAppointment(record);
  const contact = transformAppointmentAttendeeToContact(attendee);
  // A deleted appointment has no screen left to open, so the link leads to the attendee's contact
  // instead.
  if (type === NotificationTypes.APPOINTMENT_DELETED) {
    if (contact.id) openLink(`vantorel://contacts/${contact.id}`, { appointment, contact });
  } else if (appointment.id)
    openLink(`vantorel://contacts/appointments/${appointment.id}`, { appointment, contact });
});

export const handleAppointmentNotification: Handler = async (payload, actionId, wasOpened) => {
  const id = asText(parseKind(payload.appointment)?.id);
  // The service's list may be empty now, and an empty list removes nothing.
  if (id && payload.type === NotificationTypes.APPOINTMENT_DELETED)
    await deleteAppointment(id, 'appointmentId', true);
  // Dispatched after the awaited removal, so the fetch starts from a store without the deleted
  // appointment.
  dispatch(AppointmentsActions.fetch(true));
  await openAppointment(payload, actionId, wasOpened);
};

export const handleQuoteNotification = whenOpened('quote', (record, { type }) => {
  // The status follows from the push's type, not from the record: quoteAccepted gives ACCEPTED,
  // and quoteViewed gives VIEWED.
  const status = type === NotificationTypes.QUOTE_ACCEPTED ? QuoteStatus.ACCEPTED : QuoteStatus.VIEWED;
  const quote = transformQuoteNotificationToQuote(record, status);
  if (quote.id) openLink(`vantorel://contacts/quotes/${quote.id}`, { quote });
});

export const handleInvoiceNotification = whenOpened('invoice', (record, { type }) => {
  // As with quotes, the type decides: invoicePaid gives PAID, and invoiceViewed gives VIEWED.
  const status = type === NotificationTypes.INVOICE_PAID ? InvoiceStatus.PAID : InvoiceStatus.VIEWED;
  const invoice = transformInvoiceNotificationToInvoice(record, status);
  if (invoice.id) openLink(`vantorel://contacts/invoices/${invoice.id}`, { invoice });
});

export const handleLeadCapturedNotification = whenOpened('contact', (record) => {
  const id = asId(record.id);
  if (!id) return;
  // Requested apart from the link, which carries only what the push itself holds.
  dispatch(CustomFieldActions.fetch({ id }));
  openLink(`vantorel://contacts/${id}`, { contact: transformLeadNotificationToContact(record) });
});

/** The service sends these without a notification, so a press on one is forged. It could sign in to any account. */
export const handleProvisioningNotification: Handler = (payload, _actionId, wasOpened) => {
  const event = parseKind(payload.provisioning);
  if (!event || wasOpened) return;
  // Runs without a login as well, since isForThisSession lets both provisioning types through.
  dispatch(
    appProvisioningActions.handleProvisioning({
      appId: asText(event.appId),
      jwt: asText(event.jwt),
      error: event.error,
      eventType: asText(payload.type) ?? 'not_set',
    }),
  );
};

function openLinkIn(field: unknown, wasOpened: boolean): void {
  const url = asText(field);
  if (wasOpened && url) openLink(url);
}

export const handleLocalNotification: Handler = ({ url }, _actionId, wasOpened) => openLinkIn(url, wasOpened);

/**
 * Called directly rather than through the map, because such a message is recognised by its uri and
 * not by its type.
 */
export const handleIntercomNotification = ({ uri }: Fields, wasOpened: boolean): void =>
  openLinkIn(uri, wasOpened);

/**
 * Keys are checked against NotificationType here but read as unknown, so a lookup with a missing
 * or foreign type compiles and yields undefined, which the caller skips. Types that share a
 * handler are told apart inside it by payload.type.
 */
export const handlersByType: ReadonlyMap<unknown, Handler> = new Map<NotificationType, Handler>([
  [NotificationTypes.TASK_REMINDER, handleTaskReminderNotification],
  [NotificationTypes.SMS_MESSAGE, handleSmsNotification],
  [NotificationTypes.INCOMING_CALL_STARTED, handleCallStartedNotification],
  [NotificationTypes.INCOMING, handleCallNotification],
  [NotificationTypes.MISSED_CALL, handleCallNotification],
  [NotificationTypes.VOICEMAIL, handleCallNotification],
  [NotificationTypes.APPOINTMENT_CREATED, handleAppointmentNotification],
  [NotificationTypes.APPOINTMENT_DELETED, handleAppointmentNotification],
  [NotificationTypes.QUOTE_VIEWED, handleQuoteNotification],
  [NotificationTypes.QUOTE_ACCEPTED, handleQuoteNotification],
  [NotificationTypes.INVOICE_VIEWED, handleInvoiceNotification],
  [NotificationTypes.INVOICE_PAID, handleInvoiceNotification],
  [NotificationTypes.LEAD_CAPTURED, handleLeadCapturedNotification],
  [NotificationTypes.PROVISIONING_APP_CREATED, handleProvisioningNotification],
  [NotificationTypes.PROVISIONING_USER_CREATED, handleProvisioningNotification],
  [NotificationTypes.LOCAL_NOTIFICATION, handleLocalNotification],
]);
