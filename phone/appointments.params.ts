/*
 * Supplies the params for opening the appointment screens, as functions of the running app. Ids
 * come from a row in the app's data, while the booking links are fixed.
 */
import { Modals, RouteNames } from '../src/navigation/routes.ts';
import type { RouteParams, RunningApp } from './harness/routeWalk.ts';

/**
 * A contact row is awaited before the appointments are fetched. The predicate skips appointments
 * without a contact, which would leave `contactId` empty.
 */
async function findAppointment(app: RunningApp) {
  await app.row('Contacts');
  await app.dispatch({ type: 'FETCH_APPOINTMENTS' });
  return app.row('Appointments', ({ contact_id }) => contact_id);
}

const details = async (app: RunningApp) => ({ id: (await findAppointment(app)).id });
const contact = async (app: RunningApp) => ({ contactId: (await findAppointment(app)).contact_id });
const booking = (bookingLink: string) => async (app: RunningApp) => ({
  ...(await contact(app)),
  bookingLink,
});

export const routeParams: RouteParams = {
  // At the first visit the explainer would cover the agenda.
  [RouteNames.APPOINTMENTS]: async (app) => void (await app.dispatch({ type: 'APP_FTU_APPOINTMENTS' })),
  [RouteNames.APPOINTMENTS_DETAIL]: details,
  [RouteNames.CONTACT_APPOINTMENT_DETAILS]: details,
  [RouteNames.CONTACT_APPOINTMENTS]: contact,
  [Modals.APPOINTMENTS_BOOK_TYPE]: booking('harborbakery-venue-visit'),
  [Modals.BOOK_APPOINTMENT]: booking('harborbakery-cake-tasting'),
};
