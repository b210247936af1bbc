/*
 * Joins the Chinese texts of the separate subject modules into one object, which is what other
 * code imports.
 */
import { chineseAppointments } from './chinese/appointments';
import { chineseBusinessLine } from './chinese/businessLine';
import { chineseCalls } from './chinese/calls';
import { chineseContacts } from './chinese/contacts';
import { chineseConversations } from './chinese/conversations';
import { chineseGeneral } from './chinese/general';
import { chineseLearning } from './chinese/learning';
import { chineseMoney } from './chinese/money';
import { chineseSettings } from './chinese/settings';
import { chineseSignIn } from './chinese/signIn';
import { chineseTasks } from './chinese/tasks';
import { chineseWords } from './chinese/words';

/**
 * The spread copies top-level keys only. If two modules shared such a key, the later one in this
 * list would replace the whole section of the earlier one, without merging them, so section names
 * must differ between modules.
 */
export const chineseTexts = {
  ...chineseAppointments,
  ...chineseBusinessLine,
  ...chineseCalls,
  ...chineseContacts,
  ...chineseConversations,
  ...chineseGeneral,
  ...chineseLearning,
  ...chineseMoney,
  ...chineseSettings,
  ...chineseSignIn,
  ...chineseTasks,
  ...chineseWords,
};
