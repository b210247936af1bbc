export const DeviceActions = {
  LOAD_FCM_TOKEN: 'LOAD_FCM_TOKEN',
  REGISTER_FAIL: 'DEVICE_REGISTER_FAIL',
  REGISTER_SUCCESS: 'DEVICE_REGISTER_SUCCESS',
  /** The service may still push to the device under this token. */
  REMOVAL_DUE: 'DEVICE_REMOVAL_DUE',
  REMOVED: 'DEVICE_REMOVED',
} as const;
