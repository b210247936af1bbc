/** "denied" can still be asked for; "blocked" only the system settings can change. */
export type PermissionStatus = 'granted' | 'denied' | 'blocked' | 'limited' | 'unavailable';

/** What the app may ask for, by Android's names; some of them are older than the permission that serves today. */
export type PermissionName =
  | 'CAMERA'
  | 'CALL_PHONE'
  | 'READ_PHONE_STATE'
  | 'READ_CONTACTS'
  | 'WRITE_CONTACTS'
  | 'READ_EXTERNAL_STORAGE'
  | 'WRITE_EXTERNAL_STORAGE'
  | 'RECORD_AUDIO';
