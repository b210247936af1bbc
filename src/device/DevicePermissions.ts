/** How things stand with a permission. "denied" can still be asked for; "blocked" only the system settings can change. */
export const DevicePermissions = {
  BLOCKED: 'blocked',
  DENIED: 'denied',
  LIMITED: 'limited',
  GRANTED: 'granted',
  UNAVAILABLE: 'unavailable',
} as const;

export type DevicePermission = (typeof DevicePermissions)[keyof typeof DevicePermissions];
