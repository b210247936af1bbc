/*
 * Wraps React Native's `Pressable` so that one press runs the caller's handler, then the haptic
 * pulse, then click tracking. Whether it is exposed as a button follows from the props: a handler
 * or a `trackId` makes it one. Ripple, pressed style and the fading of the children are switched
 * on separately, and the remaining native props pass through.
 */
import type { ReactNode } from 'react';
import {
  Pressable as NativePressable,
  View,
  type PressableProps as NativePressableProps,
} from 'react-native';
import { Analytics } from '../analytics/Analytics';
import { triggerHaptic, type HapticKind } from '../host/haptics';
import { colors } from '../theme/DesignSystem';
import { pressedStyle } from '../theme/pressedStyle';
import { recordingAttributes, type RecordingProps } from '../theme/recordingAttributes';

/**
 * Shorter than React Native's own default of 500 ms.
 */
const LONG_PRESS_DELAY_MS = 350;
const PRESSED_OPACITY = 0.2;

export type PressableProps = Omit<NativePressableProps, 'children' | 'onPress' | 'onLongPress'> &
  RecordingProps & {
    children?: ReactNode;
    onPress?: (() => void) | null;
    onLongPress?: (() => void) | null;
    feedback?: HapticKind;
    /**
     * Does three jobs: it names the tracked click, makes the element a control even without a
     * handler, and serves as `testID` if none is given.
     */
    trackId?: string;
    trackMeta?: Record<string, unknown>;
    /**
     * 'highlight' turns on the ripple and the pressed style as `shouldRipple` does, but not the
     * fading of the children.
     */
    type?: 'highlight' | 'opacity' | 'none';
    shouldRipple?: boolean;
    /**
     * Takes effect only together with `shouldRipple`.
     */
    shouldAddOpacity?: boolean;
    rippleRadius?: number;
    isRippleBorderless?: boolean;
  };

/** The shared touch wrapper: handler, haptics, click tracking and ripple. */
export default function Pressable(props: PressableProps) {
  const {
    children,
    onPress,
    onLongPress,
    feedback,
    trackId,
    trackMeta,
    type,
    shouldRipple = false,
    shouldAddOpacity = false,
    rippleRadius,
    isRippleBorderless = false,
    fsClass,
    fsTagName,
    fsAttributes,
    testID = trackId,
    style,
    ...others
  } = props;

  // The handler runs first, so that nothing is tracked if it throws.
  const press = () => {
    onPress?.();
    if (feedback) triggerHaptic(feedback);
    if (trackId) Analytics.trackClick(trackId, trackMeta);
  };

  // Sends no click, even with a `trackId`. The pulse comes even if there is no `onLongPress`.
  const longPress = () => {
    onLongPress?.();
    if (feedback) triggerHaptic(feedback);
  };

  // Without a handler it is plain content, also for screen readers and the keyboard.
  const isControl = Boolean(onPress || onLongPress || trackId);
  const hasRipple = type === 'highlight' || shouldRipple;
  // `others` is spread after the accessibility defaults, so a caller can override those, but
  // before the ripple and the long-press delay, which therefore stay as set here.
  return (
    <NativePressable
      accessible={isControl}
      accessibilityRole={isControl ? 'button' : undefined}
      tabIndex={isControl && !others.disabled ? 0 : -1}
      {...others}
      {...recordingAttributes({ fsClass, fsTagName, fsAttributes }, testID)}
      android_ripple={
        hasRipple
          ? { color: colors.colorGray70, radius: rippleRadius, borderless: isRippleBorderless }
          : undefined
      }
      delayLongPress={LONG_PRESS_DELAY_MS}
      onLongPress={longPress}
      onPress={press}
      style={(state) => [
        typeof style === 'function' ? style(state) : style,
        hasRipple && pressedStyle(state.pressed),
      ]}
      testID={testID}
    >
      {shouldRipple && shouldAddOpacity
        ? ({ pressed }) => <View style={{ opacity: pressed ? PRESSED_OPACITY : 1 }}>{children}</View>
        : children}
    </NativePressable>
  );
}
