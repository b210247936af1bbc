/*
 * Reads the remote configuration from the app state and supplies fallbacks, so callers get a
 * usable answer even before it has loaded.
 */
import { ifAndroid } from '../device/appInfo';
import type { RootState } from '../state/access';
import type { RemoteConfig } from './remoteConfig';

type State = Pick<RootState, 'app'>;

const getRemoteConfig = (state: State): RemoteConfig => state.app?.remoteConfig ?? {};

/**
 * An empty value also gives the fallback, and String turns a number such as 2 into "2".
 */
const versionOf = (state: State, androidKey: string, iosKey: string, fallback: string): string =>
  String(getRemoteConfig(state)[ifAndroid(androidKey, iosKey)] || fallback);

/**
 * Returns the value as it is when truthy, not necessarily a boolean.
 */
const isRemoteConfigPropertyEnabled = (state: State, key: string): unknown =>
  getRemoteConfig(state)[key] || false;

export const remoteConfigSelectors = {
  getRemoteConfig,
  getLatestVersion: (state: State) => versionOf(state, 'latestVersionAndroid', 'latestVersionIOS', '1.0.0'),
  getSupportedVersion: (state: State) =>
    versionOf(state, 'minimumAndroidVersion', 'minimumIOSVersion', '0.0.0'),
  isRemoteConfigPropertyEnabled,
  isChangeOblNumberEnabled: (state: State) => isRemoteConfigPropertyEnabled(state, 'changeOblNumberEnabled'),
};
