import type { ServiceState } from '../../state.ts';
import { makeNewAccount } from '../accounts/sampleAccounts.ts';
import type { SampleUser } from '../accounts/sampleUsers.ts';

export type SignUp = { email: string; firstName: string; lastName: string; password: string };

/** Adds a user, and an account without records of which that user is the administrator. */
export function createAccount(
  state: ServiceState,
  { email, firstName, lastName, password }: SignUp,
): SampleUser {
  const appId = `app${(state.lastId += 1)}`;
  const account = state.seedAccount(makeNewAccount(appId, `${firstName} ${lastName}`));
  // The modules fill their collections with samples. Only the greeting of the support team belongs in a new account.
  for (const [name, part] of Object.entries(account) as [string, unknown][]) {
    if (name === 'conversations') continue;
    if (part instanceof Map || part instanceof Set) part.clear();
    else if (Array.isArray(part)) Object.assign(account, { [name]: [] });
  }
  state.accounts.set(appId, account);

  const user: SampleUser = {
    id: 101 + state.users.length,
    email: email.trim().toLowerCase(),
    password,
    givenName: firstName,
    familyName: lastName,
    title: '',
    role: 'ADMIN',
    accounts: [appId],
  };
  state.users.push(user);
  return user;
}
