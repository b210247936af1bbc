import { SnoozeActions } from '../businessLine/callSettings/SnoozeActions';
import type { SnoozeSettings } from '../session/accountDetailsReducer';
import { dispatch } from '../state/access';

/** Settings without an end count as ended. */
export const isSnoozeRunning = (settings: SnoozeSettings | null, now = Date.now()): boolean =>
  Boolean(settings?.utcEndTime) && now < Date.parse(settings?.utcEndTime ?? '');

/** Clears a snooze that has ended. Null means that none was set. */
export function checkIsSnoozeActive(settings: SnoozeSettings | null): boolean | null {
  if (!settings) return null;
  const isActive = isSnoozeRunning(settings);
  if (!isActive) dispatch({ type: SnoozeActions.REMOVE_SNOOZE_SETTINGS });
  return isActive;
}
