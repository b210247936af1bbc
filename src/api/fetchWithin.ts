import { fetchFromService } from './serviceClock';

/** Options for a JSON request whose response must not be cached. */
export const UNCACHED_JSON: RequestInit = {
  cache: 'no-store',
  headers: {
    'Content-Type': 'application/json',
    'Cache-Control': 'no-cache, no-store, must-revalidate',
    Pragma: 'no-cache',
    Expires: '0',
  },
};

/** A request to the service with a timeout that also covers reading the body. */
export async function fetchWithin<T>(
  limitMs: number,
  url: string,
  init: RequestInit,
  read: (response: Response) => Promise<T>,
): Promise<T> {
  const abort = new AbortController();
  const timer = setTimeout(() => abort.abort(), limitMs);
  try {
    return await read(await fetchFromService(url, { ...init, signal: abort.signal }));
  } finally {
    clearTimeout(timer);
  }
}

/** The parser's own message may quote the body, which can hold tokens. */
export async function readJson(response: Response): Promise<unknown> {
  const text = await response.text();
  try {
    return JSON.parse(text);
  } catch {
    throw new Error(`The response with status ${response.status} is not JSON`);
  }
}

/** The `data` field of a REST response. */
export async function readData<T>(response: Response): Promise<T | undefined> {
  const body = (await readJson(response)) as { data?: T | null } | null;
  return body?.data ?? undefined;
}
