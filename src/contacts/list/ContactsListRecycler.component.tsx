/*
 * Draws the contacts as a virtualized list whose entries carry ids, while the contacts themselves
 * are held just for the part around the visible rows. Scrolling turns the first visible index into
 * a block number, useRows reads the contacts of that block and its neighbours, and renderItem
 * looks each one up in the resulting map. A row whose contact isn't in the map yet gets undefined
 * and shows a placeholder. The drawn entries come from useRows and not from props.entries, so the
 * list and its contacts change together.
 */
import { FlashList, type FlashListRef, type ListRenderItem } from '@shopify/flash-list';
import equal from 'fast-deep-equal';
import {
  useCallback,
  useEffect,
  useMemo,
  useRef,
  useState,
  type ComponentType,
  type ReactElement,
} from 'react';
import { Keyboard, StyleSheet, View, type NativeScrollEvent, type NativeSyntheticEvent } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { Analytics } from '../../analytics/Analytics';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import HeaderShade from '../../components/HeaderShade.component';
import { ScrollEventsService } from '../../components/ScrollEventsService';
import { ScrollListNames } from '../../components/ScrollListNames';
import { useLiveQuery } from '../../database/liveQuery';
import { RefreshControl } from '../../host/refreshControl';
import { translate } from '../../i18n/translate';
import { NavigationShortcuts } from '../../navigation/NavigationShortcuts';
import { useStableCallback } from '../../utils/useStableCallback';
import type { ListEntry } from './contactsListContent';
import type { ContactRowActions } from './ContactsListItem.component';
import { readContacts, type ListedContact, type ListedDeviceContact } from './contactsListQuery';
import ContactsRecyclerItem, { SectionHeader } from './ContactsRecyclerItem.component';
import { SEARCH_DRAW_DISTANCE, SPARE_ROWS } from './searchWindow';

/** How many rows are read at a time. The blocks before and after the one in sight are read with it. */
const BLOCK = 50;
/** Drawn beyond the edges of the screen, in points. */
const DRAW_DISTANCE = 800;
/** Test automation expects a different id for long lists. */
const LONG_LIST = 150;
/**
 * One shared object, so that entries and contacts keep their identity on every render before the
 * first result. Its map is also the first value of latest and stays empty, because read builds a
 * new map each time.
 */
const NOTHING: Rows = { entries: [], contacts: new Map() };

interface Props extends Pick<ContactRowActions, 'onAssignType' | 'onDelete'> {
  entries: ListEntry[];
  /** Changing this value scrolls to the top. */
  viewKey: string;
  query: string;
  canDelete: boolean;
  isEditMode: boolean;
  isSearchMode: boolean;
  isRefreshing: boolean;
  /** The last of the entries are about to come into sight. */
  onLoadMore: () => void;
  onRefresh: () => void;
  onImport: (contact: ListedDeviceContact) => Promise<boolean>;
  DeviceContactItem: ComponentType<{ contact: ListedDeviceContact; onSelect: Props['onImport'] }>;
  header?: ReactElement;
  footer?: ReactElement;
}

interface Rows {
  entries: ListEntry[];
  contacts: Map<string, ListedContact>;
}

/**
 * The list with the contacts around the visible one. A changed list is applied once those are loaded; unchanged
 * contacts keep their identity, so that their rows don't render again.
 */
function useRows(entries: ListEntry[], block: number): Rows {
  const ids = useMemo(() => {
    // In block 3 this is slice(100, 250), so rows 100 to 249. In block 0 the clamp gives slice(0,
    // 100); a start of -50 would count from the end of the array instead.
    const nearby = entries.slice(Math.max(0, block - 1) * BLOCK, (block + 2) * BLOCK);
    return nearby.flatMap((entry) => (entry.kind === 'contact' ? [entry.id] : []));
  }, [block, entries]);
  const latest = useRef(NOTHING.contacts);
  const read = useCallback(async () => {
    const known = latest.current;
    // The new map holds just the ids read now, at most 150, so contacts that have left the three
    // blocks are dropped. One that comes back later is a new object, and its row renders again.
    latest.current = new Map(
      (await readContacts(ids)).map((contact) => {
        const last = known.get(contact.id);
        return [contact.id, equal(last, contact) ? last! : contact];
      }),
    );
    return { entries, contacts: latest.current };
  }, [entries, ids]);
  return useLiveQuery('Contacts', read) ?? NOTHING;
}

