/**
 * Holds the fixed names under which performance events are recorded, with the screen timings
 * grouped by screen.
 */
export const PerfEventNames = {
  TimingScreen: { RENDER: 'timingScreenRenderMs', INTERACT: 'timingScreenInteractMs' },
  GENERIC: 'Generic',
  APP_PROVISION_SUCCESS: 'App provision success',
  APP_PROVISION_FAIL: 'App provision failed',
} as const;
