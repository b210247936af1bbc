import type { Contact } from '../../database/models/Contact';
import type { SegmentButton } from '../../components/SegmentButtons.component';
import { translate } from '../../i18n/translate';
import { displayNameHeader } from '../../navigation/Header.component';
import HeaderButton from '../../navigation/HeaderButton.component';
import type { ModalEntry } from '../../navigation/modalEntry.component';
import { Modals, RouteNames } from '../../navigation/routes';
import { searchHeader } from '../../navigation/searchHeader.component';
import { TasksListScreenContainer } from './TaskList.container';

type Params = { contact?: Contact | null; contactId?: string; rightButtons?: SegmentButton[] };
type ScreenProps = { route: { params?: Params } };

/** The first screen of the tasks tab. */
export const TasksListEntry: ModalEntry = {
  name: RouteNames.TASKS,
  getComponent: () => TasksListScreenContainer,
  options: ({ route }: ScreenProps) => ({
    title: translate('tasksLabel'),
    ...searchHeader({
      title: translate('tasksLabel'),
      shouldShowTitle: true,
      rightButtons: route.params?.rightButtons,
    }),
  }),
};

/** The open tasks of one contact, in the contacts tab. */
export const ContactTasksEntry: ModalEntry = {
  name: RouteNames.CONTACT_TASKS,
  getComponent: () => TasksListScreenContainer,
  options: ({ route: { params = {} } }: ScreenProps) => ({
    ...displayNameHeader({ contact: params.contact, title: translate('tasksLabel') }),
    headerRight: () => (
      <HeaderButton
        accessibilityLabel={translate('addTask')}
        navigateTo={Modals.EDIT_TASK}
        position="right"
        propsForNextRoute={{ contactId: params.contactId }}
        type="add-button"
      />
    ),
  }),
};
