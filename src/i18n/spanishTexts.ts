/*
 * Joins the twelve Spanish groups into one table, so that a text can be reached by a single path
 * whichever module holds it.
 */
import { spanishAppointments } from './spanish/appointments';
import { spanishBusinessLine } from './spanish/businessLine';
import { spanishCalls } from './spanish/calls';
import { spanishContacts } from './spanish/contacts';
import { spanishConversations } from './spanish/conversations';
import { spanishGeneral } from './spanish/general';
import { spanishLearning } from './spanish/learning';
import { spanishMoney } from './spanish/money';
import { spanishSettings } from './spanish/settings';
import { spanishSignIn } from './spanish/signIn';
import { spanishTasks } from './spanish/tasks';
import { spanishWords } from './spanish/words';

/**
 * Spreading is shallow: if two groups shared a top-level name, the later one would replace the
 * earlier one's whole branch instead of merging with it, and the compiler would not object. Keep
 * each top-level name, such as banners or tutorial, in one module only.
 */
export const spanishTexts = {
  ...spanishAppointments,
  ...spanishBusinessLine,
  ...spanishCalls,
  ...spanishContacts,
  ...spanishConversations,
  ...spanishGeneral,
  ...spanishLearning,
  ...spanishMoney,
  ...spanishSettings,
  ...spanishSignIn,
  ...spanishTasks,
  ...spanishWords,
};
