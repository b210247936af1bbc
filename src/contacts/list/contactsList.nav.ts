import { translate } from '../../i18n/translate';
import { RouteNames } from '../../navigation/routes';
import type { ScreenEntry } from '../../navigation/screenEntry.component';
import { ContactsListScreenContainer } from './ContactsList.container';

/** The first screen of the contacts tab. It draws its header itself, for what it is doing. */
export const ContactsListEntry: ScreenEntry = {
  name: RouteNames.CONTACTS,
  getComponent: () => ContactsListScreenContainer,
  // For the way back to it.
  options: () => ({ title: translate('contacts') }),
};
