import { defineTable, indexed, number, required, text } from '../columns';

export const USER_TABLE_NAME = 'Users';

export const UserSchema = defineTable(USER_TABLE_NAME, {
  userId: indexed(required(number)),
  givenName: text,
  familyName: text,
  phone: text,
  email: text,
  casId: number,
});
