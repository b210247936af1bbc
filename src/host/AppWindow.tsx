import { useMemo, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import {
  initialWindowMetrics,
  SafeAreaInsetsContext,
  SafeAreaProvider,
  useSafeAreaFrame,
  useSafeAreaInsets,
} from 'react-native-safe-area-context';
import { colors } from '../theme/DesignSystem';
import { getAppWidth } from './appWidth';
import { KeyboardProvider, useKeyboardHeight } from './keyboard';
import { AppWindowContext, ScreenShadeContext } from './useAppWindow';

const NO_INSETS = { top: 0, right: 0, bottom: 0, left: 0 };

function InsetContent({ children }: { children: ReactNode }) {
  const screen = useSafeAreaFrame();
  const insets = useSafeAreaInsets();
  const keyboardHeight = useKeyboardHeight();

  const { top } = insets;
  const bottom = Math.max(insets.bottom, keyboardHeight);
  const availableWidth = screen.width - insets.left - insets.right;
  const width = getAppWidth(availableWidth);
  const left = insets.left + Math.floor((availableWidth - width) / 2);
  const height = screen.height - top - bottom;
  const area = useMemo(() => ({ x: left, y: top, width, height }), [left, top, width, height]);

  const shade = useSharedValue(0);
  const shadeStyle = useAnimatedStyle(() => ({ opacity: shade.value }));

  return (
    <View style={[styles.screen, width < availableWidth && styles.surround]}>
      {/* An overlay reaches down to the lower bar, whose strip belongs to it. */}
      <Animated.View style={[StyleSheet.absoluteFill, styles.shade, { bottom }, shadeStyle]} />
      <View
        style={[styles.content, { width, marginLeft: left, marginTop: top, marginBottom: bottom }]}
        testID="appWindow"
      >
        <AppWindowContext value={area}>
          {/* Navigators would otherwise leave room for the bars a second time. */}
          <SafeAreaInsetsContext value={NO_INSETS}>
            <ScreenShadeContext value={shade}>{children}</ScreenShadeContext>
          </SafeAreaInsetsContext>
        </AppWindowContext>
      </View>
    </View>
  );
}

/**
 * Android draws the app edge to edge and does not resize it for the keyboard. This keeps the content between
 * the system bars and above the keyboard, so that no screen has to.
 */
export function AppWindow({ children }: { children: ReactNode }) {
  return (
    <SafeAreaProvider initialMetrics={initialWindowMetrics}>
      <KeyboardProvider>
        <InsetContent>{children}</InsetContent>
      </KeyboardProvider>
    </SafeAreaProvider>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.colorWhite },
  surround: { backgroundColor: colors.colorGray50 },
  shade: { backgroundColor: colors.colorOverlay },
  // Clips the cards and sheets that wait outside it to slide in.
  content: { flex: 1, overflow: 'hidden', backgroundColor: colors.colorWhite },
});
