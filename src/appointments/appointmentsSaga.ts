/*
 * Carries out the appointment actions: it calls the service, reports the outcome as reducer
 * actions and, for bookings and cancellations, tells the user. Most requests go through
 * `requestFlow`, which is given the pending, success and failure actions. Integrations come first,
 * and types are fetched when there are some. Appointments are written to the database on the way,
 * so the success action of their list carries no rows. `appointmentsSaga` ties the action types to
 * the workers.
 */
import dayjs from 'dayjs';
import { all, call, put, takeEvery, takeLatest } from 'redux-saga/effects';
import { Analytics } from '../analytics/Analytics';
import { AnalyticsEvents } from '../analytics/AnalyticsEvents';
import { eventName } from '../analytics/eventName';
import { requestFlow } from '../api/requestFlow';
import { currentOwner, hasLeft } from '../api/requestOwner';
import { SnackbarUtil } from '../components/overlays/SnackbarUtil';
import { ActivitySummaryActions } from '../contacts/activity/ActivitySummaryActions';
import { getDeviceTimezone } from '../device/appInfo';
import { FeatureFlags, isFeatureFlagEnabled } from '../flags/featureFlags';
import { formatMediumDateWithTime } from '../formatting/dates';
import { translate } from '../i18n/translate';
import { AccountDetailsActions } from '../session/AccountDetailsActions';
import { UserActions } from '../session/UserActions';
import { getState, type RootState } from '../state/access';
import { logError } from '../utils/logError';
import { AppointmentsActions } from './AppointmentsActions';
import {
  bookAppointment,
  deleteAppointment,
  getAvailableDays,
  getAvailableTimes,
  listRemoteAppointmentIntegrations,
  listRemoteAppointments,
  listRemoteAppointmentTypes,
} from './appointmentsApi';
import { getAppointmentTypeCount } from './appointmentsWriter';
import { mergeDays, mergeSlots } from './availability';

/**
 * Derives the action type from the return type of the creator, so a saga's parameter follows a
 * change in `AppointmentsActions`. A member that is not a function gives never.
 */
type ActionOf<Creator extends keyof typeof AppointmentsActions> =
  (typeof AppointmentsActions)[Creator] extends (...args: never[]) => infer Action ? Action : never;

const isManagerEnabled = () => isFeatureFlagEnabled(getState(), FeatureFlags.APPOINTMENTS_MANAGER);

/**
 * With stored users 7 and 9 the result is ['7', '9']. Before any are stored it is the one id of
 * the session or, failing that, of the account details. The list has at least one entry in either
 * case.
 */
function selectOwnerIds({ accountDetails, session, users }: RootState): string[] {
  if (users.users.length > 0) return users.users.map(({ casId }) => String(casId ?? ''));
  return [String(session.currentUser?.casId ?? accountDetails.details?.casId ?? '')];
}

/**
 * Puts its pending action inside `request`, because that action needs the stored type count first.
 * Types kept from an earlier run thus enable appointments before the service has answered.
 */
export function* listAppointmentIntegrationsSaga() {
  yield* requestFlow<number>('listAppointmentIntegrationsSaga', {
    *request() {
      const typeCount: number = yield call(getAppointmentTypeCount);
      const userIds = selectOwnerIds(getState());
      yield put({
        type: AppointmentsActions.LIST_INTEGRATIONS_PENDING,
        isAppointmentsEnabled: typeCount > 0,
      });
      return yield call(listRemoteAppointmentIntegrations, { useV2: isManagerEnabled(), userIds });
    },
    // A count above 0 marks the session as waiting before the types are requested; with 0 nothing
    // more is fetched and nobody waits.
    success: (count) => [
      { type: AppointmentsActions.LIST_INTEGRATIONS_SUCCESS, isAwaitingAppointmentTypes: count > 0 },
      ...(count > 0 ? [AppointmentsActions.fetchTypes()] : []),
    ],
    fail: {
      type: AppointmentsActions.LIST_INTEGRATIONS_FAILURE,
      errors: ['error fetching appointment integrations from Graph QL'],
    },
  });
}

