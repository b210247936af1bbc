import { all, call, put, takeEvery } from 'redux-saga/effects';
import { translate } from '../../../i18n/translate';
import { showLocalNotification } from '../../../notifications/showLocalNotification';
import { getState } from '../../../state/access';
import { readCurrentDetails, saveLineSetting } from '../../lineChanges';
import { PhoneAccountActions } from '../../PhoneAccountActions';
import { getPhoneAccount } from '../../phoneAccountGql';
import { findDay, scheduleOf, segmentToMyTimeZone, withDay } from '../hours/businessHours';
import { showSaveFailure } from '../showSaveFailure';
import { isSnoozeRunning } from './snooze';
import { SnoozeActions } from './SnoozeActions';
import { updateBusinessHoursSettings, updateNightlySnoozeSettings, updateSnoozeSettings } from './snoozeGql';

const reportSnooze = () => showSaveFailure('snooze');

function* updateSnoozeSaga(action: ReturnType<typeof SnoozeActions.updateSnoozeSettings>) {
  let updatedSnoozeSettings: unknown;
  const isSaved: boolean = yield call(saveLineSetting, action, {
    request: async () => (updatedSnoozeSettings = await updateSnoozeSettings(action.utcEndTime)),
    outcome: () => ({ updatedSnoozeSettings }),
    error: 'Error updating snooze settings',
    report: reportSnooze,
  });
  if (!isSaved) return;
  showLocalNotification({
    title: translate('snooze.notifications.localTitle'),
    body: `${translate('snooze.notifications.local')} ${action.endTime.trim()}.`,
    url: 'orva://snooze-settings',
  });
}

/** Only the user's action carries `snoozeSettings`; the one for a snooze that has ended is bare. */
function* removeSnoozeSaga(action: { type: string; snoozeSettings?: null }) {
  const isChosen = 'snoozeSettings' in action;
  // A colleague may have started another snooze since this one was loaded. A line without a snooze is cleared, too.
  const mayBeReplaced = !isChosen && Boolean(getState().session.savedLineDetails?.snoozeEndTime);
  let isOtherRunning = false;
  yield call(saveLineSetting, action, {
    request: async () => {
      const line = mayBeReplaced ? await getPhoneAccount() : null;
      isOtherRunning = isSnoozeRunning({ utcEndTime: line?.details?.snoozeEndTime });
      if (!isOtherRunning) await updateSnoozeSettings('');
    },
    error: 'Error removing snooze settings',
    report: isChosen ? reportSnooze : undefined,
  });
  if (isOtherRunning) yield put(PhoneAccountActions.load());
}

const updateNightlySnoozeSaga = (action: ReturnType<typeof SnoozeActions.updateNightlySnoozeSettings>) =>
  saveLineSetting(action, {
    request: () => updateNightlySnoozeSettings(action.nightlySnooze),
    error: 'Unable to update nightly snooze settings',
    report: reportSnooze,
  });

type HoursChange = ReturnType<typeof SnoozeActions.updateBusinessHoursSettings>;

/** The whole schedule is sent, so a change of one day is laid over the line's current days. */
async function layOverCurrentHours({ businessHours, businessHoursType, changedDay }: HoursChange) {
  if (changedDay === undefined) return businessHours;
  const current = scheduleOf(await readCurrentDetails());
  if (current.type !== businessHoursType) return businessHours;
  const changed = findDay(scheduleOf({ businessHours }).segments, changedDay);
  const merged = withDay(current.segments, changedDay, changed ?? null);
  // An empty schedule is never sent.
  return merged.length > 0 ? merged.map((segment) => segmentToMyTimeZone(segment, true)) : businessHours;
}

const updateBusinessHoursSaga = (action: HoursChange) =>
  saveLineSetting(action, {
    request: async () =>
      updateBusinessHoursSettings(await layOverCurrentHours(action), action.businessHoursType),
    error: 'Unable to update business hours settings',
    report: () => showSaveFailure('businessHours'),
  });

export function* snoozeSettingsSaga() {
  yield all([
    takeEvery(SnoozeActions.UPDATE_SNOOZE_SETTINGS, updateSnoozeSaga),
    takeEvery(SnoozeActions.REMOVE_SNOOZE_SETTINGS, removeSnoozeSaga),
    takeEvery(SnoozeActions.UPDATE_NIGHTLY_SNOOZE_SETTINGS, updateNightlySnoozeSaga),
    takeEvery(SnoozeActions.UPDATE_BUSINESS_HOURS_SETTINGS, updateBusinessHoursSaga),
  ]);
}
