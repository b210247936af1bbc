/*
 * Fetches the remote configuration, lays it over built-in defaults, and puts the result into the
 * store, where the selectors read it.
 */
import { dispatch } from '../state/access';
import { AppActions } from '../state/AppActions';
import { isRecord } from '../utils/objects';
import { fetchSettings } from './serviceSettings';

export type RemoteConfig = Record<string, unknown>;

export const defaultRemoteConfig = {
  fullStoryEnabled: false,
  latestVersionAndroid: '1.0.0',
  latestVersionIOS: '1.0.0',
  changeOblNumberEnabled: false,
};

/** Fetches the remote configuration. Falls back to the defaults if the request fails. */
export async function getRemoteConfig(): Promise<RemoteConfig> {
  const response = await fetchSettings('/remote-config').catch(() => null);
  // Fetched values win over defaults of the same name; a response that is no record adds nothing.
  const remoteConfig = { ...defaultRemoteConfig, ...(isRecord(response) ? response : {}) };
  dispatch(AppActions.setRemoteConfig(remoteConfig));
  return remoteConfig;
}
