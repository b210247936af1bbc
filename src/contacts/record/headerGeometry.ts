export const HEADER_MAX_HEIGHT = 320;
export const HEADER_MIN_HEIGHT = 72;
export const HEADER_SCROLL_DISTANCE = HEADER_MAX_HEIGHT - HEADER_MIN_HEIGHT;
export const HEADER_TOP_INSET = 40;

/** 0 to 1 while the scroll offset passes between two fractions of the header's scroll distance. */
export function progress(offset: number, from: number, to: number): number {
  'worklet';
  return Math.min(1, Math.max(0, (offset / HEADER_SCROLL_DISTANCE - from) / (to - from)));
}
