import type { Action } from 'redux';
import { AccountDetailsActions } from '../session/AccountDetailsActions';
import { dispatch, getState } from '../state/access';

const TICK_MS = 10_000;
const DEFAULT_FREQUENCY_MS = 300_000;
const ACCOUNT_DETAILS_FREQUENCY_MS = 10_000;
const ACCOUNT_DETAILS_AGE_MS = 1440 * 60_000;

type Test = (this: SyncJob) => boolean;
type JobOptions = { action: Action; frequency?: number | null; canSync?: Test | null };

function isStale(this: SyncJob): boolean {
  return this.lastExec === 0 || Date.now() - this.lastExec > this.frequency;
}

export class SyncJob {
  readonly action: Action;
  readonly frequency: number;
  readonly canSync: Test;
  /** 0 until the first run. */
  lastExec = 0;

  constructor({ action, frequency, canSync }: JobOptions) {
    this.action = action;
    this.frequency = frequency || DEFAULT_FREQUENCY_MS;
    this.canSync = canSync ?? isStale;
  }

  execute(): void {
    dispatch(this.action);
    this.lastExec = Date.now();
  }
}

/** The job that ran longest ago; the first of equals. */
export const mostStaleAction = (jobs: SyncJob[]): SyncJob | undefined =>
  jobs.reduce<SyncJob | undefined>(
    (oldest, job) => (oldest && oldest.lastExec <= job.lastExec ? oldest : job),
    undefined,
  );

/**
 * The sync loop of a signed-in user: each tick dispatches the due job that ran longest ago. The job's flow decides
 * whether to send a request.
 */
export class DataSync {
  readonly actions = new Map<string, SyncJob>();
  hasStarted = false;
  private _syncInterval?: ReturnType<typeof setInterval>;

  /** A type that is registered again gets a new job in its old place. */
  register(
    action: Action,
    executeNow = false,
    frequency: number | null = null,
    canSync: Test | null = null,
  ): void {
    const job = new SyncJob({ action, frequency, canSync });
    if (action.type) this.actions.set(action.type, job);
    if (executeNow) job.execute();
  }

  start(): void {
    this.stop();
    this.startSync();
    this.hasStarted = true;
  }

  stop(): void {
    clearInterval(this._syncInterval);
    this.hasStarted = false;
  }

  startSync(): void {
    this.register(AccountDetailsActions.load(), true, ACCOUNT_DETAILS_FREQUENCY_MS, this.loadAccountDetails);
    this._syncInterval = setInterval(() => {
      mostStaleAction([...this.actions.values()].filter((job) => job.canSync()))?.execute();
    }, TICK_MS);
  }

  /** Manually set flags don't expire, but missing ones are fetched. */
  loadAccountDetails(): boolean {
    const { details, featureFlags, featureFlagsOverridden, updatedTime } = getState().accountDetails;
    const isOld = !updatedTime || Date.now() - ACCOUNT_DETAILS_AGE_MS > new Date(updatedTime).getTime();
    return !details || !featureFlags || (isOld && !featureFlagsOverridden);
  }
}
