import type { ViewProps } from 'react-native';

/** Without `visibility` the Tab key would reach into a scene beside the screen and scroll it into view. */
export const hiddenScene: ViewProps = {
  'aria-hidden': true,
  style: {
    visibility: 'hidden',
    transitionProperty: 'visibility',
    transitionDelay: '400ms',
  } as ViewProps['style'],
};
