/*
 * Carries out what a user can do with an appointment from its details: cancel it, message the
 * invitee, open its location or book again. The functions take the loaded records as arguments and
 * keep no state of their own. Two of them first show a bottom sheet whose choices run the actual
 * work, while the others act at once or after a confirmation. Each path passes along a source for
 * analytics, so the same action can be told apart by where it began.
 */
import { Analytics } from '../../analytics/Analytics';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import { eventName } from '../../analytics/eventName';
import { getDirectCallUrl } from '../../calling/deviceCall';
import { makeCall } from '../../calling/makeCall';
import { BottomSheetService, type SheetAction } from '../../components/overlays/BottomSheetService';
import { SnackbarUtil } from '../../components/overlays/SnackbarUtil';
import type { Appointment } from '../../database/models/Appointment';
import type { AppointmentType } from '../../database/models/AppointmentType';
import type { Contact } from '../../database/models/Contact';
import { confirm } from '../../device/confirm';
import { openMap, openUrl } from '../../device/openUrl';
import { formatUrl } from '../../device/webAddresses';
import { isOrvaPhoneSetUp } from '../../flags/lineChecks';
import { toDialledNumber } from '../../formatting/callNumbers';
import { translate } from '../../i18n/translate';
import { NavigationService } from '../../navigation/NavigationService';
import { NavigationShortcuts } from '../../navigation/NavigationShortcuts';
import { getCurrentUser } from '../../session/sessionSelectors';
import { dispatch, getState } from '../../state/access';
import { logError } from '../../utils/logError';
import {
  getMessageBody,
  getShareIcon,
  shareAfterSheet,
  showTextMessage,
  type MessageKind,
} from '../appointmentMessages';
import type { Invitee } from '../appointmentQueries';
import { AppointmentsActions } from '../AppointmentsActions';
import { findPhoneNumber, findWebAddress, getLocationType } from '../locationTypes';

/**
 * `appointmentType` is null when no type is known; the functions here then skip the location
 * action and let booking ask for a type.
 */
export interface AppointmentDetails extends Invitee {
  appointment: Appointment;
  appointmentType: AppointmentType | null;
}

const SOURCE = AnalyticsEvents.APPOINTMENT_DETAILS;

function showChoices(source: string, choices: SheetAction[]): void {
  // Copies the choices to give them all the same source, so callers need not repeat it. A
  // `trackMeta` already set on a choice would be replaced.
  const items = choices.map((choice) => ({ ...choice, trackMeta: { source } }));
  BottomSheetService.showBottomSheet({ actionList: { items } });
}

/** The screen does not wait for the service, but only its response tells the outcome. */
export async function cancel(
  { id, appointmentId, calendarId, softContactId }: Appointment,
  source: string,
): Promise<void> {
  const isConfirmed = await confirm({
    title: translate('cancelAppointmentTitle'),
    message: translate('cancelAppointmentDialog'),
    confirmText: translate('cancelAppointment'),
    cancelText: translate('nevermind'),
  });
  // Nothing is deleted, tracked or navigated unless the user confirms.
  if (!isConfirmed) return;
  // The contact is identified by `softContactId` here, not by the id of a contact record.
  const appointment = { id, appointmentId, calendarId, contactId: softContactId };
  dispatch(
    AppointmentsActions.delete(appointment, () =>
      SnackbarUtil.showSnackbar(translate('appointmentCanceled')),
    ),
  );
  NavigationService.popTo(1);
  // Records the confirmed cancellation. The press that opened the dialog is tracked separately by
  // the details button through its own `trackId`.
  Analytics.trackClick(AnalyticsEvents.CANCEL_APPOINTMENT, { source });
}

/**
 * Both choices need a contact's id, so callers must have a contact before asking for them.
 */
const getContactChoices = ({ id: contactId }: Contact): SheetAction[] => [
  {
    value: translate('addNoteTitle'),
    iconName: 'notes',
    trackId: AnalyticsEvents.ADD_NOTE,
    action: () =>
      NavigationShortcuts.showEditNote({
        contactId,
        showSnackbar: true,
        noteType: 'Appointment',
        message: translate('noteAdded'),
      }),
  },
  {
    value: translate('addTask'),
    iconName: 'tasks',
    trackId: AnalyticsEvents.ADD_TASK,
    action: () =>
      NavigationShortcuts.showEditTask({ contactId, showSnackbar: true, message: translate('taskAdded') }),
  },
];

