/*
 * Renders a touchable row of icon, label, right-hand node and spinner, styled by variant props.
 * The same props go to `buttonColors`, `buttonPadding` and `labelSize`, and `boxStyle` merges the
 * results with any explicit measures from the caller. A press runs the caller's handler and then
 * tracks the click if there is a `trackId`. That ID also stands in for a missing test ID, and for
 * the accessibility label when there is no text either.
 */
import type { ReactNode } from 'react';
import {
  ActivityIndicator,
  StyleSheet,
  TouchableOpacity,
  View,
  type StyleProp,
  type TouchableOpacityProps,
  type ViewStyle,
} from 'react-native';
import { Analytics } from '../analytics/Analytics';
import { tokens } from '../theme/DesignSystem';
import { recordingAttributes, type RecordingProps } from '../theme/recordingAttributes';
import { useTheme } from '../theme/ThemeContext';
import { Typography, type TypographyProps } from '../theme/Typography';
import { buttonColors, buttonPadding, labelSize, type ButtonVariants } from './buttonLooks';
import Icon from './Icon.component';
import type { IconName } from './iconGlyphMap';

type Props = ButtonVariants &
  RecordingProps &
  Pick<TouchableOpacityProps, 'accessibilityHint' | 'accessibilityLabel' | 'hitSlop' | 'testID'> &
  LabelProps & {
    text?: string;
    onPress?: () => void;
    trackId?: string;
    trackMeta?: Record<string, unknown>;
    iconName?: IconName;
    /**
     * Takes the icon out of the row and pins it 12 from the left edge, so it no longer pushes the
     * label off centre.
     */
    iconLeft?: boolean;
    iconSize?: number;
    rightIcon?: ReactNode;
    loading?: boolean;
    /**
     * Keeps the spinner in the row after the label. Otherwise it is laid over the whole button, so
     * that it takes no room and the label doesn't shift.
     */
    loadingRight?: boolean;
    /** Keeps the enabled colours, but a press runs nothing. */
    disabledWithColor?: boolean;
    /**
     * Lets the button grow along its parent's main axis instead of taking its automatic width.
     */
    full?: boolean;
    verticalPadding?: number;
    verticalMargin?: number;
    fontSize?: number;
    borderRadius?: number;
    borderWidth?: number;
    style?: StyleProp<ViewStyle>;
  };

type LabelProps = Pick<
  TypographyProps,
  'allowFontScaling' | 'center' | 'maxFontScale' | 'numberOfLines' | 'weight'
>;

/** Extends the small size to a full touch target. */
const SMALL_HIT_SLOP = 6;

function boxStyle(props: Props, colors: ReturnType<typeof buttonColors>): ViewStyle {
  // `round` beats `borderRadius`: 35 for a large button, 25 for others. In the same way `outline`
  // beats `borderWidth`.
  const { borderRadius = tokens.borderRadius, borderWidth = 0, outline, round } = props;
  // The vertical measures treat zero differently: a `verticalPadding` of 0 falls back to the
  // variant's padding, while a `verticalMargin` of 0 is kept and replaces the default of 12.
  const padding = buttonPadding(props);
  // Matters for outlined buttons alone: a bold one gets a border of 2, a plain one 1.
  const outlineWidth = props.bold || props.boldHeavy ? 2 : 1;
  return {
    ...(props.full ? { flexGrow: 1 } : { width: 'auto' }),
    marginVertical: props.verticalMargin ?? 12,
    paddingHorizontal: padding.horizontal,
    paddingVertical: props.verticalPadding || padding.vertical,
    borderRadius: round ? (props.large ? 35 : 25) : borderRadius,
    borderWidth: outline ? outlineWidth : borderWidth,
    borderColor: colors.border,
    backgroundColor: colors.background,
  };
}

export default function Button(props: Props) {
  const { text, trackId, iconName, iconSize = 16, loading = false, loadingRight, disabled } = props;
  const colors = buttonColors(props, useTheme());
  // Both flags drop the press handler and report the button as disabled to assistive technology,
  // but `disabled` alone reaches the touchable itself. `loading` plays no part here, so a button
  // that must not be pressed while it loads has to be disabled as well.
  const isInactive = Boolean(disabled || props.disabledWithColor);

  const press = () => {
    // The handler runs before tracking, so if it throws, the click is not tracked.
    props.onPress?.();
    if (trackId) Analytics.trackClick(trackId, props.trackMeta);
  };

  // Shares the label's colour, so the icon follows the variant and the disabled state. Without
  // `iconName` this is undefined and nothing is drawn.
  const icon = iconName && <Icon color={colors.label} name={iconName} size={iconSize} />;
  return (
    <TouchableOpacity
      {...recordingAttributes(props, trackId)}
      accessibilityHint={props.accessibilityHint}
      accessibilityLabel={props.accessibilityLabel ?? text ?? trackId}
      accessibilityRole="button"
      aria-busy={loading}
      aria-disabled={isInactive}
      disabled={disabled}
      hitSlop={props.hitSlop ?? (props.small ? SMALL_HIT_SLOP : undefined)}
      onPress={isInactive ? undefined : press}
      style={[styles.touchable, boxStyle(props, colors), props.style]}
      testID={props.testID ?? trackId}
    >
      {props.iconLeft && icon ? <View style={styles.iconLeft}>{icon}</View> : icon}
      <Typography.button
        allowFontScaling={props.allowFontScaling}
        center={props.center}
        color={colors.label}
        maxFontScale={props.maxFontScale}
        numberOfLines={props.numberOfLines}
        strong={!props.small || props.bold}
        style={[styles.label, labelSize(props), loading && styles.faded, props.boldHeavy && styles.heavy]}
        weight={props.weight}
      >
        {text}
      </Typography.button>
      {props.rightIcon}
      {loading && <ActivityIndicator color={colors.label} style={!loadingRight && StyleSheet.absoluteFill} />}
    </TouchableOpacity>
  );
}

/**
 * The row centres its content, and `flexShrink` makes a long label give way before the icons do.
 * The label's horizontal padding is what separates it from them.
 */
const styles = StyleSheet.create({
  touchable: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  iconLeft: { position: 'absolute', left: 12 },
  label: { flexShrink: 1, paddingHorizontal: 6 },
  faded: { opacity: 0.5 },
  heavy: { fontWeight: 'bold' },
});
