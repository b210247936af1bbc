import type { AccountData, ServiceState } from './state.ts';
import { sampleUsers, type SampleUser } from './modules/accounts/sampleUsers.ts';
import type { Tokens } from './tokens.ts';

/** An error that the GraphQL response reports with its status. */
export class OperationError extends Error {
  readonly status: number;

  constructor(status: number, message: string) {
    super(message);
    this.status = status;
  }
}

/** The caller and the account of a request. Every resolver gets it as its second argument. */
export type Context = {
  state: ServiceState;
  user: SampleUser;
  /** The open account. Fails when none is named or it is not one of the user's. */
  account: () => AccountData;
  /** Where the client reached the service, for the addresses of files. */
  origin: string;
};

type Headers = Record<string, unknown>;

/** The context of a request, or null when its access token is missing, unknown or expired. */
export function makeContext(state: ServiceState, tokens: Tokens, headers: Headers): Context | null {
  const token = /^Bearer (.+)$/.exec(String(headers.authorization ?? ''))?.[1] ?? '';
  const email = tokens.userOf(token);
  const user = state.users.find((candidate) => candidate.email === email);
  const appId = String(headers['x-vt-app-name'] ?? headers['X-VT-App-Name'] ?? '');
  return user ? contextFor(state, user, appId, `http://${String(headers.host ?? 'localhost')}`) : null;
}

export function contextFor(state: ServiceState, user: SampleUser, appId: string, origin = ''): Context {
  return {
    origin,
    state,
    user,
    account: () => {
      const account = user.accounts.includes(appId) ? state.accounts.get(appId) : undefined;
      if (!account) throw new OperationError(403, 'No account is open');
      return account;
    },
  };
}

/** The service's id of a user; it counts from 101 in the order of the table. */
export const userIdOf = (user: SampleUser): number =>
  user.id ?? 101 + sampleUsers.findIndex(({ email }) => email === user.email);

/** The user's id across accounts, by which calendars and appointment types name their owner. */
export const casIdOf = (user: SampleUser): string => String(7000 + userIdOf(user));
