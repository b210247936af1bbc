import { clearLocallyStoredFiles } from '../businessLine/callSettings/greetings/greetingFiles';
import { MediaFormat } from '../device/MediaFormat';
import { setLauncherBadge } from '../host/launcherBadge';
import { cancelAllNotifications } from '../host/notifications';
import { logError } from '../utils/logError';

/**
 * Removes what the former account left outside the store and the database. A press on one of its notifications would
 * open its customer in the new account. Never rejects.
 */
export async function clearAccountLeftovers(): Promise<void> {
  const outcomes = await Promise.allSettled([
    cancelAllNotifications(),
    setLauncherBadge(0),
    MediaFormat.removeConvertedVideos(),
    clearLocallyStoredFiles(),
  ]);
  for (const outcome of outcomes)
    if (outcome.status === 'rejected') logError("Unable to clear the former account's data", outcome.reason);
}
