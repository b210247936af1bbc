/*
 * Draws one pressable line: a label that takes the free width and, when checked, a checkmark at
 * its end. It holds no state, so the list around it decides what is checked and which text colour
 * applies.
 */
import { StyleSheet, View } from 'react-native';
import { spacing } from '../../theme/DesignSystem';
import { useTheme } from '../../theme/ThemeContext';
import { Typography, type TextColorType } from '../../theme/Typography';
import Icon from '../Icon.component';
import Pressable from '../Pressable.component';

type Props = {
  label?: string;
  type?: TextColorType;
  /** In place of the colour of `type`. */
  color?: string;
  /**
   * Without a number here, a long label may wrap and make the row higher.
   */
  numberOfLines?: number;
  isChecked?: boolean;
  onPress: () => void;
  trackId?: string;
  trackMeta?: Record<string, unknown>;
};

/** A row of an option list. */
export default function OptionRow(props: Props) {
  // The default keeps `aria-selected` a real boolean, so an unchecked row is announced as not
  // selected instead of carrying no state.
  const { label, isChecked = false, onPress, trackId, trackMeta } = props;
  const theme = useTheme();
  return (
    <Pressable
      accessibilityLabel={label}
      aria-selected={isChecked}
      onPress={onPress}
      trackId={trackId}
      trackMeta={trackMeta}
      type="highlight"
    >
      <View style={styles.row}>
        <Typography.subtitle1
          color={props.color}
          numberOfLines={props.numberOfLines}
          style={styles.label}
          type={props.type}
        >
          {label}
        </Typography.subtitle1>
        {isChecked && <Icon color={theme.colors.primary} name="checkmark" />}
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: spacing.s3 },
  label: { flex: 1, paddingVertical: spacing.s3 },
});
