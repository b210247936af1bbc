/*
 * Feeds the profile view with the current user, the sections built from that user and the phone
 * account's number, and opens the map for the company's address.
 */
import { openMap } from '../../device/openUrl';
import { useCurrentUser } from '../../session/sessionHooks';
import { useAppSelector } from '../../state/hooks';
import type { CurrentUser } from '../../state/sessionTypes';
import { logError } from '../../utils/logError';
import { CurrentUserDetailsScreen } from './CurrentUserDetails.screen';
import { buildUserProfileSections } from './userProfileSections';

function mapAction({ companyProfile }: CurrentUser): void {
  if (!companyProfile) return;
  const { address1, address2, locality, postalCode, region, country } = companyProfile;
  // Missing parts are dropped, so they leave no double spaces: '12 Harbor Drive' and 'OR' alone
  // give '12 Harbor Drive OR', encoded below as '12%20Harbor%20Drive%20OR'.
  const query = [address1, address2, locality, postalCode, region, country].filter(Boolean).join(' ');
  // The error's message quotes the address.
  openMap(encodeURIComponent(query)).catch(() => logError('Unable to open the map'));
}

export function CurrentUserDetailsContainer() {
  const currentUser = useCurrentUser();
  const orvaPhoneNumber = useAppSelector(({ session }) => session.phoneAccount?.phoneNumber);
  return (
    <CurrentUserDetailsScreen
      currentUser={currentUser}
      onMapAction={() => mapAction(currentUser)}
      sections={buildUserProfileSections(currentUser, orvaPhoneNumber)}
    />
  );
}
