/*
 * Carries out the greeting actions: loading, choosing, renaming, deleting and uploading. Simple
 * requests report their progress to the reducer through pending, success and failure actions.
 * Changes go on to trigger further actions, usually a new list, so that the store follows the
 * service. The upload is the longest path: it sends the take, prefers the new greeting and lists
 * until that greeting shows up, and it stops early if the account has changed meanwhile.
 */
import { all, call, delay, put, select, take, takeEvery, takeLatest } from 'redux-saga/effects';
import { Analytics } from '../../../analytics/Analytics';
import { AnalyticsEvents } from '../../../analytics/AnalyticsEvents';
import { requestFlow } from '../../../api/requestFlow';
import { currentOwner, hasLeft } from '../../../api/requestOwner';
import { showAlert } from '../../../host/alert';
import { translate } from '../../../i18n/translate';
import { dispatch, type RootState } from '../../../state/access';
import type { PhoneAccount } from '../../../state/sessionTypes';
import { logError } from '../../../utils/logError';
import { saveLineSetting } from '../../lineChanges';
import { getPhoneAccount } from '../../phoneAccountSelectors';
import { showSaveFailure } from '../showSaveFailure';
import { releaseTake, uploadGreeting } from './greetingFiles';
import { DEFAULT_GREETING_ID } from './greetingList';
import {
  deleteVoicemailGreeting,
  getVoicemails,
  updatePreferredVoicemailGreeting,
  updateVoicemailGreetingName,
} from './greetingsGql';
import {
  VoicemailGreetingActions as Actions,
  type ChosenGreeting,
  type GreetingRename,
  type NewGreeting,
} from './VoicemailGreetingActions';
import type { VoicemailGreetingsState } from './voicemailGreetingsReducer';

type Typed<Fields> = Fields & { type: string };

/**
 * The keys also serve as the list of actions that the root saga watches. A failed choice is absent
 * because it reports itself through saveLineSetting.
 */
const FAILURE_TEXTS = {
  [Actions.UPDATE_VOICEMAIL_GREETING_NAME_FAIL]: 'greetingUpdate',
  [Actions.DELETE_VOICEMAIL_GREETING_FAIL]: 'greetingDelete',
} as const;

/** Runs a request between the pending and the outcome action of its type. */
const send = <Result>(
  type: string,
  error: string,
  request: () => Promise<Result>,
  fields?: (result: Result) => object,
) =>
  call(requestFlow<Result>, error, {
    pending: { type: `${type}_PENDING` },
    request,
    // The extra fields lie beside the type, where the reducer reads them.
    success: (result) => ({ type: `${type}_SUCCESS`, ...fields?.(result) }),
    fail: { type: `${type}_FAIL`, errors: [error] },
  });

function* listSaga() {
  yield send(
    Actions.LIST_VOICEMAIL_GREETINGS,
    'Error fetching voicemail greetings',
    getVoicemails,
    (voicemailGreetings) => ({ voicemailGreetings }),
  );
}

const chooseSaga = (action: Typed<ChosenGreeting>) =>
  saveLineSetting(action, {
    request: () => updatePreferredVoicemailGreeting(action.voicemailGreetingId),
    // Names the field of the line that this choice changes.
    outcome: () => ({ voicemailGreetingId: action.voicemailGreetingId }),
    error: 'Error updating preferred voicemail greeting',
    report: () => showSaveFailure('greetingUpdate'),
  });

/** Lists the greetings again, since a list that was requested before the change would bring the old name back. */
function* renameSaga({ type, voicemailGreetingId, voicemailGreetingName }: Typed<GreetingRename>) {
  yield send(
    type,
    'Error updating voicemail greeting name',
    () => updateVoicemailGreetingName(voicemailGreetingId, voicemailGreetingName),
    () => ({ voicemailGreetingId, voicemailGreetingName }),
  );
  // This runs after a failed rename too, since the result of the request is not examined.
  yield put(Actions.listVoicemailGreetings());
}

/** The line falls back to the standard greeting only once its preferred one is really gone. */
function* deleteSaga({ type, voicemailGreetingId }: Typed<ChosenGreeting>) {
  const isDeleted: boolean = yield send(type, 'Error deleting voicemail greeting', () =>
    deleteVoicemailGreeting(voicemailGreetingId),
  );
  if (!isDeleted) return;
  // Read after the deletion, so a choice made while the request was running is respected.
  const line: PhoneAccount | null = yield select(getPhoneAccount);
  if (line?.details?.voicemailGreetingId === voicemailGreetingId)
    yield put(Actions.updateVoicemailGreeting({ voicemailGreetingId: DEFAULT_GREETING_ID }));
  yield put(Actions.listVoicemailGreetings());
}

