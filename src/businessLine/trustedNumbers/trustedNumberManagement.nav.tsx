/*
 * Defines the management screen's entry with its title and both header buttons, which are built
 * from the route's parameters. The buttons run the `leftAction` and `rightAction` found there.
 */
import { translate } from '../../i18n/translate';
import HeaderButton, { type HeaderButtonProps } from '../../navigation/headers/HeaderButton.component';
import type { ParamsOf } from '../../navigation/routeParams';
import { RouteNames } from '../../navigation/routes';
import {
  backArrow,
  confirmButton,
  paramOptions,
  type HeaderParams,
  type ScreenEntry,
} from '../../navigation/screenEntry.component';
import TrustedNumberManagementRoute from './TrustedNumberManagement.container';

type Params = HeaderParams &
  ParamsOf<typeof RouteNames.TRUSTED_NUMBER_MANAGEMENT> & { hideSubmitTrusted?: boolean };

function rightButton(params: Params): HeaderButtonProps | undefined {
  // Checked before `addNew`, so parameters with both flags give the trash button.
  if (params.canDeleteTrustedNumbers)
    return {
      type: 'icon',
      name: 'trash',
      accessibilityLabel: translate('delete'),
      onPress: params.rightAction,
    };
  // When neither condition holds, the function ends without a value, and undefined means no button
  // of its own.
  if (params.addNew && !params.hideSubmitTrusted)
    return confirmButton(translate('trustedNumberSetup.submit'), params);
}

export const TrustedNumberManagementEntry: ScreenEntry = {
  name: RouteNames.TRUSTED_NUMBER_MANAGEMENT,
  getComponent: () => TrustedNumberManagementRoute,
  options: paramOptions<Params>((params) => ({
    title: translate('messagingAndPhoneScreen.inout'),
    headerTitleAlign: 'center',
    headerTitleAllowFontScaling: false,
    headerLeft: () => <HeaderButton {...backArrow({ onPress: params.leftAction, backType: 'back' })} />,
    // Spreading undefined adds no props, so without a button to show, HeaderButton gets just its
    // position.
    headerRight: () => <HeaderButton position="right" {...rightButton(params)} />,
  })),
};
