/*
 * Opens one e-mail: reads its row from the database, requests the message when there is an
 * emailId, and hands the row to EmailDetailsScreen. The store tells how the request went, while
 * the body arrives with the database row.
 */
import { useEffect } from 'react';
import LoadingPlaceholder from '../../components/LoadingPlaceholder.component';
import { EMAIL_DETAILS } from '../../components/PlaceholderLayouts';
import { EMAIL_TABLE_NAME } from '../../database/tables/Email';
import { useRecord } from '../../database/useObservable';
import { routeParams } from '../../navigation/NavigationParameters.component';
import type { RouteParams } from '../../navigation/routeParams';
import type { RouteNames } from '../../navigation/routes';
import { dispatch } from '../../state/access';
import { useAppSelector } from '../../state/hooks';
import { EmailActions } from '../EmailActions';
import { EmailDetailsScreen } from './EmailDetails.screen';

function EmailDetails({ emailId, id }: RouteParams[typeof RouteNames.CONTACT_EMAIL_DETAILS]) {
  // Undefined keeps the placeholder up. Null goes on to the screen once no request is running, and
  // an error text is shown there.
  const email = useRecord(EMAIL_TABLE_NAME, id).value;
  const isLoading = useAppSelector(({ emails }) => emails.emailLoading);
  // Other requests share emailsErrors, so emailLoaded is checked too: an upload error after a
  // successful load is no failure here.
  const hasFailed = useAppSelector(({ emails }) => !emails.emailLoaded && emails.emailsErrors !== null);
  useEffect(() => {
    if (emailId) dispatch(EmailActions.fetchById(Number(emailId)));
  }, [emailId]);
  // A body that was fetched before is readable at once, also while a request hangs.
  if (email === undefined || (isLoading && !email?.htmlContent))
    return <LoadingPlaceholder type={EMAIL_DETAILS} />;
  return <EmailDetailsScreen email={email} hasFailed={hasFailed} />;
}

export const EmailDetailsContainer = routeParams(EmailDetails);
