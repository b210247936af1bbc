import type { UnknownAction } from 'redux';
import { call, put, race, take } from 'redux-saga/effects';
import { logError } from '../utils/logError';
import { currentOwner, hasLeft } from './requestOwner';

interface Request<Result> {
  pending?: UnknownAction;
  /** An async function, or a generator of saga effects. */
  request: () => Promise<Result> | Generator<unknown, Result, never>;
  success?: (result: Result) => UnknownAction | UnknownAction[];
  fail: UnknownAction;
}

function* run<Result>(name: string, { request, success, fail }: Request<Result>) {
  try {
    const result: Result = yield call(request);
    for (const action of [success?.(result) ?? []].flat()) yield put(action);
    return true;
  } catch (error) {
    yield call(logError, name, error);
    yield put(fail);
    return false;
  }
}

/**
 * Dispatches `pending`, runs the request, then dispatches its success or failure; returns whether it succeeded.
 * A sign-out or a change of account ends the flow without an outcome, so that a late response never reaches
 * the next session and never blocks its first request.
 */
export function* requestFlow<Result>(name: string, request: Request<Result>) {
  const owner = currentOwner();
  if (request.pending) yield put(request.pending);
  const [hasSucceeded]: [boolean?] = yield race([
    call(run<Result>, name, request),
    take(() => hasLeft(owner)),
  ]);
  return hasSucceeded === true;
}
