/*
 * Emulates the phone's camera with a webcam stream in a video element, a scaled view for the zoom
 * and a canvas copy for photos. The component opens a stream while it is active, permitted and has
 * a device, and its effect stops that stream when one of these or the position changes. `phone` is
 * module state shared by every camera and the exposed controls, so a test can change the devices
 * and read what was recorded.
 */
import { useEffect, useEffectEvent, useImperativeHandle, useRef, useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { clamp, useAnimatedStyle } from 'react-native-reanimated';
import { keepPicture } from './browserFiles';
import type { CameraDevice, CameraPosition, CameraProps } from './cameraTypes';
import { exposeControls } from './controls';
import { isGranted, onPermissionChange } from './permissions.web';

// Webcams have no flash, focus or zoom. The zoom is digital; flash and focus are only recorded.
const phone = {
  devices: {
    back: { minZoom: 1, maxZoom: 8, hasFlash: true, supportsFocus: true },
    front: { minZoom: 1, maxZoom: 4, hasFlash: false, supportsFocus: false },
  } as Record<CameraPosition, CameraDevice | undefined>,
  focusPoints: [] as { x: number; y: number }[],
  photos: [] as { position: CameraPosition; flash: 'on' | 'off'; zoom: number }[],
};
exposeControls('camera', phone);

export const useCameraDevice = (position: CameraPosition): CameraDevice | undefined =>
  phone.devices[position];

/** What a computer without a camera shows, so that a photo can still be taken. */
function makePlaceholderStream(): MediaStream {
  const canvas = Object.assign(document.createElement('canvas'), { width: 720, height: 1280 });
  const stream = canvas.captureStream();
  const context = canvas.getContext('2d');
  if (!context) return stream;
  context.fillStyle = 'dimgray';
  context.fillRect(0, 0, canvas.width, canvas.height);
  Object.assign(context, { fillStyle: 'white', font: '36px sans-serif', textAlign: 'center' });
  context.fillText('This computer has no camera', canvas.width / 2, canvas.height / 2);
  return stream;
}

const openStream = (position: CameraPosition): Promise<MediaStream> =>
  navigator.mediaDevices
    .getUserMedia({ video: { facingMode: position === 'back' ? 'environment' : 'user', height: 1080 } })
    .catch((error: Error) => {
      // A missing webcam alone gets the placeholder. Other failures, such as a refused permission,
      // go on to the caller.
      if (error.name !== 'NotFoundError') throw error;
      return makePlaceholderStream();
    });

/**
 * Stopping the tracks releases the webcam. The stream is undefined when opening failed.
 */
const closeStream = (stream?: MediaStream) => stream?.getTracks().forEach((track) => track.stop());

/** The part of the frame that the preview shows. */
function captureFrame(video: HTMLVideoElement, zoom: number): HTMLCanvasElement {
  const { videoWidth, videoHeight, offsetWidth, offsetHeight } = video;
  // Mirrors `objectFit: 'cover'`: the scale is video pixels per layout pixel, and the smaller
  // ratio belongs to the side that fits exactly. A 1920x1080 video in a 360x640 view gives
  // min(5.33, 1.6875), hence a 608x1080 canvas. Offset sizes ignore the zoom transform, so zoom is
  // applied separately below.
  const scale = Math.min(videoWidth / offsetWidth, videoHeight / offsetHeight);
  const [width, height] = [Math.round(offsetWidth * scale), Math.round(offsetHeight * scale)];
  const canvas = Object.assign(document.createElement('canvas'), { width, height });
  // The whole frame is drawn enlarged and centred, and the canvas cuts off what overhangs. In the
  // example above, zoom 2 draws 3840x2160 from (-1616, -540).
  const [zoomedWidth, zoomedHeight] = [videoWidth * zoom, videoHeight * zoom];
  canvas
    .getContext('2d')
    ?.drawImage(video, (width - zoomedWidth) / 2, (height - zoomedHeight) / 2, zoomedWidth, zoomedHeight);
  return canvas;
}

export function Camera({
  ref,
  position,
  isActive,
  zoom,
  onInitialized,
  onError,
  style,
  testID,
}: CameraProps) {
  const video = useRef<HTMLVideoElement>(null);
  const device = useCameraDevice(position);
  const hasPermission = useSyncExternalStore(onPermissionChange, () => isGranted('CAMERA'));
  // Without a device the range shrinks to 1, which pins the zoom.
  const { minZoom = 1, maxZoom = 1, hasFlash = false } = device ?? {};
  const zoomStyle = useAnimatedStyle(() => ({ transform: [{ scale: clamp(zoom.get(), minZoom, maxZoom) }] }));

  // Effect events call the latest callbacks without being dependencies, so a parent that passes
  // new functions on each render does not restart the stream.
  const initialize = useEffectEvent(() => onInitialized?.());
  const fail = useEffectEvent(onError);
  useEffect(() => {
    if (device) initialize();
  }, [device]);

  useEffect(() => {
    if (!device || !isActive) return undefined;
    if (!hasPermission) return fail(new Error('No camera permission'));
    // A failure becomes an `onError` call and an undefined stream, so the two `then` calls below
    // also run after a failed opening.
    const opened = openStream(position).catch((error: Error) => void fail(error));
    let isCancelled = false;
    void opened.then((stream) => {
      // A stream that arrives after the cleanup must not replace the one opened by a later run.
      if (!isCancelled && video.current) video.current.srcObject = stream ?? null;
    });
    return () => {
      isCancelled = true;
      // Waits for the opening, so that a stream still on its way at cleanup is stopped as well.
      void opened.then(closeStream);
    };
  }, [device, hasPermission, isActive, position]);

  function runningVideo(): HTMLVideoElement {
    // `videoWidth` is 0 until the video's metadata has loaded. The callers are async, so this
    // error reaches them as a rejection.
    if (!isActive || !video.current?.videoWidth) throw new Error('The camera is not running');
    return video.current;
  }

  useImperativeHandle(ref, () => ({
    focus: async ({ x, y }) => {
      runningVideo();
      phone.focusPoints.push({ x, y });
    },
    takePhoto: async ({ flash }) => {
      // The same clamp as in `zoomStyle`, so the photo matches the preview: a zoom of 6 counts as
      // 4 on the front camera.
      const scale = clamp(zoom.get(), minZoom, maxZoom);
      const frame = captureFrame(runningVideo(), scale);
      phone.photos.push({ position, flash: hasFlash ? flash : 'off', zoom: scale });
      return keepPicture(frame, 'photo');
    },
  }));

  return (
    <View style={[styles.frame, style]} testID={testID}>
      <Animated.View pointerEvents="none" style={[StyleSheet.absoluteFill, zoomStyle]}>
        <video ref={video} autoPlay muted playsInline style={videoStyle} />
      </Animated.View>
    </View>
  );
}

const videoStyle = { width: '100%', height: '100%', objectFit: 'cover' } as const;
const styles = StyleSheet.create({ frame: { overflow: 'hidden' } });
