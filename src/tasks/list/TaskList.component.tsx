/*
 * Shows stored tasks in sections by due date, or an empty state. `TaskList` observes the query and
 * hands its rows to `BaseTaskList`, which groups them into the requested sections and remembers
 * the expanded row. Ticking goes through `useTaskCompletion`, whose `leaving` set tells rows to
 * fade out; deleting goes to `TasksSync` and editing to the navigation. The rows are rendered only
 * while the screen has focus.
 */
import { useIsFocused } from '@react-navigation/native';
import { useMemo, useState, type ComponentProps, type ReactElement } from 'react';
import { StyleSheet, View, type RefreshControlProps } from 'react-native';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import InfoPageScreen from '../../components/InfoPage.component';
import ListPage from '../../components/ListPage.component';
import Page from '../../components/Page.component';
import type { Contact } from '../../database/models/Contact';
import type { Task } from '../../database/models/Task';
import { useObservable } from '../../database/useObservable';
import { useIsMobileEdition } from '../../flags/useIsMobileEdition';
import { getTodayISO, getTomorrowISO } from '../../formatting/dates';
import { translate } from '../../i18n/translate';
import LearnCardGroup from '../../learning/cards/LearnCardGroup.component';
import { LEARN_CARD_TASK_COUNT, useLearnBasics } from '../../learning/cards/learnCards';
import { NavigationShortcuts } from '../../navigation/NavigationShortcuts';
import { NoTasksPicture } from '../../static/images/taskPictures';
import { spacing } from '../../theme/DesignSystem';
import { Typography } from '../../theme/Typography';
import { logError } from '../../utils/logError';
import { queryTasks, type TaskScope } from '../taskQueries';
import { getSections, TASK_SECTIONS, type TaskSectionKey } from '../taskSections';
import { TasksSync } from '../TasksSync';
import TasksListItem from './TasksListItem.component';
import { useTaskCompletion } from './useTaskCompletion';

const FIRST_ROWS = 15;
const EMPTY_MARGIN = 100;

type Props = TaskScope & {
  /** Set when the list shows one contact's tasks. */
  contact?: Contact | null;
  shownSections: readonly TaskSectionKey[];
  /** Selects the empty state of the "Upcoming" tab. */
  isToday?: boolean;
  removeClippedSubViews?: boolean;
  /** A mobile edition shows its learn card here: in place of the empty state, or below a few tasks. */
  allowsLearnCard?: boolean;
  renderRefreshControl?: () => ReactElement<RefreshControlProps>;
};

function EmptyState({ isCompleted, isToday }: { isCompleted: boolean; isToday?: boolean }) {
  // The translation keys are built from parts: with `isToday` the header key ends in 'Today'
  // whatever `isCompleted` says, while the text key has just the plain and the 'Completed' form.
  const kind = isCompleted ? 'Completed' : '';
  return (
    <InfoPageScreen
      header={translate(`tasksScreen.emptyStateHeader${isToday ? 'Today' : kind}`)}
      marginTop={EMPTY_MARGIN}
      picture={<NoTasksPicture />}
      text={translate(`tasksScreen.emptyStateText${kind}`)}
    />
  );
}

const deleteTask = (kid: string): void => {
  // The row doesn't wait for the deletion, so a rejection has to be caught here.
  TasksSync.deleteTasks([kid]).catch((error) => logError('The task could not be deleted', error));
};

