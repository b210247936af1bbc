/*
 * Draws the search field, a button to add a contact and the list of contacts. The text and the
 * filtered contacts come from the props, so typing only calls setQuery and the new list arrives
 * with the next render. The only thing held here is the scroll position, which links the list to
 * the shade above it.
 */
import { FlashList } from '@shopify/flash-list';
import { Keyboard, StyleSheet, View } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import { eventName } from '../../analytics/eventName';
import Divider from '../../components/Divider.component';
import HeaderShade from '../../components/HeaderShade.component';
import Icon from '../../components/Icon.component';
import SearchBar from '../../components/inputs/SearchBar.component';
import { TrailingChevron } from '../../components/listItem/ListItemParts';
import Page from '../../components/Page.component';
import Pressable from '../../components/Pressable.component';
import { ScrollListNames } from '../../components/ScrollListNames';
import { useReportListOpened } from '../../components/useScrollPosition';
import { getParsedPhoneNumbers } from '../../contacts/contactSlots';
import { getRecordContactDisplayName } from '../../formatting/contactNames';
import { translate } from '../../i18n/translate';
import { colors, spacing } from '../../theme/DesignSystem';
import { Typography } from '../../theme/Typography';
import type { BookableContact } from './bookableContacts';

/**
 * Used by the contact rows and by the empty footer, which leaves one row of room below the last
 * contact.
 */
const ROW_HEIGHT = 70;
const TRACK_META = { source: AnalyticsEvents.BOOK_APPOINTMENT };

interface Props {
  contacts: BookableContact[];
  query: string;
  setQuery: (query: string) => void;
  /**
   * Called for contacts without an e-mail address too; the caller decides what happens to them.
   */
  onContactSelect: (contact: BookableContact) => void;
  /**
   * Without a contact it adds a new one.
   */
  addOrEditContact: (contact?: BookableContact) => void;
}

const AddLabel = ({ text }: { text: string }) => (
  <View style={styles.add}>
    <Icon color={colors.colorLink} name="add" size={16} />
    <Typography.body1 type="link">{text}</Typography.body1>
  </View>
);

/**
 * Two press areas lie side by side when the e-mail address is missing: the contact itself and the
 * link that adds the address. With an address the row is a single area that ends in a chevron.
 */
function ContactRow({ contact, addOrEditContact, onContactSelect }: Props & { contact: BookableContact }) {
  // Null when missing, which the query of readBookableContacts ensures for blank ones too. The ??
  // below relies on it: an empty string would show an empty line in place of the hint.
  const email = contact.cache_emailAddress;
  return (
    <View style={styles.row}>
      <Pressable
        onPress={() => onContactSelect(contact)}
        style={[styles.line, styles.grow]}
        trackId={eventName(
          AnalyticsEvents.BOOK_APPOINTMENT,
          AnalyticsEvents.CONTACT_LIST,
          AnalyticsEvents.SELECT,
        )}
        type="highlight"
      >
        <View style={styles.grow}>
          <Typography.body1 numberOfLines={1}>
            {getRecordContactDisplayName(contact, getParsedPhoneNumbers(contact))}
          </Typography.body1>
          <Typography.body2 italic={!email} numberOfLines={1} type={email ? 'subtle' : 'disabled'}>
            {email ?? translate('appointments.emailRequiredToBook')}
          </Typography.body2>
        </View>
        {email && <TrailingChevron />}
      </Pressable>
      {!email && (
        <Pressable
          onPress={() => addOrEditContact(contact)}
          style={styles.line}
          trackId={AnalyticsEvents.EDIT_CONTACT}
          trackMeta={TRACK_META}
          type="opacity"
        >
          <AddLabel text={translate('appointments.emailRequired.action')} />
        </Pressable>
      )}
    </View>
  );
}

export function BookContactScreen(props: Props) {
  const { addOrEditContact, contacts, query, setQuery } = props;
  // A shared value, so scrolling moves the shade without rendering the screen and its rows again.
  const scrollY = useSharedValue(0);
  const clearQuery = () => setQuery('');

  // Receives the number of contacts left by the search, not the total.
  useReportListOpened(ScrollListNames.BOOK_APPOINTMENT_CONTACT_LIST, contacts.length);

  // Taps persist so that a row reacts at once while the keyboard is open, and dragging the list
  // closes the keyboard. Keeping the visible position is turned off because a search replaces the
  // rows, and the list would otherwise try to hold on to the old ones. The add button wraps its
  // callback so that the press event isn't taken for a contact.
  return (
    <Page>
      <SearchBar
        autoCapitalize="none"
        clearSearch={clearQuery}
        onCancel={clearQuery}
        onChangeText={setQuery}
        query={query}
        style={styles.search}
      />
      <Pressable
        onPress={() => addOrEditContact()}
        style={[styles.line, styles.addContact]}
        trackId={eventName(AnalyticsEvents.ADD_CONTACT, AnalyticsEvents.ENTER_MANUALLY)}
        trackMeta={TRACK_META}
        type="highlight"
      >
        <AddLabel text={translate('banners.addContact')} />
        <TrailingChevron />
      </Pressable>
      <Divider />
      <View style={styles.list}>
        <HeaderShade scrollY={scrollY} />
        <FlashList
          ListFooterComponent={<View style={styles.row} />}
          data={contacts}
          keyExtractor={({ id }) => id}
          keyboardShouldPersistTaps="always"
          maintainVisibleContentPosition={{ disabled: true }}
          onScroll={({ nativeEvent }) => scrollY.set(nativeEvent.contentOffset.y)}
          onScrollBeginDrag={Keyboard.dismiss}
          renderItem={({ item }) => <ContactRow {...props} contact={item} />}
        />
      </View>
    </Page>
  );
}

/**
 * A row sets no alignItems, so its press areas stretch to the full ROW_HEIGHT; line then centres
 * their content.
 */
const styles = StyleSheet.create({
  search: { marginTop: spacing.s1 },
  addContact: { justifyContent: 'space-between', paddingVertical: spacing.s3 },
  add: { flexDirection: 'row', alignItems: 'center', gap: spacing.s1 },
  list: { flex: 1, overflow: 'hidden' },
  row: { flexDirection: 'row', height: ROW_HEIGHT },
  line: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: spacing.s3 },
  grow: { flex: 1 },
});