export function* fetchAppointmentTypesSaga() {
  yield* requestFlow('fetchAppointmentTypesSaga', {
    pending: { type: AppointmentsActions.LIST_TYPES_PENDING },
    request: () => listRemoteAppointmentTypes(isManagerEnabled()),
    // The count from the service now decides, replacing the guess made from the stored types.
    success: (count) => ({
      type: AppointmentsActions.LIST_TYPES_REMOTE_SUCCESS,
      isAppointmentsEnabled: count > 0,
    }),
    fail: {
      type: AppointmentsActions.LIST_TYPES_FAILURE,
      errors: ['error fetching appointment types from GraphQL'],
    },
  });
}

export function* listAppointmentTypesSaga() {
  yield put(AppointmentsActions.fetchTypes());
}

/**
 * With `force` the list is fetched anew; without it a cached one may do.
 */
export function* fetchAppointmentsSaga({ force }: ActionOf<'fetch'>) {
  yield* requestFlow('fetchAppointmentsSaga', {
    pending: { type: AppointmentsActions.LIST_APPOINTMENTS_PENDING },
    request: () => listRemoteAppointments(force),
    success: () => ({ type: AppointmentsActions.LIST_APPOINTMENTS_SUCCESS }),
    fail: {
      type: AppointmentsActions.LIST_APPOINTMENTS_FAIL,
      errors: ['error fetching appointments from GraphQL'],
    },
  });
}

export function* listAppointmentsSaga({ force }: ActionOf<'list'>) {
  yield put(AppointmentsActions.fetch(force));
}

const showOutcome = (
  key: `appointments.${'bookedBefore' | 'bookingFailed' | 'cancelFailed'}`,
  values?: { time: string },
) => SnackbarUtil.showSnackbar(translate(key, values), undefined, undefined, 'long');

/**
 * Does not use `requestFlow`, so no loading flag changes while the cancellation runs. The owner is
 * taken before the request and checked after it, so that a user who has left meanwhile gets no
 * callback, action or message.
 */
export function* deleteAppointmentSaga({ appointment, onCanceled }: ActionOf<'delete'>) {
  const owner = currentOwner();
  const { appointmentId, calendarId, contactId } = appointment;
  try {
    yield call(deleteAppointment, { appointmentId, calendarId });
    if (hasLeft(owner)) return;
    onCanceled?.();
    // Without a contact there is nothing whose appointments need an update.
    if (contactId) yield put(AppointmentsActions.updateSuccess(contactId));
  } catch (error) {
    // The error is logged even when the user has left; the message is held back.
    yield call(logError, 'deleteAppointmentSaga', error);
    if (!hasLeft(owner)) showOutcome('appointments.cancelFailed');
  }
}

/**
 * Ends in one of three ways: the booking failed, an earlier booking was found at another time, or
 * the requested time is booked. `onBooked` runs in the last case only.
 */
export function* bookAppointmentSaga(action: ActionOf<'bookAppointment'>) {
  const { appointment, bookingLink, calendarId, onBooked } = action;
  const owner = currentOwner();
  // Kept outside the flow because `requestFlow` returns only whether the request succeeded, and
  // the start is needed afterwards.
  let bookedStart: string | null = null;
  const isBooked = yield* requestFlow('bookAppointmentSaga', {
    pending: { type: AppointmentsActions.BOOK_APPOINTMENT_PENDING },
    request: async () => (bookedStart = await bookAppointment(appointment, bookingLink, calendarId)),
    // A function, so the free times are read when the booking is done, not when it began. A slot
    // goes if it shares its start or its end with the booking: after 10:00 to 10:30, one from
    // 10:00 to 11:00 goes too, while 10:30 to 11:00 stays.
    success: () => [
      {
        type: AppointmentsActions.BOOK_APPOINTMENT_SUCCESS,
        availableTimes: getState().appointments.availableTimes.filter(
          ({ start, end }) => start !== appointment.start.dateTime && end !== appointment.end.dateTime,
        ),
      },
      ActivitySummaryActions.fetch(undefined, appointment.attendees[0]?.contactId),
      AppointmentsActions.list(),
    ],
    fail: {
      type: AppointmentsActions.BOOK_APPOINTMENT_FAIL,
      errors: ['error booking appointment from GraphQL'],
    },
  });
  if (hasLeft(owner)) return;
  const outcome = isBooked ? AnalyticsEvents.SUCCESS : AnalyticsEvents.FAILURE;
  Analytics.trackDev(eventName(AnalyticsEvents.APPOINTMENTS, AnalyticsEvents.APPOINTMENT_BOOKED, outcome));
  // If 14:00 was asked for and the service already had a booking at 10:00, `bookedStart` is the
  // latter and the message names 10:00. The two are compared as strings, so both must be written
  // in the same format.
  if (!isBooked) showOutcome('appointments.bookingFailed');
  else if (bookedStart !== appointment.start.dateTime)
    showOutcome('appointments.bookedBefore', { time: formatMediumDateWithTime(bookedStart) });
  else onBooked?.();
}

