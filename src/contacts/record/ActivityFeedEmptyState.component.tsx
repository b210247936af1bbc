/*
 * Shows a card that suggests a first step, a notice that there is no activity yet, and the date of
 * creation. Sending a text or an email is left to the actions passed in, while a reminder is
 * created through the task sheet, whose callback switches this view to the placeholder.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import { eventName } from '../../analytics/eventName';
import Card from '../../components/Card.component';
import type { Contact } from '../../database/models/Contact';
import { translate } from '../../i18n/translate';
import { spacing } from '../../theme/DesignSystem';
import { Typography } from '../../theme/Typography';
import { DateCreated, FeedPlaceholder } from './activityFeedParts';
import FollowUpPrompt from './FollowUpPrompt.component';
import type { RecordActions } from './recordActions';
import { showTaskBottomSheet } from './reminders';

type Props = Pick<RecordActions, 'sendSms' | 'sendEmail'> & { contact: Contact };

/** The feed of a contact without any activity: it prompts for a first step. */
export default function ActivityFeedEmptyState({ contact, sendSms, sendEmail }: Props) {
  // Held only in this component, so the prompt is back when the view is mounted anew.
  const [isDismissed, setIsDismissed] = useState(false);
  // It is never set back: the feed replaces this whole view as soon as the summary has a row.
  const [isTaskCreated, setIsTaskCreated] = useState(false);
  // The task's card takes this place once the summary has been fetched again.
  if (isTaskCreated) return <FeedPlaceholder />;

  // The text message is sent with an event name as its source, which tells it apart from one
  // started in the header. The email call is wrapped so that no argument of the prompt reaches it.
  const prompt = (
    <FollowUpPrompt
      contact={contact}
      onDismiss={() => setIsDismissed(true)}
      onRemind={() => showTaskBottomSheet(contact, () => setIsTaskCreated(true))}
      onSendEmail={() => sendEmail()}
      onSendSms={() => sendSms(eventName(AnalyticsEvents.CONTACT_RECORD, AnalyticsEvents.FOLLOW_UP))}
    />
  );
  return (
    <View style={styles.feed}>
      {!isDismissed && <Card renderContent={prompt} />}
      <View style={styles.notice}>
        <Typography.header4 center strong>
          {translate('contactRecord.noActivity')}
        </Typography.header4>
        <Typography.body2 center type="subtle">
          {translate('contactRecord.seeDetailsV2', { name: contact.givenName || translate('thisContact') })}
        </Typography.body2>
      </View>
      <DateCreated dateCreated={contact.dateCreated} />
    </View>
  );
}

const styles = StyleSheet.create({
  feed: { padding: spacing.s3 },
  notice: { gap: spacing.s1, marginTop: spacing.s6 },
});
