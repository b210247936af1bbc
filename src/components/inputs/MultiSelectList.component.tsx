/*
 * Draws one checkable row per option and keeps its own copy of the marks, so a press shows at once
 * without the sheet being rendered again.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { spacing } from '../../theme/DesignSystem';
import { useTheme } from '../../theme/ThemeContext';
import { flipMark, type MarkedOption } from './multiSelectMarks';
import OptionRow from './OptionRow.component';

type Props = { options: readonly MarkedOption[]; onSelect: (options: MarkedOption[]) => void };

/** The checklist in the sheet of a multi-select. It reports the whole list after each press. */
export default function MultiSelectList({ options, onSelect }: Props) {
  const { colors } = useTheme();
  // The prop gives only the starting marks; a later change to it does not reach the mounted list.
  const [shown, setShown] = useState(options);
  const press = (position: number) => {
    // One new list serves both the screen and the owner, so the two cannot differ. The position
    // identifies the option, so rows must keep the order of `shown`.
    const changed = flipMark(shown, position);
    setShown(changed);
    onSelect(changed);
  };
  return (
    <ScrollView nestedScrollEnabled style={styles.list}>
      {shown.map(({ value, selected }, position) => (
        <OptionRow
          color={selected ? colors.primary : undefined}
          isChecked={selected}
          key={position}
          label={value}
          numberOfLines={1}
          onPress={() => press(position)}
        />
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({ list: { marginTop: spacing.s2, marginBottom: spacing.s3 } });
