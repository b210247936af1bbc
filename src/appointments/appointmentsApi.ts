import { createOnce } from '../api/createOnce';
import { checkOwner, currentOwner } from '../api/requestOwner';
import { requireField, requireSuccess } from '../api/requireField';
import { VTGraphQL, type GraphQLResponse } from '../api/VTGraphQL';
import { enqueueForRecord } from '../sync/enqueueForRecord';
import type { AppointmentInput, CanceledAppointment, RemoteAppointment } from './appointmentEntries';
import {
  appointmentListQuery,
  appointmentTypeListQuery,
  appointmentTypeListV2Query,
  availableDaysQuery,
  availableTimesQuery,
  bookAppointmentMutation,
  deleteAppointmentMutation,
  integrationListQuery,
  integrationListV2Query,
} from './appointments.graphql';
import {
  createOrUpdateAppointmentIntegrations,
  createOrUpdateAppointments,
  createOrUpdateAppointmentTypes,
  deleteAppointment as deleteStoredAppointment,
  getAppointmentIntegrationCount,
  getAppointmentTypeCount,
  getBookingLink,
} from './appointmentsWriter';

/** Rejects a response that has no data or reports an error status. Its fields may still be null. */
async function accepted<Data>(request: Promise<GraphQLResponse<Data>>): Promise<{ data: Data }> {
  const { data, statusCode } = await request;
  if (!data || statusCode !== undefined) {
    throw Object.assign(new Error('The service refused the request'), { statusCode });
  }
  return { data };
}

/**
 * Lists, bookings and cancellations run one at a time. A list that was requested before a booking and merged after
 * it would remove the new appointment, and would stay in the response cache.
 */
const enqueue = <T>(work: () => Promise<T>) => enqueueForRecord('appointments', work);

/** Returns the number of stored types. */
export async function listRemoteAppointmentTypes(useV2 = false): Promise<number> {
  const { appointmentTypes } = useV2
    ? requireField(
        await accepted(VTGraphQL.query({ query: appointmentTypeListV2Query })),
        'appointmentTypeListV2',
      )
    : requireField(
        await accepted(VTGraphQL.query({ query: appointmentTypeListQuery })),
        'appointmentTypeList',
      );
  await createOrUpdateAppointmentTypes(appointmentTypes, true);
  return getAppointmentTypeCount();
}

/** Returns the number of stored integrations. */
export async function listRemoteAppointmentIntegrations({
  userIds,
  useV2 = false,
}: {
  userIds: string[];
  useV2?: boolean;
}): Promise<number> {
  const variables = { userIds: userIds.join(',') };
  const { integrations } = useV2
    ? requireField(
        await accepted(VTGraphQL.query({ query: integrationListV2Query, variables })),
        'integrationListV2',
      )
    : requireField(await accepted(VTGraphQL.query({ query: integrationListQuery })), 'integrationList');
  await createOrUpdateAppointmentIntegrations(integrations, true);
  return getAppointmentIntegrationCount();
}

/** Undefined if the response has no list. Failures are not cached, so a cached response may be read unchecked. */
const requestAppointments = async (): Promise<RemoteAppointment[] | null | undefined> =>
  (await accepted(VTGraphQL.query({ query: appointmentListQuery, fetchPolicy: 'network-only' }))).data
    .appointmentList?.appointments;

async function readCachedAppointments(): Promise<RemoteAppointment[] | null | undefined> {
  const { data } = await VTGraphQL.query({ query: appointmentListQuery, fetchPolicy: 'cache-only' });
  return data?.appointmentList?.appointments;
}

/** From a refresh until a list arrives: the cached one may hold what was canceled since. */
let isRefreshDue = false;

/** Only a list that comes from the service now removes rows: a push may have stored one since a cached list. */
export const listRemoteAppointments = (force = false) =>
  enqueue(async () => {
    isRefreshDue ||= force;
    const cached = isRefreshDue ? undefined : await readCachedAppointments();
    await createOrUpdateAppointments(cached ?? (await requestAppointments()), !cached);
    isRefreshDue = false;
  });

// Free days and times change with every booking, also with those of colleagues and clients.
const AVAILABILITY_POLICY = 'network-only';

export async function getAvailableDays(start: string, bookingLink: string, timeZone: string) {
  const variables = { start, bookingLink, timeZone };
  const response = await accepted(
    VTGraphQL.query({ query: availableDaysQuery, variables, fetchPolicy: AVAILABILITY_POLICY }),
  );
  return requireField(response, 'availableDaysList').availableDays;
}

/** The slots that have not begun yet; null if the service has none at all. */
export async function getAvailableTimes(start: string, bookingLink: string, timeZone: string) {
  const variables = { start, bookingLink, timeZone };
  const response = await accepted(
    VTGraphQL.query({ query: availableTimesQuery, variables, fetchPolicy: AVAILABILITY_POLICY }),
  );
  const slots = requireField({ data: requireField(response, 'availableTimesList') }, 'availableTimes');
  return slots.length > 0 ? slots.filter((slot) => Date.parse(slot.start) > Date.now()) : null;
}

/**
 * Resolves with the start of the booked appointment. It differs from the given one if an earlier attempt for another
 * time was reported as failed, but did arrive.
 */
export const bookAppointment = (
  appointment: AppointmentInput,
  bookingLink: string | null,
  calendarId: string | null,
) =>
  enqueue(() => {
    const start = appointment.start.dateTime;
    const [{ email } = {}] = appointment.attendees;
    return createOnce<string>({
      key: `appointment ${bookingLink} ${email}`,
      async create(bookedStart) {
        if (bookedStart) return bookedStart;
        const variables = { appointment, bookingLink, calendarId };
        const response = await accepted(VTGraphQL.mutate({ mutation: bookAppointmentMutation, variables }));
        requireSuccess(response, 'bookAppointment');
        return start;
      },
      async find(isNew) {
        const isBooked = (await requestAppointments())?.some(
          ({ startDate, attendees, updated }) =>
            Date.parse(startDate ?? '') === Date.parse(start) &&
            attendees?.some((other) => other.email === email) &&
            (!updated || isNew(updated)),
        );
        return isBooked ? start : undefined;
      },
    });
  });

/** Whether the service has no such appointment any more. Without a list in the response, nobody knows. */
async function isCanceled(appointmentId: string): Promise<boolean> {
  const appointments = await requestAppointments();
  return appointments ? appointments.every(({ id }) => id !== appointmentId) : false;
}

/**
 * Cancels the appointment at the service, then removes its row. A failure may mean that only the response was lost, or
 * that the client has canceled first.
 */
export const deleteAppointment = ({
  calendarId,
  appointmentId,
}: Pick<CanceledAppointment, 'appointmentId' | 'calendarId'>) =>
  enqueue(async () => {
    const owner = currentOwner();
    const bookingLink = await getBookingLink(calendarId);
    if (!bookingLink) throw new Error("The appointment's calendar has no booking link");
    const variables = { id: appointmentId, bookingLink };
    try {
      const response = await accepted(VTGraphQL.mutate({ mutation: deleteAppointmentMutation, variables }));
      requireSuccess(response, 'deleteAppointment');
    } catch (error) {
      checkOwner(owner);
      if (!(await isCanceled(appointmentId).catch(() => false))) throw error;
    }
    await deleteStoredAppointment(appointmentId, 'appointmentId', true);
    return true;
  });
