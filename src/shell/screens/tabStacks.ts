import {
  AppointmentsDetailEntry,
  AppointmentsEntry,
  ContactAppointmentDetailsEntry,
  ContactAppointmentsEntry,
} from '../../appointments/appointments.nav';
import { callSettingsScreens } from '../../businessLine/callSettings/callSettings.nav';
import { lineSetupSettingsScreens } from '../../businessLine/setup/lineSetup.nav';
import {
  CallDetailsEntry,
  ContactCallDetailsEntry,
  ContactCallsEntry,
  DialerEntry,
} from '../../calling/calling.nav';
import { ContactsListEntry } from '../../contacts/list/contactsList.nav';
import { ContactDetailsEntry, ContactRecordEntry } from '../../contacts/record/contactRecord.nav';
import { CommunicationEntry, ContactCommsEntry } from '../../conversations/conversations.nav';
import { devToolsScreens } from '../../devTools/devTools.nav';
import { ContactEmailDetailsEntry, ContactEmailsEntry } from '../../emails/emails.nav';
import { learningSettingsScreens, LearnSupportEntry } from '../../learning/learning.nav';
import { ContactMoneyDetailEntry, ContactMoneyEntry } from '../../money/money.nav';
import { createStack } from '../../navigation/createStack';
import { notificationSettingsScreens } from '../../notifications/notifications.nav';
import {
  NewNavMoreEntry,
  SettingsEntry,
  settingsScreens,
  SettingsUnderMoreEntry,
} from '../../settings/settings.nav';
import { ContactTagsEntry } from '../../tags/tags.nav';
import { ContactTasksEntry, TasksListEntry } from '../../tasks/list/taskList.nav';
import { ContactNoteDetailsEntry, ContactNotesEntry } from '../../tasks/notes/notes.nav';
import { CampaignWebViewEntry, PipelinesEntry } from '../../webPages/webPages.nav';

export const RootCommunicationStack = createStack([CommunicationEntry, CallDetailsEntry]);

export const RootContactsStack = createStack([
  ContactsListEntry,
  ContactRecordEntry,
  ContactDetailsEntry,
  ContactNotesEntry,
  ContactNoteDetailsEntry,
  ContactTasksEntry,
  ContactEmailsEntry,
  ContactEmailDetailsEntry,
  ContactAppointmentsEntry,
  ContactAppointmentDetailsEntry,
  ContactCallsEntry,
  ContactCallDetailsEntry,
  ContactMoneyEntry,
  ContactMoneyDetailEntry,
  ContactCommsEntry,
  ContactTagsEntry,
  CampaignWebViewEntry,
]);

export const RootDialerStack = createStack([DialerEntry]);

export const RootPipeLineStack = createStack([PipelinesEntry]);

export const RootAppointmentsStack = createStack([
  AppointmentsEntry,
  AppointmentsDetailEntry,
  LearnSupportEntry,
]);

export const RootTasksStack = createStack([TasksListEntry]);

const underSettings = [
  ...settingsScreens,
  ...notificationSettingsScreens,
  ...lineSetupSettingsScreens,
  ...callSettingsScreens,
  ...learningSettingsScreens,
  ...devToolsScreens,
];

export const RootSettingsOverhaul = createStack([SettingsEntry, ...underSettings]);

export const RootNewNavMoreStack = createStack([
  NewNavMoreEntry,
  SettingsUnderMoreEntry,
  ...underSettings,
  // The hub leads to the appointments, which most accounts have no tab for.
  AppointmentsEntry,
  AppointmentsDetailEntry,
]);
