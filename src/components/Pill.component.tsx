/*
 * Draws a short status text on a capsule whose sizes and colours come from the theme's `pill`
 * entry; `type` changes the fill but not the text colour.
 */
import { StyleSheet, View } from 'react-native';
import { useTheme } from '../theme/ThemeContext';
import { VTText } from '../theme/Typography';

/** Any other type counts as "neutral". */
type Props = { label?: string; type?: string };

/** A status on a coloured capsule. */
export default function Pill({ label, type }: Props) {
  const { pill } = useTheme().components;
  // Stands after `useTheme`, because hooks must run on every render, with or without a label.
  if (!label) return null;
  const { backgroundColor, borderRadius, height, paddingHorizontal } = pill;
  const fills: Record<string, string> = {
    danger: pill.dangerBackgroundColor,
    success: pill.successBackgroundColor,
    neutral: backgroundColor,
  };
  // A missing `type` reads as 'neutral'; an unknown one, say 'warning', finds no entry and falls
  // back to the same colour.
  const fill = fills[type ?? 'neutral'] ?? backgroundColor;
  return (
    <View
      style={[styles.pill, { backgroundColor: fill, borderRadius, height, paddingHorizontal }]}
      testID="pill"
    >
      <VTText size={2} style={{ color: pill.color }}>
        {label}
      </VTText>
    </View>
  );
}

const styles = StyleSheet.create({
  pill: { alignSelf: 'flex-start', alignItems: 'center', justifyContent: 'center' },
});
