/*
 * Registers one list container under two routes, so that the same screen serves the tab's own list
 * and the list of a single contact. The routes differ in their name and header: the first gets a
 * title with an overflow button, the second a header built from the contact with a button that
 * opens the task editor. Both `options` functions read the route's parameters, so the header
 * follows them.
 */
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import type { Contact } from '../../database/models/Contact';
import { translate } from '../../i18n/translate';
import { displayNameHeader } from '../../navigation/headers/Header.component';
import HeaderButton from '../../navigation/headers/HeaderButton.component';
import { searchHeader } from '../../navigation/headers/searchHeader.component';
import { Modals, RouteNames } from '../../navigation/routes';
import type { ScreenEntry } from '../../navigation/screenEntry.component';
import { colors } from '../../theme/DesignSystem';
import { TasksListScreenContainer } from './TaskList.container';

/**
 * `rightAction` is the overflow button's handler; while it is absent, the button gets no
 * `onPress`.
 */
type Params = { contact?: Contact | null; contactId?: string; rightAction?: () => void };
type ScreenProps = { route: { params?: Params } };

/** The first screen of the tasks tab. */
export const TasksListEntry: ScreenEntry = {
  name: RouteNames.TASKS,
  getComponent: () => TasksListScreenContainer,
  options: ({ route }: ScreenProps) => ({
    title: translate('tasksLabel'),
    ...searchHeader({
      title: translate('tasksLabel'),
      shouldShowTitle: true,
      rightButtons: [
        {
          iconName: 'more_vertical',
          iconColor: colors.colorBlack,
          onPress: route.params?.rightAction,
          trackId: AnalyticsEvents.TASK_LIST_OVERFLOW,
        },
      ],
    }),
  }),
};

/** The open tasks of one contact, in the contacts tab. */
export const ContactTasksEntry: ScreenEntry = {
  name: RouteNames.CONTACT_TASKS,
  getComponent: () => TasksListScreenContainer,
  // A route opened without parameters has `params` undefined; the default keeps the reads below
  // from throwing.
  options: ({ route: { params = {} } }: ScreenProps) => ({
    ...displayNameHeader({ contact: params.contact, title: translate('tasksLabel') }),
    // Comes after the spread, so it wins over a `headerRight` among the options from
    // `displayNameHeader`.
    headerRight: () => (
      <HeaderButton
        accessibilityLabel={translate('addTask')}
        navigateTo={Modals.EDIT_TASK}
        position="right"
        propsForNextRoute={{ contactId: params.contactId }}
        trackId={AnalyticsEvents.ADD_TASK}
        trackMeta={{ source: AnalyticsEvents.TASK_LIST_HEADER }}
        type="add-button"
      />
    ),
  }),
};
