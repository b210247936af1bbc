import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { ENVS, getCurrentEnv, getCurrentEnvDomain, getSignInHost } from '../api/environments';
import { prepareToken } from '../api/tokens';
import { openUrl } from '../device/openUrl';
import { getLocalOrigin } from '../host/loopback';
import type { Confinement } from '../host/webViewTypes';
import { isTrustedPage } from '../session/signIn/signInPage';
import { getState } from '../state/access';

/** The address signs the user in. It holds the access token, so it is never shown or logged. */
function getPageUrl(path: string): string {
  const { token, account } = getState().session;
  const origin = getCurrentEnv() === ENVS.LOCL ? getLocalOrigin() : `https://${getCurrentEnvDomain()}`;
  return `${origin}${path}?ticket=${token ?? ''}&app_id=${account?.legacyId ?? ''}&isMobileApp=true`;
}

/**
 * A page of the service's web app. Its address is fixed for each attempt, since a renewed token would reload the
 * page under the user; it is null until the token is fresh. The screen's next focus after a failure starts a new
 * attempt.
 */
export function useWebAppPage(path: string) {
  const navigation = useNavigation();
  const [source, setSource] = useState<{ uri: string } | null>(null);
  const [hasFailed, setHasFailed] = useState(false);

  const fail = () => {
    setSource(null);
    setHasFailed(true);
  };

  useEffect(() => {
    if (hasFailed) return navigation.addListener('focus', () => setHasFailed(false));
    let isCurrent = true;
    // Without a token the page itself reports the failure.
    prepareToken()
      .catch(() => undefined)
      .then(() => isCurrent && setSource({ uri: getPageUrl(path) }));
    return () => {
      isCurrent = false;
    };
  }, [hasFailed, navigation, path]);

  // The view has no address bar, so foreign pages open in the phone's browser.
  const confinement: Confinement = {
    isAllowed: (url) => isTrustedPage(url, source?.uri ?? '', getSignInHost()),
    openOutside: (url) => void openUrl(url).catch(() => undefined),
  };
  return { source, confinement, hasFailed, fail };
}
