import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export type VideoViewHandle = { seek: (seconds: number) => void };

/** Times are in seconds. */
export type VideoViewProps = {
  ref?: Ref<VideoViewHandle>;
  uri: string;
  paused: boolean;
  /** Shows the system's playback controls. Without them, touches go to the parent view. */
  controls?: boolean;
  fit?: 'contain' | 'cover';
  /** `ratio` is height divided by width, as the video is displayed; undefined if it is unknown. */
  onLoad?: (video: { duration: number; ratio?: number }) => void;
  /** Called at least once a second during playback. `playableDuration` is how far the video is buffered. */
  onProgress?: (progress: { position: number; playableDuration: number }) => void;
  onEnd?: () => void;
  onError?: (error: Error) => void;
  style?: StyleProp<ViewStyle>;
  testID?: string;
};
