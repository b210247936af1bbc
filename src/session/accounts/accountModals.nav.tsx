import type { RouteProp } from '@react-navigation/native';
import type { StackNavigationOptions } from '@react-navigation/stack';
import { translate } from '../../i18n/translate';
import HeaderButton from '../../navigation/HeaderButton.component';
import { modalStyle } from '../../navigation/navigatorOptions';
import { Modals } from '../../navigation/routes';
import { AccountListScreenContainer } from './AccountList.container';
import { Heritage } from './Heritage.screen';

interface Screen {
  /** `leftAction` is put there by the screen itself. */
  route: RouteProp<Record<string, { leftAction?: () => void } | undefined>>;
}

export const AccountListModal = {
  name: Modals.ACCOUNT_LIST,
  component: AccountListScreenContainer,
  options: ({ route }: Screen): StackNavigationOptions => ({
    ...modalStyle,
    title: translate('selectAccount'),
    headerLeft: () => (
      <HeaderButton backType="dismissModal" onPress={route.params?.leftAction} position="left" type="cancel" />
    ),
  }),
};

export const HeritageModal = {
  name: Modals.HERITAGE,
  component: Heritage,
  options: ({ route }: Screen): StackNavigationOptions => ({
    ...modalStyle,
    title: '',
    headerLeft: () => (
      <HeaderButton backType="back" onPress={route.params?.leftAction} position="left" text={translate('close')} type="text" />
    ),
  }),
};
