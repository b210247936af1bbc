/*
 * Draws options as a row of chips that behaves as a radio group. ChipRadio keeps no state and
 * marks the chip whose value equals the selected one, while ChipSelect holds the choice and
 * reports it to its parent. A press thus goes through onSelect to both the local state and
 * setSelectedType.
 */
import { Fragment, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Chip from '../../components/Chip.component';
import Pressable from '../../components/Pressable.component';
import { spacing } from '../../theme/DesignSystem';
import { colors } from '../../theme/palette';
import { useTheme } from '../../theme/ThemeContext';
import { getContactTypeColors } from '../contactTypeUtils';

interface Option {
  label: string;
  value: string;
}

interface RadioProps {
  selections: readonly Option[];
  selected?: string;
  onSelect: (value: string) => void;
}

export function ChipRadio({ selections, selected, onSelect }: RadioProps) {
  const theme = useTheme();
  // A short rule stands before each chip but the first, so three options give two rules. The
  // option values serve as React keys and as the test for the checked chip, so they must be unique
  // within the row.
  return (
    <View accessibilityRole="radiogroup" style={styles.row}>
      {selections.map(({ label, value }, index) => (
        <Fragment key={value}>
          {index > 0 && <View style={styles.rule} />}
          <Pressable
            accessibilityRole="radio"
            aria-checked={value === selected}
            onPress={() => onSelect(value)}
            style={styles.chip}
            type="opacity"
          >
            <Chip
              backgroundColor={value === selected ? getContactTypeColors(value, theme) : colors.colorWhite}
              color={colors.colorGray20}
              hasSlimPadding
              muted
              shouldIgnoreHighContrast
              shouldShowStatusDot
              text={label}
            />
          </Pressable>
        </Fragment>
      ))}
    </View>
  );
}

interface Props {
  initialSelection: string;
  options: readonly Option[];
  setSelectedType: (value: string) => void;
}

/** A row of chips of which one is chosen. */
export default function ChipSelect({ initialSelection, options, setSelectedType }: Props) {
  // The initial selection is read on the first render only, and a later change of that prop
  // doesn't move the choice. It isn't reported either: setSelectedType runs on a press.
  const [selected, setSelected] = useState(initialSelection);
  const select = (value: string) => {
    setSelected(value);
    setSelectedType(value);
  };
  return <ChipRadio onSelect={select} selected={selected} selections={options} />;
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  chip: { minHeight: 44, justifyContent: 'center' },
  rule: { width: spacing.s3, height: 1, backgroundColor: colors.colorGray30 },
});
