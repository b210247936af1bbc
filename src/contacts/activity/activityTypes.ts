/*
 * Names the kinds of activity and the icons for them. The key sets differ, so a kind cannot serve
 * directly as an icon key: `APPOINTMENTS` stands against `APPOINTMENT`, while `CALLS`, `MONEY` and
 * `TAGS` match.
 */
import type { IconName } from '../../components/iconGlyphMap';

/** The kinds of activity, as the service names them. */
export const ActivityType = {
  APPOINTMENTS: 'APPOINTMENTS',
  CALLS: 'CALLS',
  CAMPAIGNS: 'CAMPAIGNS',
  EMAILS: 'EMAILS',
  MESSAGES: 'MESSAGES',
  MONEY: 'MONEY',
  NOTES: 'NOTES',
  TASKS: 'TASKS',
  TAGS: 'TAGS',
} as const;
/**
 * Built from the keys, it also fits the values as long as both are spelled alike.
 */
export type ActivityType = keyof typeof ActivityType;

export const ActivityIcon = {
  APPOINTMENT: 'appointment',
  CALLS: 'calls',
  CAMPAIGN: 'campaign',
  EMAIL: 'email',
  MESSAGE: 'messages',
  MONEY: 'money',
  MONEY_EURO: 'sales_euro',
  MONEY_POUND: 'sales_pound',
  NOTE: 'notes',
  TASK: 'tasks',
  TAGS: 'tag',
} as const satisfies Record<string, IconName>;
