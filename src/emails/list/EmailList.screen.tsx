/*
 * Lists e-mails as rows of a fixed height, with an icon that tells opened from unopened ones, the
 * subject and the date. Stored e-mails win over a failed request: the error page needs both an
 * empty list and hasFailed. A tap passes on two ids, the local one to find the row and emailId to
 * request the message.
 */
import { memo } from 'react';
import { FlatList, StyleSheet } from 'react-native';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import DateTime from '../../components/DateTime.component';
import Divider from '../../components/Divider.component';
import ErrorPage from '../../components/ErrorPage.component';
import Icon from '../../components/Icon.component';
import LoadingPlaceholder from '../../components/LoadingPlaceholder.component';
import { ACTIVITY_LIST_ITEM } from '../../components/PlaceholderLayouts';
import Pressable from '../../components/Pressable.component';
import { ScrollListNames } from '../../components/ScrollListNames';
import { useReportListOpened } from '../../components/useScrollPosition';
import { isSampleEmail } from '../../contacts/sampleContactUtils';
import type { Email } from '../../database/models/Email';
import { translate } from '../../i18n/translate';
import { NavigationShortcuts } from '../../navigation/NavigationShortcuts';
import { spacing } from '../../theme/DesignSystem';
import { Typography } from '../../theme/Typography';

/**
 * getItemLayout relies on this height plus 1 for the divider, so the list can place rows without
 * measuring them: index 3 starts at 3 × 53 = 159. If rows had another height, the offsets would be
 * wrong.
 */
const ROW_HEIGHT = 52;

/**
 * Plain values instead of the Email record. WatermelonDB updates a record in place, so memo would
 * compare the same object with itself and keep an outdated row; here isViewed goes from false to
 * true and the row renders again.
 */
type ItemProps = Pick<Email, 'id' | 'emailId' | 'subject' | 'sentDate'> & { isViewed: boolean };

const EmailListItem = memo(function EmailListItem({ id, emailId, subject, sentDate, isViewed }: ItemProps) {
  return (
    <Pressable
      onPress={() => NavigationShortcuts.showEmailDetails({ emailId, id })}
      style={styles.row}
      trackId={AnalyticsEvents.EMAIL_DETAILS}
      trackMeta={{ source: `${AnalyticsEvents.CONTACT} ${AnalyticsEvents.DETAILS}` }}
      type="highlight"
    >
      <Icon name={isViewed ? 'email_viewed' : 'email'} size={20} />
      <Typography.body1 fsClass="fs-mask" numberOfLines={1} style={styles.subject}>
        {subject || translate('communicationTemplates.noSubject')}
      </Typography.body1>
      <DateTime dateTime={sentDate} muted size={2} type="short-relative" />
    </Pressable>
  );
});

/**
 * Defined outside the screen, because a component created during a render would be a new type each
 * time and the dividers would be remounted.
 */
const Separator = () => <Divider />;

type Props = { emails?: Email[]; hasFailed: boolean; isSample: boolean };

export function EmailListScreen({ emails, hasFailed, isSample }: Props) {
  // Has to stand before the early returns, as a hook. The length is undefined until the query has
  // answered.
  useReportListOpened(ScrollListNames.EMAIL_LIST, emails?.length);
  if (emails?.length === 0 && hasFailed) return <ErrorPage text={translate('errors.generic')} />;
  if (!emails?.length) return <LoadingPlaceholder isListItem type={ACTIVITY_LIST_ITEM} />;
  return (
    <FlatList
      ItemSeparatorComponent={Separator}
      data={emails}
      getItemLayout={(_, index) => ({ index, length: ROW_HEIGHT + 1, offset: (ROW_HEIGHT + 1) * index })}
      removeClippedSubviews
      renderItem={({ item: { id, emailId, openedDate, sentDate, subject } }) => (
        <EmailListItem
          emailId={emailId}
          id={id}
          isViewed={Boolean(openedDate) || (isSample && isSampleEmail(subject))}
          sentDate={sentDate}
          subject={subject}
        />
      )}
    />
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.s2,
    height: ROW_HEIGHT,
    paddingHorizontal: spacing.s3,
  },
  subject: { flex: 1, maxWidth: '75%' },
});
