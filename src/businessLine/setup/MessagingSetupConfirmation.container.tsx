/*
 * Connects the confirmation screen to navigation and analytics, with routeParams wrapping the
 * container that passes the phone number on.
 */
import { Analytics } from '../../analytics/Analytics';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import { eventName } from '../../analytics/eventName';
import { routeParams } from '../../navigation/NavigationParameters.component';
import { NavigationService } from '../../navigation/NavigationService';
import { MessagingSetupConfirmationScreen } from './MessagingSetupConfirmation.screen';

/**
 * Handles the press on Done: the modal stack is dismissed first, then the click is tracked under
 * the SMS_FTU event name.
 */
function finishSetup(): void {
  NavigationService.dismissModalStack();
  Analytics.trackClick(
    eventName(AnalyticsEvents.SMS_FTU, AnalyticsEvents.CONFIRMATION, AnalyticsEvents.DONE),
  );
}

const MessagingSetupConfirmationContainer = ({ phoneNumber }: { phoneNumber?: string | null }) => (
  <MessagingSetupConfirmationScreen onDone={finishSetup} phoneNumber={phoneNumber} />
);

export default routeParams(MessagingSetupConfirmationContainer);
