import { useEffect, useState } from 'react';
import { requestContactPermission } from '../../../device/devicePermissionHelpers';
import { onAppState } from '../../../host/appState';
import { checkCallerIdEnabled } from '../../../navigation/moreBadge';

/** Whether this device names the line's callers. Checked again when the user comes back from the system settings. */
export function useCallerIdEnabled(shouldRequest = false): boolean {
  const [isEnabled, setIsEnabled] = useState(false);
  useEffect(() => {
    const check = () => void checkCallerIdEnabled().then(setIsEnabled);
    if (shouldRequest) void requestContactPermission().then(check);
    check();
    return onAppState((state) => state === 'active' && check());
  }, [shouldRequest]);
  return isEnabled;
}
