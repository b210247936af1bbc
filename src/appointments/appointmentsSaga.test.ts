/*
 * Runs the appointment sagas end to end, from a dispatched action through a local service to the
 * stored rows and the state. The service is started once and shared, while the app is started anew
 * before each test. Tests therefore compare with what the service holds at that moment instead of
 * with fixed ids. Faults set on `service.control` and direct edits of the account play the part of
 * lost answers, refusals and changes made elsewhere.
 */
import { startApp, type TestApp } from '../../jest/startApp';
import type { Fault } from '../../service/control.ts';
import type { Service } from '../../service/index.ts';
import { startForTests, untilQuiet } from '../../service/testClient.ts';
import type * as Client from '../api/VTGraphQL';
import type * as ContactsWriter from '../contacts/contactsWriter';
import type * as Users from '../session/UsersTable';
import { AppointmentsActions as Actions } from './AppointmentsActions';
import type { Slot } from './appointmentEntries';
import type * as Writer from './appointmentsWriter';

// The local service has this machine's time zone, and the device must share it to agree on the days.
jest.mock('../host/localization', () => ({
  ...jest.requireActual('../host/localization'),
  getTimeZone: () => Intl.DateTimeFormat().resolvedOptions().timeZone,
}));

const LINK = 'harborbakery-cake-tasting';

let service: Service;
let app: TestApp;

const bakery = () => service.state.accounts.get('harborbakery')!;
/**
 * The module is imported above as a type only; the instance comes from the app under test.
 */
const writer = () => app.load<typeof Writer>('appointments/appointmentsWriter');
/**
 * Sorted like `serviceIds`, so that comparing the two does not depend on the order of the rows.
 */
const storedIds = async () =>
  (await writer().getAppointments().fetch()).map((row) => row.appointmentId).sort();
const serviceIds = () => [...bakery().appointments.keys()].sort();
/**
 * Resolves to the type of the action that ended the run, which lets a test tell success from
 * failure.
 */
const list = (force = false) =>
  app.run(Actions.fetch(force), Actions.LIST_APPOINTMENTS_SUCCESS, Actions.LIST_APPOINTMENTS_FAIL);
/**
 * Types are not requested directly: a success of the integrations with a count above 0 fetches
 * them.
 */
const loadTypes = () => app.run(Actions.listIntegrations(), Actions.LIST_TYPES_REMOTE_SUCCESS);

/**
 * `day` is an index into the free days, not a date. The days must be loaded first, because the
 * date for the times request is read from the state. Tests use different indexes so that their
 * bookings do not compete for one slot.
 */
async function loadSlot(day: number): Promise<Slot> {
  // 86,400,000 ms is one day, so this is 30 days from now.
  const nextMonth = new Date(Date.now() + 30 * 86_400_000);
  await app.run(Actions.fetchAvailableDays(nextMonth, LINK), Actions.FETCH_AVAILABLE_DAYS_SUCCESS);
  const date = app.getState().appointments.availableDays[day];
  await app.run(Actions.fetchAvailableTimes(date, LINK), Actions.FETCH_AVAILABLE_TIMES_SUCCESS);
  return app.getState().appointments.availableTimes.at(-1)!;
}

function bookingOf({ start, end }: Slot, email = 'ann@example.com') {
  const appointment = { start: { dateTime: start }, end: { dateTime: end }, attendees: [{ email }] };
  return Actions.bookAppointment(appointment, LINK, null);
}

beforeAll(async () => {
  service = await startForTests({ size: 20 });
});
beforeEach(async () => {
  jest.spyOn(console, 'error').mockImplementation(() => undefined);
  // Faults left from the test before must go before the app starts, or its first requests could
  // meet them.
  service.control.clear();
  app = await startApp(service);
});
afterEach(() => jest.restoreAllMocks());
afterAll(() => service.close());

