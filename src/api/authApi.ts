import { dispatch, getState, subscribe } from '../state/access';
import { SessionActions } from '../state/SessionActions';
import { logError } from '../utils/logError';
import { getApiBase, getChallenge } from './environments';
import { UNCACHED_JSON, fetchWithin, readData } from './fetchWithin';
import { storeRefreshToken } from './refreshTokenEntry';

export type AuthTokens = { authToken: string; authTokenExpiration: string; refreshToken: string };

const LIMIT_MS = 30_000;

const askForTokens = (body: Record<string, string>): Promise<AuthTokens | undefined> =>
  fetchWithin(
    LIMIT_MS,
    `${getApiBase()}/access-token`,
    { ...UNCACHED_JSON, method: 'POST', body: JSON.stringify(body) },
    (response) => {
      // A 5xx response says nothing about the code; only a 4xx rejects it.
      if (response.status === 429 || response.status >= 500)
        throw new Error(`The service answered ${response.status}`);
      return readData<AuthTokens>(response);
    },
  );

/** The address of the web sign-in page for a proof-key verifier. */
export async function getAuthURL(verifier: string): Promise<string | undefined> {
  const challenge = await getChallenge(verifier);
  try {
    const url = `${getApiBase()}/authorize?challenge=${challenge}`;
    const data = await fetchWithin(LIMIT_MS, url, UNCACHED_JSON, (response) =>
      readData<{ authorizationUrl?: string }>(response),
    );
    return data?.authorizationUrl;
  } catch (error) {
    dispatch({ type: SessionActions.NETWORK_CONNECTION_CHANGED, isNetworkConnected: false });
    logError('Unable to fetch auth URL', error);
    return undefined;
  }
}

/** Exchanges the authorization code for tokens. */
export async function getAuthTokens(code: string, verifier: string): Promise<AuthTokens | undefined> {
  try {
    return await askForTokens({ grantType: 'authorization_code', code, verifier });
  } catch (error) {
    logError('Unable to fetch access tokens', error);
    return undefined;
  }
}

/** Detects a sign-out or sign-in during a request. */
function watchSession(): { isSame: () => boolean; stop: () => void } {
  const isLoggedIn = (): boolean => Boolean(getState().session?.isLoggedIn);
  const atStart = isLoggedIn();
  let isSame = true;
  const stop = subscribe(() => {
    if (isLoggedIn() !== atStart) isSame = false;
  });
  return { isSame: () => isSame, stop };
}

/** Why the refresh failed: the service rejected the token, or could not be reached. */
export type RenewalFailure = 'refused' | 'unreachable';

async function renew(code: string): Promise<AuthTokens | RenewalFailure> {
  const session = watchSession();
  try {
    const data = await askForTokens({ grantType: 'refresh_token', code });
    // Don't store the tokens of a session that has ended.
    if (!data || !session.isSame()) return 'refused';
    const { authToken, authTokenExpiration, refreshToken } = data;
    dispatch({ type: SessionActions.REFRESH_AUTH_TOKENS_SUCCESS, authToken, authTokenExpiration });
    await storeRefreshToken(refreshToken);
    return data;
  } catch (error) {
    logError('Unable to refresh access tokens', error);
    return 'unreachable';
  } finally {
    session.stop();
  }
}

const running = new Map<string, Promise<AuthTokens | RenewalFailure>>();

/** Exchanges a refresh token for new tokens. Refresh tokens are single-use, so callers share one request. */
export async function renewTokens(code: string): Promise<AuthTokens | RenewalFailure> {
  if (!code) return 'refused';
  const shared = running.get(code) ?? renew(code).finally(() => running.delete(code));
  running.set(code, shared);
  return shared;
}

export async function refreshAuthTokens(code: string): Promise<AuthTokens | undefined> {
  const renewed = await renewTokens(code);
  return typeof renewed === 'string' ? undefined : renewed;
}
