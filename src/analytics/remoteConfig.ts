import { dispatch } from '../state/access';
import { AppActions } from '../state/AppActions';
import { fetchSettings } from './serviceSettings';

export type RemoteConfig = Record<string, unknown>;

export const defaultRemoteConfig = {
  fullStoryEnabled: false,
  latestVersionAndroid: '1.0.0',
  latestVersionIOS: '1.0.0',
  changeOblNumberEnabled: false,
};

const isMap = (value: unknown): value is RemoteConfig =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** Fetches the remote configuration. Falls back to the defaults if the request fails. */
export async function getRemoteConfig(): Promise<RemoteConfig> {
  const answer = await fetchSettings('/remote-config').catch(() => null);
  const remoteConfig = { ...defaultRemoteConfig, ...(isMap(answer) ? answer : {}) };
  dispatch(AppActions.setRemoteConfig(remoteConfig));
  return remoteConfig;
}
