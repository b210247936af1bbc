/*
 * A user; notes point to it by user_id, tasks and appointment types by user.
 */
import { recordModel } from '../recordModel';
import { UserSchema } from '../tables/Users';

export class Users extends recordModel(UserSchema, {
  hasMany: { AppointmentTypes: 'user', Notes: 'user_id', Tasks: 'user' },
}) {}
