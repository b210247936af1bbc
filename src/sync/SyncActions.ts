/**
 * Action types with which `syncSaga` is asked to reset the sync cursors, or to reset and refetch.
 */
export const SyncActions = {
  REFRESH_ALL: 'REFRESH_ALL_SYNCS',
  RESET_ALL: 'RESET_ALL_SYNCS',
} as const;
