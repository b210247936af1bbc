import { settings } from '../config/settings';
import type {
  Account,
  AutoReplyType,
  CurrentUser,
  PhoneAccount,
  PhoneLineDetails,
  VettedUser,
} from '../state/sessionTypes';

interface VerificationState {
  /** "pending", "passed", "rejected", "error" or the status of a reconsideration. */
  status?: string | null;
  vettedUser?: VettedUser;
  error?: string[];
  hasReconsidered?: boolean;
}

export interface SessionState {
  account: Account | null;
  /** One of the `ApiEnv` values; null means production. */
  apiEnv: string | null;
  appConfig: Record<string, string | null>;
  beacons: Record<string, boolean>;
  currentUser: CurrentUser;
  dismissedAddContactBanners: Record<string, boolean>;
  dismissedBanners: Record<string, Record<string, boolean>>;
  errors: string[] | null;
  fcmToken?: string | null;
  ftuAlerts: Record<string, boolean>;
  googleApiInfo: { placesApiKey?: string | null } | null;
  isAppointmentsEnabled: boolean;
  isAwaitingAppointmentTypes: boolean;
  isLoggingIn: boolean;
  isLoggedIn: boolean;
  /** The service is being asked to stop this device's pushes. */
  isLoggingOut: boolean;
  /** Null until the network listener has reported once. */
  isNetworkConnected: boolean | null;
  oplIncomingContactRecordId: string | null;
  lastViewedVersion: number;
  permissionsPrimed: boolean;
  phoneAccount: PhoneAccount | null;
  phoneAccountError: string[] | null;
  phoneAccountLoaded: boolean;
  phoneAccountNotSet?: boolean;
  /** The line's details as the service has them, while `phoneAccount` shows changes that are not saved yet. */
  savedLineDetails: PhoneLineDetails | null;
  shouldSkipNextPermissionRequest: boolean;
  /** Tells a request of a former user from one of this session. */
  signInCount: number;
  /** The access token, which the store never writes to the device. */
  token: string | null;
  tokenExpiration: string | null;
  /** Auto-replies that the service has not taken yet. They wait in their editors; `phoneAccount` has the others. */
  typedReplies: Partial<Record<AutoReplyType, string>>;
  /** Changes that `currentUser` shows although the service did not take them. The next save sends them too. */
  unsavedProfile: Partial<CurrentUser> | null;
  verification: VerificationState;
}

export const initialSession: SessionState = {
  account: null,
  apiEnv: settings.apiEnv || null,
  appConfig: {},
  beacons: {},
  currentUser: { permissions: { calendar: {}, contact: {}, general: {} }, id: null },
  dismissedAddContactBanners: {},
  dismissedBanners: {},
  errors: null,
  ftuAlerts: { voiceGreetings: false, callerId: false, desktopAccess: false },
  googleApiInfo: null,
  isAppointmentsEnabled: false,
  isAwaitingAppointmentTypes: false,
  isLoggingIn: false,
  isLoggedIn: false,
  isLoggingOut: false,
  isNetworkConnected: null,
  oplIncomingContactRecordId: null,
  lastViewedVersion: 0,
  permissionsPrimed: false,
  phoneAccount: null,
  phoneAccountError: null,
  phoneAccountLoaded: false,
  savedLineDetails: null,
  shouldSkipNextPermissionRequest: false,
  signInCount: 0,
  token: null,
  tokenExpiration: null,
  typedReplies: {},
  unsavedProfile: null,
  verification: {},
};
