import { all, call, put, select, takeEvery } from 'redux-saga/effects';
import { requestFlow } from '../../../api/requestFlow';
import { checkOwner, currentOwner, hasLeft } from '../../../api/requestOwner';
import { translate } from '../../../i18n/translate';
import { showLocalNotification } from '../../../notifications/showLocalNotification';
import type { PhoneAccount, PhoneLineDetails } from '../../../state/sessionTypes';
import { Mutex } from '../../../utils/Mutex';
import { PhoneAccountActions } from '../../PhoneAccountActions';
import { getPhoneAccount } from '../../phoneAccountSelectors';
import { showSaveFailure } from '../showSaveFailure';
import { isSnoozeRunning } from './snooze';
import { SnoozeActions } from './SnoozeActions';
import { updateBusinessHoursSettings, updateNightlySnoozeSettings, updateSnoozeSettings } from './snoozeGql';

interface Change {
  type: string;
  request: () => Promise<unknown>;
  /** The line's details once the service has accepted the change. */
  details: PhoneLineDetails;
  error: string;
  /** The error to show; absent for a change that the app made by itself. */
  failure?: 'snooze' | 'businessHours';
}

// One request at a time, so that the service ends up with the last choice.
const requests = new Mutex();
let changesInFlight = 0;

/** The store is updated optimistically, and shows the service's state after the last response. */
function* sendChange({ type, request, details, error, failure }: Change) {
  const owner = currentOwner();
  changesInFlight += 1;
  const isSaved: boolean = yield call(requestFlow<unknown>, error, {
    pending: { type: `${type}_PENDING` },
    request: () =>
      requests.run(async () => {
        checkOwner(owner);
        return request();
      }),
    success: (data) => [
      { type: SnoozeActions.SETTINGS_CONFIRMED, details },
      {
        type: `${type}_SUCCESS`,
        ...(type === SnoozeActions.UPDATE_SNOOZE_SETTINGS && { updatedSnoozeSettings: data }),
      },
    ],
    fail: { type: `${type}_FAIL`, errors: [error] },
  });
  changesInFlight -= 1;
  if (hasLeft(owner)) return false;
  if (changesInFlight === 0) yield call(settle);
  if (!isSaved && failure) {
    showSaveFailure(failure);
    // The change may have been saved and only its response lost.
    yield put(PhoneAccountActions.load());
  }
  return isSaved;
}

function* settle() {
  const line: PhoneAccount | null = yield select(getPhoneAccount);
  const details = { ...line?.details };
  // Restoring a snooze that has ended would have it removed again, endlessly while offline.
  if (!isSnoozeRunning({ utcEndTime: details.snoozeEndTime })) details.snoozeEndTime = null;
  yield put({ type: SnoozeActions.SETTINGS_SETTLED, details });
}

function* updateSnoozeSaga({
  type,
  utcEndTime,
  endTime,
}: ReturnType<typeof SnoozeActions.updateSnoozeSettings>) {
  const isSaved: boolean = yield call(sendChange, {
    type,
    request: () => updateSnoozeSettings(utcEndTime),
    details: { snoozeEndTime: utcEndTime },
    error: 'Error updating snooze settings',
    failure: 'snooze',
  });
  if (!isSaved) return;
  showLocalNotification({
    title: translate('snooze.notifications.localTitle'),
    body: `${translate('snooze.notifications.local')} ${endTime.trim()}.`,
    url: 'orva://snooze-settings',
  });
}

/** Only the user's action carries `snoozeSettings`; the one for a snooze that has ended is bare. */
const removeSnoozeSaga = (action: { type: string; snoozeSettings?: null }) =>
  sendChange({
    type: action.type,
    request: () => updateSnoozeSettings(''),
    details: { snoozeEndTime: null },
    error: 'Error removing snooze settings',
    failure: 'snoozeSettings' in action ? 'snooze' : undefined,
  });

const updateNightlySnoozeSaga = ({
  type,
  nightlySnooze,
}: ReturnType<typeof SnoozeActions.updateNightlySnoozeSettings>) =>
  sendChange({
    type,
    request: () => updateNightlySnoozeSettings(nightlySnooze),
    details: { nightlySnooze },
    error: 'Unable to update nightly snooze settings',
    failure: 'snooze',
  });

const updateBusinessHoursSaga = ({
  type,
  businessHours,
  businessHoursType,
}: ReturnType<typeof SnoozeActions.updateBusinessHoursSettings>) =>
  sendChange({
    type,
    request: () => updateBusinessHoursSettings(businessHours, businessHoursType),
    details: { confirmedHours: { businessHours, businessHoursType } },
    error: 'Unable to update business hours settings',
    failure: 'businessHours',
  });

export function* snoozeSettingsSaga() {
  yield all([
    takeEvery(SnoozeActions.UPDATE_SNOOZE_SETTINGS, updateSnoozeSaga),
    takeEvery(SnoozeActions.REMOVE_SNOOZE_SETTINGS, removeSnoozeSaga),
    takeEvery(SnoozeActions.UPDATE_NIGHTLY_SNOOZE_SETTINGS, updateNightlySnoozeSaga),
    takeEvery(SnoozeActions.UPDATE_BUSINESS_HOURS_SETTINGS, updateBusinessHoursSaga),
  ]);
}
