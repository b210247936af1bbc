import { getState } from '../state/access';

type Owner = Pick<ReturnType<typeof getState>['session'], 'account' | 'isLoggedIn'>;

/** For whom a request is made: the session as it is when the request begins. */
export const currentOwner = (): Owner => getState().session;

/**
 * Fails once the user has signed out or left the account. A request that still waits would go out for somebody
 * else, and an answer that is late would meet the records of another account.
 */
export function checkOwner({ account, isLoggedIn }: Owner): void {
  const now = currentOwner();
  const hasSignedOut = isLoggedIn && !now.isLoggedIn;
  if (hasSignedOut || (account && account.legacyId !== now.account?.legacyId))
    throw new Error('The request belongs to a former session');
}

/** After a mere sign-out the records are still those of the account, and what was changed for it is a success. */
export function checkRecordsOwner(owner: Owner): void {
  if (currentOwner().account) checkOwner(owner);
}
