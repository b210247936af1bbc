/*
 * Checks the Siri permission and passes the result to `SiriScreen` as a flag.
 */
import { checkSiriPermission } from '../../device/devicePermissionHelpers';
import { useIsGranted } from '../../device/useIsGranted';
import { SiriScreen } from './Siri.screen';

export const SiriContainer = () => <SiriScreen isSiriEnabled={useIsGranted(checkSiriPermission)} />;
