import type { QuickAction } from '../state/appReducer';

/**
 * What start-up asks of capabilities that are not built yet, and what it does without them: nothing. Each
 * row gives way to the capability's own service.
 */
export const laterServices = {
  /** Notifications, links and web pages. */
  createNotificationListeners: (): void => {},
  loadInitialNotification: (): void => {},
  setLaunchIntent: (_intent: unknown): void => {},
  handleIntent: (): void => {},
  initializeQuickActions: (): void => {},
  handleColdStartAction: async (): Promise<void> => {},
  handleQuickAction: (_action: QuickAction): void => {},
  handleSiriTracking: async (): Promise<void> => {},
};
