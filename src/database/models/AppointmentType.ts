/*
 * Appointment types tied to a user; `userId` is an alias for the `user` column.
 */
import { recordModel } from '../recordModel';
import { AppointmentTypeSchema } from '../tables/AppointmentType';

export class AppointmentType extends recordModel(AppointmentTypeSchema, {
  belongsTo: { Users: 'user' },
  relations: { user: 'Users' },
  aliases: { userId: 'user' },
}) {}
