/*
 * Builds the rows of the support screen and decides which tip groups it may show. The rows and
 * flags go down as props to `SupportScreen`, which holds no state. The help row comes first, and
 * the call row follows unless `useIsMobileEdition` returns true.
 */
import { useState } from 'react';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import { makeCall } from '../../calling/makeCall';
import { openHelpPage } from '../../device/openHelpPage';
import { isPhoneAccountAllowed } from '../../flags/lineChecks';
import { useIsMobileEdition } from '../../flags/useIsMobileEdition';
import { translate } from '../../i18n/translate';
import { useAppSelector } from '../../state/hooks';
import { logError } from '../../utils/logError';
import { SupportScreen, type SupportOption } from './Support.screen';

function callSupport(): void {
  // A rejected call is caught and logged here, so it does not surface as an unhandled rejection.
  makeCall({
    phoneNumber: translate('supportScreen.supportNumber'),
    trackSource: AnalyticsEvents.SUPPORT,
  }).catch((error) => logError('Unable to call the support line', error));
}

export function SupportContainer() {
  const isMobileOrFreemium = useIsMobileEdition();
  const hasAppointmentTypes = useAppSelector(({ session }) => session.isAppointmentsEnabled);
  // The function itself is passed, so React calls it once at mount. A later change of the result
  // appears after a remount.
  const [shouldShowOblFeatures] = useState(isPhoneAccountAllowed);

  const options: SupportOption[] = [
    {
      name: 'goToSupportLinks',
      label: translate('supportScreen.supportArticles'),
      action: () => openHelpPage('/help/mobile-app-ios'),
      trackId: AnalyticsEvents.SUPPORT_ARTICLE,
    },
  ];
  // This row has no `trackId`; the call carries its own `trackSource` instead.
  if (!isMobileOrFreemium)
    options.push({
      name: 'phoneNumber',
      label: `${translate('supportScreen.callSupport')} ${translate('supportScreen.supportNumber')}`,
      action: callSupport,
    });

  return (
    <SupportScreen
      options={options}
      shouldShowAppointmentFeatures={hasAppointmentTypes}
      shouldShowOblFeatures={shouldShowOblFeatures}
    />
  );
}
