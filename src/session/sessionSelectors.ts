import type { RootState } from '../state/access';

export const UserRole = { ADMIN: 'ADMIN' } as const;

// A state restored from an older version may lack whole slices, hence the optional chaining.
export const getSession = (state: RootState) => state.session;
export const getApiEnv = (state: RootState) => state.session?.apiEnv;
export const getOpenAccountId = (state: RootState) => state.session?.account?.legacyId;
export const getIsNetworkConnected = (state: RootState) => state.session?.isNetworkConnected;
export const getPhoneAccount = (state: RootState) => state.session?.phoneAccount;
export const getCurrentUser = (state: RootState) => state.session?.currentUser;
export const getIsAdmin = (state: RootState) => getCurrentUser(state)?.userRole === UserRole.ADMIN;
export const getUserGivenName = (state: RootState) => getCurrentUser(state)?.givenName || null;
export const getLastViewedVersion = (state: RootState) => state.session?.lastViewedVersion || 0;

/** Without `bannerType` this checks the banner that offers to add the number as a contact. */
export function hasDismissedPhoneNumber(state: RootState, phoneNumber: string, bannerType?: string): boolean {
  const { dismissedBanners, dismissedAddContactBanners } = state.session ?? {};
  const dismissed = bannerType ? dismissedBanners?.[bannerType] : dismissedAddContactBanners;
  return dismissed?.[phoneNumber] === true;
}

const sessionSelectors = {
  getSession,
  getApiEnv,
  getIsAdmin,
  getPhoneAccount,
  getUserGivenName,
  getLastViewedVersion,
  hasDismissedPhoneNumber,
};

export default sessionSelectors;
