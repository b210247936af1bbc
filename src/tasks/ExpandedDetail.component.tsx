/*
 * Draws an icon beside a subtle text, with the icon's colour taken from the current theme.
 */
import { StyleSheet, View } from 'react-native';
import Icon from '../components/Icon.component';
import type { IconName } from '../components/iconGlyphMap';
import { spacing } from '../theme/DesignSystem';
import { useTheme } from '../theme/ThemeContext';
import { Typography } from '../theme/Typography';

const ICON_SIZE = 16;

/** One line of an expanded task or note. */
export function ExpandedDetail({ iconName, text }: { iconName: IconName; text: string }) {
  const theme = useTheme();
  return (
    <View style={styles.detail}>
      <View style={styles.icon}>
        <Icon color={theme.colors.gray80} name={iconName} size={ICON_SIZE} />
      </View>
      <Typography.body2 style={styles.text} type="subtle">
        {text}
      </Typography.body2>
    </View>
  );
}

/**
 * The fixed width of the icon column lets the texts of successive lines start at the same edge.
 * `flex: 1` gives the text the rest of the row, so a long one wraps.
 */
const styles = StyleSheet.create({
  detail: { flexDirection: 'row', paddingBottom: spacing.s1 },
  icon: { width: spacing.s5, paddingTop: 1 },
  text: { flex: 1 },
});