test('overlapping runs store each type once, and their unknown owner is nobody to assign a task to', async () => {
  // Not awaited, so this run overlaps with the one that `loadTypes` starts; `untilQuiet` then
  // waits for what is left of both.
  app.dispatch(Actions.listIntegrations());
  await loadTypes();
  await untilQuiet(service);
  expect(await writer().getAppointmentTypeCount()).toBe(7);
  expect(app.getState().session).toMatchObject({
    isAppointmentsEnabled: true,
    isAwaitingAppointmentTypes: false,
  });
  // The owners exist as placeholder users, so `getUsers` finds rows while `getNamedUsers` finds
  // none.
  const { getNamedUsers, getUsers } = app.load<typeof Users>('session/UsersTable');
  expect(await getUsers()).not.toEqual([]);
  expect(await getNamedUsers()).toEqual([]);
});

test('a user without a calendar is not kept waiting for types', async () => {
  app = await startApp(service, { email: 'tom@harborbakery.example' });
  await app.run(Actions.listIntegrations(), Actions.LIST_INTEGRATIONS_SUCCESS);
  // With a count of 0 the saga dispatches no fetch of the types, so no such action may show up in
  // the log.
  expect(app.log('TYPES')).toEqual([]);
  expect(app.getState().session).toMatchObject({
    isAppointmentsEnabled: false,
    isAwaitingAppointmentTypes: false,
  });
});

test('an appointment is linked once its contact has arrived', async () => {
  const linked = async () =>
    (await writer().getAppointments().fetch()).filter(({ contact }) => contact.id).length;
  await list();
  expect(await linked()).toBe(0);
  await app
    .load<typeof ContactsWriter>('contacts/contactsWriter')
    .createOrUpdateContacts([...bakery().contacts.values()], 'remote');
  // The appointments themselves have not changed since the first list; the missing link alone
  // makes the merge write them again.
  await list();
  expect(await linked()).toBe(
    [...bakery().appointments.values()].filter(({ contactId }) => contactId).length,
  );
});

test('a cached list neither brings back what a refresh removed nor removes what a push stored', async () => {
  await list();
  bakery().appointments.delete('appointment-1');
  await list(true);
  // Stored without the `remote` flag, as one pushed record must not remove the rows it does not
  // mention.
  await writer().createOrUpdateAppointments([{ id: 'pushed' }]);
  await list();
  expect(await storedIds()).toEqual([...serviceIds(), 'pushed']);
});

test('after a failed refresh a cached list does not bring back what a push removed', async () => {
  await list();
  const [{ appointmentId }] = await writer().getAppointments().fetch();
  bakery().appointments.delete(appointmentId);
  // Removed on the device as well as in the service, which is the state after a push about a
  // deletion.
  await writer().deleteAppointment(appointmentId, 'appointmentId', true);
  // One drop hits just the forced refresh, so the list after it can succeed.
  service.control.fail({ contains: 'appointmentList', times: 1, drop: true });
  expect(await list(true)).toBe(Actions.LIST_APPOINTMENTS_FAIL);
  await list();
  expect(await storedIds()).toEqual(serviceIds());
});

test('an appointment that a push stored goes with the next list from the service that lacks it', async () => {
  await list();
  await writer().createOrUpdateAppointments([{ id: 'pushed' }]);
  // After the close the next list comes from the service even without force, and rows that it
  // lacks are removed.
  app.load<typeof Client>('api/VTGraphQL').VTGraphQL.close();
  await list();
  expect(await storedIds()).toEqual(serviceIds());
});

test('a refused list is a failure and removes nothing', async () => {
  await list();
  service.control.fail({ contains: 'appointmentList', errorStatus: 500 });
  expect(await list(true)).toBe(Actions.LIST_APPOINTMENTS_FAIL);
  expect(await storedIds()).toEqual(serviceIds());
});

test('a booking is listed and its slot goes; the same slot again is refused', async () => {
  const count = serviceIds().length;
  const booking = bookingOf(await loadSlot(1));
  // The saga dispatches the list after its own success, so waiting for the list covers the booking
  // and the refetch.
  await app.run(booking, Actions.LIST_APPOINTMENTS_SUCCESS);
  expect(await storedIds()).toHaveLength(count + 1);
  expect(app.getState().appointments.availableTimes.map(({ start }) => start)).not.toContain(
    booking.appointment.start.dateTime,
  );
  expect(await app.run(booking, Actions.BOOK_APPOINTMENT_SUCCESS, Actions.BOOK_APPOINTMENT_FAIL)).toBe(
    Actions.BOOK_APPOINTMENT_FAIL,
  );
});

