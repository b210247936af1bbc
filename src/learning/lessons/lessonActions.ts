/*
 * Maps each lesson card to an icon and to the action behind its button. A press goes through
 * onPressAction, which leaves the lesson and then runs the card's entry. Entries wrapped in
 * tracked also report a click.
 */
import { Analytics } from '../../analytics/Analytics';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import { eventName } from '../../analytics/eventName';
import { shareOwnLine } from '../../businessLine/card/shareOrvaBusinessLine';
import type { IconName } from '../../components/iconGlyphMap';
import { isIOS } from '../../device/appInfo';
import { NavigationService } from '../../navigation/NavigationService';
import { NavigationShortcuts } from '../../navigation/NavigationShortcuts';
import type { LearnCardId } from '../cards/learnCards';
import { TipLinks } from '../tips/TipLinks';

/**
 * Actions are handed over as bare references and called without arguments, so they must not depend
 * on `this` or on a parameter.
 */
const tracked =
  (action: () => unknown, ...name: string[]) =>
  () => {
    action();
    // Reached only if the action did not throw. A promise it returns is not awaited.
    Analytics.trackClick(eventName(...name), { source: AnalyticsEvents.LEARN_MORE });
  };

/**
 * A function rather than a constant, so isIOS() is asked at each call and not while the module
 * loads.
 */
const lessonActions = (): Record<LearnCardId, { icon: IconName; run: () => void }> => ({
  call: {
    icon: 'phone_outgoing_filled',
    run: tracked(NavigationShortcuts.showNewCall, AnalyticsEvents.DIALER),
  },
  text: { icon: 'messages_bubble_filled', run: () => TipLinks.message(AnalyticsEvents.LEARN_MORE) },
  shareNumber: {
    icon: isIOS() ? 'share_ios' : 'share_android',
    run: tracked(shareOwnLine, AnalyticsEvents.SHARE_OBL),
  },
  voicemail: {
    icon: 'voicemail',
    run: tracked(NavigationShortcuts.showVoicemailGreetingsList, AnalyticsEvents.VOICEMAIL_GREETING_LIST),
  },
  scanCard: {
    icon: 'camera',
    run: tracked(
      NavigationShortcuts.showSnapCamera,
      AnalyticsEvents.ADD_CONTACT,
      AnalyticsEvents.SCAN_BUSINESS_CARD,
    ),
  },
  newTask: {
    icon: 'circle_checkmark',
    run: tracked(NavigationShortcuts.showEditTask, AnalyticsEvents.ADD_TASK),
  },
});

export const getActionIcon = (id: LearnCardId): IconName => lessonActions()[id].icon;

/** Closes the lesson, then opens the feature that it teaches. The timer outlives the lesson on purpose. */
export function onPressAction(id: LearnCardId): void {
  NavigationService.back();
  // The entry is looked up at once; only its run waits for a later turn, after back() has
  // returned.
  setTimeout(lessonActions()[id].run, 0);
}
