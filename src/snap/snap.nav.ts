import { translate } from '../i18n/translate';
import { PlaceholderScreen } from '../navigation/Placeholder.screen';
import { Modals, RouteNames } from '../navigation/routes';
import {
  cancelButton,
  modalEntry,
  saveButton,
  textButton,
  type HeaderParams,
} from '../navigation/screenEntry.component';

interface Params extends HeaderParams {
  addedContact?: object;
}

export const SnapCameraModal = modalEntry(
  Modals.SNAP_CAMERA,
  () => PlaceholderScreen,
  () => ({
    title: translate('scanBusinessCard'),
    left: cancelButton(),
    slide: 'fromBottom',
  }),
);

export const SnapShowContact = modalEntry<Params>(
  RouteNames.SHOW_SNAP_CONTACT,
  () => PlaceholderScreen,
  (params) => ({
    title: translate('addContacts'),
    left: params.addedContact ? null : cancelButton(),
    right: saveButton(params),
    slide: 'fromRight',
  }),
);

export const SnapContactDone = modalEntry(
  RouteNames.SNAP_ADD_CONTACT_DONE,
  () => PlaceholderScreen,
  () => ({
    right: textButton(translate('done'), { backType: 'dismissModal' }),
    slide: 'fromRight',
  }),
);
