import { registerContactChildBuilders } from '../contacts/contactChildren';
import { ContactsSyncRecords } from '../contacts/ContactsSyncRecords';
import { registerRetryWriter } from '../database/RetryRecords';
import { registerLocalDataSyncer } from '../sync/localDataSyncers';
import { createOrUpdateTags } from '../tags/tagsWriter';
import { TasksSync } from '../tasks/TasksSync';
import { mergeRemoteTasks } from '../tasks/tasksWriter';

/**
 * Hands the lower folders what they need of the capabilities. A module runs only when it is first used, so one
 * that registered itself might not have run by the time it is needed.
 */
export function connectCapabilities(): void {
  registerContactChildBuilders();
  registerRetryWriter('Tags', createOrUpdateTags);
  registerRetryWriter('Tasks', (tasks) => mergeRemoteTasks(tasks));
  registerLocalDataSyncer('contacts', ContactsSyncRecords);
  registerLocalDataSyncer('tasks', TasksSync);
}
