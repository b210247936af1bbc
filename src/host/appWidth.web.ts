const WIDEST_PHONE = 600;
const FRAME_WIDTH = 412;

/** In a window wider than any phone the app keeps a phone's width. */
export const getAppWidth = (availableWidth: number): number =>
  availableWidth > WIDEST_PHONE ? FRAME_WIDTH : availableWidth;
