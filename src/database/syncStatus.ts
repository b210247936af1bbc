/** Where a record that the device wrote first stands with the service. */
export const SyncStatus = {
  SYNCED: 'SYNCED',
  CREATED: 'CREATED',
  UPDATED: 'UPDATED',
  /** Hidden from lists and counts; the row stays until the deletion has reached the service. */
  DELETED: 'DELETED',
} as const;

export type SyncStatus = keyof typeof SyncStatus;
