/*
 * Registers the three pages of the scan flow with their titles, header buttons and directions: the
 * camera slides in from the bottom, then the form and the done page from the right.
 */
import AddContactDoneScreen from '../contacts/edit/AddContactDone.screen';
import { translate } from '../i18n/translate';
import { Modals, RouteNames } from '../navigation/routes';
import { cancelButton, modalEntry, saveOrDoneButton, textButton } from '../navigation/screenEntry.component';
import SnapCameraContainer from './SnapCamera.container';
import { SnapContactContainer } from './SnapContact.container';

export const SnapCameraModal = modalEntry(
  Modals.SNAP_CAMERA,
  () => SnapCameraContainer,
  () => ({
    title: translate('scanBusinessCard'),
    left: cancelButton(),
    slide: 'fromBottom',
  }),
);

/**
 * The right button is built from the route's params, because the form decides when Save can be
 * pressed.
 */
export const SnapShowContact = modalEntry(
  RouteNames.SHOW_SNAP_CONTACT,
  () => SnapContactContainer,
  (params) => ({
    title: translate('addContacts'),
    left: cancelButton(),
    right: saveOrDoneButton(params),
    slide: 'fromRight',
  }),
);

/**
 * Its button dismisses the modal instead of going back to the form, whose contact is already
 * saved.
 */
export const SnapContactDone = modalEntry(
  RouteNames.SNAP_ADD_CONTACT_DONE,
  () => AddContactDoneScreen,
  () => ({
    right: textButton(translate('done'), { backType: 'dismissModal' }),
    slide: 'fromRight',
  }),
);
