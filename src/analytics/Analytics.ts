import { FullStoryService } from './FullStoryService';

export type EventProperties = Record<string, unknown>;

function logEvent(name: string, properties?: unknown, _toProductAnalytics = true): void {
  const map = typeof properties === 'object' && properties !== null ? (properties as EventProperties) : {};
  void FullStoryService.event(name, map);
}

export const Analytics = {
  logEvent,
  trackEvent: (name: string, properties?: unknown) => logEvent(name, properties),
  trackClick: (name: string, properties?: unknown) => logEvent(`${name} Clicked`, properties),
  trackDev: (name: string, properties?: unknown) => logEvent(`DEV - ${name}`, properties),
  trackScreen: (name: string, properties?: unknown) => logEvent(`${name} - View Page`, properties, false),
  trackNotification: (type?: string, properties?: unknown) => {
    if (type) logEvent('Push notification - Clicked', properties);
  },
};
