import type { ServiceModule } from '../serviceModule.ts';
import { accountsModule } from './accounts/module.ts';
import { appointmentsModule } from './appointments/module.ts';
import { businessLineModule } from './businessLine/module.ts';
import { blockedNumbersModule } from './blockedNumbers/module.ts';
import { callingModule } from './calling/module.ts';
import { activityModule } from './contacts/activityModule.ts';
import { callSettingsModule } from './callSettings/module.ts';
import { contactsModule } from './contacts/module.ts';
import { conversationsModule } from './conversations/module.ts';
import { devicesModule } from './devices/module.ts';
import { moneyModule } from './money/module.ts';
import { notesModule } from './notes/module.ts';
import { emailsModule } from './emails/module.ts';
import { placesModule } from './places/module.ts';
import { snapModule } from './snap/module.ts';
import { settingsModule } from './settings/module.ts';
import { learningModule } from './learning/module.ts';
import { signUpModule } from './signUp/module.ts';
import { tagsModule } from './tags/module.ts';
import { tasksModule } from './tasks/module.ts';
import { templatesModule } from './templates/module.ts';
import { webPagesModule } from './webPages/module.ts';

/** In the order in which the sample data is made. */
export const modules: ServiceModule[] = [
  accountsModule,
  signUpModule,
  learningModule,
  placesModule,
  devicesModule,
  businessLineModule,
  callSettingsModule,
  contactsModule,
  activityModule(() => modules),
  moneyModule,
  tagsModule,
  snapModule,
  blockedNumbersModule,
  tasksModule,
  notesModule,
  conversationsModule,
  templatesModule,
  emailsModule,
  callingModule,
  appointmentsModule,
  settingsModule,
  webPagesModule,
];