export function showOptions(appointment: Appointment, contact: Contact | null): void {
  // Used for the sheet and again for `cancel`, which separates a cancellation from this menu from
  // one made with the button on the screen.
  const source = AnalyticsEvents.APPOINTMENT_DETAILS_OVERFLOW;
  showChoices(source, [
    {
      value: translate('cancelAppointment'),
      iconName: 'calendar_cancel',
      action: () => cancel(appointment, source),
    },
    ...(contact ? getContactChoices(contact) : []),
  ]);
}

/** Offers a reminder or a follow-up by text, by e-mail or through another app. */
export function showMessageChoices(
  kind: MessageKind,
  { appointment, contact, emailAddresses, phoneNumbers }: AppointmentDetails,
): void {
  // Built once before the sheet opens, so the text, e-mail and sharing choices all carry the same
  // message.
  const body = getMessageBody(kind, appointment, getCurrentUser(getState()));
  // Takes the first address that is not empty: if the first entry is blank and the second filled,
  // the second is used. With none, the address stored on the appointment is the fallback.
  const email = {
    subject: translate(`appointments.${kind}Title`),
    body,
    emailAddress: emailAddresses.find(({ email }) => email)?.email || appointment.email,
    id: contact?.contactId,
  };
  const purpose = kind === 'reminder' ? AnalyticsEvents.SEND_REMINDER : AnalyticsEvents.FOLLOW_UP;
  // The translation keys are assembled from `kind`: "reminder" reads
  // `appointments.reminderTextOption`. A new kind therefore needs its title and three option texts
  // under matching names.
  showChoices(eventName(SOURCE, purpose), [
    {
      value: translate(`appointments.${kind}TextOption`),
      iconName: 'messages_bubble',
      trackId: AnalyticsEvents.CONVERSATION,
      action: () => showTextMessage(body, contact, phoneNumbers),
    },
    {
      value: translate(`appointments.${kind}EmailOption`),
      iconName: 'email',
      trackId: AnalyticsEvents.NEW_EMAIL,
      action: () => NavigationShortcuts.showEmailModal(email),
    },
    {
      value: translate(`appointments.${kind}OtherOption`),
      iconName: getShareIcon(),
      trackId: AnalyticsEvents.SHARE_VIA_OTHER_APPS,
      action: () => shareAfterSheet({ message: body }),
    },
  ]);
}

async function callLocation({ appointment, contact }: AppointmentDetails): Promise<void> {
  // The location is free text, so the number is picked out before it is converted for dialling.
  // The details screen hides the call button when there is none.
  const phoneNumber = toDialledNumber(findPhoneNumber(appointment.location) ?? '');
  // Checked at the moment of the press. The direct call URL is built from the number alone, while
  // `makeCall` also gets the contact and the source.
  if (isOrvaPhoneSetUp()) await makeCall({ phoneNumber, contact, trackSource: SOURCE });
  else await openUrl(getDirectCallUrl(phoneNumber));
}

/**
 * Keyed by the `action` of a location type. Every handler must return a promise, because
 * `openLocation` attaches a `catch` to the result.
 */
const LOCATION_ACTIONS = {
  call: callLocation,
  navigate: ({ appointment }: AppointmentDetails) => {
    Analytics.trackClick(AnalyticsEvents.MAP, { source: SOURCE });
    // Escapes characters that have a meaning in URLs: "A & B" becomes "A%20%26%20B".
    return openMap(encodeURIComponent(appointment.location ?? ''));
  },
  start: ({ appointment }: AppointmentDetails) => {
    Analytics.trackClick('External Link', { source: SOURCE });
    // The stored location may have words around the link, so the first web address in it is
    // extracted.
    return openUrl(formatUrl(findWebAddress(appointment.location)));
  },
};

export function openLocation(details: AppointmentDetails): void {
  // Types such as `PHONE` define no action, and a missing type has none either, so the call then
  // does nothing.
  const { action } = getLocationType(details.appointmentType);
  // The error's message quotes the location, which does not belong in the log.
  if (action)
    LOCATION_ACTIONS[action](details).catch(() => logError("Unable to open an appointment's location"));
}

/** Opens the first booking step whose value is not known yet. */
export function bookAgain({ appointmentType, contact }: AppointmentDetails): void {
  const booking = { trackSource: SOURCE, bookingLink: appointmentType?.bookingLink };
  // The contact is checked first, so when both values are missing the user starts with the contact
  // and `bookingLink` is undefined. With a contact but no type, the type step opens instead.
  if (!contact) NavigationShortcuts.showBookContact(booking);
  else if (appointmentType)
    NavigationShortcuts.showBookAppointmentModal({ ...booking, contactId: contact.id });
  else NavigationShortcuts.showBookType({ ...booking, contactId: contact.id });
}
