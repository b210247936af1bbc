import type { UnknownAction } from 'redux';
import { call, put } from 'redux-saga/effects';
import { PendingChanges, saveChange } from '../api/PendingChanges';
import { getState } from '../state/access';
import type { PhoneAccount, PhoneLineDetails } from '../state/sessionTypes';
import { isSnoozeRunning } from './callSettings/snooze/snooze';
import { PhoneAccountActions } from './PhoneAccountActions';
import { getPhoneAccount } from './phoneAccountGql';

/** The requests for the line's settings. Loads of the line go through it too. */
export const lineRequests = new PendingChanges();

interface LineChange {
  /** The actions with which the store shows it. */
  changes: UnknownAction[];
  request: () => Promise<unknown>;
  /** For the log, and for the failure action. */
  error: string;
  /** Absent for a change that the app made by itself. */
  report?: () => void;
}

/**
 * The line's settings as the service has them now, for a change that sends more than the user changed: a colleague may
 * have changed the rest. The line is loaded again after such a change.
 */
export async function readCurrentDetails(): Promise<PhoneLineDetails> {
  const read: { line?: PhoneAccount | null } = {};
  await lineRequests.load(async () => (read.line = await getPhoneAccount()));
  if (!read.line?.details) throw new Error("Unable to read the line's settings");
  return read.line.details;
}

function showSavedDetails(): UnknownAction {
  const saved = getState().session.savedLineDetails;
  // Restoring a snooze that has ended would have it removed again, endlessly while offline.
  const hasEnded = saved && !isSnoozeRunning({ utcEndTime: saved.snoozeEndTime });
  return {
    type: PhoneAccountActions.CHANGES_SETTLED,
    details: hasEnded ? { ...saved, snoozeEndTime: null } : saved,
  };
}

/**
 * Saves a change of the line's settings that the store shows already. Returns whether it was saved; null after a
 * sign-out.
 */
export const saveLineChange = ({ changes, ...change }: LineChange) =>
  saveChange(lineRequests, {
    ...change,
    saved: { type: PhoneAccountActions.CHANGES_SAVED, changes },
    settled: showSavedDetails,
    reload: PhoneAccountActions.load(),
  });

type Setting = Omit<LineChange, 'changes'> & { outcome?: () => object };

/** The same for an action that shows its change by itself and has pending, success and failure actions. */
export function* saveLineSetting(action: UnknownAction, { outcome, ...change }: Setting) {
  yield put({ type: `${action.type}_PENDING` });
  const isSaved: boolean | null = yield call(saveLineChange, { ...change, changes: [action] });
  if (isSaved) yield put({ type: `${action.type}_SUCCESS`, ...outcome?.() });
  else if (isSaved === false) yield put({ type: `${action.type}_FAIL`, errors: [change.error] });
  return isSaved === true;
}
