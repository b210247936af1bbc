/*
 * Recognises the sample contact and its quote e-mail by comparing them with the settings, and
 * opens an alert that leads to support instead. The alert doesn't check the contact itself, so
 * callers have to do that first.
 */
import { Analytics } from '../analytics/Analytics';
import { AnalyticsEvents } from '../analytics/AnalyticsEvents';
import { eventName } from '../analytics/eventName';
import { makeCall } from '../calling/makeCall';
import { settings } from '../config/settings';
import { isFreemiumEdition, isMobileEdition } from '../flags/featureFlags';
import { showAlert } from '../host/alert';
import { translate } from '../i18n/translate';
import { NavigationShortcuts } from '../navigation/NavigationShortcuts';
import { getState } from '../state/access';

type Named = { givenName?: string | null; familyName?: string | null };

const { sampleContact, supportPhone } = settings;

/** Small editions start with a sample contact. In other editions, a contact of that name is an ordinary one. */
export function isSampleContact(contact?: Named | null): boolean {
  const state = getState();
  if (!isMobileEdition(state) && !isFreemiumEdition(state)) return false;
  // Both names must match exactly, including case. A missing contact fails the first comparison,
  // so the second one needs no `?.`.
  return contact?.givenName === sampleContact.givenName && contact.familyName === sampleContact.familyName;
}

/**
 * Compares the whole subject, so a prefix such as "Re: " makes it an ordinary e-mail.
 */
export const isSampleEmail = (subject?: string | null): boolean => subject === sampleContact.quoteSubject;

const PROMPTS = {
  call: {
    event: AnalyticsEvents.PLACE_CALL,
    message: 'sampleContactAlert.call',
    button: 'sampleContactAlert.callButton',
    // Dials the support number, but passes the sample contact along with it.
    onPress: (contact: { id: string }) => void makeCall({ phoneNumber: supportPhone, contact }),
  },
  text: {
    event: AnalyticsEvents.SEND_MESSAGE,
    message: 'sampleContactAlert.text',
    button: 'sampleContactAlert.textButton',
    // Leaves out the contact that the alert passes: the conversation is with support and belongs
    // to no contact.
    onPress: () =>
      NavigationShortcuts.showConversation({ phoneNumber: 'support', channel: 'support', contactId: null }),
  },
} as const;

/** Nobody answers the sample contact's number, so a call or a text to it is offered to the support team. */
export function showSampleContactPhoneAlert(contact: { id: string }, kind: string): void {
  // Every kind but 'call' gets the text prompt, so an unknown kind still finds an entry.
  const { event, message, button, onPress } = PROMPTS[kind === 'call' ? 'call' : 'text'];
  // Tracked before the user answers, so it counts alerts shown, including cancelled ones.
  Analytics.trackEvent(eventName(AnalyticsEvents.SAMPLE_CONTACT, event));
  showAlert('', translate(message), [
    { text: translate(button), onPress: () => onPress(contact) },
    { text: translate('cancel'), style: 'cancel' },
  ]);
}
