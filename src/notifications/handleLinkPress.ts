import { AnalyticsEvents } from '../analytics/AnalyticsEvents';
import { makeCall } from '../calling/makeCall';
import { openUrlInApp } from '../device/openUrl';
import { formatUrl } from '../device/webAddresses';
import { NavigationShortcuts } from '../navigation/NavigationShortcuts';
import { logError } from '../utils/logError';
import { deepLink } from './deepLink';

const handlers = new Map<string, (text: string) => Promise<void> | void>([
  ['deepLink', (url) => deepLink(url)],
  ['phone', (phoneNumber) => makeCall({ phoneNumber, trackSource: AnalyticsEvents.LINK })],
  ['url', (url) => openUrlInApp(formatUrl(url))],
  ['email', (emailAddress) => NavigationShortcuts.showEmailModal({ emailAddress })],
]);

/** What a press on a link of that type does. It never rejects: the user has been told what could not be opened. */
export const handleLinkPress =
  (type: string) =>
  async (text: string): Promise<void> => {
    try {
      await handlers.get(type)?.(text);
    } catch (error) {
      logError('Unable to open a link', error);
    }
  };
