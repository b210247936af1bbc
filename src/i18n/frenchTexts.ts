import { frenchAppointments } from './french/appointments';
import { frenchBusinessLine } from './french/businessLine';
import { frenchCalls } from './french/calls';
import { frenchContacts } from './french/contacts';
import { frenchConversations } from './french/conversations';
import { frenchGeneral } from './french/general';
import { frenchLearning } from './french/learning';
import { frenchMoney } from './french/money';
import { frenchSettings } from './french/settings';
import { frenchSignIn } from './french/signIn';
import { frenchTasks } from './french/tasks';
import { frenchWords } from './french/words';

/** A no-break space stands before ? ! : ; and inside « », so that no line starts with one of them. */
export const frenchTexts = {
  ...frenchAppointments,
  ...frenchBusinessLine,
  ...frenchCalls,
  ...frenchContacts,
  ...frenchConversations,
  ...frenchGeneral,
  ...frenchLearning,
  ...frenchMoney,
  ...frenchSettings,
  ...frenchSignIn,
  ...frenchTasks,
  ...frenchWords,
};
