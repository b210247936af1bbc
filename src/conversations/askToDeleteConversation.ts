/*
 * Asks the user to confirm deleting a conversation and runs the caller's removal once a delete
 * button is pressed. The alert takes one of two forms: groups and the support conversation get a
 * plain delete, others can also block the number. Cancelling calls nothing and tracks nothing.
 */
import { Analytics } from '../analytics/Analytics';
import { AnalyticsEvents } from '../analytics/AnalyticsEvents';
import { createBlockedNumber } from '../businessLine/callSettings/blockedNumbers';
import { showAlert, type AlertButton } from '../host/alert';
import { translate } from '../i18n/translate';
import { isGroupId, SUPPORT, type TimelineId } from './timelineTypes';

interface Deletion {
  timelineId: TimelineId;
  /** The number as the question shows it. */
  shownNumber: string | null;
  source: string;
  remove: () => void;
}

/** Only a conversation with one number can be blocked as well. */
export function askToDeleteConversation({ timelineId, shownNumber, source, remove }: Deletion): void {
  const deleteOnly = () => {
    remove();
    Analytics.trackEvent(AnalyticsEvents.DELETE_CONVERSATION, { source });
  };
  // Goes through deleteOnly, so this choice tracks both the deletion and the block. The result of
  // the blocking call is not awaited, and the removal has already been started by then.
  const deleteAndBlock = () => {
    deleteOnly();
    void createBlockedNumber(timelineId);
    Analytics.trackEvent(AnalyticsEvents.BLOCKED_PHONE_NUMBER, { source });
  };
  const title = translate('deleteConversation');
  const cancel: AlertButton = { text: translate('cancel'), style: 'cancel' };
  if (isGroupId(timelineId) || timelineId === SUPPORT) {
    showAlert(title, translate('deleteConversationsDialog.body', { count: 1 }), [
      { text: translate('delete'), onPress: deleteOnly },
      cancel,
    ]);
    return;
  }
  showAlert(title, translate('deleteConversationDialogExtended', { phoneNumber: shownNumber ?? '' }), [
    { text: translate('deleteOnly'), onPress: deleteOnly },
    { text: translate('deleteAndBlock'), onPress: deleteAndBlock },
    cancel,
  ]);
}
