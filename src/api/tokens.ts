import { dispatch, getState } from '../state/access';
import { SessionActions } from '../state/SessionActions';
import { logError } from '../utils/logError';
import { getApiBase } from './environments';
import { UNCACHED_JSON, fetchWithin, readData } from './fetchWithin';
import { readRefreshToken, storeRefreshToken } from './refreshTokenEntry';
import { currentOwner, hasSignedOut } from './requestOwner';

export type AuthTokens = { authToken: string; authTokenExpiration: string; refreshToken: string };

/** "unreadable": the key store failed, so the session may still be valid. */
export type Renewal = 'renewed' | 'refused' | 'unreachable' | 'unreadable';

const LIMIT_MS = 30_000;
const RENEW_EVERY_MS = 300_000;
/** The statuses with which the service itself refuses a code. Others come from an outage or from a gateway. */
const REFUSALS = [400, 401];

/** Undefined if the service refuses the code. Throws if it could not be asked. */
export const requestTokens = (body: Record<string, string>): Promise<AuthTokens | undefined> =>
  fetchWithin(
    LIMIT_MS,
    `${getApiBase()}/access-token`,
    { ...UNCACHED_JSON, method: 'POST', body: JSON.stringify(body) },
    (response) => {
      if (!response.ok && !REFUSALS.includes(response.status))
        throw new Error(`The service responded with status ${response.status}`);
      return readData<AuthTokens>(response);
    },
  );

let lastExchangeAt = 0;

async function exchange(code: string): Promise<AuthTokens | 'refused' | 'unreachable'> {
  const owner = currentOwner();
  try {
    // Set before the new token is dispatched: the requests that this starts must not renew it again.
    const data = await requestTokens({ grantType: 'refresh_token', code }).finally(
      () => (lastExchangeAt = Date.now()),
    );
    // The next session has tokens of its own.
    if (hasSignedOut(owner)) return 'unreachable';
    if (!data) return 'refused';
    const { authToken, authTokenExpiration, refreshToken } = data;
    dispatch({ type: SessionActions.REFRESH_AUTH_TOKENS_SUCCESS, authToken, authTokenExpiration });
    await storeRefreshToken(refreshToken);
    return data;
  } catch (error) {
    logError('Unable to refresh access tokens', error);
    return 'unreachable';
  }
}

const running = new Map<string, ReturnType<typeof exchange>>();

/** Refresh tokens may be single-use, so callers with the same one share its exchange. */
export function exchangeRefreshToken(code: string): ReturnType<typeof exchange> {
  const shared = running.get(code) ?? exchange(code).finally(() => running.delete(code));
  running.set(code, shared);
  return shared;
}

export const bearer = (token: string | null | undefined): string => (token ? `Bearer ${token}` : '');

let lastRenewal: Renewal = 'renewed';

async function renew(): Promise<Renewal> {
  const owner = currentOwner();
  try {
    const code = await readRefreshToken();
    if (hasSignedOut(owner)) return 'unreachable';
    if (!code) return 'refused';
    const exchanged = await exchangeRefreshToken(code);
    return typeof exchanged === 'string' ? exchanged : 'renewed';
  } catch (error) {
    logError('Unable to read the refresh token', error);
    return 'unreadable';
  }
}

/** Trades the stored refresh token for a new access token. Never rejects. */
export async function renewTokens(): Promise<Renewal> {
  lastRenewal = await renew();
  return lastRenewal;
}

/**
 * Goes before each use of the access token, and renews it at most every five minutes. The interval is ignored without
 * an access token, as after an offline start, and when the clock was set back.
 */
export async function prepareToken(): Promise<void> {
  const age = Date.now() - lastExchangeAt;
  const isRecent = age >= 0 && age < RENEW_EVERY_MS;
  if (!getState().session.token || !isRecent) await renewTokens();
  const { isLoggedIn, token } = getState().session;
  // Without a token the request would get a 401, which signs the user out.
  if (isLoggedIn && !token) throw new Error('The session could not be renewed');
}

/**
 * After a 401 for this authorization header: "renewed" if the session has another token by now, "refused" if the
 * service won't give one.
 */
export async function replaceToken(rejected: string | undefined): Promise<Renewal> {
  if (rejected !== undefined && rejected !== bearer(getState().session.token)) return 'renewed';
  // The last renewal was refused, or it has brought the very token that is now rejected.
  if (lastRenewal === 'renewed' || lastRenewal === 'refused') return 'refused';
  return renewTokens();
}
