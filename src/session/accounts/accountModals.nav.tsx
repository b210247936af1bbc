/*
 * Registers the account list and the heritage page as modals, each with a title or close button in
 * its header. Leaving either one by that button signs the user out unless the caller passes
 * another action.
 */
import { translate } from '../../i18n/translate';
import { Modals } from '../../navigation/routes';
import {
  cancelButton,
  modalOptions,
  textButton,
  type HeaderParams,
  type ScreenEntry,
} from '../../navigation/screenEntry.component';
import { AccountListScreenContainer } from './AccountList.container';
import { Heritage } from './Heritage.screen';
import { signOut } from './signOutToLeave';

/**
 * The default for leftAction applies only when the parameter is undefined, so a caller that passes
 * its own action also takes over ending the session.
 */
export const AccountListModal: ScreenEntry = {
  name: Modals.ACCOUNT_LIST,
  getComponent: () => AccountListScreenContainer,
  options: modalOptions<HeaderParams>(({ leftAction = signOut }) => ({
    title: translate('selectAccount'),
    left: cancelButton({ onPress: leftAction, backType: 'dismissModal' }),
  })),
};

export const HeritageModal: ScreenEntry = {
  name: Modals.HERITAGE,
  getComponent: () => Heritage,
  options: modalOptions<HeaderParams>(({ leftAction = signOut }) => ({
    left: textButton(translate('close'), { onPress: leftAction, backType: 'back' }),
  })),
};
