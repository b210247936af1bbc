/*
 * Shows the live camera with its gestures and a bar for flipping, flash, shutter and library. The
 * position state picks the device, and the device decides the zoom range, whether a tap focuses
 * and whether the flash button appears. The shutter and the library button share one run-once
 * guard, so a picture from either has to be dealt with before the next is begun.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  GestureDetector,
  usePinchGesture,
  useSimultaneousGestures,
  useTapGesture,
} from 'react-native-gesture-handler';
import { useSharedValue } from 'react-native-reanimated';
import Icon from '../components/Icon.component';
import type { IconName } from '../components/iconGlyphMap';
import Pressable from '../components/Pressable.component';
import { Camera, useCameraDevice } from '../host/camera';
import type { CameraDevice, CameraHandle, CameraPosition } from '../host/cameraTypes';
import type { TextKey } from '../i18n/textKeys';
import { translate } from '../i18n/translate';
import { useIsInSight } from '../navigation/useIsInSight';
import { spacing } from '../theme/DesignSystem';
import { colors } from '../theme/palette';
import { logError } from '../utils/logError';
import { useRunOnce } from '../utils/useRunOnce';
import { zoomAfterPinch } from './cameraGeometry';

/**
 * Limits devices that offer more: a maxZoom of 16 becomes 10, while one of 8 stays 8.
 */
const ZOOM_CAP = 10;
const NEUTRAL_ZOOM = 1;

interface Props {
  /** Gets the photo's address. No further photo is taken until it resolves. */
  onPictureTaken: (photo: string) => Promise<void>;
  /**
   * Runs under the same guard as the shutter, so it should resolve only when the chosen picture is
   * dealt with.
   */
  onLibraryPress: () => Promise<void>;
}

const BarButton = ({ name, label, onPress }: { name: IconName; label: TextKey; onPress: () => void }) => (
  <Pressable accessibilityLabel={translate(label)} onPress={onPress} style={styles.button} type="opacity">
    <Icon color={colors.colorWhite} name={name} size={24} />
  </Pressable>
);

/**
 * Keeps the zoom in shared values, which the gesture's worklets can change without a React render.
 * Without a device both limits are 1, so a pinch has no effect.
 */
function useZoom(device: CameraDevice | undefined, isEnabled: boolean) {
  const minZoom = device?.minZoom ?? NEUTRAL_ZOOM;
  const maxZoom = Math.min(device?.maxZoom ?? NEUTRAL_ZOOM, ZOOM_CAP);
  const zoom = useSharedValue(NEUTRAL_ZOOM);
  // A pinch reports its scale relative to its own start, so the level at that moment is kept.
  // Applying each scale to the current zoom would compound the updates.
  const startZoom = useSharedValue(NEUTRAL_ZOOM);
  // The other camera has its own range, so a level reached on one is not carried over to the next.
  useEffect(() => zoom.set(NEUTRAL_ZOOM), [device, zoom]);
  const pinch = usePinchGesture({
    enabled: isEnabled,
    onActivate: () => {
      'worklet';
      startZoom.set(zoom.get());
    },
    onUpdate: ({ scale }) => {
      'worklet';
      // From a start of 1 with limits 1 and 10, a scale of 2 is half of the way to the full spread
      // of 3, which gives 1 + 0.5 * 9 = 5.5.
      zoom.set(zoomAfterPinch(scale, startZoom.get(), minZoom, maxZoom));
    },
  });
  return { zoom, pinch };
}

export default function SnapCameraScreen({ onPictureTaken, onLibraryPress }: Props) {
  const camera = useRef<CameraHandle>(null);
  const [position, setPosition] = useState<CameraPosition>('back');
  const [flash, setFlash] = useState<'on' | 'off'>('off');
  // The camera is activated only after it has reported that it is initialized, and only while the
  // page is in sight.
  const [isInitialized, setIsInitialized] = useState(false);
  const isInSight = useIsInSight();
  const device = useCameraDevice(position);
  const { zoom, pinch } = useZoom(device, isInSight);

  const flip = () => setPosition((current) => (current === 'back' ? 'front' : 'back'));
  // flip sets React state, so the callback has to run on the JS thread and not as a worklet. The
  // same holds for the tap below, which reads a ref.
  const doubleTap = useTapGesture({ numberOfTaps: 2, runOnJS: true, onActivate: flip });
  const tap = useTapGesture({
    runOnJS: true,
    // The next tap interrupts the focus call, which then rejects.
    onActivate: ({ x, y }) =>
      void (device?.supportsFocus && camera.current?.focus({ x, y }).catch(() => undefined)),
  });
  // The gestures don't wait for each other: a single tap focuses at once instead of after the time
  // for a second tap. The taps of a double tap therefore ask for focus as well.
  const gestures = useSimultaneousGestures(pinch, doubleTap, tap);

  // Always resolves to false: it only keeps a double tap from opening two croppers.
  const acquire = useRunOnce(async (getPicture: () => Promise<void>) => getPicture().then(() => false));
  // Waits for onPictureTaken too, not just for the photo, so the guard holds until the crop has
  // ended. Without a mounted camera it resolves without taking a photo.
  const takePhoto = async () => {
    if (camera.current) await onPictureTaken(await camera.current.takePhoto({ flash }));
  };

  // This return has to stay below all the hooks, because React needs the same hooks in the same
  // order whether or not a device is found.
  if (!device) return null;
  return (
    <View style={styles.page}>
      <GestureDetector gesture={gestures}>
        <View collapsable={false} style={styles.fill}>
          <Camera
            isActive={isInitialized && isInSight}
            onError={(error) => logError('The camera failed', error)}
            onInitialized={() => setIsInitialized(true)}
            position={position}
            ref={camera}
            style={styles.fill}
            testID="card-camera"
            zoom={zoom}
          />
        </View>
      </GestureDetector>
      <View style={styles.bar}>
        <View style={styles.side}>
          <BarButton label="snap.flipCamera" name="arrow_circle" onPress={flip} />
          {device.hasFlash && (
            <BarButton
              label={flash === 'on' ? 'snap.flashOff' : 'snap.flashOn'}
              name={flash === 'on' ? 'zap' : 'zap_off'}
              onPress={() => setFlash(flash === 'on' ? 'off' : 'on')}
            />
          )}
        </View>
        <Pressable
          accessibilityLabel={translate('snap.shutter')}
          onPress={() => void acquire(takePhoto)}
          style={styles.shutter}
          type="opacity"
        />
        <View style={[styles.side, styles.end]}>
          <BarButton
            label="snap.fromLibrary"
            name="media_selection"
            onPress={() => void acquire(onLibraryPress)}
          />
        </View>
      </View>
    </View>
  );
}

/**
 * The two sides take equal shares of the bar, which keeps the shutter centred even when the flash
 * button is absent. The shutter's radius is half of its 68, which makes it a circle.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.colorBlack },
  fill: { flex: 1 },
  bar: { flexDirection: 'row', alignItems: 'center', padding: spacing.s3 },
  side: { flex: 1, flexDirection: 'row' },
  end: { justifyContent: 'flex-end' },
  button: { padding: spacing.s2 },
  shutter: { width: 68, height: 68, borderRadius: 34, backgroundColor: colors.colorWhite },
});
