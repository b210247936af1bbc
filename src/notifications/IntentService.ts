/*
 * Takes a text shared on Android and opens a new conversation that already holds it. The handler
 * may run at any time: before the app has loaded it leaves the text with the host, so it has to
 * run again after loading to pick up an early share.
 */
import { Analytics } from '../analytics/Analytics';
import { AnalyticsEvents } from '../analytics/AnalyticsEvents';
import { eventName } from '../analytics/eventName';
import { BottomSheetService } from '../components/overlays/BottomSheetService';
import { ContactActions } from '../contacts/ContactActions';
import { isAndroid } from '../device/appInfo';
import { onShareReceived, takeSharedText } from '../host/incomingShare';
import { NavigationShortcuts } from '../navigation/NavigationShortcuts';
import { UserActions } from '../session/UserActions';
import { dispatch, getState } from '../state/access';

export const IntentActions = { SEND: 'android.intent.action.SEND' } as const;

function handleSendIntent(message: string): void {
  BottomSheetService.dismissBottomSheet();
  NavigationShortcuts.showConversation({ contactId: null, isNewConversation: true, message });
  Analytics.trackClick(AnalyticsEvents.NEW_MESSAGE, { source: AnalyticsEvents.ANDROID_INTENT });
}

/** Turns a text that another app has shared into a new conversation. Until the tabs exist the host keeps it. */
function handleIntent(): void {
  // The load check comes first in the condition, so a run that is too early does not call
  // takeSharedText.
  const message = isAndroid() && getState().app.isLoaded ? takeSharedText() : null;
  if (message === null) return;
  // Without a token only the two list requests are left out; the conversation still opens.
  if (getState().session.token) {
    dispatch(ContactActions.list());
    dispatch(UserActions.list());
  }
  handleSendIntent(message);
  Analytics.trackEvent(eventName(AnalyticsEvents.ANDROID_INTENT, IntentActions.SEND));
}

export const IntentService = {
  handleIntent,
  /** For shares that reach the running app. */
  listen: (): void => void onShareReceived(handleIntent),
};
