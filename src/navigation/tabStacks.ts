import type { ComponentType } from 'react';
import { ContactsListEntry } from '../contacts/list/contactsList.nav';
import {
  AppointmentsUnderMoreEntry,
  NewNavMoreEntry,
  SettingsEntry,
  settingsHeaders,
  SettingsUnderMoreEntry,
} from '../settings/settings.nav';
import { ContactTasksEntry, TasksListEntry } from '../tasks/list/taskList.nav';
import { placeholderStack } from './Placeholder.screen';
import { tabScreens } from './routeHomes';
import { Tabs, type TabName } from './routes';

/** The stack of each tab. Those of capabilities that are not built yet hold placeholders. */
export const tabStacks: Record<TabName, ComponentType> = {
  [Tabs.COMMUNICATION]: placeholderStack(tabScreens[Tabs.COMMUNICATION]),
  [Tabs.CONTACTS]: placeholderStack(tabScreens[Tabs.CONTACTS], [ContactsListEntry, ContactTasksEntry]),
  [Tabs.DIALER]: placeholderStack(tabScreens[Tabs.DIALER]),
  [Tabs.PIPELINES]: placeholderStack(tabScreens[Tabs.PIPELINES]),
  [Tabs.APPOINTMENTS]: placeholderStack(tabScreens[Tabs.APPOINTMENTS]),
  [Tabs.TASKS]: placeholderStack(tabScreens[Tabs.TASKS], [TasksListEntry]),
  [Tabs.MORE]: placeholderStack(tabScreens[Tabs.MORE], [SettingsEntry, ...settingsHeaders]),
  [Tabs.NEWNAVMORE]: placeholderStack(tabScreens[Tabs.NEWNAVMORE], [
    NewNavMoreEntry,
    SettingsUnderMoreEntry,
    AppointmentsUnderMoreEntry,
    ...settingsHeaders,
  ]),
};
