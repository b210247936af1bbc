import { appointmentsTexts } from './english/appointments';
import { businessLineTexts } from './english/businessLine';
import { callsTexts } from './english/calls';
import { contactsTexts } from './english/contacts';
import { conversationsTexts } from './english/conversations';
import { generalTexts } from './english/general';
import { learningTexts } from './english/learning';
import { moneyTexts } from './english/money';
import { settingsTexts } from './english/settings';
import { signInTexts } from './english/signIn';
import { tasksTexts } from './english/tasks';
import { wordsTexts } from './english/words';

/** Every text of the app. The other languages fall back to it key by key. */
export const englishTexts = {
  ...wordsTexts,
  ...generalTexts,
  ...signInTexts,
  ...contactsTexts,
  ...conversationsTexts,
  ...callsTexts,
  ...businessLineTexts,
  ...tasksTexts,
  ...appointmentsTexts,
  ...moneyTexts,
  ...settingsTexts,
  ...learningTexts,
};
