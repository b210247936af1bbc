/*
 * Provides the camera package's native objects around one running state that all sessions share.
 * The factory hands out sessions, outputs and devices. Starting or stopping a session goes through
 * `setRunning`, which checks the permission and tells the listeners, and a photo can be taken only
 * while the camera runs. Photos are files on the phone's disk.
 */
import type { Android } from '../runtime/Android.ts';
import type { Permissions } from './permissions.ts';
import { SAMPLE_PHOTO } from './pictures.ts';

type Listener = (...args: unknown[]) => void;
/** Nitro wraps the functions among a view's props. */
type Wrapped = { f?: Listener } | undefined;

/**
 * Sessions subscribe to the same sets, so a listener hears of a change whichever session caused
 * it.
 */
const subscribeTo = (listeners: Set<Listener>) => (listener: Listener) => {
  listeners.add(listener);
  return { remove: () => void listeners.delete(listener) };
};
const neverFires = () => ({ remove() {} });

/** react-native-vision-camera, with one camera on each side. */
export function installCamera({ disk, modules, runtime, views }: Android, permissions: Permissions) {
  const listeners = {
    started: new Set<Listener>(),
    stopped: new Set<Listener>(),
    error: new Set<Listener>(),
  };
  // The set is read at delivery, so a listener added between the change and the delivery is called
  // as well.
  const notify = (kind: keyof typeof listeners, ...args: unknown[]) =>
    runtime.later(() => listeners[kind].forEach((listener) => listener(...runtime.copy(args))));
  let isRunning = false;

  const zoom = { minZoom: 1, maxZoom: 8 };
  const devices = ['back', 'front'].map((position) =>
    modules.hybrid('CameraDevice', {
      ...zoom,
      id: position,
      position,
      type: 'wide-angle',
      physicalDevices: [],
      hasFlash: position === 'back',
      hasTorch: position === 'back',
      supportsFocusMetering: true,
    }),
  );

  function setRunning(next: boolean): void {
    // Asking for the current state does nothing, so two starts in a row give one started event.
    if (next === isRunning) return;
    // Thrown before the state changes, so a refused start leaves the camera closed and notifies
    // nobody. Stopping needs no permission.
    if (next && !permissions.describe('CAMERA').granted) throw new Error('Camera permission was not granted');
    isRunning = next;
    notify(next ? 'started' : 'stopped');
  }

  function capture(): string {
    if (!isRunning) throw new Error('Camera is closed');
    // The package returns paths, not addresses.
    return disk.addFile('jpg').replace('file://', '');
  }

  const createSession = () =>
    modules.hybrid('CameraSession', {
      // A getter, because the state changes after the session is made; a plain field would keep
      // the value from its creation.
      get isRunning() {
        return isRunning;
      },
      // Gives one controller for each connection, in the same order, with that connection's input
      // as its device.
      configure: (connections: { input: object }[]) =>
        Array.from(connections, ({ input }) =>
          modules.hybrid('CameraController', {
            ...zoom,
            device: input,
            zoom: 1,
            addSubjectAreaChangedListener: neverFires,
          }),
        ),
      start: () => setRunning(true),
      stop: () => setRunning(false),
      addOnStartedListener: subscribeTo(listeners.started),
      addOnStoppedListener: subscribeTo(listeners.stopped),
      addOnErrorListener: subscribeTo(listeners.error),
      addOnInterruptionStartedListener: neverFires,
      addOnInterruptionEndedListener: neverFires,
    });

  const createPhotoOutput = () =>
    modules.hybrid('CameraPhotoOutput', {
      capturePhotoToFile: () => ({ filePath: capture() }),
      capturePhoto() {
        // The file is made when the photo is taken, so a closed camera fails here. Saving later
        // only returns this path, and saving twice gives the same one.
        const path = capture();
        return modules.hybrid('Photo', {
          ...SAMPLE_PHOTO,
          orientation: 'up',
          saveToTemporaryFileAsync: () => path,
        });
      },
    });

  modules.hybridFactories.CameraFactory = () =>
    modules.hybrid('CameraFactory', {
      // A permission that isn't granted reads as not yet asked for, never as denied.
      get cameraPermissionStatus() {
        return permissions.describe('CAMERA').granted ? 'authorized' : 'not-determined';
      },
      createCameraSession: createSession,
      createPhotoOutput,
      createPreviewOutput: () => modules.hybrid('CameraPreviewOutput'),
      createOrientationManager: () => modules.hybrid('OrientationManager', { currentOrientation: 'up' }),
      createZoomGestureController: () => modules.hybrid('ZoomGestureController'),
      createTapToFocusGestureController: () => modules.hybrid('TapToFocusGestureController'),
      createDeviceFactory: () =>
        modules.hybrid('CameraDeviceFactory', {
          cameraDevices: devices,
          // The indexes follow the order in which `devices` was built, and any position other than
          // 'back' gets the front camera.
          getDefaultCamera: (position: string) => devices[position === 'back' ? 0 : 1],
          addOnCameraDevicesChangedListener: neverFires,
        }),
    });

  views.onMount('PreviewView', (view) => {
    const createMeteringPoint = (relativeX: number, relativeY: number) =>
      modules.hybrid('MeteringPoint', { relativeX, relativeY });
    // The preview hands its native object to the app on mounting, if the app passed a `hybridRef`.
    (view.props.hybridRef as Wrapped)?.f?.(modules.hybrid('PreviewView', { createMeteringPoint }));
    // The prop is read when the camera starts, so a callback that was set after mounting is found
    // too.
    listeners.started.add(() => (view.props.onPreviewStarted as Wrapped)?.f?.());
  });

  return {
    get isRunning() {
      return isRunning;
    },
    // Only sends the event; the running state stays as it was.
    fail: (message: string) => notify('error', new Error(message)),
  };
}
