/*
 * Draws an icon and a label side by side as one pressable row, with the label and the action
 * supplied by the caller.
 */
import { StyleSheet, View } from 'react-native';
import { spacing } from '../../theme/DesignSystem';
import { useTheme } from '../../theme/ThemeContext';
import { VTText } from '../../theme/Typography';
import Icon from '../Icon.component';
import Pressable from '../Pressable.component';

type Props = { label?: string; onPress?: () => void; textSize?: number };

/** Adds another field to a section of a form. */
export default function AddFieldButton({ label, onPress, textSize = 2 }: Props) {
  const { colors } = useTheme();
  // The hit slop has no top entry, so the touch area doesn't grow over what lies above the button.
  return (
    <Pressable
      accessibilityLabel={label}
      hitSlop={{ left: 20, right: 20, bottom: 20 }}
      onPress={onPress}
      style={styles.button}
    >
      <View style={styles.row}>
        <Icon color={colors.primary} name="add_inverse" size={16} />
        <VTText size={textSize} style={styles.label} touchable>
          {label}
        </VTText>
      </View>
    </Pressable>
  );
}

/**
 * `flexShrink` lets a long label wrap within the row instead of running past its edge, and the
 * minimum height lets the button grow with it.
 */
const styles = StyleSheet.create({
  button: { minHeight: 44 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: spacing.s0,
    paddingTop: spacing.s0,
    paddingBottom: spacing.s2,
  },
  label: { flexShrink: 1, paddingHorizontal: spacing.s1 },
});
