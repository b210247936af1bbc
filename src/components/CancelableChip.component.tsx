/*
 * Draws a chip of one line with an optional icon, a text and the clear button it shares with
 * `Chip`. It holds no state: the clear button just calls `onCancel`, and the parent has to remove
 * the chip.
 */
import { memo } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { spacing } from '../theme/DesignSystem';
import { useTheme } from '../theme/ThemeContext';
import { VTText } from '../theme/Typography';
import { ChipCancel } from './Chip.component';
import Icon from './Icon.component';
import type { IconName } from './iconGlyphMap';

type Props = {
  text?: string;
  icon?: IconName;
  /**
   * Tints the icon alone and falls back to the theme's blue.
   */
  color?: string;
  onCancel?: () => void;
  /** Filled grey instead of outlined. */
  solid?: boolean;
  style?: StyleProp<ViewStyle>;
};

function CancelableChip({ text, icon, color, onCancel, solid, style }: Props) {
  const { base, colors } = useTheme();
  return (
    <View
      style={[
        styles.chip,
        solid
          ? { borderColor: colors.gray30, backgroundColor: colors.gray30 }
          : { borderColor: colors.gray80 },
        style,
      ]}
    >
      {icon && <Icon color={color ?? colors.blue} name={icon} size={base.fontSizeSmall} />}
      <VTText numberOfLines={1} size={3} style={styles.label}>
        {text}
      </VTText>
      <ChipCancel onCancel={onCancel} text={text} />
    </View>
  );
}

/**
 * Props are compared shallowly, so a new `onCancel` function or style object on each parent render
 * defeats the memo.
 */
export default memo(CancelableChip);

/**
 * The chip is at most as wide as its parent and the label may shrink, so a long text is cut off
 * while the clear button stays visible.
 */
const styles = StyleSheet.create({
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    maxWidth: '100%',
    borderRadius: spacing.s2,
    borderWidth: 1,
    padding: spacing.s0,
  },
  label: { flexShrink: 1, marginLeft: spacing.s1, marginRight: spacing.s0 },
});
