/*
 * Holds the state behind the dialer and turns the entered text into a call or a text message. A
 * feature flag picks the improved screen, which handles keypad and search itself, or the basic
 * pair of screens that replace each other. All of them get the same `dialer` callbacks, and the
 * header is wired to the same state through `useHeaderActions`. On selection the text becomes a
 * dialled number, its contact is looked up, and only then does the call or message start.
 */
import { useState } from 'react';
import { Keyboard } from 'react-native';
import { Analytics } from '../../analytics/Analytics';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import { eventName } from '../../analytics/eventName';
import { getContactByPhoneNumber } from '../../contacts/contactsWriter';
import { NewConversationScreen } from '../../conversations/compose/NewConversation.screen';
import { FeatureFlags, isFeatureFlagEnabled } from '../../flags/featureFlags';
import { formatContactQuery, toDialledNumber } from '../../formatting/callNumbers';
import { routeParams } from '../../navigation/NavigationParameters.component';
import { NavigationService } from '../../navigation/NavigationService';
import { NavigationShortcuts } from '../../navigation/NavigationShortcuts';
import { useHeaderActions } from '../../navigation/useHeaderActions';
import { useAppSelector } from '../../state/hooks';
import { logError } from '../../utils/logError';
import { followUpOnce, makeCall } from '../makeCall';
import { sendSms } from '../sendSms';
import { isTypedNumber, type DialerProps, type InputMethod } from './dialerText';
import ImprovedDialerScreen from './ImprovedDialerCall.screen';
import NewDialerCallScreen from './NewDialerCall.screen';

const source = AnalyticsEvents.DIALER;

/** A failed lookup must not stop a call. */
const findContact = async (phoneNumber: string) =>
  phoneNumber ? getContactByPhoneNumber({ phoneNumber }).catch(() => null) : null;

async function call(text: string, trackInputMethod: InputMethod | null): Promise<void> {
  const phoneNumber = toDialledNumber(text);
  const contact = await findContact(phoneNumber);
  // The follow-up is set up only for a known contact. Without one the call is made with an empty
  // configuration.
  const callStateConfig = contact ? followUpOnce(contact) : {};
  await makeCall({ phoneNumber, contact, callStateConfig, trackSource: source, trackInputMethod });
}

async function message(text: string): Promise<void> {
  const phoneNumber = toDialledNumber(text);
  const contact = await findContact(phoneNumber);
  // With no number to write to, the user gets an empty new conversation instead.
  if (phoneNumber) {
    const contactId = contact?.contactId;
    // Not awaited, so the click below is tracked without waiting for the text to open. A failure
    // is only logged.
    sendSms({ phoneNumber, contactId, contact, isFromContactDetails: Boolean(contactId) }).catch((error) =>
      logError('Unable to open a text', error),
    );
  } else {
    NavigationShortcuts.showConversation({ contactId: null, isNewConversation: true });
    Analytics.trackClick(AnalyticsEvents.NEW_MESSAGE, { source });
  }
  // Tracked in both cases, in addition to the new-message click above.
  Analytics.trackClick(AnalyticsEvents.CONVERSATION, { source });
}

/** The dialer tab and the new-call modal. It owns the text, and whether the keypad or the search is shown. */
export function NewPhoneCallBase({ query = '' }: { query?: string }) {
  const isImproved = useAppSelector((state) => isFeatureFlagEnabled(state, FeatureFlags.DIALER_IMPROVED));
  // At the start there is no earlier text to compare with, so the query is passed as both the new
  // and the previous one.
  const [contactQuery, setContactQuery] = useState(() => formatContactQuery(query, query));
  // Describes the latest update only: an update without a method resets it to null. It is passed
  // on for calls, not for messages.
  const [inputMethod, setInputMethod] = useState<InputMethod | null>(null);
  const [isDialer, setIsDialer] = useState(true);
  const [showNativeContacts, setShowNativeContacts] = useState(false);

  const dialer: DialerProps = {
    contactQuery,
    onUpdateContactQuery: (text, isChoice = false, method = null) => {
      setContactQuery(formatContactQuery(text, contactQuery));
      setInputMethod(method);
      // Typing ends here. A choice from a list also closes the keyboard and returns to the keypad.
      if (!isChoice) return;
      Keyboard.dismiss();
      setIsDialer(true);
    },
    onSelectContactQuery: (text, kind = 'call') => {
      Keyboard.dismiss();
      void (kind === 'call' ? call(text, inputMethod) : message(text));
    },
  };
  const toggleDialer = () => {
    setIsDialer(!isDialer);
    // The improved dialer starts empty after each switch. The basic one keeps a text that
    // `isTypedNumber` accepts and drops anything else.
    if (isImproved || !isTypedNumber(contactQuery)) setContactQuery('');
  };
  const onShowNativeContacts = () => {
    setShowNativeContacts(true);
    const { ADD_CONTACT, IMPORT_CONTACTS, REVEAL_NATIVE_CONTACTS } = AnalyticsEvents;
    Analytics.trackClick(eventName(ADD_CONTACT, IMPORT_CONTACTS, REVEAL_NATIVE_CONTACTS, 'call'));
  };
  useHeaderActions({
    isDialer,
    searchQuery: isDialer ? '' : contactQuery,
    toggleDialer,
    onBack: NavigationService.back,
    onCancel: toggleDialer,
    // Passed as typing and not as a choice, since a choice would leave the search after the first
    // letter.
    onChangeText: (text: string) => dialer.onUpdateContactQuery(text),
    onClear: () => dialer.onUpdateContactQuery(''),
  });

  if (isImproved) return <ImprovedDialerScreen {...dialer} isDialer={isDialer} toggleDialer={toggleDialer} />;
  if (isDialer) return <NewDialerCallScreen {...dialer} />;
  return (
    <NewConversationScreen
      {...dialer}
      type="call"
      onShowNativeContacts={onShowNativeContacts}
      showNativeContacts={showNativeContacts}
    />
  );
}

/** A link may bring another number while the dialer is open. */
export default routeParams(({ query }: { query?: string }) => <NewPhoneCallBase key={query} query={query} />);
