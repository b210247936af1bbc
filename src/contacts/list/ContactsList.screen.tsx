/*
 * Draws the contacts tab from its props: filter chips, then either the list or a single notice,
 * and the floating button outside edit mode. One call picks the content from the state, and any
 * answer other than the list is looked up in a table of notices. In the list, contacts of the
 * phone may first be held back behind a link that tells their number. Whether they were revealed
 * is kept in the screen, above the list.
 */
import { useMemo, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Analytics } from '../../analytics/Analytics';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import { eventName } from '../../analytics/eventName';
import CancelableChip from '../../components/CancelableChip.component';
import Pressable from '../../components/Pressable.component';
import { useIsMobileEdition } from '../../flags/useIsMobileEdition';
import { RefreshControl } from '../../host/refreshControl';
import { translate } from '../../i18n/translate';
import LearnCardGroup from '../../learning/cards/LearnCardGroup.component';
import { useLearnBasics } from '../../learning/cards/learnCards';
import GlobalFab from '../../navigation/fab/GlobalFab.component';
import { spacing } from '../../theme/DesignSystem';
import { useTheme } from '../../theme/ThemeContext';
import { Typography } from '../../theme/Typography';
import { ContactListSortBy, getContactTypeLabel, type FilterByContactType } from '../contactTypeUtils';
import { chooseContent, toEntries, type ListState } from './contactsListContent';
import type { ContactRowActions } from './ContactsListItem.component';
import { EmptyList, LoadError, NoResults, Placeholders, SearchHint } from './ContactsListNotices.component';
import type { ContactKey, ListedDeviceContact } from './contactsListQuery';
import ContactsListRecycler from './ContactsListRecycler.component';
import { NativeContactListItem, NewNativeContactListItem } from './NativeContactListItem.component';

const { ADD_CONTACT, CONTACTS, IMPORT_CONTACTS, REVEAL_NATIVE_CONTACTS } = AnalyticsEvents;
const REVEAL = eventName(ADD_CONTACT, IMPORT_CONTACTS, REVEAL_NATIVE_CONTACTS, 'list');
/**
 * One shared empty array, so that the memoized entries aren't built again on each render while the
 * phone's contacts are hidden.
 */
const NONE: ListedDeviceContact[] = [];
const LEARN_CARDS = ['shareNumber', 'scanCard'] as const;

const LearnCards = () => <LearnCardGroup cardIds={LEARN_CARDS} trackSource={CONTACTS} />;

/** A mobile edition's list without contacts offers its learn cards until both are done. */
function NoContacts() {
  // Both hooks run on every render: this one stands alone, and the edition hook comes first in its
  // condition. With one of the two cards done, the cards still show; with both done, the empty
  // notice takes over.
  const learnBasics = useLearnBasics();
  const hasCards = useIsMobileEdition() && LEARN_CARDS.some((id) => !learnBasics[id]);
  return hasCards ? <LearnCards /> : <EmptyList />;
}

export interface ContactsListProps extends ListState, Pick<ContactRowActions, 'onAssignType' | 'onDelete'> {
  /**
   * Undefined until the query has given a result. The list itself treats that as empty.
   */
  contacts?: readonly ContactKey[];
  /** What the search finds in the phone's own address book. */
  deviceContacts: readonly ListedDeviceContact[];
  contactFilters: readonly FilterByContactType[] | null;
  sortByField: ContactListSortBy;
  canDelete: boolean;
  isEditMode: boolean;
  isImprovedDialerEnabled: boolean;
  hasViewedAllTips: boolean;
  onLoadMore: () => void;
  onRefresh: () => void;
  onImport: (contact: ListedDeviceContact) => Promise<boolean>;
  onRemoveFilter: (type: FilterByContactType) => void;
  onClearFilters: () => void;
}

/**
 * Exactly one contact takes the singular text; other counts take the plural one.
 */
function RevealLink({ count, onPress }: { count: number; onPress: () => void }) {
  const { primary } = useTheme().colors;
  const text =
    count === 1 ? 'phoneContacts.countNoOrvaResults.one' : 'phoneContacts.countNoOrvaResults.other';
  return (
    <Pressable onPress={onPress} style={styles.reveal} type="opacity">
      <Typography.button color={primary}>{translate(text, { contactCount: count })}</Typography.button>
    </Pressable>
  );
}

type ListProps = ContactsListProps & { isRevealed: boolean; onReveal: () => void };

