/*
 * Serves appointment types, calendar integrations, free slots and bookings from the open account's
 * data. Availability is not stored: each query computes it from the appointments map, so a booking
 * or a deletion shows in the next answer by itself. Booking checks the wanted start against the
 * same computed slots before it adds an entry. The outside actions play the client's part, and
 * their pushes take the last entry of the map as the newest, so new appointments have to go in at
 * the end.
 */
import type { Schema } from '../../../src/generated/operations.generated.ts';
import { casIdOf, OperationError, type Context } from '../../context.ts';
import type { ServiceModule } from '../../serviceModule.ts';
import { nameOf, sendPush } from '../devices/pushes.ts';
import { sampleUsers } from '../accounts/sampleUsers.ts';
import { dayIn, getFreeSlots, twoMonthsFrom } from './freeSlots.ts';
import {
  makeAppointment,
  makeAppointments,
  makeAppointmentTypes,
  makeIntegration,
  toAttendee,
} from './sampleAppointments.ts';

declare module '../../state.ts' {
  interface AccountData {
    /**
     * Keyed by the appointment's own id. The insertion order matters, because pushNewest reads the
     * last entry.
     */
    appointments: Map<string, Schema['Appointment']>;
    appointmentTypes: Schema['AppointmentType'][];
    integrations: Schema['Integration'][];
  }
}

type Availability = { start: string; bookingLink?: string | null; timeZone?: string | null };
type Booking = { appointment: Schema['AppointmentInput']; bookingLink?: string | null };

/**
 * Compares strictly, so a missing link finds none of the seeded types, which all have one, and the
 * request ends in 404.
 */
function findType(bookingLink: string | null | undefined, { account }: Context): Schema['AppointmentType'] {
  const type = account().appointmentTypes.find((candidate) => candidate.bookingLink === bookingLink);
  if (!type) throw new OperationError(404, 'No appointment type has this booking link');
  return type;
}

/**
 * No `now` is passed, so getFreeSlots takes the current time and a slot disappears once its start
 * has come.
 */
const freeSlotsOf = (bookingLink: string | null | undefined, context: Context) =>
  getFreeSlots(findType(bookingLink, context), context.account().appointments.values());

/**
 * Every check comes before the id counter and the map are touched, so a refused booking leaves no
 * trace. The end time in the input is not read: the type's duration decides it.
 */
function bookAppointment({ appointment, bookingLink }: Booking, context: Context): boolean {
  const { appointments, contacts } = context.account();
  const start = new Date(appointment.start.dateTime);
  // Slots carry UTC strings, so the wanted start is brought to the same form: 10:00+01:00 matches
  // the slot that starts at 09:00:00.000Z.
  if (!freeSlotsOf(bookingLink, context).some((slot) => slot.start === start.toISOString())) {
    throw new OperationError(409, 'The slot is not free');
  }
  // The default object turns an empty attendee list into the 400 below instead of a TypeError.
  const [{ contactId, email } = {}] = appointment.attendees;
  if (!email) throw new OperationError(400, 'The attendee has no e-mail address');
  // The id is tried first, then the first contact whose first address is exactly this one. When
  // neither finds a contact, the appointment is booked without a contact id.
  const contact =
    contacts.get(contactId ?? 0) ?? [...contacts.values()].find((known) => toAttendee(known).email === email);
  const booked = makeAppointment({
    id: (context.state.lastId += 1),
    type: findType(bookingLink, context),
    start,
    attendee: { contactId: contact?.id, email },
    location: appointment.location,
  });
  appointments.set(booked.id, booked);
  return true;
}

/**
 * Takes the context first and returns the predicate that filter calls for each entry.
 */
const isOwn =
  ({ user }: Context) =>
  ({ userId }: { userId?: string | null }) =>
    userId === casIdOf(user);

const operations = {
  appointmentTypeList: (_: unknown, context: Context): Schema['AppointmentTypeList'] => ({
    appointmentTypes: context.account().appointmentTypes.filter(isOwn(context)),
  }),
  // Unlike the first version, this lists the types of all the account's users.
  appointmentTypeListV2: (_: unknown, { account }: Context): Schema['AppointmentTypeList'] => ({
    appointmentTypes: account().appointmentTypes,
  }),
  integrationList: (_: unknown, context: Context): Schema['IntegrationList'] => ({
    integrations: context.account().integrations.filter(isOwn(context)),
  }),
  // The ids are separated by commas without spaces, since nothing is trimmed. Without ids the list
  // is empty.
  integrationListV2: (
    { userIds }: { userIds?: string | null },
    { account }: Context,
  ): Schema['IntegrationList'] => ({
    integrations: account().integrations.filter(
      ({ userId }) => userId && userIds?.split(',').includes(userId),
    ),
  }),
  // A contact id that is null, missing or 0 lists the appointments of all contacts.
  appointmentList: (
    { contactId }: { contactId?: number | null },
    { account }: Context,
  ): Schema['AppointmentList'] => ({
    appointments: [...account().appointments.values()].filter(
      (appointment) => !contactId || appointment.contactId === contactId,
    ),
  }),
  availableDaysList: (
    { start, bookingLink, timeZone }: Availability,
    context: Context,
  ): Schema['AvailableDaysList'] => {
    // One function turns both the slots and the start into dates, so both are judged in the
    // client's time zone. In New York a slot at 2031-03-10T02:00Z counts for 2031-03-09.
    const dayOf = dayIn(timeZone);
    const freeDays = new Set(freeSlotsOf(bookingLink, context).map((slot) => dayOf(slot.start)));
    // The list starts on the first of the month, so days already past are in it too. They come out
    // as not free, because slots lie in the future.
    return { availableDays: twoMonthsFrom(dayOf(start)).map((day) => ({ day, isFree: freeDays.has(day) })) };
  },
  availableTimesList: (
    { start, bookingLink, timeZone }: Availability,
    context: Context,
  ): Schema['AvailableTimesList'] => {
    // Only the rest of the start's day is offered: a start at noon leaves out the morning, and
    // midnight in the client's zone ends the list.
    const dayOf = dayIn(timeZone);
    const day = dayOf(start);
    return {
      availableTimes: freeSlotsOf(bookingLink, context).filter(
        (slot) => Date.parse(slot.start) >= Date.parse(start) && dayOf(slot.start) === day,
      ),
      duration: findType(bookingLink, context).durationMinutes,
    };
  },
  bookAppointment,
  deleteAppointment: (
    { id, bookingLink }: { id: string; bookingLink: string },
    context: Context,
  ): boolean => {
    // Called for its error alone: an unknown link gives 404 before anything is deleted.
    findType(bookingLink, context);
    // False when no appointment has this id, as after a repeated request.
    return context.account().appointments.delete(id);
  },
};

