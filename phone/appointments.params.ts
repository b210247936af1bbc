import type { Appointment } from '../src/database/models/Appointment.ts';
import { Modals, RouteNames } from '../src/navigation/routes.ts';
import type { Phone } from './harness/Phone.ts';
import type { RouteParams } from './harness/routeParams.ts';

async function findAppointment(phone: Phone): Promise<Appointment> {
  await phone.record('Contacts');
  phone.store.dispatch({ type: 'FETCH_APPOINTMENTS' });
  return phone.record<Appointment>('Appointments', ({ contact }) => contact.id);
}

const details = async (phone: Phone) => ({ id: (await findAppointment(phone)).id });
const contact = async (phone: Phone) => ({ contactId: (await findAppointment(phone)).contact.id });
const booking = (bookingLink: string) => async (phone: Phone) => ({ ...(await contact(phone)), bookingLink });

export const routeParams: RouteParams = {
  [RouteNames.APPOINTMENTS_DETAIL]: details,
  [RouteNames.CONTACT_APPOINTMENT_DETAILS]: details,
  [RouteNames.CONTACT_APPOINTMENTS]: contact,
  [Modals.APPOINTMENTS_BOOK_TYPE]: booking('harborbakery-venue-visit'),
  [Modals.BOOK_APPOINTMENT]: booking('harborbakery-cake-tasting'),
};
