import type { AccountDetails, Account, CurrentUser, NightlySnooze, PhoneAccount } from '../session/sessionTypes';

type Sync = Record<string, unknown>;

/**
 * Slices whose capability is not built yet, with the state that other parts already read. Each row gives
 * way to the capability's own reducer.
 */
export const laterSlices = {
  accountDetails: {
    details: null as AccountDetails | null,
    featureFlags: [] as string[] | null,
    featureFlagsOverridden: undefined as boolean | undefined,
    errors: null as string[] | null,
    isLoading: true,
    isLoaded: false,
    updatedTime: null as string | null,
    isMobileSignup: false,
    isSpaApp: undefined as boolean | undefined,
    snoozeSettings: null as Record<string, unknown> | null,
    nightlySnoozeSettings: null as NightlySnooze | null,
    stash: undefined as { companyName?: string } | undefined,
  },
  activityFeed: {},
  appointments: {},
  campaigns: {},
  communicationTemplate: {},
  companies: {},
  contacts: {
    sync: {} as Sync,
    localCount: 0,
    contactCallScreen: {} as { showContactCall?: boolean; contact?: object | null; phoneNumber?: string | null },
  },
  conversationScreens: {},
  feedback: {},
  invoices: {},
  locales: {} as Record<string, unknown>,
  logger: {},
  mergeField: {},
  emails: {},
  notifications: {},
  notes: {},
  page: {},
  quotes: {},
  session: {
    account: null as Account | null,
    apiEnv: null as string | null,
    currentUser: { id: null, permissions: { calendar: {}, contact: {}, general: {} } } as CurrentUser,
    ftuAlerts: { voiceGreetings: false, callerId: false, desktopAccess: false },
    googleApiInfo: null as { placesApiKey?: string | null } | null,
    isAppointmentsEnabled: false,
    isAwaitingAppointmentTypes: false,
    isLoggedIn: false,
    isNetworkConnected: null as boolean | null,
    lastViewedVersion: 0,
    permissionsPrimed: false,
    phoneAccount: null as PhoneAccount | null,
    phoneAccountError: null as string[] | null,
    phoneAccountLoaded: false,
    shouldSkipNextPermissionRequest: false,
    token: null as string | null,
    tokenExpiration: null as string | null,
    beacons: {} as Record<string, boolean>,
  },
  snap: {},
  snackbar: { message: null as string | null },
  tags: {},
  tasks: { sync: {} as Sync },
  timelines: { sync: {} as Sync },
  trustedProducts: { isPendingResponse: false },
  users: {} as Record<string, unknown>,
  voicemailGreetings: { data: [] as unknown[] },
};

export type LaterSlices = typeof laterSlices;
