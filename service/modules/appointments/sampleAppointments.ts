/*
 * Builds the sample calendar: appointment types, one integration and appointments placed around a
 * given day. Live bookings go through makeAppointment as well, so they have the same form as the
 * sample ones. The rows of `bookings` point to types and contacts by their position, so reordering
 * either list changes who has booked what.
 */
import type { Schema } from '../../../src/generated/operations.generated.ts';

type AppointmentType = Schema['AppointmentType'];

/**
 * Types, integration and appointments share this id. As getFreeSlots compares calendar ids, an
 * appointment of one type also blocks the slots of the others.
 */
const CALENDAR = 'maya@harborbakery.example';
const MINUTE_MS = 60_000;

// prettier-ignore
const types: [name: string, durationMinutes: number, locationType: string, location: string][] = [
  ['Cake tasting', 60, 'IN_PERSON', '12 Harbor Drive, Portland, OR 97205'],
  ['Order call', 15, 'PHONE', '+1 503-555-0110'],
  ['Wedding consultation', 45, 'ONLINE_ZOOM', ''],
  ['Baking lesson', 90, 'ONLINE', 'https://meet.example.com/harbor-bakery'],
  ['Venue visit', 60, 'CLIENT_SET_IN_PERSON', ''],
  ['Callback', 15, 'CLIENT_SET_PHONE', ''],
  ['Wholesale meeting', 30, 'CLIENT_SET_ONLINE', ''],
];

/**
 * The link is made from the name, so "Cake tasting" gives "harborbakery-cake-tasting", the default
 * of the module's booking action. Only the first space is replaced, which suits names of two
 * words.
 */
export const makeAppointmentTypes = (userId: string): AppointmentType[] =>
  types.map(([name, durationMinutes, locationType, location], index) => ({
    id: `type-${index + 1}`,
    title: `${name} with Maya Lindqvist`,
    description: `${name} at Harbor Street Bakery`,
    bookingLink: `harborbakery-${name.toLowerCase().replace(' ', '-')}`,
    calendarId: CALENDAR,
    durationMinutes,
    location,
    locationType,
    userId,
  }));

export const makeIntegration = (userId: string): Schema['Integration'] => ({
  id: 'integration-1',
  userId,
  calendarProvider: 'CALDAV',
  calendarProviderAccountId: CALENDAR,
});

interface Booking {
  /**
   * Has to be new within the account: the stored id is built from it, and a reused one would
   * replace the older appointment in the map.
   */
  id: number;
  type: AppointmentType;
  start: Date;
  attendee: Schema['Attendee'];
  location?: string | null;
}

/**
 * The summary keeps the title up to " with ", as in "Cake tasting | 60 minutes". A Zoom type gets
 * a room of its own from the id; for the others a given location wins over the type's.
 */
export function makeAppointment({ id, type, start, attendee, location }: Booking): Schema['Appointment'] {
  const page = `https://book.example.com/${type.bookingLink}/${id}`;
  return {
    id: `appointment-${id}`,
    calendarId: type.calendarId,
    contactId: attendee.contactId,
    description: type.description,
    summary: `${type.title?.split(' with ')[0]} | ${type.durationMinutes} minutes`,
    location:
      type.locationType === 'ONLINE_ZOOM' ? `https://video.example.com/j/${id}` : location || type.location,
    startDate: start.toISOString(),
    endDate: new Date(+start + type.durationMinutes * MINUTE_MS).toISOString(),
    updated: new Date().toISOString(),
    customerCancel: `${page}/cancel`,
    customerReschedule: `${page}/reschedule`,
    attendees: [attendee],
  };
}

/**
 * Uses the first address only. The e-mail is undefined for a contact that has none.
 */
export const toAttendee = ({ id, emailAddresses }: Schema['Contact']): Schema['Attendee'] => ({
  contactId: id,
  email: emailAddresses?.[0]?.email,
});

// prettier-ignore
const bookings: [daysFromToday: number, hour: number, type: number, contact: number, location?: string][] = [
  [-75, 10, 0, 0], [-20, 14, 2, 1], [-3, 11, 1, 2], [-1, 15, 0, 3],
  [1, 10, 0, 1], [1, 14, 5, 4, '(503) 555-0177'], [2, 11, 2, 0], [4, 9, 4, 3, 'Rose Hall, 40 Alder Street, Portland'],
  [6, 10, 3, 5], [9, 12, 6, 2, 'https://meet.example.com/wholesale'], [12, 9, 1, 6], [70, 11, 0, 4],
];

/** Bookings around today, whenever the service is started, and one entry that was made in the calendar itself. */
export function makeAppointments(
  appointmentTypes: AppointmentType[],
  contacts: Schema['Contact'][],
  now: Date,
): Schema['Appointment'][] {
  // Date carries surplus days into the next month: April 30 plus 4 days is May 4. Hours are local
  // to this machine, like the opening hours.
  const at = (days: number, hour: number) =>
    new Date(now.getFullYear(), now.getMonth(), now.getDate() + days, hour);
  // Contacts without an e-mail address drop out first, so the positions in `bookings` count only
  // the remaining ones.
  const invitees = contacts.map(toAttendee).filter(({ email }) => email);
  // A row whose contact does not exist is left out. Its number is not given to another row.
  const booked = bookings.flatMap(([days, hour, type, contact, location], index) =>
    invitees[contact]
      ? makeAppointment({
          id: index + 1,
          type: appointmentTypes[type],
          start: at(days, hour),
          attendee: invitees[contact],
          location,
        })
      : [],
  );
  // Has no contact, so it appears in no contact's activity, yet it keeps 9 to 10 o'clock busy in
  // three days' time.
  const ownEntry = {
    id: 'calendar-entry-1',
    calendarId: CALENDAR,
    summary: 'Flour delivery',
    location: 'Back door',
    startDate: at(3, 9).toISOString(),
    endDate: at(3, 10).toISOString(),
    attendees: [{ email: 'dispatch@cascademill.example' }],
  };
  return [...booked, ownEntry];
}
