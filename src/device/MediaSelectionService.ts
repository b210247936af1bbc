/*
 * Opens the media library or the camera and turns the picker's answer into a selected picture or
 * video, a cancellation or a thrown error. Picking, taking and recovering an interrupted selection
 * lay the caller's options over shared defaults and pass the response through handleMediaResponse.
 * The two cropping methods use neither and return the picker's own result.
 */
import * as picker from '../host/mediaPicker';
import type { CroppedImage, PickerOptions, PickerResponse } from '../host/mediaPickerTypes';
import { logError } from '../utils/logError';
import { requestCameraPermission } from './devicePermissionHelpers';

export type SelectedMedia = {
  resolution: 'image-selected' | 'video-selected';
  /** Height divided by width. */
  ratio: number;
  data?: string;
  /** In seconds. */
  duration?: number;
  filename: string;
  fileSize?: number;
  type: string;
  uri: string;
};
/**
 * Check the resolution first: a cancellation carries the picker's response fields instead of those
 * of a medium.
 */
export type MediaSelection = SelectedMedia | (PickerResponse & { resolution: 'cancel' });

type CropSize = { maxWidth?: number; maxHeight?: number };

/**
 * Options are spread over these, so one given explicitly as undefined also replaces its default.
 */
const DEFAULTS: PickerOptions = {
  durationLimit: 60,
  includeBase64: true,
  mediaType: 'photo',
  maxHeight: 1000,
  maxWidth: 1000,
};

/**
 * Compared with the whole message, so a change in the picker's wording would bring these refusals
 * into the log. They are thrown either way.
 */
const NOT_LOGGED = ['Photo library permissions not granted', 'Camera permissions not granted'];

/**
 * A missing maximum is passed on as undefined; the default of 1000 doesn't apply to cropping.
 */
const cropOptions = ({ maxWidth, maxHeight }: CropSize) => ({ width: maxWidth, height: maxHeight });

/**
 * Rounded to two decimals: 1920 by 1080 gives 1.78. A side of 0 gives 1, which avoids a division
 * by zero.
 */
export function calculateRatio(height = 1, width = 1): number {
  return height && width ? Math.round((height / width) * 100) / 100 : 1;
}

/**
 * A cancellation wins over an error message in the same response. Only the first asset is used,
 * and a response without one throws.
 */
export function handleMediaResponse(response: PickerResponse): MediaSelection {
  const { didCancel, errorMessage, assets } = response;
  if (didCancel) return { ...response, resolution: 'cancel' };
  const item = assets?.[0];
  if (errorMessage || !item) {
    const error = new Error(errorMessage ?? 'The picker gave nothing');
    if (!NOT_LOGGED.includes(error.message)) logError('Selecting media', error);
    throw error;
  }
  // The duration alone decides the kind: a missing one, or 0, makes the item an image.
  return {
    resolution: item.duration ? 'video-selected' : 'image-selected',
    ratio: calculateRatio(item.height, item.width),
    data: item.base64,
    duration: item.duration,
    filename: item.fileName,
    fileSize: item.fileSize,
    type: item.type,
    uri: item.uri,
  };
}

/** Picks pictures and videos, or takes them. Errors carry the picker's own message, by which screens know a refusal. */
export const MediaSelectionService = {
  selectMedia: async (options: Partial<PickerOptions> = {}): Promise<MediaSelection> =>
    handleMediaResponse(await picker.openLibrary({ ...DEFAULTS, ...options })),

  async takePhoto(options: Partial<PickerOptions> = {}): Promise<MediaSelection> {
    // The camera reports a denied permission itself.
    await requestCameraPermission();
    return handleMediaResponse(await picker.openCamera({ ...DEFAULTS, ...options }));
  },

  /** The picture or video of a selection that ended with the app; "cancel" if there is none. */
  takeInterrupted: async (options: Partial<PickerOptions> = {}): Promise<MediaSelection> =>
    handleMediaResponse(await picker.takeInterrupted({ ...DEFAULTS, ...options })),

  selectMediaAndCrop: (size: CropSize = {}): Promise<CroppedImage> =>
    picker.openLibraryAndCrop(cropOptions(size)),

  takePhotoAndCrop: (size: CropSize = {}): Promise<CroppedImage> =>
    picker.openCameraAndCrop(cropOptions(size)),
};
