import { currentOwner, hasLeft, type Owner } from '../api/requestOwner';
import { toPastServiceTime, toServiceTime } from '../api/serviceClock';
import { selectRows } from '../database/selectRows';
import { SyncStatus } from '../database/syncStatus';
import { getState } from '../state/access';
import { fetchChangesSince, OVERLAP_MS } from './remoteContacts';

/** Uploads that begin within this time share a fetch, as those of a bulk edit do. */
const SHARED_FOR_MS = 2000;

interface Fetch {
  owner: Owner;
  startedAt: number;
  /** Whether all stored contacts are up to date after it, not only those that wait for their upload. */
  isComplete: boolean;
  done: Promise<void>;
}

let last: Fetch | undefined;

/**
 * By when the regular fetch had brought all stored contacts up to date. A time in the future is from a clock that was
 * wrong.
 */
function getRegularFetchTime(): number | undefined {
  const { lastUpdated, pagination } = getState().contacts.sync;
  const time = lastUpdated ?? (pagination?.isFirst ? pagination.startedAt : undefined) ?? '';
  return Date.parse(time) <= Date.now() ? toPastServiceTime(time) - OVERLAP_MS : undefined;
}

/** The oldest last change of the contacts that wait for their upload. The service may have newer ones. */
async function getOldestChange(): Promise<number> {
  // A contact without a time was created here, and not fetched since.
  const recently = new Date(toServiceTime(Date.now()) - OVERLAP_MS).toISOString();
  const [{ oldest }] = await selectRows<{ oldest: string | null }>(
    'Contacts',
    `select min(ifnull("lastUpdated", ?)) as "oldest" from "Contacts" where "offlineSyncStatus" is ?`,
    [recently, SyncStatus.UPDATED],
  );
  return Date.parse(oldest ?? recently) - 1;
}

const fetchSince = async (time: number | undefined): Promise<void> =>
  fetchChangesSince(new Date(time ?? (await getOldestChange())).toISOString());

/**
 * Brings the stored contacts up to date with the service, which returns no single contact. An upload sends the whole
 * contact, and would otherwise take back what others have changed since the last fetch.
 */
export function fetchLatestContacts(): Promise<void> {
  const previous = last && !hasLeft(last.owner) ? last : undefined;
  const startedAt = Date.now();
  if (previous && Math.abs(startedAt - previous.startedAt) < SHARED_FOR_MS) return previous.done;
  const upToDateAt = previous?.isComplete ? toServiceTime(previous.startedAt) : getRegularFetchTime();
  const fetch: Fetch = { owner: currentOwner(), startedAt, isComplete: false, done: fetchSince(upToDateAt) };
  last = fetch;
  fetch.done.then(
    () => (fetch.isComplete = upToDateAt !== undefined),
    () => {
      if (last === fetch) last = undefined;
    },
  );
  return fetch.done;
}
