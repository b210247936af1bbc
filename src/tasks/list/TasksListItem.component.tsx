/*
 * Renders one row of the task list, with its checkbox, title, date, swipe buttons and expandable
 * details. The list decides which row is expanded and which is leaving; the row keeps the tick,
 * the loaded details and the fade. A press reads the details first and then asks the list to
 * expand the row, whereas a tick shows at once and reports the new state upwards. The exported
 * wrapper observes the task, since a record changes in place.
 */
import { useEffect, useMemo, useState, type ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { Analytics } from '../../analytics/Analytics';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import AccessibilityButtons from '../../components/AccessibilityButtons.component';
import Avatar from '../../components/Avatar.component';
import Checkbox from '../../components/Checkbox.component';
import DateTime from '../../components/DateTime.component';
import ListItem from '../../components/listItem/ListItem.component';
import ListItemSwipeableButton from '../../components/listItem/ListItemSwipeableButton.component';
import Pressable from '../../components/Pressable.component';
import type { Task } from '../../database/models/Task';
import { useObservable } from '../../database/useObservable';
import { getRecordContactDisplayName } from '../../formatting/contactNames';
import { formatRelativeTime } from '../../formatting/dates';
import { triggerHaptic } from '../../host/haptics';
import { translate } from '../../i18n/translate';
import { colors, spacing } from '../../theme/DesignSystem';
import { useTheme } from '../../theme/ThemeContext';
import { Typography } from '../../theme/Typography';
import { isPastDue } from '../taskHelpers';
import { readableDueDate } from '../taskSections';
import { readTaskDetails, type TaskDetails } from './taskDetails';
import { TaskExpansion } from './TaskExpansion.component';

const CHECK_SIZE = 20;
const CONTACT_SIZE = 16;
const FADE = { duration: 150, easing: Easing.ease };
/**
 * Extends the touch area by 16 on each side without changing the layout; the checkbox and the edit
 * link both use it.
 */
const HIT_SLOP = { top: 16, right: 16, bottom: 16, left: 16 };

type Props = {
  task: Task;
  isExpanded: boolean;
  /** The list shows what is done. */
  isViewingCompleted: boolean;
  /** The task is about to leave the list. */
  isAnimating: boolean;
  /**
   * `completed` is the state to set, not the current one.
   */
  onCompleteTask: (task: Task, completed: boolean) => void;
  onDeleteTask: (kid: string) => void;
  onEditTask: (task: Task) => void;
  onItemPressed: (id: string) => void;
};

type TrailingProps = Pick<Props, 'isExpanded' | 'isViewingCompleted' | 'onEditTask' | 'task'>;

function Trailing({ isExpanded, isViewingCompleted, onEditTask, task }: TrailingProps) {
  const theme = useTheme();
  const dueDate = readableDueDate(task.dueDate);
  // The edit link takes the date's place, as the expansion below shows the due date in full.
  if (isExpanded) {
    return (
      <Pressable
        hitSlop={HIT_SLOP}
        onPress={() => onEditTask(task)}
        trackId={AnalyticsEvents.EDIT_TASK}
        trackMeta={{ source: AnalyticsEvents.TASK_ITEM }}
        type="opacity"
      >
        <Typography.body2 type="link">{translate('edit')}</Typography.body2>
      </Pressable>
    );
  }
  // A task just unticked in the completed list has `completed` false and falls through to the
  // plain date.
  if (isViewingCompleted && task.completed && dueDate) {
    const formattedDateTime = formatRelativeTime(dueDate) ?? '';
    return (
      <Typography.caption type="subtle">
        {translate('tasks.dueWithDate', { formattedDateTime })}
      </Typography.caption>
    );
  }
  // The completed list doesn't colour dates red, even for a task whose due date has passed.
  const isLate = !isViewingCompleted && isPastDue(dueDate);
  return (
    <DateTime
      dateTime={dueDate}
      size={3}
      style={{ color: isLate ? theme.colors.red : theme.colors.gray80 }}
      type="relative"
    />
  );
}

/** One task: ticked by its box, opened by a press, edited or deleted after a swipe. */
export function BaseTasksListItem(props: Props) {
  const { isAnimating, isExpanded, isViewingCompleted, onDeleteTask, onEditTask, task } = props;
  const title = task.title ?? '';
  // Undefined until the first read, which is how the row knows that it can't draw its expansion
  // yet.
  const [details, setDetails] = useState<TaskDetails>();
  // Local state, so that a tick that isn't stored yet doesn't jump back when the record changes.
  const [isTicked, setIsTicked] = useState(Boolean(task.completed));
  const opacity = useSharedValue(1);
  const fading = useAnimatedStyle(() => ({ opacity: opacity.value }));

  useEffect(() => {
    // Fades to 0 in 150 ms. Nothing here sets the opacity back to 1; a row that has to reappear
    // gets there by mounting anew, which the list causes with a changed key.
    if (isAnimating) opacity.set(withTiming(0, FADE));
  }, [isAnimating, opacity]);

  // The list unmounts its rows under another screen, so a row can also mount expanded.
  useEffect(() => {
    // After a press the details are already set and this does nothing; it reads them for a row
    // that mounts with `isExpanded` already true.
    if (isExpanded && !details) void readTaskDetails(task).then(setDetails);
  }, [details, isExpanded, task]);

  // Each press that opens the row reads the details anew, so it doesn't show those of an earlier
  // opening. Closing skips the read and just reports the press, which the list answers by clearing
  // its expanded id.
  const press = async () => {
    // Load the details first, because the row expands to its content's height.
    if (!isExpanded) setDetails(await readTaskDetails(task));
    props.onItemPressed(task.id);
  };
  const tick = () => {
    triggerHaptic('impactHeavy');
    // `isTicked` keeps its old value within this call, so `!isTicked` is the same new state in
    // both lines: starting from false, the box is set to true and the list is told true.
    setIsTicked(!isTicked);
    props.onCompleteTask(task, !isTicked);
    // Ticking an open row also closes it; `isExpanded` is true here, so `press` reads nothing.
    if (isExpanded) void press();
  };
  const edit = () => onEditTask(task);
  const deleteSelf = () => onDeleteTask(task.kid);
  const swiped = { source: AnalyticsEvents.SWIPE_ACTION };
  // Before the details are read these are undefined, so the avatar is left out and the title gets
  // no extra margin.
  const { contact, emailAddresses, phoneNumbers } = details ?? {};

  return (
    <Animated.View style={fading}>
      <AccessibilityButtons
        buttons={[
          { id: `${title}-delete`, onPress: deleteSelf },
          { id: `${title}-edit`, onPress: edit },
        ]}
      />
      <ListItem
        accessibilityLabel={title}
        description={isExpanded ? getRecordContactDisplayName(contact, phoneNumbers, emailAddresses) : null}
        expanded={isExpanded}
        hideTouchAnimation
        leading={
          <Pressable
            accessibilityLabel={title}
            accessibilityRole="checkbox"
            aria-checked={isTicked}
            hitSlop={HIT_SLOP}
            onPress={tick}
            style={styles.checkbox}
            trackId={task.completed ? AnalyticsEvents.UNCOMPLETE_TASK : AnalyticsEvents.COMPLETE_TASK}
          >
            <Checkbox checkSize={CHECK_SIZE} checked={isTicked} />
          </Pressable>
        }
        onPress={press}
        onSwipe={() => Analytics.trackEvent(`${AnalyticsEvents.TASKS} ${AnalyticsEvents.LIST_ITEM_SWIPED}`)}
        renderExpanded={() => details && <TaskExpansion details={details} task={task} />}
        renderLeadingDescription={() =>
          contact && (
            <View style={styles.avatar}>
              <Avatar contact={contact._raw} size={CONTACT_SIZE} />
            </View>
          )
        }
        renderRightButtons={() => [
          <ListItemSwipeableButton
            color={colors.colorGray125}
            key="edit"
            label={translate('edit')}
            onPress={edit}
            trackId={AnalyticsEvents.EDIT_TASK}
            trackMeta={swiped}
          />,
          <ListItemSwipeableButton
            color={colors.colorDarkRed}
            key="delete"
            label={translate('delete')}
            onPress={deleteSelf}
            trackId={AnalyticsEvents.DELETE_TASK}
            trackMeta={swiped}
          />,
        ]}
        renderTitle={() => (
          <Typography.body1
            numberOfLines={isExpanded ? 3 : 1}
            style={[styles.title, isExpanded && contact && styles.aboveContact, isTicked && styles.done]}
            type={isTicked ? 'subtle' : 'normal'}
          >
            {title}
          </Typography.body1>
        )}
        trackId={AnalyticsEvents.EXPAND_TASK_ITEM}
        trailing={
          <View style={styles.trailing}>
            <Trailing
              isExpanded={isExpanded}
              isViewingCompleted={isViewingCompleted}
              onEditTask={onEditTask}
              task={task}
            />
          </View>
        }
      />
    </Animated.View>
  );
}

/**
 * The observed value isn't used; its arrival is what renders the row. The memo keeps the same
 * subscription until the row is given another task object.
 */
export default function TasksListItem(props: ComponentProps<typeof BaseTasksListItem>) {
  // A changed task is the same object: observing it renders the row again.
  useObservable(useMemo(() => props.task.observe(), [props.task]));
  return <BaseTasksListItem {...props} />;
}

const styles = StyleSheet.create({
  avatar: { marginRight: spacing.s1 },
  checkbox: { alignItems: 'center', paddingVertical: spacing.s3 },
  title: { flexShrink: 1, marginRight: spacing.s1 },
  aboveContact: { marginBottom: spacing.s1 },
  done: { textDecorationLine: 'line-through' },
  trailing: { justifyContent: 'flex-start', paddingTop: spacing.s3 + 3 },
});
