import type { UnknownAction } from 'redux';
import { call, put } from 'redux-saga/effects';
import { logError } from '../utils/logError';
import { Mutex } from '../utils/Mutex';
import { checkOwner, currentOwner, hasLeft, type Owner } from './requestOwner';

interface Requests {
  owner: Owner;
  queue: Mutex;
  /** Changes without a response yet. */
  pending: number;
  completed: number;
  /** Loads that are running. */
  loads: number;
  isReloadDue: boolean;
}

/** Wrapped, because a result may itself be null. */
export type CurrentResult<T> = { result: T };

interface Outcome {
  /** Why the change was not saved, if it wasn't. */
  error: unknown;
  /** No other change is waiting for a response. */
  isLast: boolean;
  /** A load was dropped meanwhile and has to be repeated. */
  isReloadDue: boolean;
}

/**
 * The requests for one record of settings whose changes are shown at once and saved later. Changes are sent one at a
 * time, so that the service ends up with the last choice. A load that began before a change was saved may lack it, so
 * its result must not be shown.
 */
export class PendingChanges {
  private latest?: Requests;

  /** Another session starts afresh: it must not wait for requests of the former one. */
  private get requests(): Requests {
    if (!this.latest || hasLeft(this.latest.owner))
      this.latest = {
        owner: currentOwner(),
        queue: new Mutex(),
        pending: 0,
        completed: 0,
        loads: 0,
        isReloadDue: false,
      };
    return this.latest;
  }

  /** Resolves with null if the result is out of date. The last response to a change then reports `isReloadDue`. */
  async load<T>(request: () => Promise<T>): Promise<CurrentResult<T> | null> {
    const { requests } = this;
    const { completed } = requests;
    requests.loads += 1;
    requests.isReloadDue ||= requests.pending > 0;
    try {
      const result = await request();
      return requests.pending === 0 && requests.completed === completed ? { result } : null;
    } finally {
      requests.loads -= 1;
    }
  }

  async save(request: () => Promise<unknown>): Promise<Outcome> {
    const { requests } = this;
    requests.pending += 1;
    requests.isReloadDue ||= requests.loads > 0;
    let error: unknown = null;
    await requests.queue
      .run(async () => {
        checkOwner(requests.owner);
        await request();
      })
      .catch((reason) => (error = reason));
    requests.pending -= 1;
    requests.completed += 1;
    const isLast = requests.pending === 0;
    const isReloadDue = isLast && requests.isReloadDue;
    if (isLast) requests.isReloadDue = false;
    return { error, isLast, isReloadDue };
  }
}

interface Change {
  /** For the log. */
  error: string;
  request: () => Promise<unknown>;
  /** Adds the change to what the service has. */
  saved: UnknownAction;
  /** Shows what the service has, once no change is waiting for a response. */
  settled: () => UnknownAction;
  reload: UnknownAction;
  /** A change that the app made by itself is not reported, and not looked up after a failure. */
  report?: () => void;
}

/** Sends a change that the store shows already. Returns whether it was saved; null after a sign-out. */
export function* saveChange(changes: PendingChanges, change: Change) {
  const owner = currentOwner();
  const { error, isLast, isReloadDue }: Outcome = yield call([changes, changes.save], change.request);
  if (hasLeft(owner)) return null;
  if (error) yield call(logError, change.error, error);
  if (!error) yield put(change.saved);
  if (isLast) yield put(change.settled());
  if (error) change.report?.();
  // A change whose response was lost may have been saved.
  if (isReloadDue || (error && change.report)) yield put(change.reload);
  return !error;
}
