import { ScrollView, StyleSheet } from 'react-native';
import { spacing } from '../../theme/DesignSystem';
import OptionRow from '../inputs/OptionRow.component';
import type { SelectOption } from '../inputs/SelectOption';

type Props = {
  options: SelectOption[];
  onSelect: (option: SelectOption) => void;
};

/** The choices of a select that has no field of its own: the options carry their marks. */
export default function HeadlessSelect({ options, onSelect }: Props) {
  return (
    <ScrollView keyboardShouldPersistTaps="always" nestedScrollEnabled style={styles.list}>
      {options.map((option, i) => (
        <OptionRow isChecked={Boolean(option.selected)} key={i} label={option.label} onPress={() => onSelect(option)} />
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({ list: { marginVertical: spacing.s3 } });
