/** On a device the app takes the whole width. */
export const getAppWidth = (availableWidth: number): number => availableWidth;