/** The virtualized list: it renders the visible rows and loads the contacts around them. */
export default function ContactsListRecycler(props: Props) {
  const { canDelete, DeviceContactItem, isEditMode, onAssignType, onDelete, onImport, query, viewKey } =
    props;
  const list = useRef<FlashListRef<ListEntry>>(null);
  const [block, setBlock] = useState(0);
  const [isAtTop, setIsAtTop] = useState(true);
  const { contacts, entries } = useRows(props.entries, block);
  const scrollY = useSharedValue(0);

  useEffect(() => list.current?.scrollToOffset({ offset: 0, animated: false }), [viewKey]);

  const scroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { y } = nativeEvent.contentOffset;
    scrollY.set(y);
    // While the list is pulled down past its top, y is negative, which still counts as the top.
    // React skips the render when the value stays the same, so this costs little during a long
    // scroll.
    setIsAtTop(y <= 0);
    ScrollEventsService.trackScrollEvent(y, entries.length, ScrollListNames.CONTACT_LIST);
    const first = list.current?.getFirstVisibleIndex() ?? 0;
    // With row 120 first in sight the block is 2, and rows 50 to 199 are read. The state changes
    // only when the first row crosses a multiple of 50, which keeps scrolling within a block from
    // starting a new read.
    setBlock(Math.max(0, Math.floor(first / BLOCK)));
    // Title and device rows at the end don't count. With 200 contacts the last index is 199, so
    // row 150 is the first to ask for more: 150 + 50 > 199. Further scroll events past that row
    // call onLoadMore again, so it has to cope with repeated calls.
    if (first + BLOCK > entries.findLastIndex(({ kind }) => kind === 'contact')) props.onLoadMore();
  };

  const openRecord = useStableCallback((contact: ListedContact) => {
    const source = query ? AnalyticsEvents.CONTACT_LIST_SEARCH : AnalyticsEvents.CONTACT_LIST;
    Analytics.trackClick(AnalyticsEvents.CONTACT, { source });
    NavigationShortcuts.showContactRecord({ contact });
  });

  const renderItem = useCallback<ListRenderItem<ListEntry>>(
    ({ item }) => {
      if (item.kind === 'title') return <SectionHeader title={translate('phoneContacts.title')} />;
      // The list reuses its cells for other entries. The key makes React mount a fresh component
      // for another contact, so that local state such as "Added!" doesn't move to the wrong
      // person.
      if (item.kind === 'device')
        return <DeviceContactItem contact={item.contact} key={item.key} onSelect={onImport} />;
      return (
        <ContactsRecyclerItem
          canDelete={canDelete}
          contact={contacts.get(item.id)}
          header={item.header}
          onAssignType={onAssignType}
          onDelete={onDelete}
          onOpen={openRecord}
          query={query}
        />
      );
    },
    [DeviceContactItem, canDelete, contacts, onAssignType, onDelete, onImport, openRecord, query],
  );

  return (
    <View style={styles.page}>
      <HeaderShade isPermanent={isEditMode} scrollY={scrollY} />
      <FlashList
        ListFooterComponent={props.footer}
        ListHeaderComponent={props.header}
        data={entries}
        drawDistance={props.isSearchMode ? SEARCH_DRAW_DISTANCE : DRAW_DISTANCE}
        getItemType={({ kind }) => kind}
        keyExtractor={({ key }) => key}
        keyboardShouldPersistTaps="always"
        // Contacts inserted above must neither shift the visible rows nor stay hidden above the top.
        maintainVisibleContentPosition={{ disabled: isAtTop }}
        maxItemsInRecyclePool={SPARE_ROWS}
        onScroll={scroll}
        onScrollBeginDrag={Keyboard.dismiss}
        ref={list}
        refreshControl={<RefreshControl onRefresh={props.onRefresh} refreshing={props.isRefreshing} />}
        renderItem={renderItem}
        testID={entries.length > LONG_LIST ? 'contactsRecycler' : 'contactsFlatList'}
      />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, overflow: 'hidden' } });
