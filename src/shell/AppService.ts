import { FullStoryService } from '../analytics/FullStoryService';
import { PerformanceEventActions } from '../analytics/PerformanceEventActions';
import { listBlockedNumbersAPI } from '../businessLine/callSettings/blockedNumbers';
import { checkResyncDatabaseForCallKit } from '../businessLine/callSettings/checkResyncDatabaseForCallKit';
import { PhoneAccountActions } from '../businessLine/PhoneAccountActions';
import { ContactActions } from '../contacts/ContactActions';
import { refreshStoredNumbers } from '../contacts/refreshStoredNumbers';
import { TimelineActions } from '../conversations/TimelineActions';
import { getLaunchLink, onLink } from '../host/linking';
import { Performance } from '../navigation/tracking/Performance';
import { IntentService } from '../notifications/IntentService';
import { QuickActions } from '../notifications/QuickActions';
import { AccountDetailsActions } from '../session/AccountDetailsActions';
import { UserActions } from '../session/UserActions';
import { dispatch, getState, subscribe } from '../state/access';
import { AppActions } from '../state/AppActions';
import { DataSync } from '../sync/DataSync';
import { NetworkListener } from '../sync/NetworkListener';
import { OfflineSync } from '../sync/OfflineSync';
import { TagActions } from '../tags/TagActions';
import { TaskActions } from '../tasks/TaskActions';
import { CommunicationTemplateActions } from '../templates/CommunicationTemplateActions';
import { logError } from '../utils/logError';
import { runUpgradeCheck, storeVersion } from './versionChecks';

const POLL_INTERVAL_MS = 250;
const RETRY_INTERVAL_MS = 10_000;
const TAGS_FREQUENCY_MS = 1_800_000;

export const AppStates = { INACTIVE: 'inactive', ACTIVE: 'active', BACKGROUND: 'background' } as const;

const dataSync = new DataSync();
const networkListener = new NetworkListener();
const offlineSync = new OfflineSync();

let accountDetailsPoll: ReturnType<typeof setInterval> | undefined;
let accountDetailsAskedAt = 0;
let isListeningToLinks = false;
let stopWatchingSession: (() => void) | undefined;

const onDeepLink = ({ url }: { url: string }): void => {
  dispatch(AppActions.setDeepLinkUrl(url));
};

/** Once per process: bootstrap runs again after each sign-out, and a link must not be handled twice. */
async function initializeDeepLinking(): Promise<void> {
  if (isListeningToLinks) return;
  isListeningToLinks = true;
  onLink((url) => onDeepLink({ url }));
  QuickActions.initializeQuickActions();
  IntentService.listen();
  const url = await getLaunchLink();
  if (url) onDeepLink({ url });
}

/** The business hours are kept at their local time when the line is loaded. */
function reloadLineAfterClockChange(): void {
  const startedAt = Date.now();
  const offsetAt = (time: number) => new Date(time).getTimezoneOffset();
  dataSync.register(PhoneAccountActions.load(), false, null, function hasClockChanged() {
    return offsetAt(this.lastExec || startedAt) !== offsetAt(Date.now());
  });
}

function startDataSync(): void {
  dataSync.register(UserActions.fetch({ force: true }), true);
  dataSync.register(ContactActions.list(), true);
  dataSync.register({ type: TaskActions.FETCH_REMOTE }, true);
  dataSync.register({ type: TagActions.FETCH }, false, TAGS_FREQUENCY_MS);
  dataSync.register(CommunicationTemplateActions.fetch(), true);
  dataSync.register({ type: TimelineActions.FETCH });
  dataSync.register(PerformanceEventActions.sync());
  reloadLineAfterClockChange();
  dataSync.start();
}

async function loadPhoneAccount(): Promise<void> {
  dispatch(PhoneAccountActions.load());
  await listBlockedNumbersAPI();
}

const loadCurrentUser = (): void => {
  dispatch(UserActions.fetchCurrent());
};

function stopAuthedServices(): void {
  stopWatchingSession?.();
  stopWatchingSession = undefined;
  clearInterval(accountDetailsPoll);
  accountDetailsPoll = undefined;
  dataSync.stop();
  offlineSync.stop();
}

/** Starts the services of a signed-in user as soon as the account's details are there. */
function startAuthedServices(): void {
  // Bootstrap stops them too, but a sign-out from loading or from a sign-up step doesn't mount it again.
  stopWatchingSession ??= subscribe(() => {
    if (!getState().session.isLoggedIn) stopAuthedServices();
  });
  const { accountDetails, app } = getState();
  if (!accountDetails.isLoaded) {
    // While loading, a failure ends the session with an alert. Behind tabs that opened from the phone's records
    // the request is retried, or what was written offline would wait for the next start.
    const hasFailed = Boolean(accountDetails.errors?.length);
    const shouldRetry = app.isLoaded && hasFailed && Date.now() - accountDetailsAskedAt > RETRY_INTERVAL_MS;
    if (accountDetailsPoll !== undefined && !shouldRetry) return;
    accountDetailsAskedAt = Date.now();
    accountDetailsPoll ??= setInterval(startAuthedServices, POLL_INTERVAL_MS);
    dispatch(AccountDetailsActions.load());
    return;
  }
  clearInterval(accountDetailsPoll);
  accountDetailsPoll = undefined;
  Performance.enableReporting();
  void FullStoryService.restart();
  startDataSync();
  offlineSync.start();
  loadPhoneAccount().catch((error) => logError('Unable to load the blocked numbers', error));
  loadCurrentUser();
  refreshStoredNumbers().catch((error) => logError('Unable to refresh the stored numbers', error));
  void checkResyncDatabaseForCallKit();
}

/** Starts and stops what runs in the background, for everybody and for a signed-in user. */
export const AppService = {
  dataSync,
  networkListener,
  offlineSync,
  startNonAuthedServices: (): void => {
    networkListener.start();
    initializeDeepLinking().catch((error) => logError('Unable to read the launch link', error));
    runUpgradeCheck();
    void storeVersion();
  },
  stopNonAuthedServices: (): void => networkListener.stop(),
  startAuthedServices,
  stopAuthedServices,
  initializeDeepLinking,
  onDeepLink,
  startDataSync,
  loadPhoneAccount,
  loadCurrentUser,
};
