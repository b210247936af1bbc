import type { AnimationObject } from 'lottie-react-native';
import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export type AnimationHandle = {
  /** Plays from the first frame to the last. */
  play: () => void;
  /** Stops on a frame. */
  showFrame: (frame: number) => void;
};

export type AnimationProps = {
  ref?: Ref<AnimationHandle>;
  /** A Lottie document of shape layers. It never loops. */
  source: AnimationObject;
  autoPlay?: boolean;
  /** Called each time playback reaches the last frame. */
  onFinish?: () => void;
  /** Must give the view a size. */
  style: StyleProp<ViewStyle>;
  testID?: string;
};
