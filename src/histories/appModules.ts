/** What a phone needs of the app. Each process loads its own copy, since modules hold state. */
export * as tokenEntry from '../api/refreshTokenEntry';
export * as contactForm from '../contacts/edit/editContactFormState';
export * as formContact from '../contacts/edit/formContact';
export { saveContacts } from '../contacts/saveContacts';
export { readStoredContacts } from '../contacts/storedContacts';
export { addressDraft } from '../conversations/compose/drafts';
export { getRecords } from '../database/recordHelpers';
export { AppService } from '../shell/AppService';
export { connectCapabilities } from '../shell/connectCapabilities';
export { getFirstRoute } from '../shell/firstRoute';
export { untilRehydrated } from '../state/untilState';
export { configureStore } from '../store/configureStore';
export { completeTask, openTaskForm } from '../tasks/edit/taskForm';
export { readTask } from '../tasks/taskRows';
export { TasksSync } from '../tasks/TasksSync';
