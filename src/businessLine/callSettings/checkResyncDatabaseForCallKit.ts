/*
 * Runs two independent steps, each guarded by its own stored flag, so repeated calls do nothing
 * more once both flags are set.
 */
import { Analytics } from '../../analytics/Analytics';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import { isCallKitEnabled } from '../../device/appInfo';
import { dispatch, getState } from '../../state/access';
import { AppActions } from '../../state/AppActions';
import { SyncActions } from '../../sync/SyncActions';

/** Fetches everything from the beginning once per installation, and notes when the call directory is first enabled. */
export async function checkResyncDatabaseForCallKit(): Promise<void> {
  const { app, session } = getState();
  // The flag is set right after the refresh is dispatched, without waiting for its result. While
  // logged out neither happens, which leaves the refresh to a later call.
  if (!app.hasSyncedContactsDirectory && session.isLoggedIn) {
    dispatch({ type: SyncActions.REFRESH_ALL });
    dispatch({ type: AppActions.SYNCED_CONTACTS_DIRECTORY });
  }
  if (!app.hasFTUEnabledContactsDirectory && (await isCallKitEnabled())) {
    Analytics.trackEvent(AnalyticsEvents.CONTACTS_DIRECTORY_ENABLED);
    dispatch({ type: AppActions.FTU_CONTACTS_DIRECTORY_ENABLED });
  }
}
