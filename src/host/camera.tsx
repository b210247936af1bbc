import { useImperativeHandle, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { clamp, useAnimatedReaction } from 'react-native-reanimated';
import {
  Camera as NativeCamera,
  CommonResolutions,
  useCameraDevice as useNativeDevice,
  useCameraPermission,
  usePhotoOutput,
  type CameraDevice as NativeDevice,
  type CameraRef,
} from 'react-native-vision-camera';
import type { CameraDevice, CameraPosition, CameraProps } from './cameraTypes';

const CONSTRAINTS = [{ fps: 60 }, { photoHDR: false }];

/** Undefined while the cameras are being listed, and if there is none at that position. */
export function useCameraDevice(position: CameraPosition): CameraDevice | undefined {
  const device = useNativeDevice(position);
  return useMemo(
    () =>
      device && {
        minZoom: device.minZoom || 1,
        maxZoom: device.maxZoom || 1,
        hasFlash: device.hasFlash,
        supportsFocus: device.supportsFocusMetering,
      },
    [device],
  );
}

function Preview({
  ref,
  device,
  isActive,
  zoom,
  onInitialized,
  onError,
}: CameraProps & { device: NativeDevice }) {
  const [camera, setCamera] = useState<CameraRef | null>(null);
  const [isRunning, setRunning] = useState(false);
  const photoOutput = usePhotoOutput({
    containerFormat: 'jpeg',
    qualityPrioritization: 'quality',
    // The proportions nearest to a phone's screen, so that the photo shows what the preview showed.
    targetResolution: CommonResolutions.UHD_16_9,
  });

  // The package's own `zoom` prop needs a further native package to follow a shared value.
  const controller = isRunning ? camera?.controller : undefined;
  const [minZoom, maxZoom] = [device.minZoom || 1, device.maxZoom || 1];
  useAnimatedReaction(
    () => clamp(zoom.get(), minZoom, maxZoom),
    // During a pinch each call cancels the previous one, which then rejects.
    (value) => void controller?.setZoom(value).catch(() => {}),
    [controller, minZoom, maxZoom],
  );

  useImperativeHandle(ref, () => ({
    focus: async (point) => camera?.focusTo(point),
    takePhoto: async ({ flash }) => {
      const { filePath } = await photoOutput.capturePhotoToFile(
        { flashMode: device.hasFlash ? flash : 'off', enableShutterSound: false },
        {},
      );
      return `file://${filePath}`;
    },
  }));

  return (
    <NativeCamera
      ref={setCamera}
      constraints={CONSTRAINTS}
      device={device}
      isActive={isActive}
      onConfigured={onInitialized}
      onError={onError}
      onStarted={() => setRunning(true)}
      onStopped={() => setRunning(false)}
      orientationSource="interface"
      outputs={[photoOutput]}
      style={StyleSheet.absoluteFill}
    />
  );
}

/** The live preview. The caller asks for the camera permission; the preview starts once it is granted. */
export function Camera({ style, testID, ...props }: CameraProps) {
  const device = useNativeDevice(props.position);
  const { hasPermission } = useCameraPermission();
  return (
    <View style={style} testID={testID}>
      {/* A session that was opened without the permission does not recover, so it is replaced. */}
      {device && <Preview {...props} key={String(hasPermission)} device={device} />}
    </View>
  );
}
