/*
 * Provides the notices that stand in for the list while it loads, fails, is empty or finds
 * nothing. They hold no state and get what they need as props. Two of them also offer a way on:
 * importing contacts, or creating one or clearing the filters, depending on whether there is a
 * query.
 */
import { StyleSheet, View } from 'react-native';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import { eventName } from '../../analytics/eventName';
import ErrorPage from '../../components/ErrorPage.component';
import Icon from '../../components/Icon.component';
import InfoPage from '../../components/InfoPage.component';
import LoadingPlaceholder from '../../components/LoadingPlaceholder.component';
import { CONTACTS, SECTION_LIST_TITLE, VIDEO_SCOLL_CONTAINER } from '../../components/PlaceholderLayouts';
import Pressable from '../../components/Pressable.component';
import { translate } from '../../i18n/translate';
import { NavigationShortcuts } from '../../navigation/NavigationShortcuts';
import { EmptyListPicture, FailedListPicture } from '../../static/images/contactPictures';
import { spacing } from '../../theme/DesignSystem';
import { useTheme } from '../../theme/ThemeContext';
import { Typography } from '../../theme/Typography';
import { handleCreateNewContact } from './createNewContact';

/** What the screen shows in place of contacts. */
export const Placeholders = ({ hasViewedAllTips }: { hasViewedAllTips: boolean }) => (
  <>
    {!hasViewedAllTips && <LoadingPlaceholder type={VIDEO_SCOLL_CONTAINER} />}
    <LoadingPlaceholder type={SECTION_LIST_TITLE} />
    <LoadingPlaceholder type={CONTACTS} />
  </>
);

/**
 * The error has to be translated already, as it is inserted into the sentence as it stands. The
 * screen uses this notice for failed loading and for a lost connection, with different texts.
 */
export const LoadError = ({ error }: { error: string }) => (
  <ErrorPage
    header={translate('whoops')}
    picture={<FailedListPicture />}
    text={translate('errors.loadContactError', { error })}
  />
);

/**
 * Has no button of its own. The screen shows it when it has no learn cards to offer instead.
 */
export const EmptyList = () => (
  <InfoPage
    header={translate('contactsList.emptyStateHeader')}
    picture={<EmptyListPicture />}
    text={translate('contactsList.emptyStateText')}
  />
);

/**
 * The link's touch area reaches 20 beyond the text on each side, as the text alone is a small
 * target.
 */
export function SearchHint() {
  const { primary } = useTheme().colors;
  return (
    <View style={styles.notice}>
      <Typography.body1 center>{translate('contactsList.searchNoContacts')}</Typography.body1>
      <Pressable hitSlop={20} onPress={() => NavigationShortcuts.showImportContacts()} type="opacity">
        <Typography.body1 center color={primary}>
          {translate('contactsList.importContacts')}
        </Typography.body1>
      </Pressable>
    </View>
  );
}

/**
 * An empty query counts as absent. With "Red" as query, the button creates a contact with the
 * given name "Red"; without one, it clears the filters. The whole query becomes the given name,
 * even if it has several words.
 */
interface NoResultsProps {
  /** The query without results; if absent, the type filter is the cause. */
  query?: string;
  /**
   * Used only when there is no query.
   */
  onClearFilters: () => void;
}

/** The no-results notice and its action. */
export const NoResults = ({ query, onClearFilters }: NoResultsProps) => (
  <View style={styles.notice}>
    <Typography.body1 center>
      {translate(query ? 'errors.noResults' : 'errors.clearFilters')}
    </Typography.body1>
    <Pressable
      onPress={query ? handleCreateNewContact({ givenName: query }) : onClearFilters}
      style={styles.link}
      trackId={eventName(AnalyticsEvents.ADD_CONTACT, AnalyticsEvents.ENTER_MANUALLY)}
      trackMeta={{ source: AnalyticsEvents.CONTACT_LIST }}
      type="opacity"
    >
      {query && <Icon name="add_contact" />}
      <Typography.button strong type="link">
        {translate(query ? 'createContact' : 'clearFilters')}
      </Typography.button>
    </Pressable>
  </View>
);

/**
 * The minimum height keeps the link easy to hit, although its text and icon are lower than that.
 */
const styles = StyleSheet.create({
  notice: { alignItems: 'center', gap: spacing.s5, paddingHorizontal: spacing.s5, paddingTop: spacing.s7 },
  link: { flexDirection: 'row', alignItems: 'center', gap: spacing.s1, minHeight: 44 },
});
