/*
 * Draws the list of a contact picker from the rows that buildPickerRows makes of the props and the
 * contacts read so far. Rows go to a FlashList, which asks for more contacts at its end; without
 * rows an error, a placeholder, a no-results notice or nothing stands there. A press on a row runs
 * the callback for its kind: a contact goes straight to onSelect, a phone contact's number to
 * importNativeContact, a typed number to onSelect without its contact. The scroll position takes
 * two ways, at once into a shared value for the header shade and delayed to the store.
 */
import { FlashList, type FlashListRef, type ListRenderItem } from '@shopify/flash-list';
import equal from 'fast-deep-equal';
import { memo, useEffect, useRef, useState, type ComponentType } from 'react';
import {
  Keyboard,
  ScrollView,
  StyleSheet,
  View,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
} from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import { eventName } from '../../analytics/eventName';
import HeaderShade from '../../components/HeaderShade.component';
import Icon from '../../components/Icon.component';
import LoadingPlaceholder from '../../components/LoadingPlaceholder.component';
import { CONTACTS } from '../../components/PlaceholderLayouts';
import Pressable from '../../components/Pressable.component';
import { isIOS } from '../../device/appInfo';
import { translate } from '../../i18n/translate';
import { dispatch } from '../../state/access';
import { useAppSelector } from '../../state/hooks';
import { AddressBookPicture } from '../../static/images/contactPictures';
import { spacing } from '../../theme/DesignSystem';
import { colors } from '../../theme/palette';
import { useTheme } from '../../theme/ThemeContext';
import { Typography } from '../../theme/Typography';
import { useTimeout } from '../../utils/timerHooks';
import { useStableCallback } from '../../utils/useStableCallback';
import { LoadError } from '../list/ContactsListNotices.component';
import { SectionHeader } from '../list/ContactsRecyclerItem.component';
import { handleCreateNewContact } from '../list/createNewContact';
import { SEARCH_DRAW_DISTANCE, SPARE_ROWS } from '../list/searchWindow';
import { ContactsEmailListItem, ROW_HEIGHT, type ItemProps } from './PickerItem.component';
import { buildPickerRows, MIN_QUERY_LENGTH, type PickerProps, type PickerRow } from './pickerRows';
import type { PickerContacts } from './usePickerContacts';

/**
 * The wait between the scroll event that makes a report due and its dispatch. A drag of one second
 * therefore leads to ten reports at most, however many scroll events it fires.
 */
const SCROLL_REPORT_MS = 100;

interface Props extends PickerProps {
  contacts: PickerContacts;
  /**
   * Picks the tracking ids, marks phone contacts among the e-mail rows and is handed to
   * buildPickerRows, which then lists phone contacts without a header or a count link.
   */
  isImproved?: boolean;
  /**
   * Draws the rows of the call and message pickers. The e-mail picker uses ContactsEmailListItem
   * instead, whatever is passed here.
   */
  NumberItem: ComponentType<ItemProps>;
  /** Gets the pressed number of a contact of the phone. */
  importNativeContact: ItemProps['onSelect'];
}

/** Compared by value, since every read returns new objects, also for the contacts that it finds again. */
const ContactRow = memo(function ContactRow({ Item, ...props }: ItemProps & { Item: Props['NumberItem'] }) {
  // The comparison by value treats functions as equal only if they are the same one, so a callback
  // created anew on each render would make every row render again.
  return <Item {...props} />;
}, equal);

function NoResultsContent({ type, isImproved }: Pick<Props, 'type' | 'isImproved'>) {
  const { ADD_CONTACT, EMAIL, ENTER_MANUALLY } = AnalyticsEvents;
  // The two generations report the same press under different ids. Only the improved one adds a
  // source.
  const click = isImproved
    ? { trackId: eventName(ADD_CONTACT, ENTER_MANUALLY), trackMeta: { source: EMAIL } }
    : { trackId: 'add-contact-empty-search' };
  // The link to create a contact is limited to the e-mail picker; for calls and messages the text
  // stands alone.
  return (
    <View style={styles.noResults}>
      <Typography.body2 center type="subtle">
        {translate('contactsList.noOrva')}
      </Typography.body2>
      {type === 'email' && (
        <Pressable {...click} onPress={handleCreateNewContact()} style={styles.link} type="opacity">
          <Icon color={colors.colorLink} name="add_contact" size={16} />
          <Typography.body2 type="link">{translate('createContact')}</Typography.body2>
        </Pressable>
      )}
    </View>
  );
}

function DeviceCountLink({
  contactCount,
  hasOwnRows,
  onPress,
}: {
  /**
   * The count of all matches in the address book, which can be higher than the number of contacts
   * read.
   */
  contactCount: number;
  /**
   * Rows that offer the typed text count as well, not just stored contacts.
   */
  hasOwnRows: boolean;
  onPress?: () => void;
}) {
  const { primary } = useTheme().colors;
  const key = hasOwnRows ? 'phoneContacts.countWithOrvaResults' : 'phoneContacts.countNoOrvaResults';
  return (
    <Pressable onPress={onPress} style={styles.link} type="opacity">
      <Typography.body2 color={primary}>
        {translate(key, { contactCount, count: contactCount })}
      </Typography.body2>
      {isIOS() && <AddressBookPicture size={16} />}
    </Pressable>
  );
}

/**
 * The order of the checks decides what is shown when several apply: an error wins over loading,
 * loading over a lost connection, and that over the no-results notice. With none of them the area
 * stays blank.
 */
