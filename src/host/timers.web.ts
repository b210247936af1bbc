/** A browser's timers go on, if slower, while the page is hidden. */
export const installBackgroundTimers = (): void => {};
