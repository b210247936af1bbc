import { currentOwner, hasLeft, type Owner } from '../api/requestOwner';
import { toServiceTime } from '../api/serviceClock';
import { selectRows } from '../database/selectRows';
import { SyncStatus } from '../database/syncStatus';
import { getState } from '../state/access';
import type { ContactsCursor } from './contactsReducer';
import { getChangedContacts, goesOn, OVERLAP_MS } from './remoteContacts';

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

/** The oldest last change of the contacts that wait for their upload. The service may have newer ones. */
async function oldestChange(): Promise<number> {
  // A contact without a time was created here, and not fetched since.
  const recently = new Date(Date.now() - OVERLAP_MS).toISOString();
  const [{ oldest }] = await selectRows<{ oldest: string | null }>(
    'Contacts',
    `select min(ifnull("lastUpdated", ?)) as "oldest" from "Contacts" where "offlineSyncStatus" is ?`,
    [recently, SyncStatus.UPDATED],
  );
  return Date.parse(oldest ?? recently) - 1;
}

async function fetchSince(time: number | Promise<number>): Promise<void> {
  const updatedSince = new Date(await time).toISOString();
  let [place, next]: ContactsCursor[] = [{}, {}];
  do {
    place = next;
    next = await getChangedContacts(updatedSince, place);
  } while (goesOn(next, place));
}

/**
 * Brings the stored contacts up to date with the service, which returns no single contact. An upload sends the whole
 * contact, and would otherwise take back what others have changed since the last fetch.
 */
export function fetchLatestContacts(): Promise<void> {
  const previous = last && !hasLeft(last.owner) ? last : undefined;
  const startedAt = Date.now();
  if (previous && Math.abs(startedAt - previous.startedAt) < SHARED_FOR_MS) return previous.done;
  const { lastUpdated } = getState().contacts.sync;
  const fetchedAt = lastUpdated && Date.parse(lastUpdated) - OVERLAP_MS;
  const since = previous?.isComplete ? toServiceTime(previous.startedAt) : fetchedAt || oldestChange();
  const done = fetchSince(since);
  const fetch: Fetch = { owner: currentOwner(), startedAt, isComplete: false, done };
  last = fetch;
  done.then(
    () => (fetch.isComplete = typeof since === 'number'),
    () => {
      if (last === fetch) last = undefined;
    },
  );
  return done;
}
