/*
 * Shows a list row under the user's own name that opens a conversation with the user's own number.
 * A press reads the session from the store, looks for a contact with the user's email and requests
 * one if there is none, records the step as viewed and then navigates. The badge on the row hangs
 * on that same step.
 */
import { Q } from '@nozbe/watermelondb';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import { AnalyticsIdentity } from '../../analytics/AnalyticsIdentity';
import { getTrustedNumber } from '../../businessLine/phoneAccountSelectors';
import ListItem from '../../components/listItem/ListItem.component';
import { LeadingAvatar } from '../../components/listItem/ListItemParts';
import { ContactActions } from '../../contacts/ContactActions';
import type { Contact } from '../../database/models/Contact';
import { getCollection } from '../../database/recordHelpers';
import { CONTACT_TABLE_NAME } from '../../database/tables/Contact';
import { getContactDisplayName } from '../../formatting/contactNames';
import { formatShortRelativeTime } from '../../formatting/dates';
import { formatPhoneNumber } from '../../formatting/phoneNumbers';
import { formatTransactionalPhoneNumber } from '../../formatting/transactionalNumber';
import { translate } from '../../i18n/translate';
import { NavigationShortcuts } from '../../navigation/NavigationShortcuts';
import type { RecordRef } from '../../navigation/routeParams';
import { updateBadgeCount } from '../../notifications/updateBadgeCount';
import { dispatch, getState } from '../../state/access';
import { AppActions } from '../../state/AppActions';
import { useAppSelector } from '../../state/hooks';
import { sleep } from '../../utils/timing';
import { useRunOnce } from '../../utils/useRunOnce';
import { CountBadge } from '../CountBadge.component';

/**
 * Matches on the cached email address and takes at most one row. Without an email it returns
 * undefined and skips the query, which the caller treats like a contact that was not found.
 */
async function findUserContact(email?: string | null): Promise<Contact | undefined> {
  if (!email) return undefined;
  return (await getCollection(CONTACT_TABLE_NAME).query(Q.where('cache_emailAddress', email), Q.take(1)))[0];
}

async function openOwnConversation(): Promise<void> {
  const state = getState();
  const { givenName, familyName, email } = state.session.currentUser;
  const trustedNumber = getTrustedNumber(state);
  // Leaving here, before the step is set to viewed, means that a user who is sent to the number
  // setup still sees the badge on coming back.
  if (!trustedNumber) {
    NavigationShortcuts.showTrustedNumberSetup({
      isMobileSignup: true,
      phoneNumber: state.session.phoneAccount?.phoneNumber,
      showModal: true,
    });
    return;
  }
  // This lookup runs before the contact is created, and its result is not refreshed. On a first
  // press `userContact` is therefore still undefined when the navigation parameters are built, and
  // the names there come from the session.
  const userContact = await findUserContact(email);
  if (!userContact) {
    const phoneNumbers = [
      { extension: null, number: formatPhoneNumber(trustedNumber), field: 'PHONE1', type: null },
    ];
    dispatch(
      ContactActions.createOrUpdateContacts([
        { givenName, familyName, emailAddresses: [{ email, field: 'EMAIL1' }], phoneNumbers },
      ]),
    );
    dispatch(ContactActions.fetchRemote(true));
  }
  dispatch(AppActions.updateSendYourselfAMessageStep('viewed'));
  NavigationShortcuts.showConversation({
    timelineId: formatTransactionalPhoneNumber(trustedNumber),
    isUserConversation: true,
    contact: {
      id: userContact?.id ?? '',
      givenName,
      familyName,
      contactId: userContact?.contactId,
    } as RecordRef,
  });
  AnalyticsIdentity.identify('SEND_YOURSELF_A_MESSAGE', AnalyticsEvents.CONVERSATION_CLICKED);
  await updateBadgeCount();
}

/** How long a second tap is ignored; it would create the user's contact twice. */
const GUARD_MS = 1000;

/** Invites a new user to send a practice text to their own phone. */
export function UserCommunicationListItem() {
  const { givenName, familyName } = useAppSelector(({ session }) => session.currentUser);
  const isNew = useAppSelector(({ app }) => app.sendYourselfAMessageStep === 'none');
  // The pause is part of the guarded run, so the run ends one second after the conversation was
  // opened and the badge count updated. If opening fails, the pause is skipped and the error
  // leaves the callback.
  const press = useRunOnce(async () => {
    await openOwnConversation();
    await sleep(GUARD_MS);
    return false;
  });
  const contact = { givenName, familyName };
  return (
    <ListItem
      description={translate('communicationScreen.sendYourselfAMessage.listItem.description')}
      isDescriptionItalic
      leading={<LeadingAvatar contact={contact} />}
      onPress={press}
      strong
      title={getContactDisplayName({ contact })}
      trailingDescription={isNew && <CountBadge count={1} />}
      trailingTitle={formatShortRelativeTime(new Date())}
    />
  );
}
