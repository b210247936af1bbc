// The service and the app agree on these texts; the local service imports them too.
export const NotificationTypes = {
  TASK_REMINDER: 'taskReminder',
  SMS_MESSAGE: 'smsMessage',
  INCOMING_CALL_STARTED: 'incomingCallStarted',
  INCOMING: 'incoming',
  MISSED_CALL: 'callMissed',
  VOICEMAIL: 'voicemail',
  INCOMING_CALL_COMPLETED: 'incomingCallCompleted',
  APPOINTMENT_CREATED: 'appointmentCreated',
  APPOINTMENT_DELETED: 'appointmentDeleted',
  APPOINTMENT_UPDATED: 'appointmentUpdated',
  QUOTE_VIEWED: 'quoteViewed',
  QUOTE_ACCEPTED: 'quoteAccepted',
  INVOICE_VIEWED: 'invoiceViewed',
  INVOICE_PAID: 'invoicePaid',
  LEAD_CAPTURED: 'leadCaptured',
  PROVISIONING_APP_CREATED: 'provisioningAppCreated',
  PROVISIONING_USER_CREATED: 'provisioningUserCreated',
  LOCAL_NOTIFICATION: 'localNotification',
} as const;
/**
 * Derived from the values, so a new entry above widens it without an edit here. It also limits the
 * keys that handlersByType accepts.
 */
export type NotificationType = (typeof NotificationTypes)[keyof typeof NotificationTypes];

/**
 * An id gets its buttons through a row in CATEGORIES below; adding it here alone registers
 * nothing.
 */
export const NotificationCategoryId = {
  IOS_CALL_MISSED: 'zelo.ios.calls.missed',
  IOS_SMS_RECEIVED: 'zelo.ios.sms.received',
  IOS_TASK_REMINDER: 'zelo.ios.task.reminder',
  IOS_APPOINTMENT_CREATED: 'zelo.ios.appointment.created',
  IOS_QUOTE_VIEWED: 'zelo.ios.quote.viewed',
  IOS_QUOTE_ACCEPTED: 'zelo.ios.quote.accepted',
  IOS_INVOICE_VIEWED: 'zelo.ios.invoice.viewed',
  IOS_INVOICE_PAID: 'zelo.ios.invoice.paid',
  IOS_INCOMING_CALL_COMPLETED: 'zelo.ios.calls.incoming.complete',
  IOS_LEAD_CAPTURED: 'zelo.ios.lead.captured',
} as const;

// The ids of a notification's buttons. These are not the store's action registries of the same names.
export const AppointmentActions = { VIEW_APPOINTMENT: 'viewAppointment' } as const;
export const ContactActions = { VIEW_CONTACT: 'viewContact' } as const;
/**
 * SEND_MESSAGE has the same text as the one in SmsActions, so an action id alone does not tell a
 * call from a message. The payload's type picks the handler, and tracking counts both as clicked.
 */
export const IncomingCallActions = {
  ADD_NOTE_OR_TASK: 'addNoteOrTask',
  CALL_BACK: 'callBack',
  SEND_MESSAGE: 'sendMessage',
} as const;
export const InvoiceActions = { VIEW_INVOICE: 'viewInvoice' } as const;
export const QuoteActions = { VIEW_QUOTE: 'viewQuote' } as const;
/**
 * The message handler compares only with SET_REMINDER; another id opens the conversation, as a
 * plain tap does.
 */
export const SmsActions = {
  SEND_MESSAGE: 'sendMessage',
  SET_REMINDER: 'setReminder',
  VIEW_MESSAGE: 'viewMessage',
} as const;
/**
 * Tracked as submitted rather than clicked, because the press itself completes the task.
 */
export const TaskActions = { MARK_AS_COMPLETE: 'markAsComplete' } as const;

/**
 * NotificationService adds the translated name and description. Android fixes a channel's sound
 * when the channel is created, so a different sound needs a new id as well.
 */
export const CHANNEL = {
  id: 'orva_notification_channel',
  sound: 'complete.mp3',
};

/**
 * The id also forms the key of the button's title: callBack is looked up as
 * notifications.buttons.callBack, so a new button needs that text. The type parameter keeps the
 * literal type that this key relies on.
 */
const button = <Id extends string>(id: Id, opensApp = true) => ({ id, opensApp });
/**
 * Shared by two categories, which works because init copies a button before adding its title.
 */
const viewInvoice = button(InvoiceActions.VIEW_INVOICE);
const viewQuote = button(QuoteActions.VIEW_QUOTE);

/** The buttons of each category. Only pushes for iOS name a category. */
export const CATEGORIES = Object.entries({
  [NotificationCategoryId.IOS_TASK_REMINDER]: [button(TaskActions.MARK_AS_COMPLETE, false)],
  [NotificationCategoryId.IOS_SMS_RECEIVED]: [
    button(SmsActions.SEND_MESSAGE),
    button(SmsActions.SET_REMINDER),
  ],
  [NotificationCategoryId.IOS_APPOINTMENT_CREATED]: [button(AppointmentActions.VIEW_APPOINTMENT)],
  [NotificationCategoryId.IOS_INVOICE_VIEWED]: [viewInvoice],
  [NotificationCategoryId.IOS_INVOICE_PAID]: [viewInvoice],
  [NotificationCategoryId.IOS_QUOTE_VIEWED]: [viewQuote],
  [NotificationCategoryId.IOS_QUOTE_ACCEPTED]: [viewQuote],
  [NotificationCategoryId.IOS_INCOMING_CALL_COMPLETED]: [button(IncomingCallActions.ADD_NOTE_OR_TASK)],
  [NotificationCategoryId.IOS_LEAD_CAPTURED]: [button(ContactActions.VIEW_CONTACT)],
  [NotificationCategoryId.IOS_CALL_MISSED]: [
    button(IncomingCallActions.CALL_BACK),
    button(IncomingCallActions.SEND_MESSAGE),
  ],
}).map(([id, actions]) => ({ id, actions }));
