/*
 * Shows a contact's e-mails from the database while a request refreshes them, and opens the
 * composer from the header. Rows are found by the contact's local id, whereas the service is asked
 * by contactId, so the request waits until the contact's row has been read. A failure comes back
 * as errors in the store, and changed rows come through the observed query.
 */
import { Q } from '@nozbe/watermelondb';
import { useEffect, useMemo } from 'react';
import { Analytics } from '../../analytics/Analytics';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import Page from '../../components/Page.component';
import { getEmailAddressesByContactId } from '../../contacts/contactChildRows';
import { isSampleContact } from '../../contacts/sampleContactUtils';
import type { Contact } from '../../database/models/Contact';
import { getCollection } from '../../database/recordHelpers';
import { CONTACT_TABLE_NAME } from '../../database/tables/Contact';
import { EMAIL_TABLE_NAME } from '../../database/tables/Email';
import { useObservable, useRecord } from '../../database/useObservable';
import { getContactDisplayName } from '../../formatting/contactNames';
import { routeParams } from '../../navigation/NavigationParameters.component';
import { NavigationShortcuts } from '../../navigation/NavigationShortcuts';
import type { RouteParams } from '../../navigation/routeParams';
import type { RouteNames } from '../../navigation/routes';
import { useHeaderActions } from '../../navigation/useHeaderActions';
import { dispatch } from '../../state/access';
import { useAppSelector } from '../../state/hooks';
import { logError } from '../../utils/logError';
import { EmailActions } from '../EmailActions';
import { EmailListScreen } from './EmailList.screen';

/**
 * The addresses are awaited first because both the modal and the display name need them. If
 * reading them fails, the promise rejects before the modal opens or the click is tracked, and the
 * caller logs the error.
 */
async function compose(contact: Contact): Promise<void> {
  const emailAddresses = await getEmailAddressesByContactId(contact.id);
  NavigationShortcuts.showEmailModal({
    id: contact.contactId,
    displayName: getContactDisplayName({ contact, emailAddresses }),
    emailAddresses,
  });
  Analytics.trackClick(AnalyticsEvents.NEW_EMAIL, {
    source: `${AnalyticsEvents.CONTACT} ${AnalyticsEvents.EMAIL}`,
  });
}

function EmailList({ contact: given }: RouteParams[typeof RouteNames.CONTACT_EMAILS]) {
  const localId = given?.id;
  const contact = useRecord(CONTACT_TABLE_NAME, localId).value;
  // Newest first. A plain observe would emit when e-mails are added or removed; naming openedDate
  // makes the query emit as well when that column changes, which the list needs for its icons. The
  // memo keeps one query per contact instead of making a new one on each render.
  const source = useMemo(
    () =>
      localId
        ? getCollection(EMAIL_TABLE_NAME)
            .query(Q.where('contact_id', localId), Q.sortBy('sentDate', Q.desc))
            .observeWithColumns(['openedDate'])
        : null,
    [localId],
  );
  const emails = useObservable(source).value;
  const hasFailed = useAppSelector((state) => Boolean(state.emails.emailsErrors));
  const contactId = contact?.contactId;
  // On the first render contactId may still be undefined; the effect runs again when the row
  // brings it.
  useEffect(() => {
    if (contactId) dispatch(EmailActions.fetch(contactId));
  }, [contactId]);
  // Until the contact has been read, a tap on the header button does nothing.
  useHeaderActions({
    rightAction: () =>
      contact && compose(contact).catch((error) => logError('Unable to open the composer', error)),
  });
  return (
    <Page>
      <EmailListScreen emails={emails} hasFailed={hasFailed} isSample={isSampleContact(contact)} />
    </Page>
  );
}

export const EmailListContainer = routeParams(EmailList);
