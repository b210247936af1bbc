/*
 * Chooses between two contact lists by a feature flag and gives both the same query, title and
 * selection callback. The older list also needs to know whether the phone's own contacts are
 * shown, so that state is kept here; the newer one gets no such props.
 */
import { useState } from 'react';
import { Analytics } from '../../analytics/Analytics';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import { eventName } from '../../analytics/eventName';
import ContactsSearchableList from '../../contacts/pickers/ContactsSearchableList.component';
import NewContactsSearchableList from '../../contacts/pickers/NewContactsSearchableList.component';
import type { PickedContact } from '../../contacts/pickers/pickerQueries';
import { FeatureFlags } from '../../flags/featureFlags';
import { useIsFeatureFlagEnabled } from '../../flags/useIsFeatureFlagEnabled';
import { translate } from '../../i18n/translate';

interface Props {
  query: string;
  onSelect: (phoneNumber: string, contact?: PickedContact) => void;
}

/** The contacts that match the typed text. Each change of the text hides the phone's own contacts again. */
export function RecipientPicker({ query, onSelect }: Props) {
  const isImproved = useIsFeatureFlagEnabled(FeatureFlags.DIALER_IMPROVED);
  // Stores the text for which the contacts were revealed instead of a boolean, so no effect has to
  // reset it. Revealed at "An", typing "Ann" makes the comparison false; going back to "An" makes
  // it true again.
  const [revealedFor, setRevealedFor] = useState<string>();
  const common = {
    addQueryAsPhoneNumberTitle: translate('conversationScreen.newMessage'),
    onSelect,
    query,
    type: 'message',
  } as const;
  // This return stands after the hooks, so their order stays the same when the flag changes.
  if (isImproved) return <NewContactsSearchableList {...common} />;
  const reveal = () => {
    setRevealedFor(query);
    Analytics.trackClick(
      eventName(
        AnalyticsEvents.ADD_CONTACT,
        AnalyticsEvents.IMPORT_CONTACTS,
        AnalyticsEvents.REVEAL_NATIVE_CONTACTS,
        'message',
      ),
    );
  };
  return (
    <ContactsSearchableList
      {...common}
      onShowNativeContacts={reveal}
      showNativeContacts={revealedFor === query}
    />
  );
}
