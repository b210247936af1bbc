import { FullStoryService } from '../analytics/FullStoryService';
import { getRemoteConfig } from '../analytics/remoteConfig';
import { renewTokens, type Renewal } from '../api/tokens';
import { isReleaseBuild, launchedForE2ETests } from '../device/appInfo';
import { getNetworkState } from '../host/network';
import { Modals, RouteNames, type RouteName } from '../navigation/routes';
import { getState } from '../state/access';
import { logError } from '../utils/logError';
import { withTimeLimit } from '../utils/timing';
import { needsSignIn, renewWhenReachable } from './renewSession';
import { isCurrentVersionUnsupported } from './versionChecks';

const SERVICE_WAIT_MS = 5000;
const SERVICE_WAIT_WITH_ACCOUNT_MS = 2000;
const CONFIG_DEFAULTS = { fullStoryEnabled: false };

const getRemoteConfigs = async (defaults: Record<string, unknown>): Promise<Record<string, unknown>> => ({
  ...defaults,
  ...(await getRemoteConfig().catch(() => ({}))),
});

/** Whether an account's details are stored, so that the app can open without the service. */
const hasLocalAccount = (): boolean => {
  const { accountDetails, session } = getState();
  return Boolean(session.account && accountDetails.details && accountDetails.featureFlags?.length);
};

/** The total time that start-up waits for the service. It is short when the account is stored on the phone. */
export async function getServiceWaitMs(): Promise<number> {
  if (!getState().session.isLoggedIn || !hasLocalAccount()) return SERVICE_WAIT_MS;
  const network = await getNetworkState().catch(() => null);
  return network?.isConnected === false ? 0 : SERVICE_WAIT_WITH_ACCOUNT_MS;
}

const appLaunchedE2E = async (): Promise<boolean> => !(await isReleaseBuild()) && launchedForE2ETests();

async function chooseRoute(
  isLoggedIn: boolean,
  renewal: Renewal,
  renewing: Promise<Renewal>,
): Promise<RouteName> {
  try {
    if (await appLaunchedE2E()) return RouteNames.TEST_LINK;
    if (await isCurrentVersionUnsupported()) return RouteNames.UNSUPPORTED_VERSION;
    if (isLoggedIn && renewal === 'renewed')
      return getState().session.account ? RouteNames.ORVA_LOADING : Modals.ACCOUNT_LIST;
    if (!isLoggedIn || needsSignIn(renewal) || !hasLocalAccount()) return RouteNames.ORVA_STANDALONE_AUTH;
    renewWhenReachable(renewing);
    return RouteNames.ORVA_LOADING;
  } catch (error) {
    logError('Unable to choose the first route', error);
    return RouteNames.ORVA_STANDALONE_AUTH;
  }
}

async function decide(): Promise<RouteName> {
  const { isLoggedIn } = getState().session;
  const renewing = renewTokens();
  const configuring = getRemoteConfigs(CONFIG_DEFAULTS).then(({ fullStoryEnabled }) => {
    if (fullStoryEnabled) void FullStoryService.restart();
  });
  const waitMs = await getServiceWaitMs();
  const [renewal] = await Promise.all([
    withTimeLimit(renewing, waitMs, (): Renewal => 'unreachable'),
    withTimeLimit(configuring, waitMs, () => null),
  ]);
  return chooseRoute(isLoggedIn, renewal, renewing);
}

let ahead: Promise<RouteName> | null = null;

/** Starts choosing the route during the first render. The stored session must be rehydrated. */
export function decideAhead(): void {
  ahead ??= decide();
}

/** The route after bootstrap. A precomputed choice is used once; later starts choose again. */
export function getFirstRoute(): Promise<RouteName> {
  const decided = ahead;
  ahead = null;
  return decided ?? decide();
}
