/*
 * Lists a sheet's options, as plain rows or, with `isSearchable`, through the searchable list. It
 * stores no selection and passes each press to `onSelect`.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { spacing } from '../../theme/DesignSystem';
import OptionRow from '../inputs/OptionRow.component';
import type { SelectOption } from '../inputs/SelectOption';
import SelectSearchableList from '../inputs/SelectSearchableList.component';

type Props = {
  options: SelectOption[];
  isSearchable?: boolean;
  onSelect: (option: SelectOption) => void;
  /**
   * Only the searchable list receives this; the plain rows rely on `onSelect` to close the sheet.
   */
  closeBottomSheet: () => void;
};

/**
 * Accepts undefined, which counts as not selected.
 */
const isMarked = (value: unknown) => Boolean((value as SelectOption | undefined)?.selected);

/** An option list without a field. Each option's `selected` flag decides its check mark. */
export default function HeadlessSelect({ options, isSearchable, onSelect, closeBottomSheet }: Props) {
  if (isSearchable) {
    return (
      <SelectSearchableList
        checkSelected={isMarked}
        closeBottomSheet={closeBottomSheet}
        onSelect={(option) => onSelect(option)}
        options={options}
      />
    );
  }
  // Rows are keyed by position, so equal labels don't clash. Taps reach a row even while the
  // keyboard is open.
  return (
    <ScrollView keyboardShouldPersistTaps="always" nestedScrollEnabled style={styles.list}>
      {options.map((option, i) => (
        <OptionRow
          isChecked={isMarked(option)}
          key={i}
          label={option.label}
          onPress={() => onSelect(option)}
        />
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({ list: { marginVertical: spacing.s3 } });
