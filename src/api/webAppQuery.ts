import { getState } from '../state/access';
import { withTimeLimit } from '../utils/timing';
import { prepareToken } from './tokens';

/** How long a press on a link waits for a renewal. The page may still accept the former token. */
const RENEWAL_WAIT_MS = 5000;

/**
 * The query by which a page of the service's web app knows the user, for an address that opens in the browser. It
 * holds the access token, so the address is never shown or logged.
 */
export async function getWebAppQuery(): Promise<string> {
  await withTimeLimit(prepareToken(), RENEWAL_WAIT_MS, () => undefined).catch(() => undefined);
  const { account, token } = getState().session;
  return `ticket=${encodeURIComponent(token ?? '')}&app_id=${encodeURIComponent(account?.legacyId ?? 'Unknown')}`;
}
