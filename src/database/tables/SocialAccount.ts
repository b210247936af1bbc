/*
 * Declares social accounts, indexed by the required id of their contact.
 */
import { defineTable, indexed, required, text } from '../columns';

export const SOCIAL_ACCOUNT_TABLE_NAME = 'SocialAccounts';

export const SocialAccountSchema = defineTable(SOCIAL_ACCOUNT_TABLE_NAME, {
  contact_id: indexed(required(text)),
  name: text,
  type: text,
});