/** Tasks in sections by due date. */
export function BaseTaskList({
  allowsLearnCard,
  contact,
  isToday,
  removeClippedSubViews,
  renderRefreshControl,
  shownSections,
  tasks,
}: Props & { tasks: Task[] }) {
  // There is one id for the whole list, so opening a row closes the previous one.
  const [expandedId, setExpandedId] = useState<string | null>(null);
  const isShowingCompleted = shownSections.includes(TASK_SECTIONS.COMPLETE);
  // `failures` is part of each row's key below. When it changes, the rows mount anew, which sets
  // their local tick back to the task's own state and their opacity back to 1.
  const { failures, leaving, toggleComplete } = useTaskCompletion(isShowingCompleted);
  const { newTask: isLearned } = useLearnBasics();
  // The hook stands first in the condition so that it runs on each render; behind
  // `allowsLearnCard` it could be skipped, which would break React's order of hooks.
  const learnCard =
    useIsMobileEdition() && allowsLearnCard ? (
      <LearnCardGroup cardIds={['newTask']} trackSource={AnalyticsEvents.TASKS} />
    ) : undefined;
  // This return has to stay below the other hooks. The component itself remains mounted, so
  // `expandedId` is still there when the focus comes back, and that row then mounts expanded.
  if (!useIsFocused()) return null;

  const sections = getSections(tasks, shownSections, { today: getTodayISO(), tomorrow: getTomorrowISO() });
  const refreshControl = renderRefreshControl?.();
  // The sections decide, not `tasks`: a list whose tasks all fall outside `shownSections` can be
  // empty as well. The page scrolls so that the refresh control keeps working without rows.
  if (sections.length === 0)
    return (
      <Page isScrollView refreshControl={refreshControl}>
        {learnCard && !isLearned ? (
          learnCard
        ) : (
          <EmptyState isCompleted={isShowingCompleted} isToday={isToday} />
        )}
      </Page>
    );

  const editTask = ({ id }: Task) => {
    // Collapses the row before the editor covers the list. A contact's list passes its contact
    // along, which fixes the contact in the editor; elsewhere `contactId` is undefined and the
    // task's own contact is used.
    setExpandedId(null);
    NavigationShortcuts.showEditTask({ id, contactId: contact?.id });
  };
  return (
    <ListPage
      contentContainerStyle={styles.content}
      initialNumToRender={FIRST_ROWS}
      keyExtractor={({ id }) => `${id} ${failures}`}
      refreshControl={refreshControl}
      removeClippedSubviews={removeClippedSubViews}
      renderItem={({ item }) => (
        <TasksListItem
          isAnimating={leaving.has(item.kid)}
          isExpanded={item.id === expandedId}
          isViewingCompleted={isShowingCompleted}
          onCompleteTask={toggleComplete}
          onDeleteTask={deleteTask}
          onEditTask={editTask}
          onItemPressed={(id: string) => setExpandedId((expanded) => (expanded === id ? null : id))}
          task={item}
        />
      )}
      renderSectionHeader={({ section: { title } }) =>
        title ? (
          <View style={styles.sectionHeader}>
            <Typography.subtitle2 type="subtle">{title}</Typography.subtitle2>
          </View>
        ) : null
      }
      renderListFooter={learnCard && tasks.length <= LEARN_CARD_TASK_COUNT ? () => learnCard : undefined}
      sections={sections}
    />
  );
}

export function TaskList(props: Omit<ComponentProps<typeof BaseTaskList>, 'tasks'>) {
  const { contactId, currentUser } = props;
  // The memo keeps one observable between renders instead of subscribing anew each time. The
  // columns are named because a plain query observer reports rows that enter or leave the result,
  // whereas a changed due date must also move a task to another section.
  const { value: tasks } = useObservable(
    useMemo(
      () =>
        queryTasks({ contactId, currentUser }).observeWithColumns(['completed', 'completionDate', 'dueDate']),
      [contactId, currentUser],
    ),
  );
  // Nothing is drawn before the first result, so that the empty state doesn't flash up.
  return tasks ? <BaseTaskList {...props} tasks={tasks} /> : null;
}

const styles = StyleSheet.create({
  // The last row can be scrolled out from under the floating button.
  content: { paddingBottom: 96 },
  sectionHeader: { paddingHorizontal: spacing.s4, paddingTop: spacing.s4, paddingBottom: spacing.s1 },
});