function WithoutRows(props: Props) {
  const { query = '', error, disconnected, noMatch } = props;
  // This flag comes from the store and not from the picker's own reading. It has no effect below
  // MIN_QUERY_LENGTH: with the query "a" the checks go on to the connection.
  const loading = useAppSelector(({ contacts }) => contacts.isLoading);
  if (error) return <LoadError error={error} />;
  if (loading && query.length >= MIN_QUERY_LENGTH) return <LoadingPlaceholder type={CONTACTS} />;
  if (disconnected) return <LoadError error={translate('errors.checkConnection')} />;
  return noMatch ? <NoResultsContent {...props} /> : null;
}

/** Tracks the scroll position and dispatches it to the store, throttled. */
function useScrollReport() {
  // A shared value can change on each scroll event without rendering the list again.
  const scrollY = useSharedValue(0);
  // True from the first scroll event until the report. Setting it again in between changes
  // nothing, so further events cause no further render.
  const [isDue, setIsDue] = useState(false);
  useTimeout(
    () => {
      // Cleared so that the next scroll event can make a new report due. The position is read only
      // now, so the report holds the latest one and not the one that started the wait.
      setIsDue(false);
      dispatch({ type: 'ON_SCROLL', position: scrollY.get() });
    },
    isDue ? SCROLL_REPORT_MS : null,
  );
  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    scrollY.set(nativeEvent.contentOffset.y);
    setIsDue(true);
  };
  return { scrollY, onScroll };
}

/** The list that both generations of the picker render. */
export function ContactsList(props: Props) {
  const { contacts, isImproved = false, NumberItem, query = '', type } = props;
  // These three callbacks end up in the props of ContactRow, where a changed identity would undo
  // its memoization.
  const onSelect = useStableCallback(props.onSelect);
  // Drops the second argument: the contact of a typed row is made up for display and must not
  // reach the caller as a real one.
  const onSelectTyped = useStableCallback((number: string) => props.onSelect(number));
  const importNativeContact = useStableCallback(props.importNativeContact);
  const { scrollY, onScroll } = useScrollReport();
  const list = useRef<FlashListRef<PickerRow>>(null);
  // Results for a new query are read from the top, so an offset from the previous list must not
  // remain. Without rows there is no list, and the call is skipped.
  useEffect(() => list.current?.scrollToOffset({ offset: 0, animated: false }), [query]);
  const rows = buildPickerRows(props, contacts, isImproved);
  // Keyed by the row kinds that carry a contact, so the default case below can look up the
  // callback by item.kind.
  const selectors = { contact: onSelect, device: importNativeContact, typed: onSelectTyped };

  const renderLineItem: ListRenderItem<PickerRow> = ({ item }) => {
    switch (item.kind) {
      case 'noResults':
        return <NoResultsContent isImproved={isImproved} type={type} />;
      case 'header':
        return <SectionHeader title={translate('phoneContacts.title')} />;
      case 'deviceCount':
        // An empty view of the link's height takes its place, so the row keeps its size in the
        // list.
        if (props.hideNativeContactLink) return <View style={styles.link} />;
        return (
          <DeviceCountLink
            contactCount={item.contactCount}
            hasOwnRows={item.hasOwnRows}
            onPress={props.onShowNativeContacts}
          />
        );
      default: {
        // Contact, device and typed rows end up here. Only device rows come from the phone's
        // address book.
        const isNative = item.kind === 'device';
        // E-mail rows share one callback, so an address of a phone contact is handed on without
        // importing the contact.
        if (type === 'email')
          return (
            <ContactRow
              Item={ContactsEmailListItem}
              contact={item.contact}
              isNative={isNative && isImproved}
              onSelect={onSelect}
            />
          );
        // A device row remembers its press, so the list must not hand it to another contact.
        return (
          <ContactRow
            Item={NumberItem}
            contact={item.contact}
            isNative={isNative}
            key={isNative ? item.key : undefined}
            onSelect={selectors[item.kind]}
          />
        );
      }
    }
  };

  // Item types follow the row kind, so a recycled cell is reused for its own kind only. Taps reach
  // a row while the keyboard is open; dragging closes it. The overlay comes last and so covers the
  // rows as long as a focused field holds fewer than MIN_QUERY_LENGTH characters.
  return (
    <View style={styles.page} testID="contact-picker">
      <HeaderShade scrollY={scrollY} />
      {rows.length > 0 ? (
        <FlashList
          data={rows}
          drawDistance={SEARCH_DRAW_DISTANCE}
          getItemType={({ kind }) => kind}
          keyExtractor={({ key }) => key}
          keyboardDismissMode="on-drag"
          keyboardShouldPersistTaps="always"
          maintainVisibleContentPosition={{ disabled: true }}
          maxItemsInRecyclePool={SPARE_ROWS}
          onEndReached={contacts.loadMore}
          onEndReachedThreshold={1}
          onScroll={onScroll}
          onScrollBeginDrag={Keyboard.dismiss}
          ref={list}
          renderItem={renderLineItem}
        />
      ) : (
        <ScrollView keyboardShouldPersistTaps="always" nestedScrollEnabled={!isImproved}>
          <WithoutRows {...props} />
        </ScrollView>
      )}
      {props.isFocused && query.length < MIN_QUERY_LENGTH && <View style={styles.overlay} />}
    </View>
  );
}

/**
 * The link style has the height of a contact row, and the view that replaces a hidden link uses it
 * too.
 */
const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden', backgroundColor: colors.colorWhite },
  overlay: { ...StyleSheet.absoluteFill, opacity: 0.9, backgroundColor: colors.colorWhite },
  noResults: { padding: spacing.s3 },
  link: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.s1,
    height: ROW_HEIGHT,
  },
});
