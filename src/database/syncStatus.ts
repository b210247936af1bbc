/** The upload status of a record that is written locally first. */
export const SyncStatus = {
  SYNCED: 'SYNCED',
  CREATED: 'CREATED',
  UPDATED: 'UPDATED',
  /** Hidden from lists and counts; the row stays until the deletion has reached the service. */
  DELETED: 'DELETED',
} as const;

export type SyncStatus = keyof typeof SyncStatus;

/** Whether the row holds a change that the service does not have yet. */
export const isUnsynced = ({ offlineSyncStatus }: { offlineSyncStatus: string | null }): boolean =>
  offlineSyncStatus !== null && offlineSyncStatus !== SyncStatus.SYNCED;
