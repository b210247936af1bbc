import { FullStoryService } from '../analytics/FullStoryService';
import { logError } from '../analytics/logError';
import { getRemoteConfig } from '../analytics/remoteConfig';
import { refreshAuthTokens } from '../api/authApi';
import { readRefreshToken } from '../api/refreshTokenEntry';
import { isReleaseBuild, launchedForE2ETests } from '../device/appInfo';
import { RouteNames, type RouteName } from '../navigation/routes';
import { getState, subscribe } from '../store/access';
import { isCurrentVersionUnsupported } from './versionChecks';

interface FirstRoute {
  route: RouteName;
  isLoggedIn: boolean;
}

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

async function decide(): Promise<FirstRoute> {
  const { isLoggedIn } = getState().session;
  // Two requests that do not need each other.
  const tokens = refreshTokens();
  const { fullStoryEnabled } = await getRemoteConfigs({ fullStoryEnabled: false });
  if (fullStoryEnabled) void FullStoryService.restart();
  return { isLoggedIn, route: await chooseRoute(isLoggedIn, tokens) };
}

let ahead: Promise<FirstRoute> | null = null;

/** Starts to decide as soon as the stored session is back, while the first screen is still being drawn. */
export function decideAhead(): void {
  const stop = subscribe(() => start());
  const start = () => {
    if (!getState()._persist?.rehydrated) return;
    stop();
    ahead ??= decide();
  };
  start();
}

/** Where the app goes from its first route. What was decided ahead serves once; later starts decide anew. */
export function getFirstRoute(): Promise<FirstRoute> {
  const decided = ahead;
  ahead = null;
  return decided ?? decide();
}
