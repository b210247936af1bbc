/*
 * Tells the user that a message was not sent, by the means that fits the case. A rate limit gets
 * an alert with a link to help, a message without a row goes back to its draft, and other failures
 * raise a local notification unless the conversation is in view.
 */
import { SnackbarUtil } from '../components/overlays/SnackbarUtil';
import { openHelpPage } from '../device/openHelpPage';
import { showAlert } from '../host/alert';
import { getAppState } from '../host/appState';
import { translate } from '../i18n/translate';
import { showLocalNotification } from '../notifications/showLocalNotification';
import { getState } from '../state/access';
import { restoreDraft } from './compose/drafts';
import type { MessageInput, TimelineId } from './timelineTypes';

/**
 * The send code compares a failure's status with this to choose the alert over a notification, and
 * then rejects instead of resolving with false.
 */
export const RATE_LIMITED = 429;

const LIMITS_ARTICLE = '/help/text-message-usage-limits-for-your-subscription';

export const openMessageLimitsArticle = (): void => openHelpPage(LIMITS_ARTICLE);

export const showRateLimitAlert = (): void =>
  showAlert(
    translate('conversationScreen.messageRateLimitTitle'),
    translate('conversationScreen.messageRateLimitBody'),
    [
      { text: translate('ok') },
      { text: translate('messagingSetupScreen.learnMore'), onPress: openMessageLimitsArticle },
    ],
  );

/**
 * Both conditions matter: a conversation left open while the app is in the background doesn't
 * count as active, so its failures still raise a notification.
 */
export const checkIfConversationIsActive = (timelineId: TimelineId): boolean =>
  getAppState() === 'active' && getState().timelines.activeTimeline === timelineId;

export const formatLinkToConversationUrl = (
  timelineId: TimelineId,
  contactId: string | number = '0',
): string => `orva://messages/${timelineId}/${contactId}`;

/** For a message that was not sent and has no bubble to retry it from. */
export function returnToInput(draftKey: TimelineId | undefined, message: MessageInput): void {
  restoreDraft(draftKey, message);
  SnackbarUtil.showSnackbar(translate('conversationScreen.messageFailed'));
}

/** In the open conversation the bubble shows the failure. */
export function notifyOfFailedSend(timelineId: TimelineId): void {
  if (checkIfConversationIsActive(timelineId)) return;
  showLocalNotification({
    body: translate('conversationScreen.messageFailed'),
    url: formatLinkToConversationUrl(timelineId),
  });
}
