/*
 * Sends the user operations through VTGraphQL and hands plain results to the sagas. The list is
 * also written to the users table, from which local reads are served. A profile update first reads
 * the current profile, lays the changes over it, cuts the result down to the permitted fields and
 * sends that whole.
 */
import { Analytics } from '../analytics/Analytics';
import { AnalyticsEvents } from '../analytics/AnalyticsEvents';
import { eventName } from '../analytics/eventName';
import { requireField, requireNoErrors } from '../api/requireField';
import { VTGraphQL } from '../api/VTGraphQL';
import type { CurrentUser, ReconsiderForm, VerificationForm } from '../state/sessionTypes';
import { pick } from '../utils/objects';
import {
  getCurrentlyLoggedInUserQuery,
  reconsiderUserMutation,
  updateUserProfileMutation,
  userListQuery,
  verifyUserMutation,
} from './users.graphql';
import { createOrUpdateUsers, getUsers } from './UsersTable';

/** The fields of a profile that a user may change; the service refuses any other. */
export const apiUserFields = {
  user: [
    'id',
    'casId',
    'casUsername',
    'givenName',
    'familyName',
    'email',
    'phone',
    'phoneType',
    'profilePhoto',
    'phone2',
    'phone2Type',
    'title',
    'isPartner',
  ],
  companyProfile: [
    'companyName',
    'email',
    'website',
    'phone',
    'address1',
    'address2',
    'locality',
    'postalCode',
    'region',
    'regionLabel',
    'country',
    'businessType',
    'goals',
    'primaryColor',
    'secondaryColor',
    'logoUrl',
  ],
} as const;

/**
 * The table is written before the list is returned, so a caller that has the list can already look
 * its users up there; a failed write fails the call.
 */
export async function listUsers() {
  const { users } = requireField(await VTGraphQL.query({ query: userListQuery }), 'userList');
  await createOrUpdateUsers(users);
  return users;
}

export const listLocalUsers = getUsers;

/**
 * no-cache makes Apollo ask the service and store nothing, which updateUserProfile relies on: it
 * sends back whatever it reads here.
 */
export const getCurrentlyLoggedInUser = async () =>
  requireField(
    await VTGraphQL.query({ query: getCurrentlyLoggedInUserQuery, fetchPolicy: 'no-cache' }),
    'currentlyLoggedInUser',
  );

/**
 * The company profile is merged one level deeper, because a plain spread would replace it whole.
 * With { companyName: 'A', phone: '1' } and the change { companyName: 'B' }, the result keeps
 * phone '1'. An absent company profile on either side counts as empty.
 */
export const applyProfileChanges = <User extends Pick<CurrentUser, 'companyProfile'>>(
  user: User,
  changes: Partial<CurrentUser>,
) => ({
  ...user,
  ...changes,
  companyProfile: { ...user.companyProfile, ...changes.companyProfile },
});

/** Sends the whole profile as the service has it now, with these changes. */
export async function updateUserProfile(changes: Partial<CurrentUser>): Promise<void> {
  const profile = applyProfileChanges(await getCurrentlyLoggedInUser(), changes);
  const { companyProfile } = profile;
  // The query returns more than the mutation takes, such as id-less permissions and userRole, so
  // both levels are cut down to the listed fields.
  const userProfile = {
    ...pick(profile, apiUserFields.user),
    ...(companyProfile && { companyProfile: pick(companyProfile, apiUserFields.companyProfile) }),
  };
  const response = await VTGraphQL.mutate({
    mutation: updateUserProfileMutation,
    variables: { userProfile },
  });
  requireNoErrors(response);
}

export async function verifyUser(userInfo: VerificationForm) {
  const { data } = await VTGraphQL.mutate({ mutation: verifyUserMutation, variables: { userInfo } });
  // Only an explicit true counts as a success; a missing answer is tracked as a failure.
  const outcome = data?.verifyUser?.passed === true ? AnalyticsEvents.SUCCESS : AnalyticsEvents.FAILURE;
  Analytics.trackDev(eventName(AnalyticsEvents.USER_VERIFICATION, outcome));
  // Null means that no verdict came, as distinct from a verdict with passed false.
  return data?.verifyUser ?? null;
}

export const reconsiderUser = async (reconsiderForm: ReconsiderForm) =>
  requireField(
    await VTGraphQL.mutate({ mutation: reconsiderUserMutation, variables: { reconsiderForm } }),
    'reconsiderUser',
  );