/** The contact's next appointment or, without one, the last. */
function summarize(contact: Schema['Contact'], { account }: Context): Schema['Activity'][] {
  const all = [...account().appointments.values()]
    .filter(({ contactId }) => contactId === contact.id)
    .sort((a, b) => Date.parse(a.startDate) - Date.parse(b.startDate));
  // Goes by the end, so an appointment that is under way still counts as upcoming. The filter
  // keeps the order by start, which makes the first entry the nearest one.
  const upcoming = all.filter(({ endDate }) => Date.parse(endDate) > Date.now());
  const shown = upcoming[0] ?? all.at(-1);
  if (!shown) return [];
  // Matters only when something is upcoming. At 10:30 an appointment from 10 to 11 is "Ongoing";
  // one from 11 to 12 is "Next".
  const label = Date.parse(shown.startDate) > Date.now() ? 'Next' : 'Ongoing';
  return [
    {
      type: 'APPOINTMENTS',
      body: shown.summary,
      upcoming: upcoming.length,
      completed: all.length - upcoming.length,
      metadata: upcoming.length > 0 ? label : 'Last',
      referenceId: shown.id,
      referenceTime: shown.startDate,
      updateTime: shown.updated,
    },
  ];
}

/** Returns the id of the appointment that the push is about. */
function pushNewest(type: 'appointmentCreated' | 'appointmentDeleted', context: Context): string | undefined {
  const { appointments, contacts } = context.account();
  // Newest means added last, not latest by date. Right after seeding that is the entry made in the
  // calendar itself, which has no contact.
  const newest = [...appointments.values()].at(-1);
  if (!newest) return undefined;
  const { id, contactId, description, location, summary, startDate: start, endDate: end } = newest;
  const email = newest.attendees?.[0]?.email;
  const attendees = [{ contactId, email, displayName: nameOf(contacts.get(contactId ?? 0)) }];
  const title = type === 'appointmentCreated' ? 'New appointment' : 'Appointment canceled';
  sendPush(
    context,
    type,
    { id, summary, description, location, start, end, attendees },
    { title, body: summary ?? '' },
  );
  return id;
}

export const appointmentsModule: ServiceModule = {
  operations,
  activity: summarize,
  // Only the bakery's owner has connected a calendar.
  seed: ({ account, contacts }, { now }) => {
    // Other accounts start with empty collections, so there each booking link gives 404.
    if (account.legacyId !== 'harborbakery')
      return { appointments: new Map(), appointmentTypes: [], integrations: [] };
    const ownerId = casIdOf(sampleUsers[0]);
    const appointmentTypes = makeAppointmentTypes(ownerId);
    const appointments = makeAppointments(appointmentTypes, [...contacts.values()], now);
    return {
      appointments: new Map(appointments.map((appointment) => [appointment.id, appointment])),
      appointmentTypes,
      integrations: [makeIntegration(ownerId)],
    };
  },
  outside: {
    'The client cancels the newest booking': {
      // The push has to come first, because pushNewest reads the appointment from the map and
      // returns the id to delete.
      run: (_, context) =>
        void context.account().appointments.delete(pushNewest('appointmentDeleted', context) ?? ''),
    },
    'A client books the next free slot': {
      fields: { bookingLink: 'harborbakery-cake-tasting', email: 'new.client@example.com' },
      run: ({ bookingLink, email }, context) => {
        const [slot] = freeSlotsOf(bookingLink, context);
        const appointment = {
          start: { dateTime: slot.start },
          end: { dateTime: slot.end },
          attendees: [{ email }],
        };
        bookAppointment({ appointment, bookingLink }, context);
        // The booking has just put its entry at the end of the map, where pushNewest looks.
        pushNewest('appointmentCreated', context);
        return `Booked for ${new Date(slot.start).toLocaleString('en-US')}`;
      },
    },
  },
};
