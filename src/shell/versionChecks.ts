import { remoteConfigSelectors } from '../analytics/remoteConfigSelectors';
import { getBuildNumber, getVersion, isReleaseBuild } from '../device/appInfo';
import { isVersionGreaterThan } from '../device/versions';
import { dispatch, getState } from '../state/access';
import { VersionActions } from '../state/VersionActions';
import { SyncActions } from '../sync/SyncActions';

const PARTS = 3;

/** "3" and "3.0" are the version "3.0.0". */
const complete = (version: string): string =>
  [...version.split('.'), ...Array(PARTS).fill('0')].slice(0, PARTS).join('.');

/** Whether this version is below the service's minimum. Test builds are exempt. */
export async function isCurrentVersionUnsupported(): Promise<boolean> {
  if (!(await isReleaseBuild())) return false;
  return isVersionGreaterThan(
    complete(remoteConfigSelectors.getSupportedVersion(getState())),
    complete(getVersion()),
  );
}

/** Compares with the version of the run before: some changes need all records fetched anew. */
export function runUpgradeCheck(): void {
  const { isOnboarded, version: stored } = getState().app;
  const current = getVersion();
  // Compared as strings, not as versions.
  if (stored && stored <= '2.3.3' && current >= '2.4.1') dispatch({ type: SyncActions.REFRESH_ALL });
  if (isOnboarded && stored !== current) dispatch({ type: VersionActions.CHANGE, version: current });
}

export async function storeVersion(): Promise<void> {
  dispatch({ type: VersionActions.STORE, version: getVersion(), buildNumber: getBuildNumber() });
}
