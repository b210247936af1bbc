/*
 * Joins the query row, an offline banner and the contact list into one controlled search page. The
 * typed text comes from the parent and returns to it through `onUpdateContactQuery`, while a
 * choice in the list ends in `onSelectContactQuery`.
 */
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import Page from '../../components/Page.component';
import ContactsSearchableList from '../../contacts/pickers/ContactsSearchableList.component';
import { translate } from '../../i18n/translate';
import { CommunicationsBanner } from '../CommunicationsBanner.component';
import { ContactQueryRow } from './ContactQueryRow.component';

/**
 * `showNativeContacts`, `onShowNativeContacts` and `type` are not read here; they travel to the
 * list in the `picker` rest object, so a prop added to this interface reaches the list too unless
 * it is destructured.
 */
interface Props {
  contactQuery: string;
  showNativeContacts: boolean;
  onUpdateContactQuery: (text: string) => void;
  onSelectContactQuery: (phoneNumber: string) => void;
  onShowNativeContacts: () => void;
  type: 'call';
}

/** The search of the new-call screen: each choice is a number to call. */
export function NewConversationScreen({
  contactQuery,
  onUpdateContactQuery,
  onSelectContactQuery,
  ...picker
}: Props) {
  // The list is mounted only while the query is not empty, so clearing the field drops whatever
  // state the list held. The wrapper around `onSelect` passes on the number alone, without further
  // arguments.
  return (
    <Page>
      <ContactQueryRow
        label={translate('callScreen.call')}
        onChangeText={onUpdateContactQuery}
        placeholder={translate('callScreen.placeholder')}
        query={contactQuery}
      />
      <CommunicationsBanner trackSource={AnalyticsEvents.NEW_MESSAGE} types={['offline']} />
      {contactQuery !== '' && (
        <ContactsSearchableList
          {...picker}
          addQueryAsPhoneNumberTitle={translate('callScreen.placeCall')}
          onSelect={(number) => onSelectContactQuery(number)}
          query={contactQuery}
        />
      )}
    </Page>
  );
}