// In both cases the service books but its answer is lost, and the client looks for the booking in
// the appointment list. In the second case that lookup is dropped too, so the booking is reported
// as failed although it exists.
test.each([
  ['is found at once', [], Actions.BOOK_APPOINTMENT_SUCCESS],
  [
    'is found by the next try',
    [{ contains: 'appointmentList', times: 1, drop: true }],
    Actions.BOOK_APPOINTMENT_FAIL,
  ],
])('a booking whose response is lost %s, so another time books no second one', async (_name, faults, end) => {
  const count = serviceIds().length;
  // A separate address for each case, so that the second does not find the booking of the first.
  const email = `${end}@example.com`;
  const slot = await loadSlot(2);
  service.control.fail({ contains: 'bookAppointment', times: 1, loseAnswer: true }, ...faults);
  const ends = [Actions.BOOK_APPOINTMENT_SUCCESS, Actions.BOOK_APPOINTMENT_FAIL];
  expect(await app.run(bookingOf(slot, email), ...ends)).toBe(end);
  if (end === Actions.BOOK_APPOINTMENT_FAIL) {
    // The other slot is not booked: the earlier booking is found, its start differs from the one
    // asked for, and the saga tells the user in a snackbar.
    await app.run(bookingOf(await loadSlot(3), email), 'SHOW_SNACKBAR');
    await app.until(Actions.LIST_APPOINTMENTS_SUCCESS);
  }
  expect(serviceIds()).toHaveLength(count + 1);
});

test('a booking that is answered with false has failed', async () => {
  const { VTGraphQL } = app.load<typeof Client>('api/VTGraphQL');
  const onBooked = jest.fn();
  const booking = { ...bookingOf(await loadSlot(4)), onBooked };
  // A response without an error, so only the value false can make the booking fail.
  jest.spyOn(VTGraphQL, 'mutate').mockResolvedValueOnce({ data: { bookAppointment: false } });
  expect(await app.run(booking, Actions.BOOK_APPOINTMENT_SUCCESS, Actions.BOOK_APPOINTMENT_FAIL)).toBe(
    Actions.BOOK_APPOINTMENT_FAIL,
  );
  expect(onBooked).not.toHaveBeenCalled();
});

// `isKept` says whether the appointment survives, on the device and in the service alike. A lost
// answer and an appointment that is already gone both count as canceled, since the service no
// longer has it.
test.each<
  [string, { hasTypes?: boolean; fault?: Omit<Fault, 'contains'>; isGone?: boolean; isKept?: boolean }]
>([
  ['is accepted', {}],
  ['is refused', { fault: { errorStatus: 500 }, isKept: true }],
  ['has no booking link', { hasTypes: false, isKept: true }],
  ['gets no response', { fault: { loseAnswer: true } }],
  ['comes after that of the client', { isGone: true }],
])('a cancellation that %s', async (_name, { hasTypes = true, fault, isGone = false, isKept = false }) => {
  // The booking link is read from the stored types, so without them the cancellation cannot be
  // sent.
  if (hasTypes) await loadTypes();
  await list();
  const [{ id, appointmentId, calendarId }] = await writer().getAppointments().fetch();
  if (fault) service.control.fail({ contains: 'DeleteAppointment', ...fault });
  if (isGone) bakery().appointments.delete(appointmentId);
  // `contactId` is needed here: without one the saga dispatches nothing on success, and the run
  // would have no action to end on.
  await app.run(
    Actions.delete({ id, appointmentId, calendarId, contactId: 1 }),
    isKept ? 'SHOW_SNACKBAR' : Actions.UPDATE_SUCCESS,
  );
  expect([(await storedIds()).includes(appointmentId), bakery().appointments.has(appointmentId)]).toEqual([
    isKept,
    isKept,
  ]);
});
