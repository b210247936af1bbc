import { logError } from '../analytics/logError';
import { SessionActions } from '../session/SessionActions';
import { dispatch, getState, subscribe } from '../store/access';
import { getApiBase, getChallenge } from './environments';
import { fetchWithin, readData } from './fetchWithin';
import { storeRefreshToken } from './refreshTokenEntry';

export type AuthTokens = { authToken: string; authTokenExpiration: string; refreshToken: string };

const LIMIT_MS = 30_000;

const REQUEST: RequestInit = {
  cache: 'no-store',
  headers: {
    'Content-Type': 'application/json',
    'Cache-Control': 'no-cache, no-store, must-revalidate',
    Pragma: 'no-cache',
    Expires: '0',
  },
};

const askForTokens = (body: Record<string, string>): Promise<AuthTokens | undefined> =>
  fetchWithin(
    LIMIT_MS,
    `${getApiBase()}/access-token`,
    { ...REQUEST, method: 'POST', body: JSON.stringify(body) },
    (response) => readData<AuthTokens>(response),
  );

/** The address of the web sign-in page for a proof-key verifier. */
export async function getAuthURL(verifier: string): Promise<string | undefined> {
  const challenge = await getChallenge(verifier);
  try {
    const url = `${getApiBase()}/authorize?challenge=${challenge}`;
    const data = await fetchWithin(LIMIT_MS, url, REQUEST, (response) =>
      readData<{ authorizationUrl?: string }>(response),
    );
    return data?.authorizationUrl;
  } catch (error) {
    dispatch({ type: SessionActions.NETWORK_CONNECTION_CHANGED, isNetworkConnected: false });
    logError('Unable to fetch auth URL', error);
    return undefined;
  }
}

/** Trades the code of the sign-in page for tokens. */
export async function getAuthTokens(code: string, verifier: string): Promise<AuthTokens | undefined> {
  try {
    return await askForTokens({ grantType: 'authorization_code', code, verifier });
  } catch (error) {
    logError('Unable to fetch access tokens', error);
    return undefined;
  }
}

/** Notices when the user signs out, or in, while something is under way. */
function watchSession(): { isSame: () => boolean; stop: () => void } {
  const isLoggedIn = (): boolean => Boolean(getState().session?.isLoggedIn);
  const atStart = isLoggedIn();
  let isSame = true;
  const stop = subscribe(() => {
    if (isLoggedIn() !== atStart) isSame = false;
  });
  return { isSame: () => isSame, stop };
}

async function refresh(code: string): Promise<AuthTokens | undefined> {
  const session = watchSession();
  let data: AuthTokens | undefined;
  try {
    data = await askForTokens({ grantType: 'refresh_token', code });
    // The tokens of a session that has ended must not return to the device.
    if (!session.isSame()) return undefined;
    if (data) {
      const { authToken, authTokenExpiration, refreshToken } = data;
      dispatch({ type: SessionActions.REFRESH_AUTH_TOKENS_SUCCESS, authToken, authTokenExpiration });
      await storeRefreshToken(refreshToken);
    }
  } catch (error) {
    logError('Unable to refresh access tokens', error);
  } finally {
    session.stop();
  }
  return data;
}

const running = new Map<string, Promise<AuthTokens | undefined>>();

/** Trades a refresh token for new tokens. The service takes each token once, so callers share one request. */
export async function refreshAuthTokens(code: string): Promise<AuthTokens | undefined> {
  if (!code) return undefined;
  const shared = running.get(code) ?? refresh(code).finally(() => running.delete(code));
  running.set(code, shared);
  return shared;
}
