import { getState } from '../state/access';

export type Owner = Pick<ReturnType<typeof getState>['session'], 'account' | 'isLoggedIn' | 'signInCount'>;

/** The session at the start of a request. */
export const currentOwner = (): Owner => getState().session;

/** Whether the user has signed out since, or anybody has signed in. */
export function hasSignedOut({ isLoggedIn, signInCount }: Owner): boolean {
  const now = currentOwner();
  return now.signInCount !== signInCount || (isLoggedIn && !now.isLoggedIn);
}

/** Whether the session has ended since, or another account was opened in it. */
export const hasLeft = (owner: Owner): boolean =>
  hasSignedOut(owner) ||
  Boolean(owner.account && owner.account.legacyId !== currentOwner().account?.legacyId);

/**
 * Throws after a sign-out or a change of account. A queued request would be sent as another user, and a late
 * response would be merged into another account's records.
 */
export function checkOwner(owner: Owner): void {
  if (hasLeft(owner)) throw new Error('The request belongs to a former session');
}

/**
 * For the response to a mutation, which also counts after a sign-out: the account's records stay stored until another
 * account is opened.
 */
export function checkRecordsOwner(owner: Owner): void {
  const opened = currentOwner().account;
  if (opened && opened.legacyId !== owner.account?.legacyId) checkOwner(owner);
}
