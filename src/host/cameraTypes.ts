import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { SharedValue } from 'react-native-reanimated';

export type CameraPosition = 'back' | 'front';

/** A zoom of 1 is the lens's natural field of view. */
export type CameraDevice = { minZoom: number; maxZoom: number; hasFlash: boolean; supportsFocus: boolean };

export type CameraHandle = {
  /** Focuses at a point of the preview. Rejects if the camera is not running or a later call interrupts it. */
  focus: (point: { x: number; y: number }) => Promise<void>;
  /** Resolves with the address of a JPEG in a temporary folder. A device without a flash ignores `flash`. */
  takePhoto: (options: { flash: 'on' | 'off' }) => Promise<string>;
};

export type CameraProps = {
  ref?: Ref<CameraHandle>;
  position: CameraPosition;
  /** The camera runs only while this is true. */
  isActive: boolean;
  /** Read on the animation thread, and clamped to the device's range. */
  zoom: SharedValue<number>;
  /** The camera is configured and can be activated. */
  onInitialized?: () => void;
  onError: (error: Error) => void;
  style?: StyleProp<ViewStyle>;
  testID?: string;
};
