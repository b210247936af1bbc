/*
 * Collects what the task list screen needs: the user, the route's contact, live counts of open
 * tasks and the request state from the store. The tasks themselves aren't read here; the counts
 * help to decide between placeholder, error and list. Remote tasks are requested on mount and
 * after each switch between open and completed tasks, which is offered in a sheet from the header.
 * An empty list that was opened from a contact's record leads back there.
 */
import { Q } from '@nozbe/watermelondb';
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useMemo, useState } from 'react';
import { combineLatest } from 'rxjs';
import { Analytics } from '../../analytics/Analytics';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import { BottomSheetService } from '../../components/overlays/BottomSheetService';
import { useObservable, useRecord } from '../../database/useObservable';
import { getTodayISO } from '../../formatting/dates';
import { translate } from '../../i18n/translate';
import { routeParams } from '../../navigation/NavigationParameters.component';
import { NavigationShortcuts } from '../../navigation/NavigationShortcuts';
import { useHeaderActions } from '../../navigation/useHeaderActions';
import { useCurrentUser } from '../../session/sessionHooks';
import { dispatch } from '../../state/access';
import { useAppSelector } from '../../state/hooks';
import { useHasElapsed } from '../../utils/timerHooks';
import { TaskActions } from '../TaskActions';
import { queryTasks, type TaskScope } from '../taskQueries';
import { TaskListScreen } from './TaskList.screen';

/** The placeholder stays while the screen's transition may still be running. */
const SETTLING_MS = 500;

interface Props {
  contactId?: string | null;
  /** A contact's list that is empty leads back to the record. */
  fromContactRecord?: boolean;
}

const refreshTasks = (): void => void dispatch(TaskActions.refresh());

function observeCounts(scope: TaskScope, today: string) {
  // `_` matches exactly one character, so this accepts text shaped like '2031-03-05', with or
  // without a time, and skips null. Tasks it skips count in `taskCount` alone, so the other two
  // counts needn't add up to it.
  const hasIsoDate = Q.where('dueDate', Q.like('____-__-__%'));
  // Passing false turns off throttling, so a change in the tasks reaches the counts without delay.
  const count = (...conditions: Parameters<typeof queryTasks>[1][]) =>
    queryTasks(scope, Q.where('completed', false), ...conditions).observeCount(false);
  // Emits once all three counts are there, so the screen doesn't get a partial set. Dates compare
  // as text: with today as '2031-03-05', a task due '2031-03-05T09:00' is upcoming and one due
  // '2031-03-04T18:00' is past due.
  return combineLatest({
    taskCount: count(),
    taskPastDueCount: count(hasIsoDate, Q.where('dueDate', Q.lt(today))),
    taskUpcomingCount: count(hasIsoDate, Q.where('dueDate', Q.gte(today))),
  });
}

const NO_COUNTS = { taskCount: 0, taskPastDueCount: 0, taskUpcomingCount: 0 };

function TaskListContainer({ contactId, fromContactRecord }: Props) {
  const currentUser = useCurrentUser();
  const { errors, isLoading, isRefreshing } = useAppSelector(({ tasks }) => tasks);
  const contact = useRecord('Contacts', contactId).value ?? null;
  // The list can stay open over midnight.
  const today = getTodayISO();
  const { value: counts, hasFailed } = useObservable(
    useMemo(() => observeCounts({ contactId, currentUser }, today), [contactId, currentUser, today]),
  );
  const isSettled = useHasElapsed(SETTLING_MS);
  const [isShowingCompleted, setIsShowingCompleted] = useState(false);
  // Counts that are still unread give false, so the way back to the contact waits for a real zero.
  const isEmpty = counts?.taskCount === 0;

  const toggleIsShowingCompleted = () => {
    setIsShowingCompleted(!isShowingCompleted);
    // `isShowingCompleted` still has its value from before the switch in this closure, so true
    // means that the completed tasks are being hidden.
    Analytics.trackClick(
      isShowingCompleted ? AnalyticsEvents.HIDE_COMPLETED_TASKS : AnalyticsEvents.SHOW_COMPLETED_TASKS,
    );
  };
  const showMoreBottomSheet = () => {
    const value = translate(isShowingCompleted ? 'completed.hide' : 'completed.show');
    BottomSheetService.showBottomSheet({
      actionList: { items: [{ value, iconName: 'checkmark_circle', action: toggleIsShowingCompleted }] },
    });
  };
  useHeaderActions({ contact, rightAction: showMoreBottomSheet });

  useEffect(() => {
    dispatch(TaskActions.fetchRemote());
  }, [isShowingCompleted]);

  // Only while focused: the return would close an editor that covers the list, or switch tabs.
  const shouldReturn = useIsFocused() && fromContactRecord && isEmpty;
  useEffect(() => {
    // The contact's record is loaded separately; if it arrives after the count, the effect runs
    // again and returns then.
    if (shouldReturn && contact) NavigationShortcuts.showContactRecord({ contact });
  }, [contact, shouldReturn]);

  return (
    <TaskListScreen
      {...(counts ?? NO_COUNTS)}
      contact={contact}
      contactId={contactId}
      currentUser={currentUser}
      // Until the counts are read, it isn't known whether there are stored tasks to show instead.
      error={hasFailed || (counts && errors)}
      // Stored tasks stay visible during a request, which can take long on a bad connection.
      isLoading={!isSettled || !counts || (isLoading && isEmpty)}
      isRefreshing={isRefreshing}
      isShowingCompleted={isShowingCompleted}
      refreshTasks={refreshTasks}
    />
  );
}

export const TasksListScreenContainer = routeParams(TaskListContainer);
