import { call, delay, put, race, select, take } from 'redux-saga/effects';
import { cancelAllNotifications } from '../host/notifications';
import { deletePushToken } from '../host/push';
import { DeviceActions } from '../notifications/DeviceActions';
import { registerDevice, removeDevice } from '../notifications/notificationApi';
import { getState, type RootState } from '../state/access';
import { isReconnected } from '../state/SessionActions';
import { logError } from '../utils/logError';
import { getSession } from './sessionSelectors';
import type { SessionState } from './sessionState';

/** How long a sign-out waits for the service to forget the device. */
const REMOVAL_LIMIT_MS = 3000;

/** Ends the pushes to this device. If the service can't be asked, the next registration makes up for it. */
export function* removeDeviceSaga(canAskService: boolean) {
  const { fcmToken }: SessionState = yield select(getSession);
  if (!fcmToken) return;
  const [isRemoved]: [boolean?] = canAskService
    ? yield race([call(removeDevice, { fcm_token: fcmToken }), delay(REMOVAL_LIMIT_MS)])
    : [];
  if (!isRemoved) yield put({ type: DeviceActions.REMOVAL_DUE, fcmToken });
}

/**
 * The system would go on showing customers' texts while nobody is signed in. Without its token the device gets no
 * pushes, whatever the service knows.
 */
export function* deletePushTokenSaga() {
  for (;;) {
    const { app, session }: RootState = yield select();
    if (session.isLoggedIn || !app.formerPushToken) return;
    try {
      yield call(deletePushToken);
      return;
    } catch (error) {
      yield call(logError, 'Unable to delete the push token', error);
    }
    yield take(isReconnected);
  }
}

function* removeFormerDevice(registered: string) {
  const { formerPushToken }: RootState['app'] = yield select(({ app }: RootState) => app);
  if (!formerPushToken) return;
  const isRemoved: boolean =
    formerPushToken === registered || (yield call(removeDevice, { fcm_token: formerPushToken }));
  if (isRemoved) yield put({ type: DeviceActions.REMOVED });
}

/** The system may have shown pushes of the former account until this account's registration replaced it. */
async function removeFormerPushes(): Promise<void> {
  if (!getState().app.mayGetFormerPushes) return;
  await cancelAllNotifications().catch((error) => logError('Unable to remove the notifications', error));
}

/** A registration that fails is repeated whenever the connection comes back. */
export function* registerDeviceSaga() {
  for (;;) {
    const { fcmToken, isLoggedIn }: SessionState = yield select(getSession);
    if (!fcmToken || !isLoggedIn) return;
    const isRegistered: boolean = yield call(registerDevice, { fcm_token: fcmToken });
    if (isRegistered) yield call(removeFormerPushes);
    yield put({ type: isRegistered ? DeviceActions.REGISTER_SUCCESS : DeviceActions.REGISTER_FAIL });
    if (isRegistered) return yield* removeFormerDevice(fcmToken);
    yield take(isReconnected);
  }
}
