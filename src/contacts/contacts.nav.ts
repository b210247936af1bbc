/*
 * Describes the contact modals to the navigation: which screen each route shows, and its title and
 * header buttons. The header functions work from the route's params, so a screen changes its
 * header through those params. Screens are passed as functions, which puts off reading the
 * imported component until it is needed.
 */
import { translate } from '../i18n/translate';
import { Modals, RouteNames } from '../navigation/routes';
import {
  cancelButton,
  confirmButton,
  modalEntry,
  saveOrDoneButton,
  textButton,
  type HeaderParams,
  type ScreenEntry,
} from '../navigation/screenEntry.component';
import AddContactDoneScreen from './edit/AddContactDone.screen';
import { EditContactDetailsContainer } from './edit/EditContactDetails.container';
import ImportContactsContainer from './import/ImportContacts.container';

interface Params extends HeaderParams {
  count?: number;
  isFTU?: boolean;
  isScreen?: boolean;
}

export const AddContactDoneModal = modalEntry(
  RouteNames.ADD_CONTACT_DONE,
  () => AddContactDoneScreen,
  () => ({
    noSwipe: true,
    right: textButton(translate('done'), { backType: 'dismissModal' }),
  }),
);

/**
 * With `isFTU` the title changes and the confirm button is left out of the header.
 */
export const ImportContactsModal = modalEntry<Params>(
  Modals.IMPORT_CONTACTS,
  () => ImportContactsContainer,
  (params) => {
    const { count = 0, isFTU } = params;
    // A count of 3 adds " 3" to the label; zero or an absent count adds nothing.
    const label = translate('importContacts.import') + (count > 0 ? ` ${count}` : '');
    return {
      title: translate(isFTU ? 'getStarted' : 'importContacts.importContacts'),
      left: cancelButton(),
      right: isFTU ? null : confirmButton(label, params),
    };
  },
);

/**
 * The slide and its options are added only with `isScreen`; otherwise the spread adds nothing.
 */
export const EditContactDetailsModal: ScreenEntry = {
  ...modalEntry<Params>(
    Modals.EDIT_CONTACT_DETAILS,
    () => EditContactDetailsContainer,
    (params) => ({
      title: params.title,
      left: cancelButton(),
      right: saveOrDoneButton(params),
      ...(params.isScreen && { slide: 'fromRight', options: { headerStatusBarHeight: undefined } }),
    }),
  ),
  recordParams: ['kid', 'seedContact'],
};
