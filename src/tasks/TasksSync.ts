import { SyncStatus } from '../database/syncStatus';
import { dispatch, getState } from '../state/access';
import { logError } from '../utils/logError';
import { TaskActions } from './TaskActions';
import { refreshTasks } from './tasksGql';
import {
  getUnsyncedTasks,
  mergeRemoteTasks,
  saveTasks,
  softDeleteTasks,
  type RemoteTask,
} from './tasksWriter';
import type { TaskEntry } from './taskTypes';

/** The task's contact has no service id yet, so the task waits for the contact's upload. */
const awaitsItsContact = ({ contact, syncStatus }: TaskEntry): boolean =>
  contact?.id === null && syncStatus !== SyncStatus.DELETED;

const push = (): void => {
  TasksSync.syncLocalData().catch((error) => logError('The push of local tasks failed', error));
};

/** All local task writes go through here: into the database first, then to the service. */
export const TasksSync = {
  intervals: { syncInterval: 300_000 },

  /** Resolves once the requests have started, without waiting for them. */
  async syncLocalData(): Promise<void> {
    // Offline nothing would be sent, but each dispatch would count as an added task in the usage counter.
    if (!getState().session.isNetworkConnected) return;
    const edited = (await getUnsyncedTasks()).filter(({ syncStatus }) => syncStatus === SyncStatus.UPDATED);
    // An upload carries the whole task. It must not take back what others have changed in it meanwhile.
    if (edited.length > 0) await refreshTasks(edited.flatMap(({ id }) => id ?? []));
    const tasks = await getUnsyncedTasks();
    TasksSync.dispatchActions(tasks.filter((task) => !awaitsItsContact(task)));
  },

  dispatchActions(tasks: (TaskEntry | null | undefined)[]): void {
    for (const task of tasks) {
      const status = task?.syncStatus;
      if (status === SyncStatus.DELETED) dispatch(TaskActions.delete(task!));
      else if (status === SyncStatus.CREATED || status === SyncStatus.UPDATED)
        dispatch(TaskActions.update(task!));
    }
  },

  /** Resolves when the tasks are stored and rejects when they are not. It needs no connection. */
  async createOrUpdateTasks(tasks: TaskEntry[] | null | undefined, fromRemote = true): Promise<void> {
    if (!tasks) return;
    if (fromRemote) {
      await mergeRemoteTasks(tasks as RemoteTask[]);
      return;
    }
    await saveTasks(tasks);
    push();
  },

  async deleteTasks(kids: string[] | null | undefined): Promise<void> {
    if (!kids) return;
    await softDeleteTasks(kids);
    push();
  },
};
