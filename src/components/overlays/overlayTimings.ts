/**
 * Milliseconds that order the overlays. A pressed row runs its action only once the old sheet is gone,
 * or the closing would take the sheet that the action opens with it: `runAction` stays above `closeSheet`.
 */
export const overlayTimings = {
  /** From the wish to close until the sheet goes. */
  closeSheet: 200,
  /** From a request until the sheet slides up; also how long a select shows the new choice. */
  openSheet: 250,
  closeAfterPick: 250,
  runAction: 400,
  /** From the end of one snackbar to the next. */
  nextMessage: 1000,
} as const;
