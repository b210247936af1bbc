import { Q } from '@nozbe/watermelondb';
import { invitesToPractice } from '../conversations/invitesToPractice';
import { getTotalUnreadCount, NOT_SUPPORT, queryTimelines } from '../conversations/timelineLookups';
import { setLauncherBadge } from '../host/launcherBadge';
import { dispatch, getState } from '../state/access';

/** The row that invites a practice text counts as one unread message until it is opened. */
async function hasNewInvitation(): Promise<boolean> {
  if ((getState().app.sendYourselfAMessageStep ?? 'none') !== 'none') return false;
  const isListed = Q.where('lastElementCreateTime', Q.notEq(null));
  return invitesToPractice(getState(), await queryTimelines(NOT_SUPPORT, isListed, Q.take(2)));
}

/** Shows the number of unread messages on the messages tab and on the launcher icon. */
export async function updateBadgeCount(): Promise<void> {
  const badgeCount = (await getTotalUnreadCount()) + Number(await hasNewInvitation());
  dispatch({ type: 'UPDATE_BADGE_COUNT', badgeCount });
  await setLauncherBadge(badgeCount);
}
