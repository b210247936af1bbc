import { getState } from '../state/access';

type Owner = Pick<ReturnType<typeof getState>['session'], 'account' | 'isLoggedIn'>;

/** The session at the start of a request. */
export const currentOwner = (): Owner => getState().session;

/** Whether the user has signed out or changed the account since. */
export function hasLeft({ account, isLoggedIn }: Owner): boolean {
  const now = currentOwner();
  return (isLoggedIn && !now.isLoggedIn) || Boolean(account && account.legacyId !== now.account?.legacyId);
}

/**
 * Throws after a sign-out or a change of account. A queued request would be sent as another user, and a late
 * response would be merged into another account's records.
 */
export function checkOwner(owner: Owner): void {
  if (hasLeft(owner)) throw new Error('The request belongs to a former session');
}

/** After a plain sign-out the account's records are still stored, so a mutation for it counts as a success. */
export function checkRecordsOwner(owner: Owner): void {
  if (currentOwner().account) checkOwner(owner);
}
