import { translate } from '../../i18n/translate';
import type { ModalEntry } from '../../navigation/modalEntry.component';
import { RouteNames } from '../../navigation/routes';
import { ContactsListScreenContainer } from './ContactsList.container';

/** The first screen of the contacts tab. It draws its header itself, for what it is doing. */
export const ContactsListEntry: ModalEntry = {
  name: RouteNames.CONTACTS,
  getComponent: () => ContactsListScreenContainer,
  // For the way back to it.
  options: () => ({ title: translate('contacts') }),
};
