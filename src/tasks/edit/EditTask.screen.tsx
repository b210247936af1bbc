/*
 * Draws the form for one task without keeping state of its own: a change goes out through
 * `updateTask` as a copy of the current `task` with the new value in it. The parent has to pass
 * that copy back in, because the inputs show `task` and the next edit is spread from it. The
 * contact and assignee fields are small components that receive the same props. The assignee and
 * the description stay hidden until `shouldShowMore` is set, and deleting asks for confirmation
 * first.
 */
import { StyleSheet } from 'react-native';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import Animate from '../../components/Animate.component';
import Form from '../../components/Form.component';
import Input from '../../components/inputs/Input.component';
import OptionDatePicker from '../../components/inputs/OptionDatePicker.component';
import Select from '../../components/inputs/Select.component';
import Pressable from '../../components/Pressable.component';
import { confirm } from '../../device/confirm';
import { getContactDisplayName } from '../../formatting/contactNames';
import { translate } from '../../i18n/translate';
import { getUserDisplayName } from '../../session/userHelpers';
import type { CurrentUser } from '../../state/sessionTypes';
import { spacing } from '../../theme/DesignSystem';
import { Typography } from '../../theme/Typography';
import { AutoFillInput } from '../AutoFillInput.component';
import { getAutoFillOptions, getDefaultTaskDueDateOptions } from '../taskHelpers';
import { readableDueDate } from '../taskSections';
import type { TaskEntry } from '../taskTypes';
import { ReminderField } from './ReminderField.component';
import { filterByName, type ContactChoice, type TaskForm } from './taskForm';

const LONGEST_TITLE = 100;
const LONGEST_NOTES = 2000;
const NOTES_HEIGHT = 128;

type Props = TaskForm & {
  contacts: ContactChoice[];
  currentUser: CurrentUser;
  shouldShowMore: boolean;
  showMore: () => void;
  /** Takes the task with its changed fields. */
  updateTask: (task: TaskEntry) => void;
  deleteTask: () => void;
  /** Reports which preset set the due date. */
  setDueDateAnalytic: (choice: string) => void;
};

function ContactField({ contacts, task, updateTask }: Props) {
  const { contact } = task;
  // The choice is matched by the local record id. The task's contact may not be among `contacts`;
  // the option is then built from the copy in the task, so that the field can still show it.
  const stored = contacts.find(({ value }) => value === contact?.localId);
  const selected =
    stored ?? (contact && { label: getContactDisplayName({ contact }), value: contact.localId });
  return (
    <Select
      customFilter={filterByName}
      iconName="contacts_tabbar_inactive"
      iconSize={22}
      label={translate('associatedContact')}
      onSelect={(option) =>
        updateTask({ ...task, contact: (option as ContactChoice | undefined)?.contact ?? null })
      }
      options={contacts}
      searchable
      selected={selected}
    />
  );
}

function AssignedUserField({ currentUser, task, updateTask, users }: Props) {
  // Without this permission the current user is the one option offered. The selected value is
  // still looked up among all users, so a task that belongs to a colleague shows that name
  // although it can't be chosen.
  const canAssign = currentUser.permissions.calendar.canAssignOwner === true;
  const all = users.map((user) => ({ label: getUserDisplayName(user), value: user.userId }));
  const assign = (id?: unknown) => {
    // A cleared selection, or an id that isn't in `users`, finds nobody and stores `{ id: null }`
    // instead of dropping `user`. `completeTask` fills in a default assignee when `user` is
    // missing, so the object with the null id keeps the task unassigned.
    const user = users.find(({ userId }) => userId === id);
    const { givenName, familyName } = user ?? {};
    updateTask({ ...task, user: user ? { id: user.userId, givenName, familyName } : { id: null } });
  };
  return (
    <Select
      iconName="at_symbol"
      label={translate('editTaskScreen.assignedTo')}
      onSelect={(option) => assign(option?.value)}
      options={canAssign ? all : all.filter(({ value }) => value === Number(currentUser.id))}
      selected={all.find(({ value }) => value === task.user?.id)}
    />
  );
}

async function confirmDelete(deleteTask: () => void): Promise<void> {
  const title = translate('editTaskScreen.deleteTask');
  // A declined dialog leaves the form as it was.
  if (await confirm({ title, message: translate('editTaskScreen.deleteTaskDialog') })) deleteTask();
}

/** The controlled form of a task. */
export function BaseEditTaskScreen(props: Props) {
  // `contact` is the one the editor was opened for, not `task.contact`. When it is set the contact
  // field is hidden, because `completeTask` puts that contact on the saved task anyway.
  const { contact, contacts, isNewTask, shouldShowMore, showMore, task, updateTask, users } = props;

  const selectDate = (instant: Date | null, choice: string) => {
    // Both fields go out in one call: two calls would each spread the `task` of this render, and
    // the second would carry the old value of the first. Clearing the date also clears the
    // reminder, which depends on it.
    updateTask({ ...task, dueDate: instant, remindTime: instant ? task.remindTime : null });
    props.setDueDateAnalytic(choice);
  };
  return (
    <Form padded>
      <AutoFillInput
        autoFillOptions={getAutoFillOptions()}
        autoFocus={isNewTask}
        maxLength={LONGEST_TITLE}
        onChangeText={(title) => updateTask({ ...task, title })}
        title={translate('editTaskScreen.title')}
        trackSource={AnalyticsEvents.EDIT_TASK}
        value={task.title}
      />
      <OptionDatePicker
        iconName="clock"
        isFromPostCall={isNewTask}
        isNewTask={isNewTask}
        label={translate('editTaskScreen.dueDate')}
        onSelect={selectDate}
        optionType="select"
        options={getDefaultTaskDueDateOptions()}
        selected={readableDueDate(task.dueDate)}
        type="datetime"
      />
      <ReminderField onSelect={(remindTime) => updateTask({ ...task, remindTime })} task={task} />
      {!contact && contacts.length > 0 && <ContactField {...props} />}
      {!shouldShowMore && (
        <Pressable onPress={showMore} style={styles.link} type="opacity">
          <Typography.body1 center type="link">
            {translate('showMore')}
          </Typography.body1>
        </Pressable>
      )}
      <Animate animateOnMount={false} animation="slideDown" visible={shouldShowMore}>
        {users.length > 1 && <AssignedUserField {...props} />}
        <Input
          maxLength={LONGEST_NOTES}
          multiline
          onChangeText={(description) => updateTask({ ...task, description })}
          style={styles.notes}
          title={translate('editTaskScreen.description')}
          value={task.description}
        />
      </Animate>
      {!isNewTask && (
        <Pressable onPress={() => confirmDelete(props.deleteTask)} style={styles.link} type="opacity">
          <Typography.body1 center type="error">
            {translate('editTaskScreen.deleteTask')}
          </Typography.body1>
        </Pressable>
      )}
    </Form>
  );
}

const styles = StyleSheet.create({
  link: { alignSelf: 'center', padding: spacing.s3 },
  notes: { minHeight: NOTES_HEIGHT },
});
