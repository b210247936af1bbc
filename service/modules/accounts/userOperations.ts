/*
 * Answers the operations about users and stores changes to the caller's profile. The user record
 * itself stays as it is: edits go to `state.profiles` under the email, and `currentUser` lays them
 * over its defaults at each read. Company fields go into the open account instead, where its other
 * users see them too.
 */
import type { Schema } from '../../../src/generated/operations.generated.ts';
import { casIdOf, userIdOf, type Context } from '../../context.ts';
import type { SampleUser } from './sampleUsers.ts';

/**
 * For the first sample user, `id` is "101" and `casId` is "7101", as 7000 is added to the user id.
 */
const listed = (user: SampleUser): Schema['User'] => ({
  id: String(userIdOf(user)),
  casId: casIdOf(user),
  email: user.email,
  givenName: user.givenName,
  familyName: user.familyName,
  phone: null,
});

/**
 * Stored edits are spread after the defaults and so replace them. The company profile follows last
 * and thus comes from the open account in any case.
 */
function currentUser({ account, state, user }: Context): Schema['CurrentUser'] {
  const { companyProfile } = account();
  // The role decides about assigning owners, deleting and editing all entries. Adding entries and
  // editing unassigned ones is open to both roles.
  const isAdmin = user.role === 'ADMIN';
  return {
    ...listed(user),
    casUsername: user.email,
    company: companyProfile.companyName,
    emailSignatureURL: null,
    isPartner: false,
    phoneType: null,
    phone2: null,
    phone2Type: null,
    profilePhotoData: null,
    profilePhotoFileType: null,
    title: user.title,
    userRole: user.role,
    permissions: {
      calendar: {
        canAdd: true,
        canAssignOwner: isAdmin,
        canDelete: isAdmin,
        canEditAll: isAdmin,
        canEditUnassigned: true,
      },
      contact: {
        canAddContact: true,
        canAssignOwner: isAdmin,
        canDeleteContact: isAdmin,
        canEditAllContacts: isAdmin,
        canEditUnassignedContact: true,
      },
      general: { canAccessMobileApp: true, isAdmin },
    },
    ...state.profiles.get(user.email),
    companyProfile,
  };
}

/** An empty photo removes the stored one. */
function storePhoto(base64: string | null, { origin, state }: Context): Partial<Schema['CurrentUser']> {
  // The nulls are set explicitly, because they have to overwrite the stored values when the
  // profile is merged.
  if (!base64) return { emailSignatureURL: null, profilePhotoData: null, profilePhotoFileType: null };
  // The counter is raised before use and shared through the state, so the new file doesn't reuse
  // the last id given out.
  const id = String((state.lastId += 1));
  const file = new File([Buffer.from(base64, 'base64')], 'profile.jpg', { type: 'image/jpeg' });
  state.files.set(id, file);
  return {
    emailSignatureURL: `${origin}/obl/files/${id}`,
    profilePhotoData: base64,
    profilePhotoFileType: file.type,
  };
}

export const userOperations = {
  userList: (_: unknown, { account, state }: Context): Schema['UserList'] => {
    // Limits the list to users of the open account, and fails with a 403 when there is none.
    const appId = account().account.legacyId;
    return { users: state.users.filter(({ accounts }) => accounts.includes(appId)).map(listed) };
  },

  currentlyLoggedInUser: (_: unknown, context: Context): Schema['CurrentUser'] => currentUser(context),

  updateUserProfile: ({ userProfile }: { userProfile: Schema['UserInput'] }, context: Context): boolean => {
    const { account, state, user } = context;
    // A profile update can't change the user's identity.
    const {
      companyProfile,
      profilePhoto,
      id: _id,
      casId: _casId,
      casUsername: _casUsername,
      ...own
    } = userProfile;
    // A photo left out keeps the stored one, while null or an empty text removes it.
    const photo = profilePhoto === undefined ? {} : storePhoto(profilePhoto, context);
    // Later spreads win, so fields that this update doesn't name keep their stored values.
    state.profiles.set(user.email, { ...state.profiles.get(user.email), ...own, ...photo });
    // Changes the account's own object in place. Without company fields in the update,
    // `Object.assign` does nothing.
    Object.assign(account().companyProfile, companyProfile);
    return true;
  },

  verifyUser: (): Schema['UserVerification'] => ({
    passed: true,
    reasons: { ip: null, email: null, geolocation: null, activity: null, community: null },
  }),

  reconsiderUser: (): Schema['Reconsideration'] => ({ status: 'pending' }),
};
