/*
 * Fills a sheet with a search bar above a virtualized list of options. The typed text is the only
 * state; the rows shown are derived from it and the full list. A press passes the option and the
 * sheet's closing function to `onSelect`, while Cancel in the search bar closes the sheet
 * directly. With `enableCreate`, a query without results gets one row that hands the query back as
 * a new item.
 */
import { useMemo, useState } from 'react';
import { FlatList, StyleSheet, View, type TextInputProps } from 'react-native';
import { translate } from '../../i18n/translate';
import { colors, spacing } from '../../theme/DesignSystem';
import Pressable from '../Pressable.component';
import { useOptionListHeight } from './OptionList.component';
import OptionRow from './OptionRow.component';
import SearchBar from './SearchBar.component';
import type { SelectOption } from './SelectOption';

type Options = readonly SelectOption[];
/**
 * Gets the trimmed query, at least 2 characters long, and the full list.
 */
type Filter = (query: string, options: Options) => Options;

export type SearchableOptionsProps = {
  options?: Options;
  /**
   * Should keep its identity between renders: a function created inline makes the list filter
   * again on each render.
   */
  customFilter?: Filter;
  /** Offers to add what was typed when no option matches. */
  enableCreate?: boolean;
  autoCapitalize?: TextInputProps['autoCapitalize'];
};

type Props = SearchableOptionsProps & {
  onSelect: (option: SelectOption, closeBottomSheet: () => void) => void;
  closeBottomSheet: () => void;
  checkSelected?: (value: unknown) => boolean;
};

/**
 * "an" finds "Anna" but not "Joanna". An option without a label never matches.
 */
const byBeginning: Filter = (query, options) => {
  const beginning = query.toLowerCase();
  return options.filter(({ label }) => label?.toLowerCase().startsWith(beginning));
};

type RowProps = Pick<Props, 'checkSelected'> & { option: SelectOption; onPress: () => void };

function Row({ option, onPress, checkSelected }: RowProps) {
  const { isNewItem, key, label, renderItem, selected, value } = option;
  // An empty mark matches nothing, and `checkSelected` isn't asked. That is why the calls below
  // pass a second candidate for options without a value.
  const holds = (mark: unknown) => Boolean(mark && checkSelected?.(mark));
  // Only the shown text is translated. For the new row of "Ann" the handler still gets the plain
  // label "Ann" together with `isNewItem`.
  const text = isNewItem ? translate('addNewItem', { newItem: label ?? '' }) : label;
  const isHighlighted = Boolean(isNewItem) || holds(value || selected);
  // A custom row gets a copy of the option with the computed highlight and text. The press still
  // hands back the original.
  if (renderItem) {
    return (
      <Pressable onPress={onPress} type="highlight">
        {renderItem({ ...option, selected: isHighlighted, label: text })}
      </Pressable>
    );
  }
  // An option that carries its own `selected` mark but isn't confirmed by `checkSelected` is
  // ticked in the disabled colour.
  return (
    <OptionRow
      isChecked={Boolean(selected) || holds(value || key)}
      label={text}
      onPress={onPress}
      type={isHighlighted ? 'link' : selected ? 'disabled' : 'normal'}
    />
  );
}

/** A searchable list of options that fills a sheet. The handler has to close the sheet. */
export function SearchableList(props: Props) {
  const { options = [], onSelect, closeBottomSheet, checkSelected, customFilter = byBeginning } = props;
  const [text, setText] = useState('');
  // The bar keeps showing the spaces as typed, but they don't count: " a " is one character and
  // leaves the list whole.
  const query = text.trim();
  // Used as the height, not as a maximum, so the sheet's content doesn't shrink with the number of
  // results.
  const height = useOptionListHeight();
  // Always filters the full list, so that options return when the query gets shorter.
  const shown = useMemo(
    () => (query.length < 2 ? options : customFilter(query, options)),
    [customFilter, options, query],
  );

  // Also draws the row for a new item, so that one takes the same path to `onSelect` as an
  // existing option.
  const row = (option: SelectOption) => (
    <Row checkSelected={checkSelected} onPress={() => onSelect(option, closeBottomSheet)} option={option} />
  );
  return (
    <View style={[styles.container, { height }]}>
      <SearchBar
        autoCapitalize={props.autoCapitalize}
        clearSearch={() => setText('')}
        closeBottomSheet={closeBottomSheet}
        onChangeText={setText}
        query={text}
      />
      <FlatList
        ListHeaderComponent={
          props.enableCreate && query && shown.length === 0
            ? row({ label: query, isNewItem: true })
            : undefined
        }
        contentContainerStyle={styles.content}
        data={shown}
        keyExtractor={({ key }, position) => key ?? String(position)}
        keyboardDismissMode="on-drag"
        keyboardShouldPersistTaps="always"
        nestedScrollEnabled
        renderItem={({ item }) => row(item)}
      />
    </View>
  );
}

export default SearchableList;

const styles = StyleSheet.create({
  // The sheet may be shorter than requested.
  container: { flexShrink: 1, paddingTop: spacing.s3, backgroundColor: colors.colorWhite },
  content: { paddingBottom: 100 },
});
