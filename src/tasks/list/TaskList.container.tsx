import { Q } from '@nozbe/watermelondb';
import { withObservables } from '@nozbe/watermelondb/react';
import { useNavigation } from '@react-navigation/native';
import type { StackNavigationProp } from '@react-navigation/stack';
import { useEffect, useState } from 'react';
import { of } from 'rxjs';
import { Analytics } from '../../analytics/Analytics';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import { BottomSheetService } from '../../components/overlays/BottomSheetService';
import { getObservableContactById } from '../../contacts/contactsWriter';
import type { Contact } from '../../database/models/Contact';
import { getTodayISO } from '../../formatting/dates';
import { translate } from '../../i18n/translate';
import { routeParams } from '../../navigation/NavigationParameters.component';
import { NavigationShortcuts } from '../../navigation/NavigationShortcuts';
import { useCurrentUser } from '../../session/sessionHooks';
import { dispatch } from '../../state/access';
import { createHookFromSelector } from '../../state/hooks';
import type { CurrentUser } from '../../state/sessionTypes';
import { useTheme } from '../../theme/ThemeContext';
import { TaskActions } from '../TaskActions';
import { queryTasks, type TaskScope } from '../taskQueries';
import { TaskListScreen } from './TaskList.screen';

const SETTLING = 500;

const useTasksSlice = createHookFromSelector(({ tasks }) => tasks);

type RouteProps = {
  contactId?: string | null;
  /** A contact's list that is empty leads back to the record. */
  fromContactRecord?: boolean;
};
type Props = RouteProps & {
  currentUser: CurrentUser;
  storedContact: Contact | null;
  taskCount: number;
  taskPastDueCount: number;
  taskUpcomingCount: number;
};

const refreshTasks = (): void => void dispatch(TaskActions.refresh());

function showMoreBottomSheet(isShowingCompleted: boolean, toggleIsShowingCompleted: () => void): void {
  const label = translate(isShowingCompleted ? 'completed.hide' : 'completed.show');
  BottomSheetService.showBottomSheet({
    actionList: {
      items: [{ value: label, iconName: 'checkmark_circle', action: toggleIsShowingCompleted }],
    },
  });
}

function TaskListContainer(props: Props) {
  const { contactId, currentUser, fromContactRecord, storedContact: contact, taskCount } = props;
  const { errors, isLoading, isRefreshing } = useTasksSlice();
  const { colors } = useTheme();
  const { setParams } = useNavigation<StackNavigationProp<Record<string, object>>>();
  const [isSettling, setIsSettling] = useState(true);
  const [isShowingCompleted, setIsShowingCompleted] = useState(false);

  useEffect(() => {
    const timer = setTimeout(() => setIsSettling(false), SETTLING);
    return () => clearTimeout(timer);
  }, []);

  useEffect(() => {
    dispatch(TaskActions.fetchRemote());
  }, [isShowingCompleted]);

  useEffect(() => {
    const toggle = () => {
      setIsShowingCompleted(!isShowingCompleted);
      Analytics.trackClick(
        isShowingCompleted ? AnalyticsEvents.HIDE_COMPLETED_TASKS : AnalyticsEvents.SHOW_COMPLETED_TASKS,
      );
    };
    const more = {
      iconName: 'more_vertical',
      iconColor: colors.black,
      onPress: () => showMoreBottomSheet(isShowingCompleted, toggle),
      trackId: AnalyticsEvents.TASK_LIST_OVERFLOW,
    };
    setParams({ rightButtons: [more] });
  }, [colors, isShowingCompleted, setParams]);

  useEffect(
    () => setParams({ contact, contactId, currentUser }),
    [contact, contactId, currentUser, setParams],
  );

  const isDone = Boolean(fromContactRecord) && taskCount === 0;
  useEffect(() => {
    if (isDone && contact) NavigationShortcuts.showContactRecord({ contact });
  }, [contact, isDone]);

  return (
    <TaskListScreen
      contact={contact}
      contactId={contactId}
      currentUser={currentUser}
      error={errors}
      // Stored tasks stay in sight while the service is asked, which without a good connection takes long.
      isLoading={isSettling || (isLoading && taskCount === 0)}
      isRefreshing={isRefreshing}
      isShowingCompleted={isShowingCompleted}
      refreshTasks={refreshTasks}
      taskCount={taskCount}
      taskPastDueCount={props.taskPastDueCount}
      taskUpcomingCount={props.taskUpcomingCount}
    />
  );
}

const isOpen = Q.where('completed', false);

const applyRecords = withObservables(['contactId', 'currentUser'], (scope: TaskScope) => {
  const today = getTodayISO();
  const count = (...conditions: Parameters<typeof queryTasks>[1][]) =>
    queryTasks(scope, isOpen, ...conditions).observeCount(false);
  return {
    storedContact: scope.contactId ? getObservableContactById({ id: scope.contactId }) : of(null),
    taskCount: count(),
    taskPastDueCount: count(Q.where('dueDate', Q.lt(today))),
    taskUpcomingCount: count(Q.where('dueDate', Q.gte(today))),
  };
});

const ObservedContainer = applyRecords(TaskListContainer);

function ContainerOfCurrentUser(props: RouteProps) {
  return <ObservedContainer {...props} currentUser={useCurrentUser()} />;
}

export const TasksListScreenContainer = routeParams(ContainerOfCurrentUser);
