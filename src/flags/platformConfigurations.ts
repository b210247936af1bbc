/*
 * Tells whether a feature is on for the operating system that the app runs on, from a fixed table.
 */
import { PLATFORM } from '../device/appInfo';

/** Features that are on or off with the operating system. */
export const platformConfigurations = {
  beacon: { android: true, ios: true },
  obl: { android: true, ios: true },
  share: { android: false, ios: true },
  whatsNew: { android: true, ios: true },
  customNotificationSounds: { android: false, ios: true },
} as const;

export function getPlatformConfiguration(key: string): boolean {
  const switches: Record<string, Record<string, boolean>> = platformConfigurations;
  // An unlisted key stops at `hasOwn`, before a lookup that would throw; an unlisted platform
  // gives undefined, hence false.
  return (Object.hasOwn(switches, key) && switches[key][PLATFORM.toLowerCase()]) || false;
}
