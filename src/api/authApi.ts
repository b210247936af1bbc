/*
 * Obtains the web sign-in page and the tokens that follow from it. The verifier behind the page's
 * challenge must also go with the code, because the proof-key exchange ties the two together.
 * Failed requests for the address or the first tokens are logged and end in `undefined`.
 */
import { dispatch } from '../state/access';
import { SessionActions } from '../state/SessionActions';
import { logError } from '../utils/logError';
import { getApiBase, getChallenge } from './environments';
import { UNCACHED_JSON, fetchWithin, readData } from './fetchWithin';
import { exchangeRefreshToken, requestTokens, type AuthTokens } from './tokens';

const LIMIT_MS = 30_000;

/** The address of the web sign-in page for a proof-key verifier. */
export async function getAuthURL(verifier: string): Promise<string | undefined> {
  // Stands outside the `try`, so a failure to hash rejects to the caller and isn't reported as a
  // lost connection.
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
    return await requestTokens({ grantType: 'authorization_code', code, verifier });
  } catch (error) {
    logError('Unable to fetch access tokens', error);
    return undefined;
  }
}

/** Exchanges a refresh token for new tokens, which it stores. */
export async function refreshAuthTokens(code: string): Promise<AuthTokens | undefined> {
  if (!code) return undefined;
  const exchanged = await exchangeRefreshToken(code);
  // A string stands for an exchange without tokens; callers get `undefined` and can't tell which
  // outcome it was.
  return typeof exchanged === 'string' ? undefined : exchanged;
}
