/*
 * Renders the details under an opened task row: due date, reminder, assignee, description and
 * action buttons. The caller supplies `details` already loaded, so nothing is read here, and a
 * part without a value is left out. The assignee also needs an account with several users.
 */
import { StyleSheet, View } from 'react-native';
import ButtonGroup from '../../components/ButtonGroup.component';
import { ExpandedContainer } from '../../components/listItem/ListItemParts';
import type { Task } from '../../database/models/Task';
import { formatMediumDateWithTime } from '../../formatting/dates';
import { translate } from '../../i18n/translate';
import { getUserDisplayName } from '../../session/userHelpers';
import { spacing } from '../../theme/DesignSystem';
import { ExpandedDetail } from '../ExpandedDetail.component';
import { getTaskActionItems } from '../taskHelpers';
import { readableDueDate } from '../taskSections';
import type { TaskDetails } from './taskDetails';

/**
 * 0 is a real setting, a reminder at the due time, and differs from null, for which no reminder
 * line is drawn. A value of 30 gives the text with a count of 30.
 */
const reminderText = (minutes: number): string =>
  minutes === 0 ? translate('reminderTimes.atTime') : translate('tasks.remindTime', { count: minutes });

/** What an open row shows below the task's title. */
export function TaskExpansion({ task, details }: { task: Task; details: TaskDetails }) {
  const { contact, emailAddresses, hasSeveralUsers, phoneNumbers, user } = details;
  // Without any action the padded button row is left out too, so no gap remains below the details.
  const items = getTaskActionItems(task, contact, emailAddresses, phoneNumbers);
  return (
    <ExpandedContainer>
      {readableDueDate(task.dueDate) && (
        <ExpandedDetail
          iconName="clock"
          text={translate('tasks.dueWithDate', { formattedDateTime: formatMediumDateWithTime(task.dueDate) })}
        />
      )}
      {task.remindTime !== null && (
        <ExpandedDetail iconName="notification" text={reminderText(task.remindTime)} />
      )}
      {hasSeveralUsers && user && (
        <ExpandedDetail
          iconName="at_symbol"
          text={translate('tasks.assignedTo', { user: getUserDisplayName(user) })}
        />
      )}
      {task.description && <ExpandedDetail iconName="note" text={task.description} />}
      {items.length > 0 && (
        <View style={styles.actions}>
          <ButtonGroup items={items} />
        </View>
      )}
    </ExpandedContainer>
  );
}

const styles = StyleSheet.create({
  actions: { paddingTop: spacing.s0, paddingBottom: spacing.s1 },
});
