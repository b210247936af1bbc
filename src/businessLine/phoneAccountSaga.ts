import { all, call, put, select, takeEvery } from 'redux-saga/effects';
import { AnalyticsIdentity, IdentityType } from '../analytics/AnalyticsIdentity';
import { requestFlow } from '../api/requestFlow';
import { SnackbarUtil } from '../components/overlays/SnackbarUtil';
import { deleteAllTimelinesAndElements } from '../conversations/TimelinesTable';
import { translate } from '../i18n/translate';
import { getOpenAccountId } from '../session/sessionSelectors';
import type { RootState } from '../state/access';
import type { AutoReply, PhoneAccount } from '../state/sessionTypes';
import { logError } from '../utils/logError';
import { OBLContacts } from './OBLContacts';
import { PhoneAccountActions, type UpdateAutoReply } from './PhoneAccountActions';
import { disableAutoReply, enableAutoReply, getPhoneAccount } from './phoneAccountGql';

/** Loads the line, then updates its address-book entry or, when the line is gone, removes its conversations. */
export function* phoneAccountSaga() {
  // The response itself decides: after an empty one the store still holds the earlier record.
  const loaded: { phoneAccount?: PhoneAccount | null } = {};
  const isLoaded: boolean = yield call(requestFlow<PhoneAccount | null>, 'Error loading phone account', {
    request: async () => (loaded.phoneAccount = await getPhoneAccount()),
    success: PhoneAccountActions.loadSuccess,
    fail: { type: PhoneAccountActions.LOAD_ERROR, errors: ['error loading phone account'] },
  });
  if (!isLoaded) return;
  const { phoneAccount } = loaded;
  const isOnline: boolean | null = yield select(({ session }: RootState) => session.isNetworkConnected);
  if (phoneAccount?.phoneNumber) {
    yield put({ type: PhoneAccountActions.OBL_SET });
    try {
      yield call(OBLContacts.createOrUpdateOrvaPhoneLineContact, phoneAccount.incomingPhoneNumber);
    } catch (error) {
      yield call(logError, 'Error creating native orva phone line contact', error);
    }
  } else if (isOnline && (phoneAccount?.hasBeenDeleted || phoneAccount?.unregistered)) {
    try {
      yield call(deleteAllTimelinesAndElements);
      yield put({ type: PhoneAccountActions.OBL_NOT_SET });
    } catch (error) {
      yield call(logError, 'Error removing conversations', error);
    }
  }
}

/** Changes the stored auto-reply first, so that its switch moves at once, and reverts it if the request fails. */
export function* updateAutoReplySaga({ active, autoReplyType, body }: UpdateAutoReply) {
  const accountId: string | undefined = yield select(getOpenAccountId);
  const stored: AutoReply | undefined = yield select(
    ({ session }: RootState) => session.phoneAccount?.details?.autoReply?.[autoReplyType],
  );
  const text = body || stored?.body || translate(`autoReply.defaultBody.${autoReplyType}`);
  if (autoReplyType === 'fromCall')
    AnalyticsIdentity.identify(IdentityType.MISSED_CALL_AUTO_REPLY_ACTIVE, active);
  try {
    yield put({ type: PhoneAccountActions.UPDATE_AUTO_REPLY_ACTIVE, autoReplyType, active, body });
    if (active) yield put({ type: PhoneAccountActions.UPDATE_AUTO_REPLY_BODY, autoReplyType, body: text });
    const isChanged: boolean = yield active
      ? call(enableAutoReply, autoReplyType, text)
      : call(disableAutoReply, autoReplyType);
    if (!isChanged) throw new Error('The service refused the change');
  } catch (error) {
    yield call(logError, `unable to update auto-reply (${autoReplyType}, active: ${active})`, error);
    const openId: string | undefined = yield select(getOpenAccountId);
    if (openId !== accountId) return;
    yield put({
      type: PhoneAccountActions.UPDATE_AUTO_REPLY_ACTIVE,
      autoReplyType,
      active: stored?.active ?? false,
    });
    SnackbarUtil.showSnackbar(translate('autoReply.notifications.error'), undefined, undefined, 'long');
  }
}

export default function* watchPhoneAccount() {
  yield all([
    takeEvery(
      [PhoneAccountActions.LOAD, PhoneAccountActions.CREATE_CALL_FORWARDING_NUMBER_COMLPETE],
      phoneAccountSaga,
    ),
    takeEvery(PhoneAccountActions.UPDATE_AUTO_REPLY, updateAutoReplySaga),
  ]);
}
