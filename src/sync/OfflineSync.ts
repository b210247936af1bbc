/*
 * Follows the session's connection state in the store and drives the registered syncers by it. A
 * change to connected pushes at once and sets a timer for each syncer; a change back clears the
 * timers. Failed pushes are logged in `push`, so that one failure stops neither the other push nor
 * the next interval.
 */
import { getState, subscribe } from '../state/access';
import { logError } from '../utils/logError';
import { getLocalDataSyncer, type SyncerName } from './localDataSyncers';

type Timer = ReturnType<typeof setInterval>;

/**
 * An unknown state, null, counts as not connected.
 */
const isConnected = () => getState().session.isNetworkConnected ?? false;

/** A failed push leaves its records unsynced for the next one. */
async function push(name: SyncerName): Promise<void> {
  try {
    await getLocalDataSyncer(name)?.syncLocalData();
  } catch (error) {
    logError(`The push of local ${name} failed`, error);
  }
}

/**
 * Returns undefined if no syncer has that name. Such a kind gets no timer until the next
 * `startSync`, and `clearInterval` accepts the undefined handle.
 */
function repeatPush(name: SyncerName) {
  const syncer = getLocalDataSyncer(name);
  return syncer && setInterval(() => push(name), syncer.intervals.syncInterval);
}

/** Uploads what was written offline: at once when the network is back, then at intervals. */
export class OfflineSync {
  intervals: { contactsSyncInterval?: Timer; tasksSyncInterval?: Timer } = {};
  isNetworkConnected: boolean = false;
  isStarted = false;
  private unsubscribe: () => void = () => undefined;

  start(): void {
    if (this.isStarted) this.stop();
    this.isNetworkConnected = isConnected();
    this.unsubscribe = subscribe(this.handleConnectionChange);
    // A session that is connected already gives the handler no change to react to, so the first
    // push has to begin here.
    if (this.isNetworkConnected) this.startSync();
    this.isStarted = true;
  }

  stop(): void {
    if (this.isStarted) this.unsubscribe();
    this.stopSync();
    this.isNetworkConnected = false;
    this.isStarted = false;
  }

  startSync(): void {
    // The assignment below replaces the handles, so timers still running at that point could no
    // longer be cleared.
    this.stopSync();
    this.syncLocalData();
    this.intervals = { contactsSyncInterval: repeatPush('contacts'), tasksSyncInterval: repeatPush('tasks') };
  }

  /** Starts both pushes and waits for neither. */
  syncLocalData(): void {
    void push('contacts');
    void push('tasks');
  }

  stopSync(): void {
    clearInterval(this.intervals.contactsSyncInterval);
    clearInterval(this.intervals.tasksSyncInterval);
  }

  private handleConnectionChange = (): void => {
    const connected = isConnected();
    // A store listener also runs after actions that have nothing to do with the network. Without
    // this exit each of them would push again and restart the intervals, or clear them again.
    if (connected === this.isNetworkConnected) return;
    this.isNetworkConnected = connected;
    if (connected) this.startSync();
    else this.stopSync();
  };
}
