/*
 * Simulates pictures from picker to gallery without decoding any pixels. Pickers and croppers
 * consult one shared `choice`, add a small file to the fake disk and report fixed sample
 * dimensions with it. The manipulator follows only the arithmetic of sizes: a context collects the
 * steps and rendering copies the result onto an image, which gets its file when it is saved.
 * Mounted image views receive their load events from here too. A test steers all this through the
 * returned functions, and a change of choice affects later calls only.
 */
import { basename } from 'node:path';
import type { Android } from '../runtime/Android.ts';
import { recorded } from '../runtime/NativeModules.ts';
import { SharedObject, SharedRef } from '../runtime/sharedObjects.ts';
import type { Permissions } from './permissions.ts';
import { SAMPLE_VIDEO } from './video.ts';

export const SAMPLE_PHOTO = { width: 4000, height: 3000 };

type Size = typeof SAMPLE_PHOTO;
type Choice = 'photo' | 'video' | 'cancel' | 'nothing yet';

function installManipulator({ disk, modules }: Android): void {
  class Image extends SharedRef {
    width = 0;
    height = 0;

    saveAsync({ format, base64 }: { format?: string; base64?: boolean } = {}) {
      const uri = disk.addFile(format === 'png' ? 'png' : 'jpg');
      // Encodes the bytes of the file just added, and stays undefined unless the caller asks for
      // it.
      const data = base64 ? Buffer.from(disk.readFile(uri)).toString('base64') : undefined;
      return { uri, width: this.width, height: this.height, base64: data };
    }
  }

  class Context extends SharedObject {
    /**
     * Every context starts from the sample size, because `manipulate` ignores its arguments.
     */
    #size = SAMPLE_PHOTO;

    crop({ width, height }: Size) {
      this.#size = { width, height };
      return this;
    }

    /**
     * A missing side follows from the current ratio. From 4000 by 3000, a width of 1000 gives a
     * height of 750, and a height of 600 gives a width of 800. After a crop the ratio is that of
     * the cropped area.
     */
    resize({ width, height }: Partial<Size>) {
      const ratio = this.#size.width / this.#size.height;
      this.#size = {
        width: width ?? Math.round((height ?? 0) * ratio),
        height: height ?? Math.round((width ?? 0) / ratio),
      };
      return this;
    }

    rotate() {
      return this;
    }

    renderAsync() {
      // Copies the numbers, so later steps on the context leave this image's size alone.
      return Object.assign(new Image(), this.#size);
    }
  }

  modules.expo('ExpoImageManipulator', { Context, Image, manipulate: () => new Context() });
}

/** Showing, picking, cropping, scaling and saving pictures. Files hold a few bytes, not pixels. */
export function installPictures(android: Android, permissions: Permissions) {
  const { disk, modules, views } = android;
  const gallery: string[] = [];
  let choice: Choice = 'photo';
  // Null means no result is waiting. `returnWithPhoto` fills it through `pick`, under the choice
  // in force at that moment.
  let interrupted: object | null = null;

  function pick(): object | Promise<object> {
    // A promise that never settles stands for a picker that the user has left open.
    if (choice === 'nothing yet') return new Promise(() => {});
    if (choice === 'cancel') return { canceled: true, assets: null };
    const uri = disk.addFile(choice === 'photo' ? 'jpg' : 'mp4');
    // The sample's duration is in seconds and the picker reports milliseconds, so 8 becomes 8000.
    const details =
      choice === 'photo'
        ? { ...SAMPLE_PHOTO, type: 'image', mimeType: 'image/jpeg' }
        : { ...SAMPLE_VIDEO, type: 'video', mimeType: 'video/mp4', duration: SAMPLE_VIDEO.duration * 1000 };
    return {
      canceled: false,
      assets: [{ ...details, uri, fileName: basename(uri), fileSize: disk.readFile(uri).length }],
    };
  }

  // Without a requested size the result has the sample's. Cancelling throws an error with a code
  // here, whereas `pick` returns a result marked as canceled, so the app has to handle both forms.
  function crop({ width = SAMPLE_PHOTO.width, height = SAMPLE_PHOTO.height, includeBase64 = false }) {
    if (choice === 'cancel')
      throw Object.assign(new Error('User cancelled image selection'), { code: 'E_PICKER_CANCELLED' });
    const path = disk.addFile('jpg');
    const content = Buffer.from(disk.readFile(path));
    const data = includeBase64 ? content.toString('base64') : undefined;
    return { path, width, height, data, mime: 'image/jpeg', size: content.length };
  }

  class Asset extends SharedObject {
    static create(address: string) {
      // Comes before the push, so a read that throws leaves the gallery unchanged.
      disk.readFile(address);
      gallery.push(address);
      // The number is the gallery's length after the push, so the first saved file ends in 1.
      return Object.assign(new Asset(), { id: `content://media/external/images/media/${gallery.length}` });
    }
  }

  modules.expo('ExponentImagePicker', {
    launchCameraAsync: pick,
    launchImageLibraryAsync: pick,
    getPendingResultAsync: () => interrupted,
    ...permissions.expoFunctions('CAMERA', 'Camera'),
    ...permissions.expoFunctions('READ_MEDIA_IMAGES', 'MediaLibrary'),
  });
  modules.turbo('RNCImageCropPicker', { openPicker: crop, openCamera: crop, openCropper: crop });
  modules.expo('ExpoMediaLibraryNext', { Asset, ...permissions.expoFunctions('READ_MEDIA_IMAGES') });
  modules.expo('ExpoImage', recorded('prefetch', 'clearMemoryCache', 'clearDiskCache'));
  modules.turbo('ImageLoader', { getSize: () => SAMPLE_PHOTO, prefetchImage: () => true });
  installManipulator(android);

  views.onMount('RCTImageView', (view) => {
    // This view gets load events only if its props ask for them; the Expo view below gets them on
    // every mount.
    if (!view.props.shouldNotifyLoadEvents) return;
    views.send(view, 'topLoad', { source: SAMPLE_PHOTO });
    views.send(view, 'topLoadEnd');
  });
  views.onMount('ViewManagerAdapter_ExpoImage', (view) => {
    views.send(view, 'topLoad', { cacheType: 'none', source: { ...SAMPLE_PHOTO, mediaType: 'image/jpeg' } });
    views.send(view, 'topDisplay');
  });

  return {
    /** The files that the app has saved to the phone's gallery. */
    gallery,
    /** What the user does in every picker and cropper from now on. */
    choose: (next: Choice) => void (choice = next),
    /** Before the start: the user comes back with a photo for which the former process had opened the camera. */
    returnWithPhoto: () => void (interrupted = pick()),
  };
}
