/*
 * Runs the sending and resending of messages in response to actions, and repairs what an ended
 * process left undone. A follow-up action is stored under the message's client key before the send
 * and dispatched once the message is known to be sent, whether by the response or by a later
 * fetch. Each send ends by requesting a fetch, whose success in turn checks the stored follow-ups.
 */
import type { UnknownAction } from 'redux';
import { all, call, put, takeEvery } from 'redux-saga/effects';
import type { TimelineElement } from '../database/models/TimelineElement';
import { storedEntries } from '../database/storedEntries';
import { randomUuid } from '../host/digest';
import { AppActions } from '../state/AppActions';
import { logError } from '../utils/logError';
import { finishAttaching } from './compose/attachMedia';
import { removeUnusedDraftFiles } from './compose/draftFiles';
import { isFilled } from './compose/drafts';
import { holdMessage } from './conversationScreensReducer';
import { isSending } from './sendQueue';
import { SmsActions } from './SmsActions';
import { resendMessage, sendMessage, storeHeldMessages } from './smsMutations';
import { TimelineActions } from './TimelineActions';
import { failInterruptedSends } from './TimelineElementsTable';
import { findElement, isOptimistic } from './timelineLookups';

/** The action to dispatch once a message is sent, by its client key. A retry may follow after a restart. */
const followUps = storedEntries<UnknownAction>('message-follow-ups');

/**
 * A storage failure is only logged, so it can't keep the message from being sent.
 */
const keepFollowUp = (kid: string, action: UnknownAction): Promise<void> =>
  followUps.set(kid, action).catch((error) => logError('Unable to keep the follow-up of a message', error));

/** The response and a fetch may both report that the message was sent. */
function* finishSend(kid: string) {
  // The action is taken from what the removal returns, so the report that comes second finds none
  // and dispatches nothing.
  const action: UnknownAction | undefined = yield call(followUps.remove, kid);
  if (action) yield put(action);
}

function* sendMessageSaga({ message, draftKey, onceSent }: ReturnType<typeof SmsActions.send>) {
  const kid = randomUuid();
  // The message is held in state until it has a row. If the process ends before that,
  // `storeHeldMessages` makes the row from this copy.
  if (isFilled(message)) yield put(holdMessage(kid, message));
  if (onceSent) yield call(keepFollowUp, kid, onceSent);
  try {
    const isSent: boolean = yield call(sendMessage, message, kid, draftKey);
    // After a failed send the follow-up stays stored, so that a successful retry or a later fetch
    // can still dispatch it.
    if (isSent) yield call(finishSend, kid);
  } catch (error) {
    const { statusCode } = error as { statusCode?: number };
    // An ordinary failed send resolves with false; the rate limit rejects and brings its status
    // code here.
    if (statusCode) yield put({ type: TimelineActions.SEND_MESSAGE_FAILURE, statusCode });
    else yield call(logError, 'sendMessageSaga', error);
  }
  yield put(TimelineActions.fetchElements(message.phoneNumber));
}

function* resendMessageSaga({ message }: ReturnType<typeof SmsActions.resend>) {
  try {
    const isSent: boolean = yield call(resendMessage, message);
    if (isSent) yield call(finishSend, message.kid);
  } catch (error) {
    yield call(logError, 'resendMessageSaga', error);
  }
  yield put(TimelineActions.fetchElements(message.timelineId));
}

/** A send whose response was lost counts as failed until a fetch brings the service's copy. */
function* arrivedSendsSaga() {
  try {
    for (const kid of Object.keys(yield call(followUps.read))) {
      const row: TimelineElement | null = yield call(findElement, kid);
      // A message that is still optimistic, or has no row, keeps its follow-up for a later fetch.
      if (row && !isOptimistic(row)) yield call(finishSend, kid);
    }
  } catch (error) {
    // Caught here because an error that escapes a `takeEvery` worker would end the root saga and
    // all its watchers.
    yield call(logError, 'arrivedSendsSaga', error);
  }
}

function* interruptedSendsSaga() {
  try {
    // Held messages need their rows first, so that the next step can count them as interrupted.
    // `isSending` lets it tell those still in the queue apart.
    yield call(storeHeldMessages);
    yield call(failInterruptedSends, isSending);
  } catch (error) {
    yield call(logError, 'interruptedSendsSaga', error);
  }
}

function* draftFilesSaga() {
  try {
    yield call(removeUnusedDraftFiles);
    yield call(finishAttaching);
  } catch (error) {
    yield call(logError, 'draftFilesSaga', error);
  }
}

export function* smsSaga() {
  // `takeEvery` starts a worker for each action without waiting for earlier ones; the order of
  // messages is kept by `sendInTurn`.
  yield all([
    takeEvery(SmsActions.SEND_MESSAGE, sendMessageSaga),
    takeEvery(SmsActions.RESEND_MESSAGE, resendMessageSaga),
    takeEvery(TimelineActions.FETCH_ELEMENTS_SUCCESS, arrivedSendsSaga),
    takeEvery([AppActions.LOADED, TimelineActions.ENTER_TIMELINE], interruptedSendsSaga),
    takeEvery(AppActions.LOADED, draftFilesSaga),
  ]);
}
