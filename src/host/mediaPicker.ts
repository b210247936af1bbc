/*
 * Lets the user take or choose a picture or video and returns a copy kept in the temporary folder.
 * The work runs along two paths, each given the function that launches the camera or library. In
 * pick, the result goes through describe and fit, and cancellation or failure comes back as a
 * field of the response. In pickAndCrop, the picture is redrawn to the requested size, and
 * cancellation or failure rejects the promise.
 */
import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import {
  CameraType,
  getPendingResultAsync,
  launchCameraAsync,
  launchImageLibraryAsync,
  type ImagePickerAsset,
  type ImagePickerOptions,
} from 'expo-image-picker';
import { Platform } from 'react-native';
import { getFileSize, keepPicked, readAsBase64 } from './files';
import type {
  CroppedImage,
  CropOptions,
  PickedItem,
  PickerOptions,
  PickerResponse,
} from './mediaPickerTypes';
import { checkPermission, requestPermission } from './permissions';

type Launch = (options: ImagePickerOptions) => ReturnType<typeof launchCameraAsync>;
type Picture = { uri: string; width: number; height: number };

// Phones tell a video's length in milliseconds, browsers in seconds.
const DURATION_UNITS_A_SECOND = Platform.OS === 'web' ? 1 : 1000;

const MEDIA_TYPES: Record<PickerOptions['mediaType'], ('images' | 'videos')[]> = {
  photo: ['images'],
  video: ['videos'],
  mixed: ['images', 'videos'],
};

const nameOf = ({ fileName, uri }: ImagePickerAsset): string => fileName ?? uri.split('/').pop() ?? 'picked';

/** Cuts the picture to the proportions asked for, around its middle, and scales it. */
async function redraw(picture: Picture, width: number, height: number, format: SaveFormat): Promise<Picture> {
  // The smaller ratio gives the largest cut that stays inside the picture. For 4000×3000 redrawn
  // as 1000×1000 the scale is min(4, 3) = 3, so 3000×3000 is cut from x 500, y 0 and then resized.
  const scale = Math.min(picture.width / width, picture.height / height);
  const cut = { width: Math.round(width * scale), height: Math.round(height * scale) };
  const context = ImageManipulator.manipulate(picture.uri)
    .crop({
      ...cut,
      originX: Math.floor((picture.width - cut.width) / 2),
      originY: Math.floor((picture.height - cut.height) / 2),
    })
    .resize({ width, height });
  const image = await context.renderAsync();
  return image.saveAsync({ format });
}

async function fit(
  asset: ImagePickerAsset,
  { maxWidth, maxHeight }: PickerOptions,
): Promise<{ picture: Picture; type: string; name: string }> {
  const type = asset.mimeType ?? 'image/jpeg';
  const name = nameOf(asset);
  const scale = Math.min(maxWidth / asset.width, maxHeight / asset.height);
  // A picture that fits is passed on as it is, never enlarged. The negated test also sends a NaN
  // scale, from a missing size, this way. With limits of 1280×1280, 4000×3000 has the scale 0.32
  // and becomes 1280×960.
  if (!(scale < 1)) return { picture: asset, type, name };
  // PNG stays PNG, which keeps transparency; other types are saved as JPEG.
  const format = type === 'image/png' ? SaveFormat.PNG : SaveFormat.JPEG;
  const picture = await redraw(
    asset,
    Math.round(asset.width * scale),
    Math.round(asset.height * scale),
    format,
  );
  // Type and extension must follow the new format: "photo.heic" becomes "photo.jpg".
  return {
    picture,
    type: `image/${format}`,
    name: name.replace(/\.\w+$/, '') + (format === SaveFormat.PNG ? '.png' : '.jpg'),
  };
}

/**
 * The size limits apply to pictures only; a video is copied unchanged.
 */
async function describe(asset: ImagePickerAsset, options: PickerOptions): Promise<PickedItem> {
  if (asset.type === 'video') {
    return {
      duration: (asset.duration ?? 0) / DURATION_UNITS_A_SECOND,
      fileName: nameOf(asset),
      fileSize: asset.fileSize,
      height: asset.height,
      type: asset.mimeType ?? 'video/mp4',
      uri: await keepPicked(asset.uri, nameOf(asset)),
      width: asset.width,
    };
  }
  const { picture, type, name } = await fit(asset, options);
  // Base64 and file size are read from this kept copy, so they describe the scaled picture and not
  // the original.
  const uri = await keepPicked(picture.uri, name);
  return {
    base64: options.includeBase64 ? await readAsBase64(uri) : undefined,
    fileName: name,
    fileSize: (await getFileSize(uri)) ?? undefined,
    height: picture.height,
    type,
    uri,
    width: picture.width,
  };
}

async function pick(launch: Launch, options: PickerOptions): Promise<PickerResponse> {
  try {
    const { assets } = await launch({
      mediaTypes: MEDIA_TYPES[options.mediaType],
      videoMaxDuration: options.durationLimit,
    });
    // Only the first asset is used. Awaiting describe inside the try turns its failures into an
    // errorMessage too.
    return assets?.length ? { assets: [await describe(assets[0], options)] } : { didCancel: true };
  } catch (error) {
    return { errorMessage: error instanceof Error ? error.message : String(error) };
  }
}

/** The system's own picker shows the library; it needs no permission. */
export const openLibrary = (options: PickerOptions): Promise<PickerResponse> =>
  pick(launchImageLibraryAsync, options);

/**
 * Only checks the permission, whereas openCameraAndCrop asks for it.
 */
export async function openCamera(options: PickerOptions): Promise<PickerResponse> {
  if ((await checkPermission('CAMERA')) !== 'granted') return { errorMessage: "Permissions weren't granted" };
  return pick(launchCameraAsync, options);
}

/** What the user took or chose while Android had ended the app, once. */
export const takeInterrupted = (options: PickerOptions): Promise<PickerResponse> =>
  pick(async () => {
    const result = await getPendingResultAsync();
    // No pending result, or one that holds an error instead of assets, counts as cancelled.
    return result && 'assets' in result ? result : { canceled: true, assets: null };
  }, options);

async function pickAndCrop(launch: Launch, { width, height }: CropOptions): Promise<CroppedImage> {
  const { assets } = await launch({
    mediaTypes: ['images'],
    allowsEditing: true,
    aspect: width && height ? [width, height] : undefined,
    cameraType: CameraType.front,
  });
  if (!assets?.length) throw new Error('User cancelled image selection');
  const [asset] = assets;
  // A missing side falls back to the asset's own. With neither given, nothing is cut and only the
  // format changes.
  const picture = await redraw(asset, width ?? asset.width, height ?? asset.height, SaveFormat.JPEG);
  const path = await keepPicked(picture.uri, 'cropped.jpg');
  const size = (await getFileSize(path)) ?? 0;
  return {
    path,
    data: await readAsBase64(path),
    width: picture.width,
    height: picture.height,
    size,
    mime: 'image/jpeg',
  };
}

export const openLibraryAndCrop = (options: CropOptions): Promise<CroppedImage> =>
  pickAndCrop(launchImageLibraryAsync, options);

export async function openCameraAndCrop(options: CropOptions): Promise<CroppedImage> {
  if ((await requestPermission('CAMERA')) !== 'granted')
    throw new Error('User did not grant camera permission.');
  return pickAndCrop(launchCameraAsync, options);
}
