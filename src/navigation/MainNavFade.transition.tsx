import { use, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { useAnimatedProps, useAnimatedStyle } from 'react-native-reanimated';
import { FadeThroughContext } from '../components/FadeThroughProvider.component';

/** Every tab's content fades and scales with the same two values. */
export default function MainNavFade({ children }: { children?: ReactNode }) {
  const { opacity, scale, isCrossFading } = use(FadeThroughContext);
  const style = useAnimatedStyle(() => ({
    opacity: opacity?.value ?? 1,
    transform: [{ scale: scale?.value ?? 1 }],
  }));
  // Rendered into one texture during the fade, or the layers would show through each other.
  const hints = useAnimatedProps(() => ({
    needsOffscreenAlphaCompositing: isCrossFading?.value ?? false,
    renderToHardwareTextureAndroid: isCrossFading?.value ?? false,
  }));
  return (
    <Animated.View animatedProps={hints} style={[styles.content, style]}>
      {children}
    </Animated.View>
  );
}

const styles = StyleSheet.create({ content: { flex: 1 } });
