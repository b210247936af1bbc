import { StyleSheet, View, type ViewProps } from 'react-native';
import { theme } from '../theme/DesignSystem';

export type DividerProps = ViewProps & { dividerColor?: string };

/** A thin rule. The props apply to the line itself, so margins inset it. */
export default function Divider({ dividerColor = theme.dividerColor, style, ...others }: DividerProps) {
  return (
    <View style={styles.row}>
      <View {...others} style={[styles.line, { backgroundColor: dividerColor }, style]} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  line: { flex: 1, height: 1 },
});
