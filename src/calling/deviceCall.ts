import { showPermissionPlaceholder } from '../components/PermissionPlaceholder.component';
import { getDeviceOsVersion, isIOS } from '../device/appInfo';
import {
  checkCallPermission,
  checkReadPhoneStatePermission,
  requestCallPermission,
  requestReadPhoneStatePermission,
} from '../device/devicePermissionHelpers';
import { DevicePermissions } from '../device/DevicePermissions';
import { openUrl } from '../device/openUrl';
import { findNumberIn, STAR_KEY } from '../formatting/callNumbers';
import { isCompleteNumber } from '../formatting/phoneNumbers';
import { stripNonNumeric } from '../formatting/transactionalNumber';
import { openAndroidIntent } from '../host/phone';
import { AndroidIntent } from '../host/phoneTypes';

const { GRANTED } = DevicePermissions;

/** From this version on, Android reports the call state only with the phone-state permission. */
const ANDROID_12 = 12;

const EMERGENCY_NUMBERS = ['000', '110', '111', '112', '118', '119', '911', '999'];

export const isEmergencyNumber = (number: string): boolean =>
  EMERGENCY_NUMBERS.includes(stripNonNumeric(number));

/** Without its plus, a foreign number would be taken for a national one. */
const toDeviceNumber = (number: string): string =>
  (isCompleteNumber(number) ? '+' : '') + stripNonNumeric(number);

export const getDirectCallUrl = (number: string): string => `tel:${toDeviceNumber(number)}`;

export const getDirectTextUrl = (number: string): string => `sms:${toDeviceNumber(findNumberIn(number))}`;

/** Opens the phone's own dialer with the number typed in, star and hash included. It needs no permission. */
export function openDeviceDialer(number: string): Promise<void> {
  const keys = number.replaceAll(STAR_KEY, '*').replace(/[^0-9*#+]/g, '');
  const url = `tel:${encodeURIComponent(keys)}`;
  // `openUrl` shows an alert of its own.
  return isIOS() ? openUrl(url).catch(() => {}) : openAndroidIntent(AndroidIntent.DIAL, url);
}

/**
 * Asks for what Android needs to place and follow a call, and explains a refusal. Both permissions are in one group:
 * once the first is granted the second needs no prompt, and after a refusal it would repeat the same one.
 */
export async function ensureCallPermission(): Promise<boolean> {
  if ((await checkCallPermission()) === GRANTED) return true;
  const needsPhoneState = parseInt(getDeviceOsVersion(), 10) >= ANDROID_12;
  const isRefused =
    needsPhoneState &&
    (await checkReadPhoneStatePermission()) !== GRANTED &&
    (await requestReadPhoneStatePermission()) !== GRANTED;
  if (!isRefused && (await requestCallPermission()) === GRANTED) return true;
  showPermissionPlaceholder('call');
  return false;
}
