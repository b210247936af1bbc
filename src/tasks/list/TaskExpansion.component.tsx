import { StyleSheet, View } from 'react-native';
import ButtonGroup from '../../components/ButtonGroup.component';
import Icon from '../../components/Icon.component';
import type { IconName } from '../../components/iconGlyphMap';
import { ExpandedContainer } from '../../components/listItem/ListItemParts';
import type { Task } from '../../database/models/Task';
import { formatMediumDateWithTime } from '../../formatting/dates';
import { translate } from '../../i18n/translate';
import { getUserDisplayName } from '../../session/userHelpers';
import { spacing } from '../../theme/DesignSystem';
import { useTheme } from '../../theme/ThemeContext';
import { Typography } from '../../theme/Typography';
import { getTaskActionItems } from '../taskHelpers';
import type { TaskDetails } from './taskDetails';

const ICON_SIZE = 16;

function ExpandedDetail({ iconName, text }: { iconName: IconName; text: string }) {
  const theme = useTheme();
  return (
    <View style={styles.detail}>
      <View style={styles.icon}>
        <Icon color={theme.colors.gray80} name={iconName} size={ICON_SIZE} />
      </View>
      <Typography.body2 style={styles.text} type="subtle">
        {text}
      </Typography.body2>
    </View>
  );
}

const reminderText = (minutes: number): string =>
  minutes === 0 ? translate('reminderTimes.atTime') : translate('tasks.remindTime', { count: minutes });

/** What an open row shows below the task's title. */
export function TaskExpansion({ task, details }: { task: Task; details: TaskDetails }) {
  const { contact, emailAddresses, hasSeveralUsers, phoneNumbers, user } = details;
  const items = getTaskActionItems(task, contact, emailAddresses, phoneNumbers);
  return (
    <ExpandedContainer>
      {task.dueDate && (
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
  detail: { flexDirection: 'row', paddingBottom: spacing.s1 },
  icon: { width: spacing.s5, paddingTop: 1 },
  text: { flex: 1 },
  actions: { paddingTop: spacing.s0, paddingBottom: spacing.s1 },
});
