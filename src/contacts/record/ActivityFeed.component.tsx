/*
 * Turns the contact's stored activity summary into cards, or into a placeholder, an error page or
 * the empty state when there are none. Stored rows take precedence, so a failed request does not
 * hide cards that can already be shown. Beside the drawing, it fetches the message conversation
 * ahead and repeats a failed load.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import ErrorPage from '../../components/ErrorPage.component';
import { useRows } from '../../database/useRows';
import { getPlatformConfiguration } from '../../flags/platformConfigurations';
import type { TransactionalNumber } from '../../formatting/transactionalNumber';
import { translate } from '../../i18n/translate';
import { useIsInSight } from '../../navigation/useIsInSight';
import { useAppSelector } from '../../state/hooks';
import { spacing } from '../../theme/DesignSystem';
import { useInterval } from '../../utils/timerHooks';
import { ActivityType } from '../activity/activityTypes';
import ActivityCard from './ActivityCard.component';
import ActivityFeedEmptyState from './ActivityFeedEmptyState.component';
import { DateCreated, FeedPlaceholder } from './activityFeedParts';
import { showActivitiesByType } from './activityKinds';
import type { RecordActions } from './recordActions';
import type { ContactRecord } from './useContactRecord';

const RETRY_INTERVAL_MS = 10_000;
/**
 * Typed as unknown so that includes accepts the type of any entry without a cast.
 */
const NEEDS_LINE: unknown[] = [ActivityType.CALLS, ActivityType.MESSAGES];

interface Props
  extends Pick<ContactRecord, 'contact' | 'phoneNumbers'>, Pick<RecordActions, 'sendSms' | 'sendEmail'> {
  fetchElements: (timelineId: TransactionalNumber) => void;
  reload: () => void;
}

/** One card for each kind of activity that the contact has. */
export default function ActivityFeed(props: Props) {
  const { contact, fetchElements, phoneNumbers, reload, sendEmail, sendSms } = props;
  const activitySummary = useRows(contact.activitySummary);
  const hasFailed = useAppSelector(({ activityFeed }) => Boolean(activityFeed.activityFeedErrors));

  // The conversation is then current by the time the user opens it.
  const timelineId = activitySummary?.find(({ type }) => type === ActivityType.MESSAGES)?.phoneNumber;
  // Runs again whenever fetchElements changes, so callers must pass a function that stays the same
  // between renders, or each render would fetch.
  useEffect(() => {
    if (timelineId) fetchElements(timelineId);
  }, [fetchElements, timelineId]);

  // The service may be back, of which the phone's connection says nothing.
  const isInSight = useIsInSight();
  // Null stops the timer. It runs only while the last load has failed, the contact's activity was
  // never loaded and the screen is in sight; once one of these ends, so do the repeats.
  useInterval(reload, hasFailed && !contact.activityLoaded && isInSight ? RETRY_INTERVAL_MS : null);

  if (!activitySummary) return null;
  // An empty summary proves nothing until activityLoaded is set: before that it means still
  // loading or failed, and only afterwards a contact without activity.
  if (activitySummary.length === 0) {
    if (!contact.activityLoaded)
      return hasFailed ? (
        <ErrorPage onRetry={reload} text={translate('errors.generic')} />
      ) : (
        <FeedPlaceholder />
      );
    return <ActivityFeedEmptyState contact={contact} sendEmail={sendEmail} sendSms={sendSms} />;
  }
  const shown = activitySummary.filter(
    ({ type }) => getPlatformConfiguration('obl') || !NEEDS_LINE.includes(type),
  );
  // The type serves as the key, so the summary must hold no more than one entry of each type.
  return (
    <View style={styles.feed}>
      {shown.map((activity) => (
        <ActivityCard
          activity={activity}
          contact={contact}
          key={activity.type}
          onPress={() => void showActivitiesByType({ contact, phoneNumbers }, activity)}
        />
      ))}
      <DateCreated dateCreated={contact.dateCreated} />
    </View>
  );
}

const styles = StyleSheet.create({ feed: { paddingTop: spacing.s3 } });
