import type { ViewProps } from 'react-native';

/** What a scene that stands beside the screen is given, so that nobody touches or reads it out. */
export const hiddenScene: ViewProps = {
  importantForAccessibility: 'no-hide-descendants',
  pointerEvents: 'none',
};
