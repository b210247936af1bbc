/*
 * Publishes home screen shortcuts and runs the one that the user picks. One table describes the
 * shortcuts and serves both ends: publishing sends its plain fields to the host, and a pick is
 * matched back to its row by type. Between the two, a picked item goes through the store, whether
 * it arrived while the app was running or started it.
 */
import { Analytics } from '../analytics/Analytics';
import { AnalyticsEvents } from '../analytics/AnalyticsEvents';
import { eventName } from '../analytics/eventName';
import { BottomSheetService } from '../components/overlays/BottomSheetService';
import { isIOS } from '../device/appInfo';
import { isOrvaPhoneSetUp, isPhoneAccountAllowed } from '../flags/lineChecks';
import {
  clearShortcutItems,
  onShortcut,
  popInitialAction,
  setShortcutItems,
  type ShortcutItem,
} from '../host/quickActions';
import type { TextKey } from '../i18n/textKeys';
import { translate } from '../i18n/translate';
import { NavigationShortcuts } from '../navigation/NavigationShortcuts';
import { dispatch } from '../state/access';
import { AppActions } from '../state/AppActions';
import type { QuickAction } from '../state/appReducer';
import { logError } from '../utils/logError';

export const QuickAddActionType = {
  SNAP: 'snap',
  ADD_TASK: 'add.task',
  ADD_CONTACT: 'add.contact',
  SEND_MESSAGE: 'send.message',
} as const;

interface Shortcut {
  /**
   * Comes back from the host with a pick and selects the row, so it must be unique in the table.
   */
  type: string;
  icon: string;
  title: TextKey;
  /**
   * Asked each time the list is published. A row without it is offered.
   */
  isOffered?: () => boolean;
  run: () => void;
}

const SHORTCUTS: Shortcut[] = [
  {
    type: QuickAddActionType.ADD_CONTACT,
    icon: 'Contact',
    title: 'banners.addContact',
    run: () =>
      NavigationShortcuts.showEditContactDetails({ isNewContact: true, title: translate('addContact') }),
  },
  {
    type: QuickAddActionType.SNAP,
    icon: 'CapturePhoto',
    title: 'scanBusinessCard',
    run: () => NavigationShortcuts.showSnapCamera(),
  },
  {
    type: QuickAddActionType.ADD_TASK,
    icon: 'Add',
    title: 'addTaskAction',
    run: () => NavigationShortcuts.showEditTask(),
  },
  {
    type: QuickAddActionType.SEND_MESSAGE,
    icon: 'Message',
    title: 'quickActions.message',
    isOffered: () => isPhoneAccountAllowed() && isOrvaPhoneSetUp(),
    run: () => {
      NavigationShortcuts.showConversation({ contactId: null, isNewConversation: true });
      Analytics.trackClick(AnalyticsEvents.NEW_MESSAGE, { source: AnalyticsEvents.QUICK_ACTION });
    },
  },
];

/** The shortcut waits in the store until the tabs exist. */
function keep(item: ShortcutItem | null): void {
  if (item) dispatch(AppActions.setQuickAction(item));
}

/** Shortcuts are only published on iOS. On Android one that was pinned to the home screen still works. */
async function setDynamicActions(): Promise<void> {
  // Runs before the platform check, so Android's items are cleared too.
  await clearShortcutItems();
  if (!isIOS()) return;
  // The fallback replaces only a missing answer: a row without isOffered gives undefined and
  // becomes true, while a false stays false.
  const offered = SHORTCUTS.filter(({ isOffered }) => isOffered?.() ?? true);
  await setShortcutItems(
    offered.map(({ type, icon, title }) => ({ type, icon, title: translate(title), userInfo: { url: '' } })),
  );
}

export const QuickActions = {
  setDynamicActions,
  initializeQuickActions(): void {
    setDynamicActions().catch((error) => logError('Unable to publish the shortcuts', error));
    onShortcut(keep);
  },
  // An ordinary start gives null, which keep ignores. A rejection goes on to the caller.
  handleColdStartAction: async (): Promise<void> => keep(await popInitialAction()),
  handleQuickAction({ type, title }: QuickAction): void {
    // Reported before the lookup, so a type that has no row is still counted although nothing
    // opens.
    Analytics.trackEvent(eventName(AnalyticsEvents.QUICK_ACTION, title));
    const picked = SHORTCUTS.find((shortcut) => shortcut.type === type);
    if (!picked) return;
    BottomSheetService.dismissBottomSheet();
    picked.run();
  },
};
