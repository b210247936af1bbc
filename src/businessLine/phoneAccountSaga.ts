/*
 * Runs the line's background work in answer to dispatched actions: loading the line, retrying a
 * failed load after a reconnect, and switching auto-replies. A load asks the service first, and
 * its result decides whether the address-book entry is refreshed or the local conversations are
 * removed. An auto-reply switch goes the other way round: the store changes first, and the request
 * follows through saveLineChange. The sagas don't call each other but meet through actions and the
 * session state.
 */
import { all, call, put, select, takeEvery } from 'redux-saga/effects';
import { AnalyticsIdentity, IdentityType } from '../analytics/AnalyticsIdentity';
import type { CurrentResult } from '../api/PendingChanges';
import { requestFlow } from '../api/requestFlow';
import { SnackbarUtil } from '../components/overlays/SnackbarUtil';
import { deleteAllTimelinesAndElements } from '../conversations/TimelinesTable';
import { translate } from '../i18n/translate';
import { getIsNetworkConnected } from '../session/sessionSelectors';
import type { RootState } from '../state/access';
import { isReconnected } from '../state/SessionActions';
import type { AutoReply, PhoneAccount } from '../state/sessionTypes';
import { logError } from '../utils/logError';
import { lineRequests, readCurrentDetails, saveLineChange } from './lineChanges';
import { OBLContacts } from './OBLContacts';
import { PhoneAccountActions, type UpdateAutoReply } from './PhoneAccountActions';
import { disableAutoReply, enableAutoReply, getPhoneAccount } from './phoneAccountGql';

/** Loads the line, then updates its address-book entry or, when the line is gone, removes its conversations. */
export function* phoneAccountSaga() {
  // Check the response, not the store, which keeps the earlier record after an empty one.
  const loaded: { current?: CurrentResult<PhoneAccount | null> | null } = {};
  const isLoaded: boolean = yield call(requestFlow<typeof loaded.current>, 'Error loading phone account', {
    request: async () => (loaded.current = await lineRequests.load(getPhoneAccount)),
    // An empty `current` puts no success action, so the stored record stays as it is. A response
    // that holds no line is a different case: `current` is then an object whose result is null,
    // and loadSuccess still goes out.
    success: (current) => (current ? PhoneAccountActions.loadSuccess(current.result) : []),
    fail: { type: PhoneAccountActions.LOAD_ERROR, errors: ['error loading phone account'] },
  });
  // Stops after a failed request and also after one that ended without a current result. Past this
  // line the result itself can still be null, hence the optional chaining below.
  if (!isLoaded || !loaded.current) return;
  const phoneAccount = loaded.current.result;
  // Conversations are removed only when the device is known to be online and the record says
  // deleted or unregistered. A null account, or a null connection state, removes nothing.
  const isOnline: boolean | null = yield select(getIsNetworkConnected);
  if (phoneAccount?.phoneNumber) {
    yield put({ type: PhoneAccountActions.OBL_SET });
    try {
      yield call(OBLContacts.createOrUpdateOrvaPhoneLineContact, phoneAccount.incomingPhoneNumber);
    } catch (error) {
      // The entry is a side matter: OBL_SET has already gone out, so a failure here is only
      // logged.
      yield call(logError, 'Error creating native orva phone line contact', error);
    }
  } else if (isOnline && (phoneAccount?.hasBeenDeleted || phoneAccount?.unregistered)) {
    try {
      yield call(deleteAllTimelinesAndElements);
      // Comes after the deletion on purpose: if that throws, this action is left out.
      yield put({ type: PhoneAccountActions.OBL_NOT_SET });
    } catch (error) {
      yield call(logError, 'Error removing conversations', error);
    }
  }
}

function* reloadAfterFailure() {
  const { isLoggedIn, phoneAccountError }: RootState['session'] = yield select(
    ({ session }: RootState) => session,
  );
  // Without a stored error a reconnect loads nothing.
  if (isLoggedIn && phoneAccountError) yield put(PhoneAccountActions.load());
}

/** Changes the stored auto-reply first, so that its switch moves at once. */
export function* updateAutoReplySaga({ active, autoReplyType, body: typed }: UpdateAutoReply) {
  // Read before the puts below, so this is the text from before the change.
  const stored: AutoReply | undefined = yield select(
    ({ session }: RootState) => session.phoneAccount?.details?.autoReply?.[autoReplyType],
  );
  // An empty typed text counts as none. With typed '' and stored 'Back at 5', the body is 'Back at
  // 5'; with neither, it is the translated default.
  const body = typed || stored?.body || translate(`autoReply.defaultBody.${autoReplyType}`);
  // Switching the reply on sends its text too, which a colleague may have changed.
  const readText = async () =>
    (!typed && (await readCurrentDetails()).autoReply?.[autoReplyType]?.body) || body;
  if (autoReplyType === 'fromCall')
    AnalyticsIdentity.identify(IdentityType.MISSED_CALL_AUTO_REPLY_ACTIVE, active);

  const newText = { type: PhoneAccountActions.UPDATE_AUTO_REPLY_BODY, autoReplyType, body };
  // Switching off leaves the text alone; switching on also stores the body.
  const changes = [
    { type: PhoneAccountActions.UPDATE_AUTO_REPLY_ACTIVE, autoReplyType, active, body: typed },
    ...(active ? [newText] : []),
  ];
  for (const change of changes) yield put(change);
  const keepTyped = (text?: string) =>
    put({ type: PhoneAccountActions.AUTO_REPLY_TYPED, autoReplyType, body: text });
  if (typed) {
    yield keepTyped(typed);
    // After a failure only the switch moves back. The next load shows the text that callers get.
    yield put({ type: PhoneAccountActions.CHANGES_SAVED, changes: [newText] });
  }
  const isSaved: boolean | null = yield call(saveLineChange, {
    changes,
    request: async () => {
      // Typed text is sent without a read. Otherwise the current details are read first, and if
      // that read rejects, enableAutoReply isn't called.
      const isChanged = await (active
        ? enableAutoReply(autoReplyType, await readText())
        : disableAutoReply(autoReplyType));
      // A refusal resolves with false, so it has to be thrown to count as a failure like a
      // rejected request.
      if (!isChanged) throw new Error('The service refused the change');
    },
    error: `unable to update auto-reply (${autoReplyType}, active: ${active})`,
    report: () =>
      SnackbarUtil.showSnackbar(translate('autoReply.notifications.error'), undefined, undefined, 'long'),
  });
  // Success clears the kept text and failure keeps it for another try. On null neither is done, so
  // the text kept above stays untouched.
  if (typed && isSaved !== null) yield keepTyped(isSaved ? undefined : typed);
}

export default function* watchPhoneAccount() {
  yield all([
    takeEvery(
      [PhoneAccountActions.LOAD, PhoneAccountActions.CREATE_CALL_FORWARDING_NUMBER_COMLPETE],
      phoneAccountSaga,
    ),
    takeEvery(isReconnected, reloadAfterFailure),
    takeEvery(PhoneAccountActions.UPDATE_AUTO_REPLY, updateAutoReplySaga),
  ]);
}
