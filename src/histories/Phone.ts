import type { UnknownAction } from 'redux';
import type { Service } from '../../service/index.ts';
import type { Random } from '../../service/sample/random.ts';
import type { NetworkState } from '../host/network';
import { initialSession } from '../session/sessionState';
import type * as AppModules from './appModules';
import { Device } from './device';
import { Network } from './network';
import type { Uploads } from './uploads';
import { advance, runIn, type Machine } from './virtualTime';

const LONGEST_STEP_MS = 5 * 60_000;
const account = { legacyId: 'harborbakery', name: 'Harbor Bakery', type: '' };

interface Options {
  name: string;
  email: string;
  service: Service;
  /** Where the service runs. */
  machine: Machine;
  uploads: Uploads;
  random: Random;
  clockAheadMs: number;
}

/** A signed-in phone with the whole app but its screens. */
export class Phone {
  readonly name: string;
  readonly network: Network;
  readonly device = new Device();
  private process: Machine = { isRunning: false, clockAheadMs: 0 };
  private listeners: ((state: NetworkState) => void)[] = [];
  private isNew = true;
  /** Stands for what is open and typed. It goes with the process, and with a sign-out. */
  screens: object = {};
  /** The modules of the running process. */
  app!: typeof AppModules;

  constructor(private readonly options: Options) {
    this.name = options.name;
    this.network = new Network(options.name, options.service, options.uploads, options.random);
  }

  /** Does not wait for what the action starts. */
  dispatch(action: UnknownAction): void {
    runIn(this.process, () => this.app.dispatch(action));
  }

  /** Starts work in the app's process. Time has to pass for it to end. */
  begin(work: () => Promise<void>): void {
    void runIn(this.process, work);
  }

  /** Runs the work in the app's process, and lets time pass until it has ended. */
  async run<Result>(work: () => Promise<Result> | Result): Promise<Result> {
    let outcome: { value: Result } | { error: unknown } | undefined;
    runIn(this.process, async () => work()).then(
      (value) => (outcome = { value }),
      (error) => (outcome = { error }),
    );
    await advance(LONGEST_STEP_MS, () => outcome !== undefined);
    if (!outcome) throw new Error(`${this.name}: a step did not end`);
    if ('error' in outcome) throw outcome.error;
    return outcome.value;
  }

  private loadApp(): void {
    const { sqlite, storage, secureStorage } = this.device.hostFor(this.process);
    jest.resetModules();
    // Without a version the app would be too old to start.
    process.env.EXPO_PUBLIC_SCRIPT_UPDATE = '2.7.0';
    jest.doMock('../host/sqlite', () => sqlite);
    jest.doMock('../host/storage', () => storage);
    jest.doMock('../host/secureStorage', () => secureStorage);
    // These load slowly, and have nothing to do here.
    jest.doMock('../host/crashReporting', () => ({
      reportCrash: () => undefined,
      setCrashUser: () => undefined,
    }));
    jest.doMock('../host/localization', () => ({
      getLanguage: () => 'en',
      getLocaleCountry: () => 'US',
      getTimeZone: () => 'America/Los_Angeles',
    }));
    jest.doMock('../host/restart', () => ({ restartApp: () => undefined }));
    jest.doMock('../host/network', () => ({
      getNetworkState: async () => ({ isConnected: this.network.isConnected }),
      onNetworkChange: (listener: (state: NetworkState) => void) => {
        this.listeners.push(listener);
        return () => undefined;
      },
    }));
    this.app = jest.requireActual<typeof AppModules>('./appModules');
  }

  private storeRefreshToken(): Promise<boolean> {
    const { email, machine, service } = this.options;
    const { refreshToken } = runIn(machine, () => service.tokens.issue(email));
    return this.app.tokenEntry.storeRefreshToken(refreshToken);
  }

  /** Starts the app, as after a tap on its icon. */
  async start(): Promise<void> {
    this.process = { isRunning: true, clockAheadMs: this.options.clockAheadMs };
    this.process.fetch = this.network.fetchFor(this.process, this.options.machine);
    this.listeners = [];
    this.screens = {};
    this.loadApp();
    await this.run(async () => {
      const { AppService, configureStore, connectCapabilities, getFirstRoute, untilRehydrated } = this.app;
      // A process that was killed while it renewed the session may have lost its refresh token.
      await this.storeRefreshToken();
      connectCapabilities();
      const session = { ...initialSession, account, apiEnv: 'local' as const, isLoggedIn: true };
      const { store } = configureStore(this.isNew ? { session } : {});
      this.isNew = false;
      await untilRehydrated();
      AppService.startNonAuthedServices();
      await getFirstRoute();
      store.dispatch({ type: 'APP_LOADED', isLoaded: true });
      // Without a token they start as soon as the service can be reached.
      if (store.getState().session.token) AppService.startAuthedServices();
    });
  }

  /** Ends the process between any two of its steps. What it has written stays. */
  kill(): void {
    this.process.isRunning = false;
    this.device.recover();
  }

  /** The same user signs out, and in again to the same account. */
  async signOut(): Promise<void> {
    const { app } = this;
    this.screens = {};
    await this.run(async () => {
      const { token } = app.getState().session;
      app.dispatch({ type: 'SESSION_LOGOUT_SUCCESS' });
      app.dispatch({ type: 'APP_LOADED', isLoaded: false });
      await this.storeRefreshToken();
      app.dispatch({ type: 'SESSION_LOGIN_SUCCESS', token });
      app.dispatch({ type: 'SESSION_ACCOUNT_SET_SUCCESS', account });
      app.dispatch({ type: 'APP_LOADED', isLoaded: true });
      app.AppService.startAuthedServices();
    });
    // Only then do the tabs open.
    await advance(LONGEST_STEP_MS, () => app.getState().accountDetails.isLoaded);
  }

  connect(isConnected: boolean): void {
    this.network.isConnected = isConnected;
    runIn(this.process, () => this.listeners.forEach((listener) => listener({ isConnected })));
  }
}
