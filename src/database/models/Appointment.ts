import { recordModel } from '../recordModel';
import { AppointmentSchema } from '../tables/Appointment';

export class Appointment extends recordModel(AppointmentSchema, {
  belongsTo: { Contacts: 'contact_id' },
  relations: { contact: 'Contacts' },
}) {}
