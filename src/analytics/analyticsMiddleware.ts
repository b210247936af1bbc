/*
 * Watches the actions that pass through the store and starts a matching analytics report for a few
 * success types. Counts come from the local database, while the user's identity comes from the
 * action and the state. Reports run beside the action, and their failures end in the log.
 */
import type { Middleware, UnknownAction } from 'redux';
import localDatabase from '../database/localDatabase';
import { getDevicePermissionStatuses } from '../device/devicePermissionHelpers';
import { setCrashUser } from '../host/crashReporting';
import type { RootState } from '../state/access';
import type { CurrentUser } from '../state/sessionTypes';
import { logError } from '../utils/logError';
import { AnalyticsIdentity, type IdentityType } from './AnalyticsIdentity';
import { identityOf } from './signInIdentity';

/**
 * With evenNone false, a count of 0 is not reported.
 */
async function reportCount(type: IdentityType, table: string, evenNone = true): Promise<void> {
  const count = await localDatabase.get(table).query().fetchCount();
  if (count > 0 || evenNone) AnalyticsIdentity.identify(type, count);
}

const reportTimelineCount = () => reportCount('CONVERSATION_COUNT', 'Timelines');
const reportTimelineElementCount = () => reportCount('CONVERSATION_ELEMENT_COUNT', 'TimelineElements');

async function reportPermissions(): Promise<void> {
  AnalyticsIdentity.identify('DEVICE_PERMISSIONS', await getDevicePermissionStatuses());
}

async function reportUser(action: UnknownAction, state: RootState): Promise<void> {
  const currentUser = action.currentUser as CurrentUser | undefined;
  if (!currentUser) return;
  // Started before the identity calls and awaited after them, so they needn't wait for it, and a
  // failure still reaches the middleware's catch.
  const permissions = reportPermissions();
  const identity = identityOf(currentUser, state);
  if (identity) {
    identity.properties.forEach(([type, value]) => AnalyticsIdentity.identify(type, value));
    setCrashUser(identity.crashUser);
    AnalyticsIdentity.setFullStoryIdentity(identity.recordingId, identity.crashUser);
  }
  await permissions;
}

const reports: Record<string, (action: UnknownAction, state: RootState) => Promise<void>> = {
  FETCH_TIMELINE_ELEMENTS_SUCCESS: reportTimelineElementCount,
  FETCH_TIMELINES_SUCCESS: reportTimelineCount,
  FETCH_CURRENT_USER_SUCCESS: reportUser,
  LIST_USERS_REMOTE_SUCCESS: () => reportCount('USER_COUNT', 'Users', false),
};

/** Reports the signed-in user and the account's record counts to analytics, without delaying any action. */
export const middleware: Middleware<object, RootState> = (store) => (next) => (action) => {
  const { type } = action as UnknownAction;
  // The own-property check keeps a type such as "toString" from finding an inherited function.
  if (Object.hasOwn(reports, type)) {
    // The state is read before next runs, so a report sees it as it was before the reducers
    // handled this action.
    reports[type](action as UnknownAction, store.getState()).catch((error) => logError('Analytics', error));
  }
  return next(action);
};
