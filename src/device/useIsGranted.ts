import { useEffect, useState } from 'react';
import { onAppState } from '../host/appState';
import { logError } from '../utils/logError';
import { DevicePermissions, type DevicePermission } from './DevicePermissions';

/** True until the check has resolved. It runs again when the app becomes active, perhaps after the system settings. */
export function useIsGranted(checkPermission: () => Promise<DevicePermission>): boolean {
  const [isGranted, setIsGranted] = useState(true);
  useEffect(() => {
    const check = () =>
      void checkPermission().then(
        (status) => setIsGranted(status === DevicePermissions.GRANTED),
        (error) => logError('Unable to check a permission', error),
      );
    check();
    return onAppState((state) => state === 'active' && check());
  }, [checkPermission]);
  return isGranted;
}