/** Offers the upload again after a failure, so that nobody has to record the greeting again. */
function offerUpload(greeting: NewGreeting): void {
  // Trying again sends the same greeting through the temporary row and the upload once more.
  // Cancelling releases the take, so a later cleanup may delete its file. The alert cannot be
  // dismissed otherwise, which would leave the take held with no decision.
  showAlert(
    translate('settingsBusinessLine.failures.greetingUpload'),
    greeting.name,
    [
      { text: translate('cancel'), style: 'cancel', onPress: () => releaseTake(greeting.fileUrl) },
      {
        text: translate('banners.tryAgain'),
        onPress: () => dispatch(Actions.addTemporaryVoicemailGreeting(greeting)),
      },
    ],
    { cancelable: false },
  );
}

/** Uploads a new greeting and makes it the preferred one. Its temporary row ends with the upload at the latest. */
function* uploadSaga(greeting: Typed<NewGreeting>) {
  const owner = currentOwner();
  try {
    const voicemailGreetingId: string = yield call(uploadGreeting, greeting);
    // The greeting belongs to the account that recorded it, so nothing more is done once that
    // account has left.
    if (hasLeft(owner)) return;
    Analytics.trackEvent(AnalyticsEvents.VOICEMAIL_GREETING_SAVED, { duration: greeting.duration });
    yield put(Actions.updateVoicemailGreeting({ voicemailGreetingId }));
    // The put above does not wait for the choice to be saved, but this call does wait, which keeps
    // the temporary row visible until the real one is listed or the retries run out.
    yield call(listUntilItHolds, voicemailGreetingId);
  } catch (error) {
    yield call(logError, 'Error uploading a voicemail greeting', error);
    if (!hasLeft(owner)) offerUpload(greeting);
  }
  // Another upload may have taken over the temporary row by now. Comparing the address clears the
  // row only if it still shows this take.
  const shownUrl: string | undefined = yield select(
    ({ voicemailGreetings }: RootState) => voicemailGreetings.tempVoicemailGreeting?.[0].file?.url,
  );
  if (shownUrl === greeting.fileUrl) yield put(Actions.clearTemporaryVoicemailGreeting());
}

/**
 * The first attempt is not a retry, so up to 11 lists are requested, each followed by a pause of
 * one second if the greeting is missing.
 */
const LIST_RETRIES = 10;
const LIST_RETRY_MS = 1000;

/** The service may need a moment before it lists an uploaded greeting. */
function* listUntilItHolds(greetingId: string) {
  const owner = currentOwner();
  for (let retries = 0; retries <= LIST_RETRIES && !hasLeft(owner); retries += 1) {
    yield put(Actions.listVoicemailGreetings());
    // A failed list ends the wait as well and costs one attempt. Once the owner has left, the next
    // action of whatever type ends it, so the saga does not hang on an answer that will not come.
    yield take(
      (action: { type: string }) =>
        hasLeft(owner) ||
        action.type === Actions.LIST_VOICEMAIL_GREETINGS_SUCCESS ||
        action.type === Actions.LIST_VOICEMAIL_GREETINGS_FAIL,
    );
    // The reducer handles an action before the sagas see it, so the store already holds the list
    // that has just arrived.
    const { data }: VoicemailGreetingsState = yield select(
      ({ voicemailGreetings }: RootState) => voicemailGreetings,
    );
    if (data.some(({ id }) => id === greetingId)) return;
    yield delay(LIST_RETRY_MS);
  }
}

/**
 * A new list request replaces the one in progress, as only the latest answer matters. The other
 * actions run side by side, so that a second change or upload does not cancel the first.
 */
export function* voicemailGreetingsSaga() {
  yield all([
    takeLatest(Actions.LIST_VOICEMAIL_GREETINGS, listSaga),
    takeEvery(Actions.UPDATE_VOICEMAIL_GREETING, chooseSaga),
    takeEvery(Actions.UPDATE_VOICEMAIL_GREETING_NAME, renameSaga),
    takeEvery(Actions.DELETE_VOICEMAIL_GREETING, deleteSaga),
    takeEvery(Actions.ADD_TEMPORARY_VOICEMAIL_GREETING, uploadSaga),
    takeEvery(Object.keys(FAILURE_TEXTS), ({ type }: { type: keyof typeof FAILURE_TEXTS }) =>
      showSaveFailure(FAILURE_TEXTS[type]),
    ),
  ]);
}
