/*
 * Builds the handlers behind a record's call, text, email and type buttons. Calling and texting
 * share one path: a sample contact gets an alert, and otherwise the amount of numbers decides
 * between reporting the lack, acting at once and asking in a bottom sheet. Email makes the same
 * three-way choice with addresses. The lists are taken from the record when the handlers are
 * built, so a new list needs a new set of handlers.
 */
import { Analytics } from '../../analytics/Analytics';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import { eventName } from '../../analytics/eventName';
import { followUpOnce, makeCall } from '../../calling/makeCall';
import { sendSms } from '../../calling/sendSms';
import type { IconName } from '../../components/iconGlyphMap';
import { toDialledNumber } from '../../formatting/callNumbers';
import { getContactDisplayName } from '../../formatting/contactNames';
import { NavigationShortcuts } from '../../navigation/NavigationShortcuts';
import { dispatch } from '../../state/access';
import { logError } from '../../utils/logError';
import { ContactActions } from '../ContactActions';
import { getEmailAddressesAsActionItems, getPhoneNumbersAsActionItems } from '../contactSlots';
import { isSampleContact, showSampleContactPhoneAlert } from '../sampleContactUtils';
import { showPhoneListBottomSheet } from '../showPhoneListBottomSheet';
import { showContactTypeBottomSheet, showEmailListBottomSheet } from './recordBottomSheets';
import type { ContactRecord } from './useContactRecord';
import type { MissingDetail } from './useRecordBanner';

/** Each takes the analytics source of the control that was pressed. */
export interface RecordActions {
  makeCall: (trackSource: string) => void;
  sendSms: (source: string) => void;
  sendEmail: (source?: string) => void;
  onAssignContact: () => void;
}

/** What the record's buttons do. `onMissing` is told when the contact has no number or address for it. */
export function getRecordActions(
  record: ContactRecord,
  onMissing: (detail: MissingDetail) => void,
): RecordActions {
  const { contact, emailAddresses, phoneNumbers } = record;

  // Runs the action at most once per press, and not at all when there is no number or the sheet is
  // closed without a choice. `isOnlyNumber` tells the action whether the user had to choose.
  function withNumber(
    iconName: IconName,
    action: (phoneNumber: string, isOnlyNumber: boolean) => void,
  ): void {
    const items = getPhoneNumbersAsActionItems(phoneNumbers);
    if (items.length === 0) onMissing('phone');
    else if (items.length === 1) action(toDialledNumber(items[0].value), true);
    else
      showPhoneListBottomSheet({
        contact,
        phoneNumbers,
        iconName,
        action: (number) => action(number, false),
      });
  }

  // Both ways to an address, the single one and the one picked from the sheet, end here.
  const compose = (emailAddress: string) =>
    NavigationShortcuts.showEmailModal({
      id: contact.contactId,
      displayName: getContactDisplayName({ contact, emailAddresses }),
      emailAddress,
      emailAddresses,
    });

  return {
    makeCall(trackSource) {
      // Comes before the search for a number, so a sample contact is never reported as missing
      // one.
      if (isSampleContact(contact)) return showSampleContactPhoneAlert(contact, 'call');
      withNumber('phone', (phoneNumber, isOnlyNumber) => {
        // Calls the imported function, not this method: a method's name is not in scope in its own
        // body. The follow-up is set up only for a contact with a single number.
        void makeCall({
          phoneNumber,
          contact,
          callStateConfig: isOnlyNumber ? followUpOnce(contact) : undefined,
          trackSource,
        });
      });
    },

    sendSms(source) {
      if (isSampleContact(contact)) return showSampleContactPhoneAlert(contact, 'text');
      withNumber('messages', (phoneNumber) => {
        // This too is the import. The press handler doesn't wait for the promise, so its rejection
        // is caught here, and the click below is tracked even if sending fails later.
        sendSms({ phoneNumber, contactId: contact.id, contact, isFromContactDetails: true }).catch((error) =>
          logError('Unable to send sms', error),
        );
        Analytics.trackClick(AnalyticsEvents.CONVERSATION, { source });
      });
    },

    sendEmail(source) {
      // Only records the event; a sample contact then goes on to the email screen like any other.
      if (isSampleContact(contact))
        Analytics.trackEvent(eventName(AnalyticsEvents.SAMPLE_CONTACT, AnalyticsEvents.SEND_EMAIL));
      const items = getEmailAddressesAsActionItems(emailAddresses);
      if (items.length === 0) return onMissing('email');
      if (items.length === 1) return compose(items[0].value);
      const action = (emailAddress: string) => {
        compose(emailAddress);
        Analytics.trackClick(AnalyticsEvents.NEW_EMAIL, { source });
      };
      showEmailListBottomSheet({ contact, emailAddresses, iconName: 'email', action });
    },

    onAssignContact: () =>
      showContactTypeBottomSheet({
        contactType: contact.contactType,
        // Nothing is stored or tracked until a type is picked. The update carries both ids of the
        // contact and the one changed field.
        onSelect: ({ value }) => {
          dispatch(
            ContactActions.createOrUpdateContacts([
              { id: contact.id, contactId: contact.contactId, contactType: value },
            ]),
          );
          Analytics.trackEvent(AnalyticsEvents.ASSIGNED_CONTACT_TYPE, {
            source: AnalyticsEvents.CONTACT_RECORD_HEADER,
          });
        },
      }),
  };
}
