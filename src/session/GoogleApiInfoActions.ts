/**
 * Names the failure and success actions for the Google API info.
 */
export const GoogleApiInfoActions = {
  FAIL: 'GOOGLE_API_INFO_FAIL',
  SUCCESS: 'GOOGLE_API_INFO_SUCCESS',
} as const;
