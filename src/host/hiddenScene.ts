import type { ViewProps } from 'react-native';

/** Props that hide an off-screen scene from touches and screen readers. */
export const hiddenScene: ViewProps = {
  importantForAccessibility: 'no-hide-descendants',
  pointerEvents: 'none',
};
