/*
 * Defines the management screen's entry through `editorEntry`, with a right header button chosen
 * from the route's parameters.
 */
import { translate } from '../../i18n/translate';
import type { ParamsOf } from '../../navigation/routeParams';
import { RouteNames } from '../../navigation/routes';
import { confirmButton, type HeaderParams } from '../../navigation/screenEntry.component';
import { editorEntry, trashButton } from '../editorEntry';
import TrustedNumberManagementRoute from './TrustedNumberManagement.container';

type Params = HeaderParams &
  ParamsOf<typeof RouteNames.TRUSTED_NUMBER_MANAGEMENT> & { hideSubmitTrusted?: boolean };

function rightButton(params: Params) {
  // Deleting takes precedence: the trash button wins even when `addNew` is set too.
  if (params.canDeleteTrustedNumbers) return trashButton(params);
  // A missing `hideSubmitTrusted` counts as not hidden, so `addNew` alone is enough to show the
  // button.
  const canSend = params.addNew && !params.hideSubmitTrusted;
  return canSend ? confirmButton(translate('trustedNumberSetup.submit'), params) : null;
}

export const TrustedNumberManagementEntry = editorEntry<Params>(
  RouteNames.TRUSTED_NUMBER_MANAGEMENT,
  () => TrustedNumberManagementRoute,
  'messagingAndPhoneScreen.inout',
  rightButton,
  'center',
);
