/*
 * Keeps the state of the appointment requests: what is loading, what failed and which free days
 * and times were found. Handlers get the action and return just the fields to change, and small
 * helpers keep the shared request flags consistent between them. The appointment list has flags of
 * its own, so it can load beside a type, booking or availability request without either disturbing
 * the other.
 */
import dayjs from 'dayjs';
import { patchReducer } from '../state/patchReducer';
import type { Slot } from './appointmentEntries';
import { AppointmentsActions } from './AppointmentsActions';

/** Request state and free times. Screens read appointments, types and integrations from the database. */
export interface AppointmentsState {
  /** Shared by the type list, the booking and the day and time requests, like `isLoaded` and `errors`. */
  isLoading: boolean;
  /**
   * Says that a request has ended rather than that it worked: `failed` sets it too. The type list
   * is the exception and leaves it false on failure.
   */
  isLoaded: boolean;
  errors: string[] | null;
  isBooking: boolean;
  /**
   * Undefined after a success action that carries no list, such as the one from
   * `listAppointmentIntegrationsSaga`.
   */
  integrations?: unknown[] | null;
  types?: unknown[] | null;
  updatedTime: string | null;
  appointments?: unknown[] | null;
  appointmentsErrors: string[] | null;
  appointmentsLoaded: boolean;
  appointmentsLoading: boolean;
  /**
   * Set by the local success alone, and true when that list had at least one entry.
   */
  cachedAppointments: boolean;
  /** Local midnights, earliest first. */
  availableDays: Date[];
  /**
   * The link that `availableDays` belongs to. `fetchAvailableDaysSaga` adds to the held days when
   * the link is the same and starts afresh otherwise.
   */
  availableDaysBookingLink: string | null;
  availableTimes: Slot[];
  availableTimesBookingLink: string | null;
  /** Whether the last request for free days or times failed. */
  hasAvailabilityFailed: boolean;
}

const initialAppointments: AppointmentsState = {
  isLoading: true,
  isLoaded: false,
  errors: null,
  isBooking: false,
  integrations: null,
  types: null,
  updatedTime: null,
  appointments: null,
  appointmentsErrors: null,
  appointmentsLoaded: false,
  appointmentsLoading: false,
  cachedAppointments: false,
  availableDays: [],
  availableDaysBookingLink: null,
  availableTimes: [],
  availableTimesBookingLink: null,
  hasAvailabilityFailed: false,
};

/**
 * Typed as the whole state, though an action carries a few of these fields; a handler may read
 * just those that its action sends.
 */
type Payload = AppointmentsState;

/**
 * A function, so that the time is that of the action and not of the module's loading.
 */
const stamp = () => ({ updatedTime: dayjs().format() });
/**
 * `errors` stays as it was, so during a booking or availability request the previous one remains
 * until the request ends.
 */
const pending = () => ({ isLoaded: false, isLoading: true });
const succeeded = { errors: null, isLoaded: true, isLoading: false };
const failed = ({ errors }: Payload) => ({ errors, isLoaded: true, isLoading: false });
const availabilityPending = () => ({ ...pending(), hasAvailabilityFailed: false });
const availabilityFailed = (action: Payload) => ({ ...failed(action), hasAvailabilityFailed: true });
/**
 * Leaves `appointmentsLoading` alone: a local list may arrive while the remote request is still
 * running, and the remote result ends the loading.
 */
const listed = (appointments: Payload['appointments']) => ({
  ...stamp(),
  appointments,
  appointmentsErrors: null,
  appointmentsLoaded: true,
});

export const appointmentsReducer = patchReducer(initialAppointments, {
  [AppointmentsActions.LIST_INTEGRATIONS_PENDING]: () => ({ errors: null }),
  [AppointmentsActions.LIST_INTEGRATIONS_FAILURE]: ({ errors }: Payload) => ({ errors }),
  [AppointmentsActions.LIST_INTEGRATIONS_SUCCESS]: ({ integrations }: Payload) => ({
    integrations,
    errors: null,
  }),

  [AppointmentsActions.LIST_TYPES_PENDING]: () => ({ ...pending(), ...stamp(), errors: null }),
  [AppointmentsActions.LIST_TYPES_FAILURE]: ({ errors }: Payload) => ({
    ...stamp(),
    errors,
    isLoaded: false,
    isLoading: false,
  }),
  // `isLoading` is not cleared here; that is left to the remote success or the failure.
  [AppointmentsActions.LIST_TYPES_SUCCESS]: ({ types }: Payload) => ({
    ...stamp(),
    types,
    errors: null,
    isLoaded: true,
  }),
  [AppointmentsActions.LIST_TYPES_REMOTE_SUCCESS]: ({ types }: Payload) => ({
    ...succeeded,
    ...stamp(),
    types,
  }),

  [AppointmentsActions.LIST_APPOINTMENTS_PENDING]: () => ({
    ...stamp(),
    appointmentsErrors: null,
    appointmentsLoaded: false,
    appointmentsLoading: true,
  }),
  // Drops the list in this state only; the stored rows stay.
  [AppointmentsActions.LIST_APPOINTMENTS_FAIL]: ({ errors }: Payload) => ({
    ...stamp(),
    appointments: undefined,
    appointmentsErrors: errors,
    appointmentsLoaded: false,
    appointmentsLoading: false,
  }),
  [AppointmentsActions.LIST_APPOINTMENTS_SUCCESS]: ({ appointments }: Payload) => ({
    ...listed(appointments),
    appointmentsLoading: false,
  }),
  [AppointmentsActions.LIST_APPOINTMENTS_LOCAL_SUCCESS]: ({ appointments }: Payload) => ({
    ...listed(appointments),
    cachedAppointments: Boolean(appointments?.length),
  }),

  [AppointmentsActions.BOOK_APPOINTMENT_PENDING]: () => ({ ...pending(), isBooking: true }),
  [AppointmentsActions.BOOK_APPOINTMENT_FAIL]: (action: Payload) => ({ ...failed(action), isBooking: false }),
  // `availableTimes` arrives already filtered by `bookAppointmentSaga`, so it replaces the held
  // list whole.
  [AppointmentsActions.BOOK_APPOINTMENT_SUCCESS]: ({ availableTimes }: Payload) => ({
    ...succeeded,
    availableTimes,
    isBooking: false,
  }),

  [AppointmentsActions.FETCH_AVAILABLE_DAYS_PENDING]: availabilityPending,
  [AppointmentsActions.FETCH_AVAILABLE_DAYS_FAIL]: availabilityFailed,
  [AppointmentsActions.FETCH_AVAILABLE_DAYS_SUCCESS]: ({
    availableDays,
    availableDaysBookingLink,
  }: Payload) => ({ ...succeeded, availableDays, availableDaysBookingLink }),
  [AppointmentsActions.FETCH_AVAILABLE_TIMES_PENDING]: availabilityPending,
  [AppointmentsActions.FETCH_AVAILABLE_TIMES_FAIL]: availabilityFailed,
  [AppointmentsActions.FETCH_AVAILABLE_TIMES_SUCCESS]: ({
    availableTimes,
    availableTimesBookingLink,
  }: Payload) => ({ ...succeeded, availableTimes, availableTimesBookingLink }),
});
