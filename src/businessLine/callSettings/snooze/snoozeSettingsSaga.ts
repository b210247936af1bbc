/*
 * Saves changes of the snooze, nightly snooze and business hours, and keeps those hours right when
 * the clocks change. Each action is wrapped in a request that the shared line-saving helpers run,
 * together with its error text and, where the user should hear of it, a failure report. Requests
 * that could overwrite somebody else's change read the line again first. Every successful load of
 * the account also starts the clock check, whose own save ends in another load.
 */
import { all, call, put, takeEvery } from 'redux-saga/effects';
import { isSince } from '../../../api/serviceClock';
import { translate } from '../../../i18n/translate';
import { showLocalNotification } from '../../../notifications/showLocalNotification';
import { getState } from '../../../state/access';
import type { BusinessHoursSegment, PhoneAccount } from '../../../state/sessionTypes';
import { readCurrentDetails, saveLineChange, saveLineSetting } from '../../lineChanges';
import { PhoneAccountActions } from '../../PhoneAccountActions';
import { getPhoneAccount } from '../../phoneAccountGql';
import { findDay, scheduleOf, segmentToMyTimeZone, withDay } from '../hours/businessHours';
import { adaptToClock, sendBusinessHours } from '../hours/sentHours';
import { showSaveFailure } from '../showSaveFailure';
import { isSnoozeRunning } from './snooze';
import { SnoozeActions } from './SnoozeActions';
import { updateNightlySnoozeSettings, updateSnoozeSettings } from './snoozeGql';

const reportSnooze = () => showSaveFailure('snooze');

function* updateSnoozeSaga(action: ReturnType<typeof SnoozeActions.updateSnoozeSettings>) {
  // Filled by the request and read later by `outcome`, which is a function for that reason: an
  // object built here would hold undefined.
  let updatedSnoozeSettings: unknown;
  const isSaved: boolean = yield call(saveLineSetting, action, {
    request: async () => (updatedSnoozeSettings = await updateSnoozeSettings(action.utcEndTime)),
    outcome: () => ({ updatedSnoozeSettings }),
    error: 'Error updating snooze settings',
    report: reportSnooze,
  });
  if (!isSaved) return;
  // The text adds its own space and full stop, so the end time is trimmed first.
  showLocalNotification({
    title: translate('snooze.notifications.localTitle'),
    body: `${translate('snooze.notifications.local')} ${action.endTime.trim()}.`,
    url: 'orva://snooze-settings',
  });
}

/** Only the user's action carries `snoozeSettings`; the one for a snooze that has ended is bare. */
function* removeSnoozeSaga(action: { type: string; snoozeSettings?: null }) {
  // Tests whether the key is present, not its value, because the user's action carries null there.
  const isChosen = 'snoozeSettings' in action;
  // If no saved end is known, an expired snooze asks the service for nothing: `end` is null and so
  // is the result of the request.
  const isKnown = Boolean(getState().session.savedLineDetails?.snoozeEndTime);
  // Stays false when the user ends the snooze, since that request returns before the check. Only
  // the clearing of an expired one can lead to a reload.
  let isOtherRunning = false;
  yield call(saveLineSetting, action, {
    request: async () => {
      if (isChosen) return updateSnoozeSettings('');
      // A colleague may have started another snooze since the line was loaded.
      const end = isKnown ? (await getPhoneAccount())?.details?.snoozeEndTime : null;
      isOtherRunning = isSnoozeRunning({ utcEndTime: end });
      // The phone's clock may be wrong, so the service's decides.
      return end && !isSince(end, Date.now()) ? updateSnoozeSettings('') : null;
    },
    error: 'Error removing snooze settings',
    report: isChosen ? reportSnooze : undefined,
  });
  if (isOtherRunning) yield put(PhoneAccountActions.load());
}

/**
 * A plain function is enough, as `takeEvery` also runs the iterator or promise that a function
 * returns.
 */
const updateNightlySnoozeSaga = (action: ReturnType<typeof SnoozeActions.updateNightlySnoozeSettings>) =>
  saveLineSetting(action, {
    request: () => updateNightlySnoozeSettings(action.nightlySnooze),
    error: 'Unable to update nightly snooze settings',
    report: reportSnooze,
  });

type HoursChange = ReturnType<typeof SnoozeActions.updateBusinessHoursSettings>;

/** The whole schedule is sent, so a change of one day is laid over the line's current days. */
async function layOverCurrentHours({ businessHours, businessHoursType, changedDay }: HoursChange) {
  // Compared with undefined because a day numbered 0 would be falsy too. Without a changed day the
  // action's hours go out as they are.
  if (changedDay === undefined) return businessHours;
  const details = await readCurrentDetails();
  // The line's hours are adapted to the clock before merging, so that the untouched days are not
  // sent with an outdated shift. A null from `adaptToClock` means they can be used unchanged.
  const current = scheduleOf({
    ...details,
    businessHours: (await adaptToClock(details)) ?? details.businessHours,
  });
  // Days are merged only within the same type of schedule; after a switch of type the action's
  // hours are sent whole.
  if (current.type !== businessHoursType) return businessHours;
  // A day missing from the action's hours is still a change, and reaches `withDay` as null.
  const changed = findDay(scheduleOf({ businessHours }).segments, changedDay);
  const merged = withDay(current.segments, changedDay, changed ?? null);
  // An empty schedule is never sent.
  return merged.length > 0 ? merged.map((segment) => segmentToMyTimeZone(segment, true)) : businessHours;
}

const updateBusinessHoursSaga = (action: HoursChange) =>
  saveLineSetting(action, {
    request: async () => sendBusinessHours(await layOverCurrentHours(action), action.businessHoursType),
    error: 'Unable to update business hours settings',
    report: () => showSaveFailure('businessHours'),
  });

/** The service keeps the hours in UTC, so a change to or from daylight-saving time moves them. */
function* keepLocalHours({ phoneAccount }: { type: string; phoneAccount?: PhoneAccount | null }) {
  // Decides only whether a save is needed; the hours to send are worked out again inside the
  // request.
  const hours: BusinessHoursSegment[] | null = yield call(adaptToClock, phoneAccount?.details);
  if (!hours) return;
  const isSaved: boolean | null = yield call(saveLineChange, {
    changes: [],
    request: async () => {
      // Somebody may have changed them since the line was loaded.
      const details = (await getPhoneAccount())?.details;
      const current = await adaptToClock(details);
      // Null here means that the newest hours need no move, so nothing is sent.
      if (current) await sendBusinessHours(current, details?.businessHoursType ?? 'off');
    },
    error: 'Unable to keep the business hours after a clock change',
  });
  // The load brings this saga round again through `LOAD_SUCCESS`. It comes to rest once
  // `adaptToClock` returns null, and a failed save does not reload.
  if (isSaved) yield put(PhoneAccountActions.load());
}

export function* snoozeSettingsSaga() {
  yield all([
    takeEvery(SnoozeActions.UPDATE_SNOOZE_SETTINGS, updateSnoozeSaga),
    takeEvery(SnoozeActions.REMOVE_SNOOZE_SETTINGS, removeSnoozeSaga),
    takeEvery(SnoozeActions.UPDATE_NIGHTLY_SNOOZE_SETTINGS, updateNightlySnoozeSaga),
    takeEvery(SnoozeActions.UPDATE_BUSINESS_HOURS_SETTINGS, updateBusinessHoursSaga),
    takeEvery(PhoneAccountActions.LOAD_SUCCESS, keepLocalHours),
  ]);
}
