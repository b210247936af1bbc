/*
 * Shows the page that follows the adding of a contact. The default export reads the contact's id
 * from the route, loads the record with its numbers and emails, and picks the first filled one of
 * each. ConnectedAddContactScreen gets these as plain props and draws the heading and the buttons,
 * which lead to a text message, an email, the contact or adding another one. The route's name
 * tells whether a card was scanned, which decides where adding another one leads.
 */
import { useRoute, type RouteProp } from '@react-navigation/native';
import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { Analytics } from '../../analytics/Analytics';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import { eventName } from '../../analytics/eventName';
import { sendSms } from '../../calling/sendSms';
import Button from '../../components/Button.component';
import Page from '../../components/Page.component';
import type { Contact } from '../../database/models/Contact';
import { useRecord } from '../../database/useObservable';
import { useRows } from '../../database/useRows';
import { isOrvaPhoneSetUp } from '../../flags/lineChecks';
import { getShortName } from '../../formatting/contactNames';
import { translate } from '../../i18n/translate';
import { NavigationShortcuts } from '../../navigation/NavigationShortcuts';
import { ContactAddedPicture } from '../../static/images/contactPictures';
import { spacing } from '../../theme/DesignSystem';
import { useTheme } from '../../theme/ThemeContext';
import { Typography } from '../../theme/Typography';
import { logError } from '../../utils/logError';
import { FilterByContactType, getContactTypeColors, getContactTypeSubtitleText } from '../contactTypeUtils';

const {
  ADD_CONTACT,
  ADD_CONTACT_DONE_SCREEN,
  CONTACT,
  CONVERSATION,
  EMAIL,
  ENTER_MANUALLY,
  SCAN_BUSINESS_CARD,
} = AnalyticsEvents;
const trackMeta = { source: ADD_CONTACT_DONE_SCREEN };

interface Props {
  contact: Contact | null;
  contactType?: string;
  phoneNumber?: string;
  emailAddress?: string;
  /** The contact came from a scanned business card. */
  isSnap: boolean;
}

function Heading({ contact, contactType }: Props) {
  const theme = useTheme();
  const contactName = getShortName(contact);
  // Without a name or a type the longer sentence can't be completed, so a general confirmation is
  // shown.
  if (!contactName || !contactType)
    return <Typography.header3Alt center>{translate('snap.contactAdded')}</Typography.header3Alt>;
  return (
    <Typography.header3Alt center>
      {translate('addContactDone.contactAddedAs', { contactName })}
      <Typography.header3Alt color={getContactTypeColors(contactType, theme, true)}>
        {getContactTypeSubtitleText(contact?.contactType)}
      </Typography.header3Alt>
      .
    </Typography.header3Alt>
  );
}

/**
 * The click is tracked here and not by the button, because it counts only when the line check
 * passes. Tracking doesn't wait for the message: a failed sending is logged on its own.
 */
function sendText(phoneNumber: string, contactId?: string): void {
  sendSms({ phoneNumber, contactId }).catch((error) => logError('Unable to send sms', error));
  if (isOrvaPhoneSetUp()) Analytics.trackClick(CONVERSATION, trackMeta);
}

/**
 * The props are spread last, so a button can override these defaults.
 */
const NextStep = (props: ComponentProps<typeof Button>) => (
  <Button
    iconLeft
    small
    trackMeta={trackMeta}
    verticalMargin={spacing.s1}
    verticalPadding={spacing.s2}
    {...props}
  />
);

export function ConnectedAddContactScreen(props: Props) {
  const { contact, phoneNumber, emailAddress, isSnap } = props;
  // Repeats the way this contact was added: the camera after a scan, otherwise the edit form with
  // the type LEAD.
  const addAnother = () =>
    isSnap
      ? NavigationShortcuts.showSnapCamera()
      : NavigationShortcuts.showEditContactDetails({
          title: translate('addContact'),
          contactType: FilterByContactType.LEAD,
        });

  // The buttons for a text and an email appear only if there is a number or an address. The one
  // for viewing the contact is shown even when contact is null, and then does nothing.
  return (
    <Page contentContainerStyle={styles.content} isScrollView padded>
      <View style={styles.picture}>
        <ContactAddedPicture />
      </View>
      <Heading {...props} />
      <Typography.body1 center style={styles.subtitle} type="subtle">
        {translate('addContactDone.nextStep')}
      </Typography.body1>
      {phoneNumber ? (
        <NextStep
          iconName="messages"
          onPress={() => sendText(phoneNumber, contact?.id)}
          text={translate('sendText')}
        />
      ) : null}
      {emailAddress ? (
        <NextStep
          iconName="email"
          onPress={() => NavigationShortcuts.showEmailModal({ emailAddress })}
          text={translate('sendEmail')}
          trackId={EMAIL}
        />
      ) : null}
      <NextStep
        iconName="smiley"
        onPress={() => contact && NavigationShortcuts.showContactRecord({ contact })}
        outline
        secondary
        text={translate('viewContact')}
        trackId={CONTACT}
      />
      <NextStep
        iconName="add"
        onPress={addAnother}
        outline
        secondary
        text={translate('addAnotherContact')}
        trackId={eventName(ADD_CONTACT, isSnap ? SCAN_BUSINESS_CARD : ENTER_MANUALLY)}
      />
    </Page>
  );
}

/** Confirms a new contact and offers the next steps. */
export default function AddContactDoneScreen() {
  const { name, params } =
    useRoute<RouteProp<Record<string, { kid?: string; contactType?: string } | undefined>>>();
  // These hooks come before the early return, because React needs the same hooks in each render.
  // The rows are therefore asked for even while contact is undefined.
  const contact = useRecord('Contacts', params?.kid).value;
  const phoneNumbers = useRows(contact?.phoneNumbers);
  const emailAddresses = useRows(contact?.emailAddresses);
  // Only undefined leaves the page blank. With null it is still drawn, which is why Props allows a
  // null contact.
  if (contact === undefined) return null;
  return (
    <ConnectedAddContactScreen
      contact={contact}
      contactType={params?.contactType}
      emailAddress={emailAddresses?.find(({ email }) => email)?.email}
      isSnap={name.includes('snap')}
      phoneNumber={phoneNumbers?.find(({ number }) => number)?.number}
    />
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: spacing.s3 },
  picture: { alignItems: 'center', marginBottom: spacing.s5 },
  subtitle: { marginTop: spacing.s2, marginBottom: spacing.s5 },
});
