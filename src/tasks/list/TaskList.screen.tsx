/*
 * Chooses from the props what the task screen shows: an error page, a placeholder, tabs of open
 * tasks or a single list. The tabs share the `TaskList` component and give it different sections.
 * The floating button is added outside that choice and is left out for a contact's tasks.
 */
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import ErrorPage from '../../components/ErrorPage.component';
import LoadingPlaceholder from '../../components/LoadingPlaceholder.component';
import { TASKS } from '../../components/PlaceholderLayouts';
import TabBar, { type Tab } from '../../components/TabBar.component';
import type { Contact } from '../../database/models/Contact';
import { RefreshControl } from '../../host/refreshControl';
import { translate } from '../../i18n/translate';
import GlobalFab from '../../navigation/fab/GlobalFab.component';
import type { CurrentUser } from '../../state/sessionTypes';
import { FailedTasksPicture } from '../../static/images/taskPictures';
import { TASK_SECTIONS, type TaskSectionKey } from '../taskSections';
import { TaskList } from './TaskList.component';

const { COMPLETE, NO_DUE_DATE, PAST_DUE, TODAY, UPCOMING } = TASK_SECTIONS;
/**
 * The tab with all open tasks is recognised by this very array (`shownSections === OPEN`), so a
 * copy with the same keys would lose the learn card.
 */
const OPEN: TaskSectionKey[] = [PAST_DUE, TODAY, UPCOMING, NO_DUE_DATE];
/**
 * Tasks without a due date are neither here nor in `LATE`, so among the tabs they appear just in
 * the first.
 */
const FROM_TODAY: TaskSectionKey[] = [TODAY, UPCOMING];
const LATE: TaskSectionKey[] = [PAST_DUE];
const DONE: TaskSectionKey[] = [COMPLETE];

export type TaskListScreenProps = {
  contact?: Contact | null;
  contactId?: string | null;
  currentUser: CurrentUser;
  error: unknown;
  isLoading: boolean;
  isRefreshing: boolean;
  isShowingCompleted: boolean;
  refreshTasks: () => void;
  taskCount: number;
  taskPastDueCount: number;
  taskUpcomingCount: number;
};

function TaskTabs(props: TaskListScreenProps) {
  const { currentUser, isRefreshing, refreshTasks } = props;
  const renderRefreshControl = () => <RefreshControl onRefresh={refreshTasks} refreshing={isRefreshing} />;
  // Because of the double cast, the compiler doesn't match `props` against `component`; a changed
  // prop of `TaskList` has to be followed here by hand.
  const tab = (title: string, count: number, shownSections: TaskSectionKey[], isToday = false) =>
    ({
      title,
      component: TaskList,
      isScrollable: true,
      props: {
        allowsLearnCard: shownSections === OPEN,
        count,
        currentUser,
        isToday,
        renderRefreshControl,
        shownSections,
      },
    }) as unknown as Tab;
  return (
    <TabBar
      tabs={[
        tab(translate('tasksScreen.all'), props.taskCount, OPEN),
        tab(translate('tasksScreen.upcoming'), props.taskUpcomingCount, FROM_TODAY, true),
        tab(translate('tasksScreen.past'), props.taskPastDueCount, LATE),
      ]}
      trackSource={AnalyticsEvents.TASKS}
    />
  );
}

function Content(props: TaskListScreenProps) {
  const { contact, contactId, currentUser, isShowingCompleted, taskCount } = props;
  // The error is tested before loading, and counts only without stored tasks: with 3 tasks a
  // failed request still leaves the list visible, with 0 the error page takes precedence even over
  // the placeholder.
  if (props.error && taskCount === 0) {
    return (
      <ErrorPage
        header={translate('tasksScreen.error.header')}
        picture={<FailedTasksPicture />}
        text={translate('tasksScreen.error.text')}
      />
    );
  }
  if (props.isLoading) return <LoadingPlaceholder type={TASKS} />;
  // Completed tasks have no tabs, and a contact's open tasks share one list with all open
  // sections.
  if (!contactId && !isShowingCompleted) return <TaskTabs {...props} />;
  return (
    <TaskList
      contact={contact}
      contactId={contactId}
      currentUser={currentUser}
      removeClippedSubViews
      shownSections={isShowingCompleted ? DONE : OPEN}
    />
  );
}

export function TaskListScreen(props: TaskListScreenProps) {
  // `contactId` is known before its record is read; testing `contact` alone would show the
  // floating button in a contact's list until then.
  const { contact, contactId } = props;
  return (
    <>
      <Content {...props} />
      {!contact && !contactId && (
        <GlobalFab trackMeta={{ source: AnalyticsEvents.TASKS }} usedIn={AnalyticsEvents.TASKS} />
      )}
    </>
  );
}
