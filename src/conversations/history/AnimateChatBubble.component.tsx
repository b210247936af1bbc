/*
 * Plays a short entrance once for content that is new when it mounts, and returns other content
 * without a wrapper.
 */
import { useEffect, useState, type ReactNode } from 'react';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';

const DURATION_MS = 250;
const TRAVEL = 40;

interface Props {
  shouldAnimate?: boolean;
  outgoing?: boolean | null;
  children: ReactNode;
}

function Entering({ outgoing, children }: Props) {
  const progress = useSharedValue(0);
  useEffect(() => progress.set(withTiming(1, { duration: DURATION_MS })), [progress]);
  const motion = useAnimatedStyle(() => {
    // At progress 0 the offset is 40, at 0.5 it is 20 with the bubble at half size, and at 1 it is
    // 0, which leaves the bubble in its place.
    const offset = TRAVEL * (1 - progress.get());
    return {
      transform: [
        { scale: progress.get() },
        { translateX: outgoing ? offset : -offset },
        { translateY: offset },
      ],
    };
  });
  return <Animated.View style={motion}>{children}</Animated.View>;
}

/** A new bubble grows out of the sender's corner. Other bubbles skip the animation's set-up. */
export function AnimateChatBubble(props: Props) {
  // State keeps the value of the first render. If shouldAnimate changed later and were read
  // directly, the wrapper would come or go and remount the children.
  const [isNew] = useState(props.shouldAnimate);
  return isNew ? <Entering {...props} /> : props.children;
}