export function* fetchAvailableDaysSaga({ bookingLink, currentDate }: ActionOf<'fetchAvailableDays'>) {
  const { availableDays, availableDaysBookingLink } = getState().appointments;
  // Days held for another booking link must not mix with the new ones, so the merge then starts
  // from an empty list.
  const known = bookingLink === availableDaysBookingLink ? availableDays : [];
  yield* requestFlow('fetchAvailableDaysSaga', {
    pending: { type: AppointmentsActions.FETCH_AVAILABLE_DAYS_PENDING },
    request: () => getAvailableDays(currentDate.toISOString(), bookingLink, getDeviceTimezone()),
    success: (days) => ({
      type: AppointmentsActions.FETCH_AVAILABLE_DAYS_SUCCESS,
      availableDays: mergeDays(known, days, currentDate),
      availableDaysBookingLink: bookingLink,
    }),
    fail: {
      type: AppointmentsActions.FETCH_AVAILABLE_DAYS_FAIL,
      errors: ['error fetching available days from GraphQL'],
    },
  });
}

export function* fetchAvailableTimesSaga({ bookingLink, currentDate }: ActionOf<'fetchAvailableTimes'>) {
  const { availableTimes, availableTimesBookingLink } = getState().appointments;
  const known = bookingLink === availableTimesBookingLink ? availableTimes : [];
  // 14:37 becomes 14:00. The same start goes into the request and into `mergeSlots`, so the answer
  // is merged for the range that was asked for.
  const start = dayjs(currentDate).startOf('hour').toDate();
  yield* requestFlow('fetchAvailableTimesSaga', {
    pending: { type: AppointmentsActions.FETCH_AVAILABLE_TIMES_PENDING },
    request: () => getAvailableTimes(start.toISOString(), bookingLink, getDeviceTimezone()),
    success: (slots) => ({
      type: AppointmentsActions.FETCH_AVAILABLE_TIMES_SUCCESS,
      availableTimes: mergeSlots(known, slots, start),
      availableTimesBookingLink: bookingLink,
    }),
    fail: {
      type: AppointmentsActions.FETCH_AVAILABLE_TIMES_FAIL,
      errors: ['error fetching available times from GraphQL'],
    },
  });
}

/**
 * Days and times use `takeLatest`: each run merges into the list it read at its start, so an older
 * run must not finish after a newer one and overwrite it. Bookings and cancellations use
 * `takeEvery`, since a second one must not cancel the handling of the first. Integrations have
 * three triggers, so their runs may overlap.
 */
export function* appointmentsSaga() {
  yield all([
    takeEvery(AppointmentsActions.BOOK_APPOINTMENT, bookAppointmentSaga),
    takeEvery(AppointmentsActions.DELETE_APPOINTMENT, deleteAppointmentSaga),
    takeEvery(
      [AccountDetailsActions.SUCCESS, UserActions.LIST_REMOTE_SUCCESS, AppointmentsActions.LIST_INTEGRATIONS],
      listAppointmentIntegrationsSaga,
    ),
    takeEvery(AppointmentsActions.FETCH_TYPES, fetchAppointmentTypesSaga),
    takeLatest(AppointmentsActions.FETCH_AVAILABLE_DAYS, fetchAvailableDaysSaga),
    takeLatest(AppointmentsActions.FETCH_AVAILABLE_TIMES, fetchAvailableTimesSaga),
    takeEvery(AppointmentsActions.LIST_TYPES, listAppointmentTypesSaga),
    takeEvery(AppointmentsActions.LIST_APPOINTMENTS, listAppointmentsSaga),
    takeEvery(AppointmentsActions.FETCH_APPOINTMENTS, fetchAppointmentsSaga),
  ]);
}
