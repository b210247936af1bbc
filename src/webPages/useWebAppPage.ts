import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { ENVS, getCurrentEnv, getCurrentEnvDomain } from '../api/environments';
import { getLocalOrigin } from '../host/loopback';
import { getState } from '../state/access';

/** The address signs the user in. It holds the access token, so it is never shown or logged. */
function getPageUrl(path: string): string {
  const { token, account } = getState().session;
  const origin = getCurrentEnv() === ENVS.LOCL ? getLocalOrigin() : `https://${getCurrentEnvDomain()}`;
  return `${origin}${path}?ticket=${token ?? ''}&app_id=${account?.legacyId ?? ''}&isMobileApp=true`;
}

/**
 * A page of the service's web app. Its address is fixed for each attempt, since a renewed token would reload the
 * page under the user. The screen unmounts the web view on a failure; its next focus starts a new attempt.
 */
export function useWebAppPage(path: string) {
  const navigation = useNavigation();
  const [source, setSource] = useState(() => ({ uri: getPageUrl(path) }));
  const [hasFailed, setHasFailed] = useState(false);

  useEffect(() => {
    if (!hasFailed) return;
    return navigation.addListener('focus', () => {
      setSource({ uri: getPageUrl(path) });
      setHasFailed(false);
    });
  }, [hasFailed, navigation, path]);

  return { source, hasFailed, fail: () => setHasFailed(true) };
}
