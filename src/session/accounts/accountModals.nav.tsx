import { translate } from '../../i18n/translate';
import {
  cancelButton,
  modalOptions,
  textButton,
  type HeaderParams,
  type ModalEntry,
} from '../../navigation/modalEntry.component';
import { Modals } from '../../navigation/routes';
import { AccountListScreenContainer } from './AccountList.container';
import { Heritage } from './Heritage.screen';

export const AccountListModal: ModalEntry = {
  name: Modals.ACCOUNT_LIST,
  getComponent: () => AccountListScreenContainer,
  options: modalOptions<HeaderParams>(({ leftAction }) => ({
    title: translate('selectAccount'),
    left: cancelButton({ onPress: leftAction, backType: 'dismissModal' }),
  })),
};

export const HeritageModal: ModalEntry = {
  name: Modals.HERITAGE,
  getComponent: () => Heritage,
  options: modalOptions<HeaderParams>(({ leftAction }) => ({
    left: textButton(translate('close'), { onPress: leftAction, backType: 'back' }),
  })),
};
