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
  Pick<TouchableOpacityProps, 'accessibilityLabel' | 'accessibilityHint' | 'hitSlop' | 'testID'> &
  Pick<TypographyProps, 'allowFontScaling' | 'center' | 'maxFontScale' | 'numberOfLines' | 'weight'> & {
    text?: string;
    onPress?: () => void;
    trackId?: string;
    trackMeta?: Record<string, unknown>;
    iconName?: IconName;
    iconLeft?: boolean;
    iconSize?: number;
    rightIcon?: ReactNode;
    loading?: boolean;
    loadingRight?: boolean;
    /** Keeps the enabled colours, but a press runs nothing. */
    disabledWithColor?: boolean;
    full?: boolean;
    verticalPadding?: number;
    verticalMargin?: number;
    fontSize?: number;
    borderRadius?: number;
    borderWidth?: number;
    style?: StyleProp<ViewStyle>;
  };

/** Brings the small size to a finger's height. */
const SMALL_HIT_SLOP = 6;

export default function Button(props: Props) {
  const {
    text,
    onPress,
    trackId,
    trackMeta,
    iconName,
    iconLeft,
    iconSize = 16,
    rightIcon,
    loading = false,
    loadingRight,
    disabled,
    disabledWithColor,
    full,
    verticalPadding,
    verticalMargin = 12,
    fontSize = 14,
    borderRadius = tokens.borderRadius,
    borderWidth = 0,
    style,
    ...others
  } = props;
  const colors = buttonColors(props, useTheme());
  const padding = buttonPadding(props);
  const isInactive = Boolean(disabled || disabledWithColor);

  const press = () => {
    onPress?.();
    if (trackId) Analytics.trackClick(trackId, trackMeta);
  };

  const icon = iconName && <Icon color={colors.label} name={iconName} size={iconSize} />;
  return (
    <TouchableOpacity
      accessibilityLabel={trackId}
      accessibilityRole="button"
      aria-busy={loading}
      aria-disabled={isInactive}
      hitSlop={props.small ? SMALL_HIT_SLOP : undefined}
      {...others}
      {...recordingAttributes(props, trackId)}
      disabled={disabled}
      onPress={isInactive ? undefined : press}
      style={[
        styles.touchable,
        full ? { flexGrow: 1 } : { width: 'auto' },
        {
          marginVertical: verticalMargin,
          paddingHorizontal: padding.horizontal,
          paddingVertical: verticalPadding || padding.vertical,
          borderRadius: props.round ? (props.large ? 35 : 25) : borderRadius,
          borderWidth: props.outline ? (props.bold || props.boldHeavy ? 2 : 1) : borderWidth,
          borderColor: colors.border,
          backgroundColor: colors.background,
        },
        style,
      ]}
    >
      {iconLeft && icon ? <View style={styles.iconLeft}>{icon}</View> : icon}
      <Typography.button
        {...others}
        color={colors.label}
        strong={!props.small || props.bold}
        style={[
          styles.label,
          labelSize(props, fontSize),
          { opacity: loading ? 0.5 : 1 },
          props.boldHeavy && { fontWeight: 'bold' },
        ]}
      >
        {text}
      </Typography.button>
      {rightIcon}
      {loading && <ActivityIndicator color={colors.label} style={!loadingRight && StyleSheet.absoluteFill} />}
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  touchable: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  iconLeft: { position: 'absolute', left: 12 },
  label: { paddingHorizontal: 6 },
});
