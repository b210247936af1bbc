import { getTotalUnreadCount } from '../conversations/timelineLookups';
import { isMobileEdition } from '../flags/featureFlags';
import { setLauncherBadge } from '../host/launcherBadge';
import { dispatch, getState } from '../state/access';

/** Shows the number of unread messages on the messages tab and on the launcher icon. */
export async function updateBadgeCount(): Promise<void> {
  const state = getState();
  // The row that invites a practice text counts as one unread message until it is opened.
  const hasInvitation = isMobileEdition(state) && (state.app.sendYourselfAMessageStep ?? 'none') === 'none';
  const badgeCount = (await getTotalUnreadCount()) + Number(hasInvitation);
  dispatch({ type: 'UPDATE_BADGE_COUNT', badgeCount });
  await setLauncherBadge(badgeCount);
}
