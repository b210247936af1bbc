import { getCurrentApiUrl } from '../api/environments';
import { fetchWithin, readJson } from '../api/fetchWithin';

/** Start-up waits for these requests, so they time out quickly. */
const START_UP_LIMIT_MS = 5000;

/** The parsed body of one of the small endpoints beside the API, whatever its status. */
export const fetchSettings = (path: '/experiments' | '/remote-config'): Promise<unknown> =>
  fetchWithin(START_UP_LIMIT_MS, getCurrentApiUrl().replace('/graphql', '') + path, {}, readJson);
