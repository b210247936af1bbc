/**
 * Builds the action that makes the performance saga upload the stored events.
 */
export const PerformanceEventActions = {
  SYNC: 'SYNC_PERFORMANCE_EVENTS',
  sync: () => ({ type: PerformanceEventActions.SYNC }),
} as const;
