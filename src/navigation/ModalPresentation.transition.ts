import type { StackCardStyleInterpolator } from '@react-navigation/stack';
import { Animated } from 'react-native';

const TOP_OFFSET = 10;
const CORNER_RADIUS = 10;
const NOTCH_CORNER_RADIUS = 38;
/** The status bar of an iPhone without a notch. */
const PLAIN_STATUS_BAR_HEIGHT = 20;

/** 0 is off screen, 1 shown, and 2 covered by the next card; the covered look starts just above 1. */
const STOPS = [0, 1, 1.0001, 2];

const clamp = (progress: Animated.AnimatedInterpolation<number>) =>
  progress.interpolate({ inputRange: [0, 1], outputRange: [0, 1], extrapolate: 'clamp' });

/** The iOS transition of the presentation modals. Unlike the stack's own, it doesn't scale the covered card. */
export const forModalPresentationIOS: StackCardStyleInterpolator = (card) => {
  const { current, index, insets, inverted, layouts, next } = card;
  const { height, width } = layouts.screen;
  const isLandscape = width > height;
  const topOffset = isLandscape ? 0 : TOP_OFFSET;
  const isFirst = index === 0 || (index > 1 && Boolean(next));
  const progress = Animated.add(clamp(current.progress), next ? clamp(next.progress) : 0);
  const atStops = (outputRange: number[]) => progress.interpolate({ inputRange: STOPS, outputRange });

  const shownY = isFirst ? 0 : topOffset;
  const notchRadius = insets.top > PLAIN_STATUS_BAR_HEIGHT ? NOTCH_CORNER_RADIUS : 0;
  const portraitRadius = isFirst ? atStops([0, 0, notchRadius, CORNER_RADIUS]) : CORNER_RADIUS;
  const radius = isLandscape ? 0 : portraitRadius;
  return {
    cardStyle: {
      overflow: 'hidden',
      borderTopLeftRadius: radius,
      borderTopRightRadius: radius,
      marginTop: isFirst ? 0 : insets.top,
      marginBottom: shownY,
      transform: [{ translateY: Animated.multiply(atStops([height, shownY, shownY, 0]), inverted) }],
    },
    overlayStyle: { opacity: atStops([0, 0.3, 1, 1]) },
  };
};
