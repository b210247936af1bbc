/*
 * Turns an array of plain descriptions into pressable items, each with an icon, a text or both.
 * The component holds no state: each render maps the array to elements, and a press goes straight
 * to the item's own callback. It returns the bare list without a wrapper, so the parent's layout
 * decides how the items line up.
 */
import { StyleSheet, View, type ImageSourcePropType, type StyleProp, type ViewStyle } from 'react-native';
import { translate } from '../i18n/translate';
import { spacing } from '../theme/DesignSystem';
import { useTheme } from '../theme/ThemeContext';
import { Typography } from '../theme/Typography';
import Icon from './Icon.component';
import type { IconName } from './iconGlyphMap';
import Pressable from './Pressable.component';

export type SegmentButton = {
  iconName?: IconName;
  pngSource?: ImageSourcePropType;
  iconSize?: number;
  iconColor?: string;
  text?: string;
  onPress?: () => void;
  trackId?: string;
  disabled?: boolean;
  /**
   * Falls back to the text, then to the translation of `more`.
   */
  accessibilityLabel?: string;
  style?: StyleProp<ViewStyle>;
};

/** The small buttons at the right of a screen's header. */
export default function SegmentButtons({ buttons }: { buttons?: SegmentButton[] }) {
  const theme = useTheme();
  // A missing array draws nothing, and so does an empty one, which maps to an empty list.
  if (!Array.isArray(buttons)) return null;
  // The index at the end of the key keeps two items with the same track id, icon or text apart. It
  // also means that an item that moves to another place in the array is mounted anew.
  return buttons.map((button, index) => {
    const { iconName, pngSource, text } = button;
    return (
      <Pressable
        accessibilityLabel={button.accessibilityLabel ?? text ?? translate('more')}
        disabled={button.disabled}
        hitSlop={{ top: 10, bottom: 10 }}
        key={`${button.trackId ?? iconName ?? text}-${index}`}
        onPress={button.onPress}
        rippleRadius={20}
        shouldRipple
        style={[styles.button, button.style]}
        trackId={button.trackId}
        type="opacity"
      >
        {(iconName || pngSource) && (
          <View style={styles.cell}>
            <View style={styles.box}>
              <Icon
                color={button.iconColor ?? theme.colors.black}
                name={iconName}
                pngSource={pngSource}
                size={button.iconSize ?? 20}
                square
                testID={iconName}
              />
            </View>
          </View>
        )}
        {text ? (
          <Typography.normalHeader strong type="link">
            {text}
          </Typography.normalHeader>
        ) : null}
      </Pressable>
    );
  });
}

/**
 * Also the minimum height of the button, so one with only a text is at least as tall as the icon
 * cell.
 */
const CELL_SIZE = 42;

const styles = StyleSheet.create({
  button: { flexDirection: 'row', alignItems: 'center', minHeight: CELL_SIZE },
  cell: {
    width: CELL_SIZE,
    height: CELL_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: spacing.s2,
    marginHorizontal: spacing.s0,
  },
  box: { width: 28, alignItems: 'center' },
});
