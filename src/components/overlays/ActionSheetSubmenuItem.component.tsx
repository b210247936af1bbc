/*
 * Draws one row of the nested menu and decides what pressing it does: start the video, open the
 * row's own list or report the category. It keeps no state; ActionSheetSubmenu holds the open
 * levels and draws new rows for them. The same `options` and `isVideo` values that steer the press
 * also decide which glyphs appear at the row's end.
 */
import { StyleSheet, View } from 'react-native';
import { spacing } from '../../theme/DesignSystem';
import { useTheme } from '../../theme/ThemeContext';
import { Typography } from '../../theme/Typography';
import Icon from '../Icon.component';
import Pressable from '../Pressable.component';
import type { SubmenuCategory, SubmenuList } from './BottomSheetService';

type Props = {
  category: SubmenuCategory;
  options?: SubmenuList;
  onPress: (category: SubmenuCategory) => void;
  renderSubMenuItems?: (options: SubmenuList) => void;
  /**
   * SheetContent supplies this only if the request has a `videoPlayer`; without it, pressing a
   * video row does nothing.
   */
  handleVideoStart?: () => void;
};

export default function ActionSheetSubmenuItem(props: Props) {
  // The default makes missing and empty options equal: no chevron, and the press goes to
  // `onPress`. An empty submenu can therefore never open.
  const { category, options = [], onPress, renderSubMenuItems, handleVideoStart } = props;
  const { label, iconName, iconSize = 20, selected, accentText, subtext, isVideo } = category;
  const { colors } = useTheme();
  const hasOptions = options.length > 0;

  // The order matters. A video row starts the video even if it has options, and a row with options
  // opens them without calling `onPress`, so its category's `action` doesn't run.
  const press = () => {
    if (isVideo) handleVideoStart?.();
    else if (hasOptions) renderSubMenuItems?.(options);
    else onPress(category);
  };

  // A category's own `type` beats the link colour of a selected label, while the accent text and
  // the icon still follow `selected`. `aria-selected` gets an explicit false where `selected` is
  // missing.
  return (
    <Pressable
      accessibilityLabel={label}
      aria-selected={Boolean(selected)}
      onPress={press}
      trackId={category.trackId}
      trackMeta={category.trackMeta}
      type="highlight"
    >
      <View style={styles.row}>
        <View style={styles.leading}>
          {iconName && (
            <View style={[styles.icon, styles.leadingIcon]}>
              <Icon color={selected ? colors.primary : colors.gray125} name={iconName} size={iconSize} />
            </View>
          )}
          <View style={styles.texts}>
            <View style={styles.line}>
              <Typography.subtitle1
                numberOfLines={1}
                style={styles.shrinking}
                type={category.type ?? (selected ? 'link' : undefined)}
              >
                {label}
              </Typography.subtitle1>
              {Boolean(accentText) && (
                <Typography.subtitle1
                  numberOfLines={1}
                  style={[styles.shrinking, styles.accent]}
                  type={selected ? 'link' : 'subtle'}
                >
                  {accentText}
                </Typography.subtitle1>
              )}
            </View>
            {Boolean(subtext) && (
              <Typography.subtitle2 numberOfLines={1} type="subtle">
                {subtext}
              </Typography.subtitle2>
            )}
          </View>
        </View>
        {hasOptions && (
          <View style={[styles.icon, styles.trailingIcon]}>
            <Icon color={colors.gray125} name="chevron_right" size={20} />
          </View>
        )}
        {isVideo && (
          <>
            <Typography.subtitle2 style={styles.duration}>{category.videoDuration}</Typography.subtitle2>
            <Icon color={colors.gray125} name="play_circle" size={20} />
          </>
        )}
        {selected && <Icon color={colors.primary} name="checkmark" size={28} />}
        {category.trailing}
      </View>
    </Pressable>
  );
}

/**
 * `leading` and `texts` take the width that the trailing glyphs leave. Both texts of a line need
 * `shrinking`, since React Native doesn't shrink items by default and a long label would push the
 * accent text out. With an icon, the texts start 20 + 20 = 40 further in.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 52,
    paddingHorizontal: spacing.s3,
    paddingVertical: spacing.s4,
  },
  leading: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  icon: { width: 20, height: 28, justifyContent: 'center' },
  leadingIcon: { marginRight: 20 },
  trailingIcon: { marginLeft: 20, alignItems: 'flex-start' },
  texts: { flex: 1 },
  line: { flexDirection: 'row' },
  shrinking: { flexShrink: 1 },
  accent: { paddingLeft: spacing.s3 },
  duration: { marginRight: spacing.s0 },
});
