/*
 * Supplies the choices offered around a task: words to begin it with, due dates, reminder times
 * and the buttons for its contact. getTaskActionItems collects the buttons that the contact's data
 * allows, then reorders them by words found in the title. Labels do double duty, since the
 * reordering finds a button by its translated label. Nothing runs while the list is built; calls,
 * messages and navigation start when an item's action is invoked.
 */
import { AnalyticsEvents } from '../analytics/AnalyticsEvents';
import { makeCall } from '../calling/makeCall';
import { sendSms } from '../calling/sendSms';
import type { ButtonGroupItem } from '../components/ButtonGroup.component';
import type { DueDateOption } from '../components/inputs/dueDateChoices';
import { isSampleContact } from '../contacts/sampleContactUtils';
import { getContactDisplayName, type NamedContact } from '../formatting/contactNames';
import { translate, type TextKey } from '../i18n/translate';
import { NavigationShortcuts } from '../navigation/NavigationShortcuts';
import { logError } from '../utils/logError';

type TaskContact = NamedContact & { id: string };
type PhoneNumber = { number: string | null };
type EmailAddress = { email: string | null };

const SOURCE = AnalyticsEvents.TASK_ITEM;

/** The words with which most tasks begin. */
export const getAutoFillOptions = (): string[] => [
  translate('postCallScreen.followUp'),
  translate('call'),
  translate('email.email'),
  translate('send'),
  translate('message'),
  translate('discuss'),
];

export const getDefaultTaskDueDateOptions = (): DueDateOption[] => [
  'none',
  { interval: 'hours', amount: 1 },
  { interval: 'hours', amount: 4 },
  'tomorrow',
  'nextWeek',
  'endOfMonth',
  'custom',
];

/**
 * False for a missing date, and also for one that can't be parsed, because a comparison with an
 * invalid date is never true.
 */
export const isPastDue = (date?: Date | string | null): boolean =>
  Boolean(date && new Date(date) < new Date());

const placeCall = (contact: TaskContact | null, phoneNumber: string): ButtonGroupItem => ({
  label: translate('taskActions.placeCall'),
  action: () => void makeCall({ phoneNumber, contact, trackSource: SOURCE }),
  buttonIconName: 'call_filled',
  iconSize: 13,
  listIconName: 'phone',
});

const sendText = (contactId: string | null, phoneNumber: string): ButtonGroupItem => ({
  label: translate('taskActions.sendText'),
  // A rejected promise is logged here, so whoever invokes the action doesn't get the failure.
  action: () => sendSms({ phoneNumber, contactId }).catch((error) => logError('Unable to text', error)),
  buttonIconName: 'message_filled',
  iconSize: 13,
  listIconName: 'messages_outline',
  trackId: AnalyticsEvents.CONVERSATION,
  trackMeta: { source: SOURCE },
});

const sendEmail = (contact: TaskContact | null, emailAddresses: EmailAddress[]): ButtonGroupItem => ({
  label: translate('taskActions.sendEmail'),
  action: () =>
    NavigationShortcuts.showEmailModal({
      displayName: getContactDisplayName({ contact, emailAddresses }),
      emailAddresses,
    }),
  buttonIconName: 'email_filled',
  iconSize: 15,
  listIconName: 'email',
  trackId: AnalyticsEvents.NEW_EMAIL,
  trackMeta: { source: SOURCE },
});

const viewContact = (contact: TaskContact): ButtonGroupItem => ({
  label: translate('taskActions.viewContact'),
  action: () => NavigationShortcuts.showContactRecord({ contact }),
  buttonIconName: 'contacts_tabbar_active',
  iconSize: 15,
  listIconName: 'contacts_tabbar_inactive',
  trackId: AnalyticsEvents.CONTACT,
  trackMeta: { source: SOURCE },
});

/** Title words that promote an action; later rows end up further to the front. */
const hints: [action: TextKey, words: TextKey[]][] = [
  ['taskActions.sendEmail', ['email.email', 'email.e-mail']],
  ['taskActions.sendText', ['message']],
  ['taskActions.placeCall', ['call', 'postCallScreen.followUp']],
];

/**
 * Both filters keep the existing order, so the rest of the list stays as earlier moves left it. A
 * label that isn't in the list changes nothing.
 */
function moveToFront(items: ButtonGroupItem[], label: string): ButtonGroupItem[] {
  const found = items.filter((item) => item.label === label);
  return [...found, ...items.filter((item) => item.label !== label)];
}

/** The actions for a task's contact, with those that its title mentions first. */
export function getTaskActionItems(
  task: { title: string | null; contactId: string | null },
  contact: TaskContact | null,
  emailAddresses: EmailAddress[] = [],
  phoneNumbers: PhoneNumber[] = [],
): ButtonGroupItem[] {
  // Comes before the contactId check, so a sample contact gets this one button even if the task
  // has no contactId.
  if (contact && isSampleContact(contact)) return [viewContact(contact)];
  if (!task.contactId) return [];
  // Only the first number counts; if it is missing, null or empty, both the call and the text
  // button are left out.
  const phoneNumber = phoneNumbers[0]?.number;
  const items = [
    ...(phoneNumber ? [placeCall(contact, phoneNumber), sendText(task.contactId, phoneNumber)] : []),
    ...(emailAddresses.length > 0 ? [sendEmail(contact, emailAddresses)] : []),
    ...(contact ? [viewContact(contact)] : []),
  ];
  // A contactId can be set while the contact is null; the buttons then stay in the order call,
  // text, email, and the title has no say.
  if (!contact) return items;
  const title = (task.title ?? '').toLocaleLowerCase();
  const isNamed = (word: TextKey) => title.includes(translate(word).toLocaleLowerCase());
  const named = hints.filter(([, words]) => words.some(isNamed)).map(([action]) => action);
  // A title without a hint puts the contact first: "Buy flour" gives view, call, text, email.
  const first: TextKey[] = named.length > 0 ? named : ['taskActions.viewContact'];
  // Each move puts its button before the earlier ones, so the last matching hint wins. For "Email
  // or call Eve" the list call, text, email, view becomes email, call, text, view and then call,
  // email, text, view.
  return first.reduce((sorted, action) => moveToFront(sorted, translate(action)), items);
}

/** Minutes before the due time. */
export const getReminderTimes = (): { value: number | null; label: string }[] => [
  { value: null, label: translate('reminderTimes.none') },
  { value: 0, label: translate('reminderTimes.atTime') },
  { value: 5, label: translate('reminderTimes.5Min') },
  { value: 15, label: translate('reminderTimes.15Min') },
  { value: 30, label: translate('reminderTimes.30Min') },
  { value: 60, label: translate('reminderTimes.1hr') },
  { value: 1440, label: translate('reminderTimes.1day') },
];
