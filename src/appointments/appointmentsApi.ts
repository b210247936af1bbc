import { createOnce } from '../api/createOnce';
import { requireField } from '../api/requireField';
import { VTGraphQL, type Answer } from '../api/VTGraphQL';
import { enqueueForRecord } from '../sync/enqueueForRecord';
import type { AppointmentInput, CanceledAppointment } from './appointmentEntries';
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
async function accepted<Data>(request: Promise<Answer<Data>>): Promise<{ data: Data }> {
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

async function requestAppointments(fetchPolicy: 'network-only' | 'cache-first') {
  const { data } = await accepted(VTGraphQL.query({ query: appointmentListQuery, fetchPolicy }));
  return data.appointmentList?.appointments ?? [];
}

let lastListedIds = '';

export const listRemoteAppointments = (force = false) =>
  enqueue(async () => {
    // A forced list renews the cache, or the next unforced one would bring the older list back.
    const appointments = await requestAppointments(force ? 'network-only' : 'cache-first');
    // The same list again may come from the cache. It must not remove what a push message has stored since.
    const ids = appointments.map(({ id }) => id).join();
    const isFresh = force || ids !== lastListedIds;
    lastListedIds = ids;
    await createOrUpdateAppointments(appointments, isFresh);
  });

export async function getAvailableDays(start: string, bookingLink: string, timeZone: string) {
  const variables = { start, bookingLink, timeZone };
  const answer = await accepted(VTGraphQL.query({ query: availableDaysQuery, variables }));
  return requireField(answer, 'availableDaysList').availableDays;
}

/** The slots that have not begun yet; null if the service has none at all. */
export async function getAvailableTimes(start: string, bookingLink: string, timeZone: string) {
  const variables = { start, bookingLink, timeZone };
  const answer = await accepted(VTGraphQL.query({ query: availableTimesQuery, variables }));
  const slots = requireField({ data: requireField(answer, 'availableTimesList') }, 'availableTimes');
  return slots.length > 0 ? slots.filter((slot) => Date.parse(slot.start) > Date.now()) : null;
}

/**
 * Resolves with the start of the booked appointment. It differs from the given one if an earlier try for another time
 * was reported as failed, but did arrive.
 */
export const bookAppointment = (
  appointment: AppointmentInput,
  bookingLink: string | null,
  calendarId: string | null,
) =>
  enqueue(() => {
    const start = appointment.start.dateTime;
    const [{ email } = {}] = appointment.attendees;
    return createOnce({
      key: `appointment ${bookingLink} ${email}`,
      async create(bookedStart) {
        if (bookedStart) return bookedStart;
        const variables = { appointment, bookingLink, calendarId };
        await accepted(VTGraphQL.mutate({ mutation: bookAppointmentMutation, variables }));
        return start;
      },
      async find() {
        const isBooked = (await requestAppointments('network-only')).some(
          ({ startDate, attendees }) =>
            Date.parse(startDate) === Date.parse(start) && attendees?.some((other) => other.email === email),
        );
        return isBooked ? start : undefined;
      },
    });
  });

/** Cancels the appointment at the service, then removes its row. */
export const deleteAppointment = ({
  calendarId,
  appointmentId,
}: Pick<CanceledAppointment, 'appointmentId' | 'calendarId'>) =>
  enqueue(async () => {
    const bookingLink = await getBookingLink(calendarId);
    if (!bookingLink) throw new Error("The appointment's calendar has no booking link");
    const variables = { id: appointmentId, bookingLink };
    const { data } = await accepted(VTGraphQL.mutate({ mutation: deleteAppointmentMutation, variables }));
    await deleteStoredAppointment(appointmentId, 'appointmentId', true);
    return data.deleteAppointment;
  });
