/**
 * Two action types with which the application slice stores a version.
 */
export const VersionActions = {
  CHANGE: 'APP_VERSION_CHANGE',
  STORE: 'STORE_APP_VERSION',
} as const;
