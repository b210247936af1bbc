import { translate } from '../../i18n/translate';
import { RouteNames } from '../../navigation/routes';
import type { ScreenEntry } from '../../navigation/screenEntry.component';
import { ContactsListScreenContainer } from './ContactsList.container';

/** The first screen of the contacts tab. It sets its own header, which depends on its mode. */
export const ContactsListEntry: ScreenEntry = {
  name: RouteNames.CONTACTS,
  getComponent: () => ContactsListScreenContainer,
  // The back title on the next screen.
  options: () => ({ title: translate('contacts') }),
};
