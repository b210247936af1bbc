/*
 * Draws a list of options with every row mounted at once and derives the look of each row from two
 * inputs: a predicate on the option's value and an array of destructive options. A press hands the
 * whole option to `onPress`; closing the surrounding sheet is left to that handler. The height
 * hook is exported because the searchable list sizes itself by the same value.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { useAppWindow } from '../../host/useAppWindow';
import { spacing } from '../../theme/DesignSystem';
import OptionRow from './OptionRow.component';
import type { SelectOption } from './SelectOption';

const HEADER_HEIGHT = 56;
/**
 * The count alone decides, not the measured height: 7 options don't scroll, 8 do.
 */
const FIT_WITHOUT_SCROLLING = 7;

/** How high a list of options may become. */
export function useOptionListHeight(): number {
  const { height } = useAppWindow();
  // A window 800 high leaves 744 for the options.
  return height - HEADER_HEIGHT;
}

type Props = {
  options: readonly SelectOption[];
  onPress: (option: SelectOption) => void;
  checkSelected?: (value: unknown) => boolean;
  /**
   * Matched by identity, so these must be the same objects as in `options`; a copy would get the
   * normal look.
   */
  destructive?: readonly SelectOption[];
};

/** The options of a select, all at once. */
export default function OptionList({ options, onPress, checkSelected, destructive = [] }: Props) {
  const maxHeight = useOptionListHeight();
  return (
    <ScrollView
      keyboardShouldPersistTaps="always"
      nestedScrollEnabled
      scrollEnabled={options.length > FIT_WITHOUT_SCROLLING}
      style={[styles.list, { maxHeight }]}
    >
      {options.map((option, position) => {
        // Without `checkSelected` the optional call gives undefined, and the row counts as
        // unchecked.
        const isChecked = Boolean(checkSelected?.(option.value));
        return (
          <OptionRow
            isChecked={isChecked}
            key={`${position} ${JSON.stringify(option.value)}`}
            label={option.label}
            onPress={() => onPress(option)}
            trackId={option.trackId}
            trackMeta={option.trackMeta}
            type={destructive.includes(option) ? 'destructive' : isChecked ? 'link' : 'normal'}
          />
        );
      })}
    </ScrollView>
  );
}

const styles = StyleSheet.create({ list: { marginVertical: spacing.s3 } });
