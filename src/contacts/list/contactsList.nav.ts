import type { ModalEntry } from '../../navigation/modalEntry.component';
import { RouteNames } from '../../navigation/routes';
import { ContactsListScreenContainer } from './ContactsList.container';

/** The first screen of the contacts tab. It draws its header itself, for what it is doing. */
export const ContactsListEntry: ModalEntry = {
  name: RouteNames.CONTACTS,
  component: ContactsListScreenContainer,
  options: { title: '' },
};
