/*
 * Shares one set of animated values through a context, with two functions that drive them.
 * `fadeOut` shrinks and hides the content and then calls the given navigation; `fadeIn` brings
 * scale and opacity back up. Both raise `isCrossFading` at the start and lower it in the callback
 * of the opacity animation.
 */
import { createContext, useMemo, type ReactNode } from 'react';
import { Easing, useSharedValue, withTiming, type SharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

/**
 * The shared values start from here, so content bound to this opacity stays invisible until
 * `fadeIn` runs.
 */
const initialOpacity = 0;
const finalOpacity = 1;
const initialScale = 0.92;
const finalScale = 1;
const fadeThrough = { duration: 200, easing: Easing.ease };

interface FadeThrough {
  opacity: SharedValue<number>;
  scale: SharedValue<number>;
  isCrossFading: SharedValue<boolean>;
  fadeIn: () => void;
  /** Calls `navigate` once, when the old content is gone. */
  fadeOut: (navigate: () => void) => void;
}

/**
 * Outside the provider the members are undefined, so a consumer has to check them before use.
 */
export const FadeThroughContext = createContext<Partial<FadeThrough>>({});

/** Provides the fade-through transition between tabs. */
export default function FadeThroughProvider({ children }: { children?: ReactNode }) {
  const opacity = useSharedValue(initialOpacity);
  const scale = useSharedValue(initialScale);
  const isCrossFading = useSharedValue(false);

  // Shared values keep their identity, so this object stays the same and running animations do not
  // render the consumers.
  const context = useMemo<FadeThrough>(
    () => ({
      opacity,
      scale,
      isCrossFading,
      fadeIn: () => {
        isCrossFading.set(true);
        scale.set(withTiming(finalScale, fadeThrough));
        opacity.set(
          withTiming(finalOpacity, fadeThrough, () => {
            isCrossFading.set(false);
          }),
        );
      },
      fadeOut: (navigate) => {
        isCrossFading.set(true);
        scale.set(withTiming(initialScale, fadeThrough));
        // Also when the animation is interrupted, or a quick second press would lose the first tab switch.
        opacity.set(
          withTiming(initialOpacity, fadeThrough, () => {
            // Animation callbacks run on the UI thread, while `navigate` belongs to the React
            // Native thread.
            scheduleOnRN(navigate);
            isCrossFading.set(false);
          }),
        );
      },
    }),
    [isCrossFading, opacity, scale],
  );
  return <FadeThroughContext value={context}>{children}</FadeThroughContext>;
}
