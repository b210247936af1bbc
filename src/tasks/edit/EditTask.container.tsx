/*
 * Opens a task as a form, lets the screen edit that copy and hands the result to `TasksSync`,
 * which writes it to the database before it goes to the service. Saving and cancelling sit in the
 * header, while deleting comes from the screen. None of the writes is awaited, so the editor can
 * close at once, and a failure shows up afterwards as a snackbar.
 */
import { useEffect, useState } from 'react';
import { Keyboard } from 'react-native';
import { Analytics } from '../../analytics/Analytics';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import { eventName } from '../../analytics/eventName';
import { SnackbarUtil } from '../../components/overlays/SnackbarUtil';
import { translate } from '../../i18n/translate';
import { routeParams } from '../../navigation/NavigationParameters.component';
import { NavigationService } from '../../navigation/NavigationService';
import { NavigationShortcuts } from '../../navigation/NavigationShortcuts';
import { RouteNames } from '../../navigation/routes';
import { useAskBeforeLeaving } from '../../navigation/useAskBeforeLeaving';
import { useHeaderActions } from '../../navigation/useHeaderActions';
import { useCurrentUser } from '../../session/sessionHooks';
import { logError } from '../../utils/logError';
import { useRunOnce } from '../../utils/useRunOnce';
import { TasksSync } from '../TasksSync';
import type { TaskEntry } from '../taskTypes';
import { BaseEditTaskScreen } from './EditTask.screen';
import {
  completeTask,
  openTaskForm,
  readContactChoices,
  type ContactChoice,
  type TaskForm,
} from './taskForm';

type Props = {
  /** The local id of the task; none for a new one. */
  id?: string;
  contactId?: string | null;
  /** The initial title of a new task. */
  title?: string;
  /** With `showSnackbar`, the confirmation once the task is stored. */
  message?: string;
  showSnackbar?: boolean;
};

/** The editor has already closed, so a failed write must show a snackbar. */
function reportFailure(error: unknown): void {
  logError('The task could not be stored', error);
  SnackbarUtil.showSnackbar(translate('errors.generic'));
}

function EditTaskScreenContainer({ id, contactId, message, showSnackbar, title }: Props) {
  const currentUser = useCurrentUser();
  const [form, setForm] = useState<TaskForm>();
  // Stays as it was opened, so that the edited task can be compared with it when the user leaves.
  const [openedTask, setOpenedTask] = useState<TaskEntry>();
  const [contacts, setContacts] = useState<ContactChoice[]>([]);
  const [shouldShowMore, setShouldShowMore] = useState(false);
  // Serves the tracking alone; the due date that is saved is part of `form.task`.
  const [dueDateChoice, setDueDateAnalytic] = useState('tomorrow');

  // The form is a working copy: later changes to the row don't affect it.
  useEffect(() => {
    openTaskForm({ id, contactId, title })
      .then((opened) => {
        setForm(opened);
        setOpenedTask(opened.task);
        // A new task starts with the further fields folded away, an existing one shows them. The
        // contacts are read only if the form has no contact yet, as otherwise there is none to
        // choose.
        setShouldShowMore(!opened.isNewTask);
        return opened.contact ? [] : readContactChoices();
      })
      .then(setContacts)
      .catch((error) => logError('The task editor could not read its data', error));
  }, [contactId, id, title]);

  const saveTask = useRunOnce(async () => {
    // Until the form has been read there is nothing to store, and false says so to the header
    // action.
    if (!form) return false;
    const task = completeTask(form, currentUser);
    // The `false` marks a local edit, which is saved and then pushed; the default would merge the
    // task as data from the service. As the second argument of `then`, `reportFailure` hears of a
    // failed write but not of an error in the callback beside it.
    TasksSync.createOrUpdateTasks([task], false).then(() => {
      if (showSnackbar && message) SnackbarUtil.showSnackbar(message);
    }, reportFailure);
    Keyboard.dismiss();
    // `remindTime` is compared with null instead of being tested for truth, so a value of 0 would
    // still count as a reminder.
    Analytics.trackClick(
      eventName(
        form.isNewTask ? AnalyticsEvents.ADD_TASK : AnalyticsEvents.EDIT_TASK,
        AnalyticsEvents.SUBMIT,
      ),
      {
        dueDate: dueDateChoice,
        hasContact: Boolean(task.contact),
        hasNote: Boolean(task.description),
        hasReminderSet: (task.remindTime ?? null) !== null,
      },
    );
    // Returned while the write may still be running, so the editor doesn't wait for the database.
    return true;
  });
  const allowLeaving = useAskBeforeLeaving({ input: form?.task, opened: openedTask });
  const cancelEditTask = () => {
    if (form?.isNewTask)
      Analytics.trackClick(eventName(AnalyticsEvents.TASKS, AnalyticsEvents.ADD, AnalyticsEvents.CANCEL));
  };
  // Saving is disabled while the form is not there yet and while its title is empty.
  useHeaderActions({ rightAction: saveTask, leftAction: cancelEditTask, disabled: !form?.task.title });

  // This return has to stay below all hooks, since React needs the same hooks in the same order on
  // every render.
  if (!form) return null;

  const deleteTask = () => {
    const { kid } = form.task;
    Analytics.trackClick(eventName(AnalyticsEvents.TASKS, AnalyticsEvents.EDIT, AnalyticsEvents.DELETE));
    // Deletion goes by `kid`, so without one nothing is written and the editor is merely left.
    if (kid) TasksSync.deleteTasks([kid]).catch(reportFailure);
    // Must come before the navigation, which would otherwise run into the question about unsaved
    // changes.
    allowLeaving();
    if (form.contact) NavigationShortcuts.showTasks({ contactId: form.contact.id, fromContactRecord: true });
    else NavigationService.navigate(RouteNames.TASKS);
  };
  // `updateTask` puts a new task into the form and keeps the form's other fields. It expects the
  // whole task, not just the changed part.
  return (
    <BaseEditTaskScreen
      {...form}
      contacts={contacts}
      currentUser={currentUser}
      deleteTask={deleteTask}
      setDueDateAnalytic={setDueDateAnalytic}
      shouldShowMore={shouldShowMore}
      showMore={() => setShouldShowMore(true)}
      updateTask={(task: TaskEntry) => setForm({ ...form, task })}
    />
  );
}

export const EditTaskScreen = routeParams(EditTaskScreenContainer);
