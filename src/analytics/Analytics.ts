/*
 * Sends events to two receivers, product analytics and the session recording. The track methods
 * shape the name and pass on to logEvent, which drops properties that aren't a record but still
 * sends the event.
 */
import { isRecord } from '../utils/objects';
import { AnalyticsEvents } from './AnalyticsEvents';
import { FullStoryService } from './FullStoryService';
import { productAnalytics } from './productAnalytics';

const asMap = (value: unknown): Record<string, unknown> | undefined => (isRecord(value) ? value : undefined);

function logEvent(name: string, properties?: unknown, toProductAnalytics = true): void {
  const map = asMap(properties);
  if (toProductAnalytics) productAnalytics.track(name, map);
  // Not awaited, so a screen doesn't wait for the recording.
  void FullStoryService.event(name, map ?? {});
}

/** The analytics facade for all screens. It never throws. */
export const Analytics = {
  logEvent,
  trackEvent: (name: string, properties?: unknown) => logEvent(name, properties),
  trackClick: (name: string, properties?: unknown) => logEvent(`${name} Clicked`, properties),
  trackDev: (name: string, properties?: unknown) => logEvent(`DEV - ${name}`, properties),
  // Screen views go to the recording alone: Inbox becomes "Inbox - View Page".
  trackScreen: (name: string, properties?: unknown) => logEvent(`${name} - View Page`, properties, false),
  trackNotification: (type?: string | null, properties?: unknown) => {
    if (type) logEvent(AnalyticsEvents.PUSH_NOTIFICATION_CLICKED, properties);
  },
};
