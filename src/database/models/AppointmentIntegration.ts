/*
 * Integration records tied to a user; `user` names the relation, `userId` the raw column.
 */
import { recordModel } from '../recordModel';
import { AppointmentIntegrationSchema } from '../tables/AppointmentIntegration';

export class AppointmentIntegration extends recordModel(AppointmentIntegrationSchema, {
  belongsTo: { Users: 'user' },
  relations: { user: 'Users' },
  aliases: { userId: 'user' },
}) {}
