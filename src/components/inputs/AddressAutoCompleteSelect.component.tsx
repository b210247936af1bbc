/*
 * Draws the sheet of the address search: a search bar on top, an attribution at the bottom, and
 * between them either the suggestions or a picture with a prompt. The length test in isSearched
 * picks between the two, and the container applies the same test before it sends a request, so
 * list and requests start at the same length. The query and the options come in as props, while
 * typing, clearing and picking go out through callbacks.
 */
import { FlatList, StyleSheet, View } from 'react-native';
import { translate } from '../../i18n/translate';
import { AddressLookupPicture, PlacesAttribution } from '../../static/images/placePictures';
import { spacing } from '../../theme/DesignSystem';
import { useTheme } from '../../theme/ThemeContext';
import { Header, Typography } from '../../theme/Typography';
import Icon from '../Icon.component';
import Pressable from '../Pressable.component';
import AddressItem from './AddressItem.component';
import { MAX_TEXT_LENGTH } from './inputHelpers';
import { useOptionListHeight } from './OptionList.component';
import type { AddressOption } from './placeSearch';
import SearchBar from './SearchBar.component';

/** A shorter query matches too many places to be worth a request. */
export const isSearched = (query: string): boolean => query.length > 2;

type CustomProps = { query: string; isOneLine?: boolean; onPress: () => void };

/**
 * Offers the typed text itself as the address, for a place the search does not find. As the footer
 * of the list it is there even while addressOptions is empty, such as before the first answer or
 * after a failed first request.
 */
function CustomAddress({ query, isOneLine, onPress }: CustomProps) {
  const { colors } = useTheme();
  return (
    <Pressable onPress={onPress} type="opacity">
      <View style={styles.custom}>
        <Icon color={colors.blue} name="add_inverse" size={20} />
        <View style={styles.customTexts}>
          <Typography.body1>{query}</Typography.body1>
          <Typography.caption style={styles.caption}>
            {translate(isOneLine ? 'addAddressLineAlt' : 'addAddressLine')}
          </Typography.caption>
        </View>
      </View>
    </Pressable>
  );
}

const Empty = () => (
  <View style={styles.empty}>
    <View style={styles.picture}>
      <AddressLookupPicture />
    </View>
    <Header center size={3} style={styles.title} weight="bold">
      {translate('address.addressLookup')}
    </Header>
    <Typography.body1 center style={styles.hint} type="subtle">
      {translate('address.startTyping')}
    </Typography.body1>
  </View>
);

type Props = {
  addressOptions: readonly AddressOption[];
  isOneLine?: boolean;
  query: string;
  onQueryChange: (text: string) => void;
  onClearSearch: () => void;
  /**
   * mainText is the option's first line. It travels with the id so that the receiver has a text to
   * work with before the details of the place have been loaded.
   */
  onSelect: (placeId: string, mainText: string) => void;
  onAddCustomAddress: (text: string) => void;
};

/** What the sheet of the address search shows. */
export function AddressAutoCompleteSelectComponent(props: Props) {
  const { addressOptions, isOneLine, query, onQueryChange, onClearSearch, onSelect, onAddCustomAddress } =
    props;
  const height = useOptionListHeight();
  // Only the custom row uses the trimmed text; the search bar and isSearched get the query as
  // typed, so spaces count towards its length. "ab " has three characters and brings up the list,
  // while the custom row offers "ab".
  const typed = query.trim();
  return (
    <View style={[styles.content, { height }]}>
      <SearchBar
        autoFocus
        bottomSheetProp
        clearSearch={onClearSearch}
        maxLength={MAX_TEXT_LENGTH}
        onChangeText={onQueryChange}
        query={query}
        shouldHideCancel
      />
      {isSearched(query) ? (
        <FlatList
          ListFooterComponent={
            <CustomAddress isOneLine={isOneLine} onPress={() => onAddCustomAddress(typed)} query={typed} />
          }
          data={addressOptions}
          keyExtractor={({ line1, line2 }) => line1 + line2}
          keyboardShouldPersistTaps="always"
          nestedScrollEnabled
          renderItem={({ item }) => (
            <Pressable onPress={() => onSelect(item.placeId, item.line1)} type="opacity">
              <AddressItem line1={item.line1} line2={item.line2} query={query} />
            </Pressable>
          )}
          style={styles.list}
        />
      ) : (
        <Empty />
      )}
      <View style={styles.attribution}>
        <PlacesAttribution />
      </View>
    </View>
  );
}

/**
 * The auto margin above the attribution takes up the free height, which keeps it at the bottom
 * even under the short empty state.
 */
const styles = StyleSheet.create({
  // The sheet may be shorter than requested.
  content: { flexShrink: 1, paddingTop: spacing.s3 },
  list: { flexGrow: 1, flexShrink: 1, marginVertical: spacing.s2 },
  custom: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 44,
    paddingLeft: spacing.s4,
    paddingTop: spacing.s2,
  },
  customTexts: { flex: 1, paddingHorizontal: spacing.s3 },
  caption: { marginTop: spacing.s0 },
  empty: { alignItems: 'center', paddingTop: spacing.s7 },
  picture: { marginTop: spacing.s3 },
  title: { marginTop: spacing.s2 },
  hint: { marginTop: spacing.s1 },
  attribution: { marginTop: 'auto', marginBottom: spacing.s3 },
});
