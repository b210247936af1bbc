import { useEffect } from 'react';
import { FullStoryService } from '../analytics/FullStoryService';
import { logError } from '../analytics/logError';
import { getRemoteConfig } from '../analytics/remoteConfig';
import { refreshAuthTokens } from '../api/authApi';
import { readRefreshToken } from '../api/refreshTokenEntry';
import { isReleaseBuild, launchedForE2ETests } from '../device/appInfo';
import { hideStatusBar } from '../host/statusBar';
import { withFocus } from '../navigation/NavigationParameters.component';
import { NavigationService } from '../navigation/NavigationService';
import { RouteNames, type RouteName } from '../navigation/routes';
import { dispatch, getState } from '../store/access';
import { AppActions } from '../store/AppActions';
import { createHookFromSelector } from '../store/hooks';
import { AppService } from './AppService';
import { BootstrapScreen } from './Bootstrap.screen';
import { laterServices } from './laterServices';
import { oneAtATime } from './oneAtATime';
import { isCurrentVersionUnsupported } from './versionChecks';

const getRemoteConfigs = async (defaults: Record<string, unknown>): Promise<Record<string, unknown>> => ({
  ...defaults,
  ...(await getRemoteConfig().catch(() => ({}))),
});

/** Trades the stored refresh token for an access token. */
async function refreshTokens(): Promise<string | null> {
  const refreshToken = await readRefreshToken().catch((error) =>
    logError('Unable to read the refresh token', error),
  );
  const tokens = refreshToken ? await refreshAuthTokens(refreshToken) : undefined;
  return tokens?.authToken ?? null;
}

const appLaunchedE2E = async (): Promise<boolean> => !(await isReleaseBuild()) && launchedForE2ETests();

async function chooseRoute(isLoggedIn: boolean, tokens: Promise<string | null>): Promise<RouteName> {
  try {
    const token = await tokens;
    if (await appLaunchedE2E()) return RouteNames.TEST_LINK;
    if (await isCurrentVersionUnsupported()) return RouteNames.UNSUPPORTED_VERSION;
    return isLoggedIn && token ? RouteNames.ORVA_LOADING : RouteNames.ORVA_STANDALONE_AUTH;
  } catch (error) {
    logError('Unable to choose the first route', error);
    return RouteNames.ORVA_STANDALONE_AUTH;
  }
}

/** Decides where a start goes. Overlapping runs would spend one refresh token twice. */
const bootstrap = oneAtATime(async (): Promise<void> => {
  const { isLoggedIn } = getState().session;
  // Two requests that do not need each other.
  const tokens = refreshTokens();
  const { fullStoryEnabled } = await getRemoteConfigs({ fullStoryEnabled: false });
  if (fullStoryEnabled) void FullStoryService.restart();
  NavigationService.navigate(await chooseRoute(isLoggedIn, tokens));
  if (isLoggedIn) laterServices.handleIntent();
  await laterServices.handleColdStartAction();
});

const useRehydrated = createHookFromSelector(({ _persist }) => _persist?.rehydrated ?? false);

/** The first route of every start, and the one that a sign-out leads back to. */
export function BootstrapContainer({ isNavFocused }: { isNavFocused: boolean }) {
  const isRehydrated = useRehydrated();

  useEffect(() => {
    hideStatusBar();
    AppService.stopAuthedServices();
    AppService.startNonAuthedServices();
    dispatch(AppActions.setLoaded(false));
  }, []);

  useEffect(() => {
    if (isRehydrated && isNavFocused) bootstrap().catch((error) => logError('Unable to start', error));
  }, [isRehydrated, isNavFocused]);

  return <BootstrapScreen />;
}

export const BootstrapRoute = withFocus(BootstrapContainer);
