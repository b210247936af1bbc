/** A permission's status. "denied" can be requested again; "blocked" can only be changed in the system settings. */
export const DevicePermissions = {
  BLOCKED: 'blocked',
  DENIED: 'denied',
  LIMITED: 'limited',
  GRANTED: 'granted',
  UNAVAILABLE: 'unavailable',
} as const;

export type DevicePermission = (typeof DevicePermissions)[keyof typeof DevicePermissions];
