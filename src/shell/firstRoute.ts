import { FullStoryService } from '../analytics/FullStoryService';
import { getRemoteConfig } from '../analytics/remoteConfig';
import { isReleaseBuild, launchedForE2ETests } from '../device/appInfo';
import { RouteNames, type RouteName } from '../navigation/routes';
import { getState } from '../state/access';
import { logError } from '../utils/logError';
import { needsSignIn, renewSession, renewWhenReachable, type Renewal } from './renewSession';
import { isCurrentVersionUnsupported } from './versionChecks';

const PATIENCE = 5000;

interface FirstRoute {
  route: RouteName;
  isLoggedIn: boolean;
  renewal: Renewal;
}

const getRemoteConfigs = async (defaults: Record<string, unknown>): Promise<Record<string, unknown>> => ({
  ...defaults,
  ...(await getRemoteConfig().catch(() => ({}))),
});

/** A slow service counts as away: people wait for a customer, not for a splash screen. */
async function renewInTime(): Promise<Renewal> {
  let limit: ReturnType<typeof setTimeout> | undefined;
  const tooLate = new Promise<Renewal>((resolve) => {
    limit = setTimeout(() => resolve('unreachable'), PATIENCE);
  });
  return Promise.race([renewSession(), tooLate]).finally(() => clearTimeout(limit));
}

/** The phone holds the records of an account whose details it knows, and the app can be used without the service. */
export const hasLocalAccount = (): boolean => {
  const { accountDetails, session } = getState();
  return Boolean(session.account && accountDetails.details && accountDetails.featureFlags?.length);
};

export const appLaunchedE2E = async (): Promise<boolean> =>
  !(await isReleaseBuild()) && launchedForE2ETests();

async function chooseRoute(isLoggedIn: boolean, renewal: Renewal): Promise<RouteName> {
  try {
    if (await appLaunchedE2E()) return RouteNames.TEST_LINK;
    if (await isCurrentVersionUnsupported()) return RouteNames.UNSUPPORTED_VERSION;
    if (isLoggedIn && renewal === 'renewed') return RouteNames.ORVA_LOADING;
    if (!isLoggedIn || needsSignIn(renewal) || !hasLocalAccount()) return RouteNames.ORVA_STANDALONE_AUTH;
    renewWhenReachable();
    return RouteNames.ORVA_LOADING;
  } catch (error) {
    logError('Unable to choose the first route', error);
    return RouteNames.ORVA_STANDALONE_AUTH;
  }
}

async function decide(): Promise<FirstRoute> {
  const { isLoggedIn } = getState().session;
  // Two requests that do not need each other.
  const renewing = renewInTime();
  const { fullStoryEnabled } = await getRemoteConfigs({ fullStoryEnabled: false });
  if (fullStoryEnabled) void FullStoryService.restart();
  const renewal = await renewing;
  return { isLoggedIn, renewal, route: await chooseRoute(isLoggedIn, renewal) };
}

let ahead: Promise<FirstRoute> | null = null;

/** Starts to decide while the first screen is still being drawn. The stored session must be back. */
export function decideAhead(): void {
  ahead ??= decide();
}

/** Where the app goes from its first route. What was decided ahead serves once; later starts decide anew. */
export function getFirstRoute(): Promise<FirstRoute> {
  const decided = ahead;
  ahead = null;
  return decided ?? decide();
}
