import { all, call, put, select, takeEvery } from 'redux-saga/effects';
import { AnalyticsIdentity, IdentityType } from '../analytics/AnalyticsIdentity';
import { requestFlow } from '../api/requestFlow';
import { checkOwner, currentOwner, hasLeft } from '../api/requestOwner';
import { SnackbarUtil } from '../components/overlays/SnackbarUtil';
import { deleteAllTimelinesAndElements } from '../conversations/TimelinesTable';
import { translate } from '../i18n/translate';
import { getIsNetworkConnected } from '../session/sessionSelectors';
import type { RootState } from '../state/access';
import type { AutoReply, PhoneAccount } from '../state/sessionTypes';
import { logError } from '../utils/logError';
import { Mutex } from '../utils/Mutex';
import { OBLContacts } from './OBLContacts';
import { PhoneAccountActions, type UpdateAutoReply } from './PhoneAccountActions';
import { disableAutoReply, enableAutoReply, getPhoneAccount } from './phoneAccountGql';

/** Loads the line, then updates its address-book entry or, when the line is gone, removes its conversations. */
export function* phoneAccountSaga() {
  // Check the response, not the store, which keeps the earlier record after an empty one.
  const loaded: { phoneAccount?: PhoneAccount | null } = {};
  const isLoaded: boolean = yield call(requestFlow<PhoneAccount | null>, 'Error loading phone account', {
    request: async () => (loaded.phoneAccount = await getPhoneAccount()),
    success: PhoneAccountActions.loadSuccess,
    fail: { type: PhoneAccountActions.LOAD_ERROR, errors: ['error loading phone account'] },
  });
  if (!isLoaded) return;
  const { phoneAccount } = loaded;
  const isOnline: boolean | null = yield select(getIsNetworkConnected);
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

/** The changes of one auto-reply that are in flight, and the state that the service last accepted. */
type ReplyChanges = { requests: Mutex; count: number; acceptedActive: boolean };

const changesByReply = new Map<string, ReplyChanges>();

/**
 * Changes the stored auto-reply first, so that its switch moves at once. Requests go out one at a time, and if the
 * last one fails the switch returns to what the service has.
 */
export function* updateAutoReplySaga({ active, autoReplyType, body }: UpdateAutoReply) {
  const owner = currentOwner();
  const stored: AutoReply | undefined = yield select(
    ({ session }: RootState) => session.phoneAccount?.details?.autoReply?.[autoReplyType],
  );
  const text = body || stored?.body || translate(`autoReply.defaultBody.${autoReplyType}`);
  if (autoReplyType === 'fromCall')
    AnalyticsIdentity.identify(IdentityType.MISSED_CALL_AUTO_REPLY_ACTIVE, active);

  const key = `${owner.account?.legacyId} ${autoReplyType}`;
  const changes = changesByReply.get(key) ?? {
    requests: new Mutex(),
    count: 0,
    acceptedActive: stored?.active ?? false,
  };
  changesByReply.set(key, changes);
  changes.count += 1;
  try {
    yield put({ type: PhoneAccountActions.UPDATE_AUTO_REPLY_ACTIVE, autoReplyType, active, body });
    if (active) yield put({ type: PhoneAccountActions.UPDATE_AUTO_REPLY_BODY, autoReplyType, body: text });
    const isChanged: boolean = yield changes.requests.run(() => {
      checkOwner(owner);
      return active ? enableAutoReply(autoReplyType, text) : disableAutoReply(autoReplyType);
    });
    if (!isChanged) throw new Error('The service refused the change');
    changes.acceptedActive = active;
  } catch (error) {
    yield call(logError, `unable to update auto-reply (${autoReplyType}, active: ${active})`, error);
    if (hasLeft(owner)) return;
    if (changes.count === 1)
      yield put({
        type: PhoneAccountActions.UPDATE_AUTO_REPLY_ACTIVE,
        autoReplyType,
        active: changes.acceptedActive,
      });
    SnackbarUtil.showSnackbar(translate('autoReply.notifications.error'), undefined, undefined, 'long');
  } finally {
    changes.count -= 1;
    if (changes.count === 0) changesByReply.delete(key);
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
