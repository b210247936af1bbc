/*
 * Draws a chip of one line and supplies the clear button that other chips reuse. Much hangs on
 * `color`: it fills the chip, replaces the border colour and switches the text and icon to their
 * variants for a filled background. `paddingOf` and `iconColorOf` settle which prop wins when
 * several compete.
 */
import { memo } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { translate } from '../i18n/translate';
import { spacing } from '../theme/DesignSystem';
import type { RecordingProps } from '../theme/recordingAttributes';
import { useTheme } from '../theme/ThemeContext';
import type { Theme } from '../theme/ThemeProvider';
import { VTText } from '../theme/Typography';
import Icon from './Icon.component';
import type { IconName } from './iconGlyphMap';
import Pressable, { type PressableProps } from './Pressable.component';

/**
 * `text` is the chip's own text, added to the button's accessibility label so that several clear
 * buttons on a screen can be told apart. Without it the label is trimmed back to the bare word.
 */
type CancelProps = Pick<PressableProps, 'trackId'> & { onCancel?: () => void; text?: string };

/** The small clear button that ends a chip. */
export function ChipCancel({ onCancel, text, trackId }: CancelProps) {
  const theme = useTheme();
  return (
    <View style={styles.cancel}>
      <Pressable
        accessibilityLabel={`${translate('clear')} ${text ?? ''}`.trim()}
        onPress={onCancel}
        style={styles.cancelArea}
        trackId={trackId}
        type="opacity"
      >
        <Icon color={theme.colors.gray80} name="clear" size={theme.base.fontSizeXSmall} />
      </Pressable>
    </View>
  );
}

type Props = RecordingProps & {
  text?: string;
  /** Fills the chip; without it the chip is an outline. */
  color?: string;
  /** Colour of the status dot. */
  backgroundColor?: string;
  /**
   * Applied last in the label's style list, so it beats the styles before it.
   */
  customTextColor?: string;
  /**
   * Takes effect only when both `color` and `shouldIgnoreHighContrast` are set.
   */
  customIconColor?: string;
  icon?: IconName;
  muted?: boolean;
  hasSlimPadding?: boolean;
  hasNoPadding?: boolean;
  hasRectangularBorder?: boolean;
  /** Accepted but ignored. */
  isBold?: boolean;
  shouldCenterChip?: boolean;
  shouldIgnoreHighContrast?: boolean;
  shouldShowStatusDot?: boolean;
  shouldShowCancel?: boolean;
  /**
   * Called by the clear button, which `shouldShowCancel` has to switch on; the callback alone
   * doesn't show it.
   */
  onCancel?: () => void;
  style?: StyleProp<ViewStyle>;
};

function paddingOf({ hasSlimPadding, hasNoPadding }: Props): ViewStyle {
  // Slim padding wins when both flags are set. An empty style in the other case leaves the padding
  // to the caller's `style`, which comes later in the list.
  if (hasSlimPadding) return { padding: spacing.s0 };
  return hasNoPadding ? {} : { paddingVertical: spacing.s1, paddingHorizontal: spacing.s2 };
}

function iconColorOf({ color, customIconColor, shouldIgnoreHighContrast }: Props, theme: Theme): string {
  // A filled chip gets a white icon even if a custom colour is given. With high contrast ignored,
  // the custom colour is used if there is one, else the theme's. An outlined chip gets the theme's
  // colour whatever else is set.
  if (color && !shouldIgnoreHighContrast) return theme.colors.white;
  return (color && customIconColor) || theme.components.chip.iconColor;
}

function Chip(props: Props) {
  const { backgroundColor, color, customTextColor, icon, text } = props;
  const theme = useTheme();
  // The theme's border colour shows on outlined chips; a filled chip takes its fill as border
  // colour, so the border blends in while the size stays the same.
  const { chip } = theme.components;
  return (
    <View
      style={[
        styles.chip,
        {
          alignSelf: props.shouldCenterChip ? 'center' : 'flex-start',
          backgroundColor: color,
          borderColor: color ?? chip.borderColor,
          borderRadius: props.hasRectangularBorder ? 5 : chip.borderRadius,
          borderWidth: chip.borderWidth,
        },
        paddingOf(props),
        props.style,
      ]}
    >
      {icon && <Icon color={iconColorOf(props, theme)} name={icon} size={theme.base.fontSizeLarge} />}
      <VTText
        dark={Boolean(color)}
        fsAttributes={props.fsAttributes}
        fsClass={props.fsClass}
        fsTagName={props.fsTagName ?? 'chip-text'}
        highContrast={Boolean(color && !props.shouldIgnoreHighContrast)}
        muted={props.muted}
        numberOfLines={1}
        size={3}
        style={[
          styles.label,
          { marginLeft: icon ? spacing.s1 : spacing.s0 },
          customTextColor ? { color: customTextColor } : null,
        ]}
        touchable={!color}
      >
        {text}
      </VTText>
      {props.shouldShowStatusDot && <View style={[styles.dot, { backgroundColor }]} />}
      {props.shouldShowCancel && <ChipCancel onCancel={props.onCancel} text={text} trackId="chip-cancel" />}
    </View>
  );
}

/**
 * A parent that passes a new `style` or `onCancel` on each render makes this comparison fail every
 * time.
 */
export default memo(Chip);

/**
 * The negative margin of `cancelArea` equals its padding, so the larger touch area adds nothing to
 * the chip's size. The dot's radius of 10 exceeds half its side of 16, which makes it a circle.
 */
const styles = StyleSheet.create({
  chip: { flexDirection: 'row', alignItems: 'center', maxWidth: '100%' },
  label: { flexShrink: 1, marginRight: spacing.s0 },
  dot: { width: 16, height: 16, borderRadius: 10 },
  cancel: { paddingLeft: spacing.s1 },
  // Wider than it looks, to enlarge the touch target. Browsers have no hit slop.
  cancelArea: { margin: -spacing.s3, padding: spacing.s3 },
});