/** The account's contacts and, in a search, those of the phone below them. */
function List({ contacts = [], deviceContacts, isRevealed, onReveal, ...props }: ListProps) {
  const { contactFilters, query, sortByField } = props;
  // Sorted by creation date, the contacts get this one heading. For other orders it is undefined.
  const onlyHeader =
    sortByField === ContactListSortBy.DATE_CREATED ? translate('contactsList.dateAdded') : undefined;
  // Hidden contacts are left out of the entries altogether, and their count goes to the link in
  // the footer.
  const shown = isRevealed ? deviceContacts : NONE;
  const entries = useMemo(
    () => toEntries({ contacts, onlyHeader, deviceContacts: shown }),
    [contacts, onlyHeader, shown],
  );
  // With 3 contacts found on the phone and none revealed, the footer offers a link for 3. If the
  // account has no matches either, the header says so, because the list would otherwise be blank
  // above the link. Revealing removes both.
  const isHidden = !isRevealed && deviceContacts.length > 0;
  // The view key joins order, filters and query into one string, so it changes when one of them
  // does. Missing filters add an empty part.
  return (
    <ContactsListRecycler
      {...props}
      DeviceContactItem={props.isImprovedDialerEnabled ? NewNativeContactListItem : NativeContactListItem}
      entries={entries}
      footer={
        <View style={styles.footer}>
          {!props.isSearchMode && <LearnCards />}
          {isHidden && <RevealLink count={deviceContacts.length} onPress={onReveal} />}
        </View>
      }
      header={
        isHidden && contacts.length === 0 ? (
          <Typography.body1 center style={styles.onlyPhone} type="subtle">
            {translate('contactsList.noOrva')}
          </Typography.body1>
        ) : undefined
      }
      viewKey={[sortByField, contactFilters, query].join()}
    />
  );
}

/** The body of the contacts tab. */
export function ContactsListScreen(props: ContactsListProps) {
  const { contactFilters, error, isEditMode, isSearchMode, onClearFilters, query } = props;
  // Kept here and not in the list, since the list unmounts whenever a notice takes its place, for
  // example between two searches. Nothing sets it back, so the phone's contacts stay revealed
  // until the screen itself unmounts.
  const [isUnfolded, setIsUnfolded] = useState(false);
  const reveal = () => {
    setIsUnfolded(true);
    Analytics.trackClick(REVEAL);
  };

  const content = chooseContent(props);
  // Functions instead of elements, so that just the chosen notice is built. Each content value
  // other than 'list' needs an entry here, as the lookup below calls the result directly.
  const notices = {
    placeholders: () => <Placeholders hasViewedAllTips={props.hasViewedAllTips} />,
    // Outside a search the query is passed as empty, which makes the notice offer to clear the
    // filters instead of creating a contact.
    noResults: () => <NoResults onClearFilters={onClearFilters} query={isSearchMode ? query : ''} />,
    error: () => <LoadError error={error} />,
    offline: () => <LoadError error={translate('errors.checkConnection')} />,
    searchHint: () => <SearchHint />,
    empty: () => <NoContacts />,
  };
  // The chips give way during a search. The filter count is turned into a boolean because React
  // Native would try to render a bare 0 as text outside a text component. The notices sit in a
  // scroll view so that they can be pulled to refresh, and taps on their links work while the
  // keyboard is open.
  return (
    <View accessibilityLabel="testid-contacts-screen" style={styles.screen} testID="testid-contacts-screen">
      {!isSearchMode && Boolean(contactFilters?.length) && (
        <View style={styles.chips}>
          {contactFilters?.map((type) => (
            <CancelableChip
              key={type}
              onCancel={() => props.onRemoveFilter(type)}
              text={getContactTypeLabel(type)}
            />
          ))}
        </View>
      )}
      {content === 'list' ? (
        <List {...props} isRevealed={isUnfolded || props.isImprovedDialerEnabled} onReveal={reveal} />
      ) : (
        <ScrollView
          contentContainerStyle={content === 'empty' && styles.fill}
          keyboardShouldPersistTaps="handled"
          refreshControl={<RefreshControl onRefresh={props.onRefresh} refreshing={props.isRefreshing} />}
        >
          {notices[content]()}
        </ScrollView>
      )}
      {!isEditMode && <GlobalFab trackMeta={{ source: CONTACTS }} usedIn={CONTACTS} />}
    </View>
  );
}

/**
 * The fill style lets the empty notice's container grow to the full height of the scroll view,
 * while longer content can still scroll.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  fill: { flexGrow: 1 },
  chips: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: spacing.s1,
    paddingHorizontal: spacing.s3,
    paddingBottom: spacing.s1,
  },
  // Padding so that the last row can scroll clear of the floating button.
  footer: { paddingBottom: 100, alignItems: 'center' },
  reveal: { minHeight: 44, justifyContent: 'center' },
  onlyPhone: { paddingTop: spacing.s7, paddingBottom: spacing.s3 },
});
