import { defineTable, required, text } from '../columns';

export const AUTHORIZATION_TABLE_NAME = 'Authorization';

/** Part of the schema; nothing reads or writes it. */
export const AuthorizationSchema = defineTable(AUTHORIZATION_TABLE_NAME, {
  appId: required(text),
  authToken: required(text),
  authTokenExpiration: text,
  refreshToken: text,
});
