/*
 * Books an appointment through the screens of the running app and checks the outcome in the state
 * of the local service.
 */
import assert from 'node:assert/strict';
import { Modals, RouteNames } from '../src/navigation/routes.ts';
import { phoneTest } from './harness/phoneTest.ts';

phoneTest('an appointment is booked from its type and reaches the service', async (phone) => {
  const { appointments, contacts } = phone.service.state.accounts.get('harborbakery')!;
  // Any address will do, so this takes the first one. Contacts without addresses add nothing to
  // the flattened list.
  const email = [...contacts.values()].flatMap(({ emailAddresses }) => emailAddresses ?? [])[0].email!;
  // Takes the next 24 hours, so that no free time begins before it is booked.
  appointments.set('busy', {
    ...appointments.get('appointment-1')!,
    id: 'busy',
    startDate: new Date().toISOString(),
    endDate: new Date(Date.now() + 86_400_000).toISOString(),
  });
  // Counted after 'busy' was added, so the last step waits for exactly one more appointment.
  const count = appointments.size;

  await phone.find('testid-appointments-tab-id');
  // It lies over the appointments. Their explainer must not cover it.
  await phone.open(RouteNames.LEARN_SUPPORT);
  assert.equal(phone.route, RouteNames.LEARN_SUPPORT);
  await phone.tap('testid-appointments-tab-id');
  // The explainer appears on this visit to the tab and has to be closed before the types can be
  // tapped.
  await phone.reach(Modals.APPOINTMENTS_FTU);
  await phone.tap('Close');
  await phone.tap('Cake tasting | 60 min');
  await phone.tap('Book now');
  await phone.tap(email);
  await phone.tap('booking-slot');
  await phone.tap('Confirm');
  await phone.reach(RouteNames.CONTACT_APPOINTMENTS);
  await phone.until('the booking to reach the service', () => appointments.size === count + 1);
});
