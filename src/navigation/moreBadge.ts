import { isCallKitEnabled } from '../device/appInfo';
import { checkContactPermission } from '../device/devicePermissionHelpers';
import { DevicePermissions } from '../device/DevicePermissions';
import { isOrvaPhoneSetUp } from '../flags/lineChecks';

interface SeenAlerts {
  desktopAccess?: boolean;
  voiceGreetings?: boolean;
}

/** Whether this device can name callers: by the line's address-book entry, else by the call directory. */
export async function checkCallerIdEnabled(): Promise<boolean> {
  const permission = await checkContactPermission();
  const hasDirectory = await isCallKitEnabled();
  return isOrvaPhoneSetUp() ? permission === DevicePermissions.GRANTED : hasDirectory;
}

/** The account only has the default greeting, and the user hasn't opened the greetings. */
export const isGreetingHintOpen = (greetings: readonly unknown[], seen: SeenAlerts): boolean =>
  !seen.voiceGreetings && greetings.length <= 1;

/** How many hints about settings are still open, 0 to 3. */
export async function getBadgeCount(
  greetings: readonly unknown[] = [],
  seen: SeenAlerts,
  isMobileOrFreemium: boolean,
): Promise<number> {
  const openHints = [
    isMobileOrFreemium && !seen.desktopAccess,
    isGreetingHintOpen(greetings, seen),
    !(await checkCallerIdEnabled()),
  ];
  return openHints.filter(Boolean).length;
}
