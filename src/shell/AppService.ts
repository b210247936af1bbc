import { FullStoryService } from '../analytics/FullStoryService';
import { Performance } from '../analytics/Performance';
import { PerformanceEventActions } from '../analytics/PerformanceEventActions';
import { ContactActions } from '../contacts/ContactActions';
import { ContactsSyncRecords } from '../contacts/ContactsSyncRecords';
import { getLaunchLink, onLink } from '../host/linking';
import { AccountDetailsActions } from '../session/AccountDetailsActions';
import { UserActions } from '../session/UserActions';
import { dispatch, getState } from '../state/access';
import { AppActions } from '../state/AppActions';
import { DataSync } from '../sync/DataSync';
import { registerLocalDataSyncer } from '../sync/localDataSyncers';
import { NetworkListener } from '../sync/NetworkListener';
import { OfflineSync } from '../sync/OfflineSync';
import { TasksSync } from '../tasks/TasksSync';
import { logError } from '../utils/logError';
import { laterServices } from './laterServices';
import { runUpgradeCheck, storeVersion } from './versionChecks';

const POLL_INTERVAL = 250;
const RETRY_INTERVAL = 10_000;
const TAGS_FREQUENCY = 1_800_000;

export const AppStates = { INACTIVE: 'inactive', ACTIVE: 'active', BACKGROUND: 'background' } as const;

const dataSync = new DataSync();
const networkListener = new NetworkListener();
const offlineSync = new OfflineSync();

let accountDetailsPoll: ReturnType<typeof setInterval> | undefined;
let accountDetailsAskedAt = 0;
let isListeningToLinks = false;

const onDeepLink = ({ url }: { url: string }): void => {
  dispatch(AppActions.setDeepLinkUrl(url));
};

/** Once a process: bootstrap comes back after each sign-out, and no link may be carried out twice. */
async function initializeDeepLinking(): Promise<void> {
  if (isListeningToLinks) return;
  isListeningToLinks = true;
  onLink((url) => onDeepLink({ url }));
  laterServices.initializeQuickActions();
  const url = await getLaunchLink();
  if (url) onDeepLink({ url });
}

function startDataSync(): void {
  dataSync.register(UserActions.fetch({ force: true }), true);
  dataSync.register(ContactActions.list(), true);
  dataSync.register({ type: 'FETCH_TASKS' }, true);
  dataSync.register({ type: 'FETCH_TAGS' }, false, TAGS_FREQUENCY);
  dataSync.register({ type: 'FETCH_TEMPLATES' }, true);
  dataSync.register({ type: 'FETCH_TIMELINES' });
  dataSync.register(PerformanceEventActions.sync());
  dataSync.start();
}

async function loadPhoneAccount(): Promise<void> {
  dispatch({ type: 'LOAD_PHONE_ACCOUNT' });
  await laterServices.listBlockedNumbers();
}

const loadCurrentUser = (): void => {
  dispatch(UserActions.fetchCurrent());
};

/** An installation fetches everything once from the beginning. */
function resyncOnce(): void {
  const { app, session } = getState();
  if (app.hasSyncedContactsDirectory || !session.isLoggedIn) return;
  dispatch({ type: 'REFRESH_ALL_SYNCS' });
  dispatch({ type: AppActions.SYNCED_CONTACTS_DIRECTORY });
}

/** Starts the services of a signed-in user as soon as the account's details are there. */
function startAuthedServices(): void {
  const { accountDetails, session } = getState();
  if (!accountDetails.isLoaded) {
    // A start without a connection fails at first. What was written offline must not wait for the next start.
    const isRetryDue = Date.now() - accountDetailsAskedAt > RETRY_INTERVAL;
    const hasFailed = session.isLoggedIn && Boolean(accountDetails.errors?.length);
    if (accountDetailsPoll !== undefined && !(hasFailed && isRetryDue)) return;
    accountDetailsAskedAt = Date.now();
    accountDetailsPoll ??= setInterval(startAuthedServices, POLL_INTERVAL);
    dispatch(AccountDetailsActions.load());
    return;
  }
  clearInterval(accountDetailsPoll);
  accountDetailsPoll = undefined;
  Performance.enableReporting();
  void FullStoryService.restart();
  startDataSync();
  registerLocalDataSyncer('contacts', ContactsSyncRecords);
  registerLocalDataSyncer('tasks', TasksSync);
  offlineSync.start();
  loadPhoneAccount().catch((error) => logError('Unable to load the blocked numbers', error));
  loadCurrentUser();
  resyncOnce();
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
  stopAuthedServices: (): void => {
    clearInterval(accountDetailsPoll);
    accountDetailsPoll = undefined;
    dataSync.stop();
    offlineSync.stop();
  },
  initializeDeepLinking,
  onDeepLink,
  startDataSync,
  loadPhoneAccount,
  loadCurrentUser,
};
