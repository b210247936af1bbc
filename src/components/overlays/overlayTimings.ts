/**
 * Overlay delays. `runAction` must stay above `closeSheet`, or closing the old sheet would also close one that the
 * action opens.
 */
export const overlayTimings = {
  /** From a close request until the sheet is removed. */
  closeSheet: 200,
  /** From a request until the sheet slides up; also how long a select shows the new choice. */
  openSheet: 250,
  closeAfterPick: 250,
  runAction: 400,
  /** From the end of one snackbar to the next. */
  nextMessage: 1000,
} as const;
