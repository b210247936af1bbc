import type { PictureSize } from '../host/picture';

/** The pinch that reaches the greatest zoom. */
export const SCALE_FULL_ZOOM = 3;
const PIXEL_BUDGET = 1_400_000;
const SIZE_FACTOR = 2;

export function getCropTarget({ width, height }: PictureSize): PictureSize {
  const scale = SIZE_FACTOR * Math.min(1, Math.sqrt(PIXEL_BUDGET / (width * height)));
  return { width: width * scale, height: height * scale };
}

/** Spreading zooms from the pinch's start level to the maximum, pinching in to the minimum. */
export function zoomAfterPinch(scale: number, startZoom: number, minZoom: number, maxZoom: number): number {
  'worklet';
  const [share, end] =
    scale >= 1 ? [(scale - 1) / (SCALE_FULL_ZOOM - 1), maxZoom] : [(1 - scale) * SCALE_FULL_ZOOM, minZoom];
  return startZoom + Math.min(share, 1) * (end - startZoom);
}
