/*
 * Defines the application slice: its state, its starting values and a table from action type to
 * change. The table joins the slice's own patches with cases for session, device, contact,
 * provisioning and version actions. patchReducer looks up the action's type and lays the returned
 * fields over the old state, so a case names only what changes. Several cases depend on the order
 * of their spreads, where a later field overrides an earlier one. An account's identity in
 * storedSessionInfo decides what a later change of account clears.
 */
import type { UnknownAction } from 'redux';
import { isRecord, pick } from '../utils/objects';
import { appPatches } from './AppActions';
import { patchReducer } from './patchReducer';
import { SessionActions } from './SessionActions';
import { VersionActions } from './VersionActions';

export interface TermsInfo {
  hasAcceptedTOS: boolean;
  acceptedVersion?: string;
}

export interface QuickAction {
  type: string;
  title?: string;
  userInfo?: Record<string, unknown> | null;
}

/**
 * Fields are optional because an event tells only part of the story. They gather in the slice's
 * `provisioning` until a pending, success, fail or clear action empties it.
 */
export interface ProvisioningEvent {
  appId?: string;
  eventType?: string;
  jwt?: string;
  error?: unknown;
}

interface UsageCount {
  count: number;
}

/**
 * Each counter is an object of its own, so an update with { call: { count: 3 } } replaces that one
 * and leaves the others.
 */
export type UsageMetadata = Record<
  'appointment' | 'call' | 'contact' | 'conversation' | 'messages' | 'note' | 'task',
  UsageCount
> & {
  hasWrittenReview?: boolean;
  lastUpdated?: string;
};

export type OnboardingMilestone = 'none' | 'isAppProvisioned' | 'isOBLSetUp' | 'isCallRoutingEnabled';

export interface AppSliceState {
  badgeCount: number;
  currentCommsTab: string;
  /** A link waiting to be opened; empty means none. */
  deepLinkUrl: string;
  /**
   * Written together with deepLinkUrl, and null when the link brings none, so that an older
   * payload doesn't join a newer link.
   */
  deepLinkPayload: Record<string, unknown> | null;
  errors: string[] | null;
  hasFTUEnabledContactsDirectory: boolean;
  hasFTUMadeCall: boolean;
  hasSyncedContactsDirectory: boolean;
  isAppointmentsUsed: boolean;
  isImportContactsUsed: boolean;
  isIncomingCallRoutingUsed: boolean;
  /** The local database already holds records of the open account. */
  isLaunched: boolean;
  /** Loading has finished and the tabs are open. */
  isLoaded: boolean;
  isManualAddContactUsed: boolean;
  isOnboarded: boolean;
  isOnboarding: boolean;
  isOnboardingVideosViewed: boolean;
  isPaymentsUsed: boolean;
  isProvisioned: boolean;
  isProvisioning: boolean;
  sendYourselfAMessageStep: 'none' | 'viewed' | 'sent';
  isSiriFtuUsed: boolean;
  isSnapUsed: boolean;
  isTagsUsed: boolean;
  learnBasics: Record<string, boolean>;
  onboardingMilestone: OnboardingMilestone;
  profileSegments: string[];
  profileType: string;
  progressBarPercentage: number;
  provisioning: ProvisioningEvent;
  quickAction: QuickAction | null;
  remoteConfig: Record<string, unknown> | null;
  /**
   * contactFilters is null until a filter action makes it a list; the cases for it read null as
   * empty.
   */
  settings: { contactListSortBy: string; contactFilters: string[] | null };
  /** The account whose records the local database holds, and the user who opened it last. */
  storedSessionInfo: { appId: string; userId?: string } | null;
  tips: Record<string, unknown>;
  usageMetadata: UsageMetadata;
  version: string | null;
  /** An acceptance of the business line's terms, kept until the number is provisioned. */
  stash?: TermsInfo;
  /**
   * Absent until SET_INITIAL_PROVISION; its clear action and a change to a new account set it back
   * to undefined.
   */
  hasProvisioned?: boolean;
  /** From a change of account until the device is registered again. A sign-out may fail to stop an account's pushes. */
  mayGetFormerPushes?: boolean;
  /** From a sign-out that the service did not confirm until the device's removal is made up for. */
  formerPushToken?: string;
}

/**
 * All counters start as this same object, so a counter must be replaced and not changed in place,
 * or the others would change with it.
 */
const notCounted = { count: 0 };

/**
 * Also the source of the values to which USER_SET resets the learning progress.
 */
export const initialAppState: AppSliceState = {
  badgeCount: 0,
  currentCommsTab: 'messages',
  deepLinkUrl: '',
  deepLinkPayload: null,
  errors: null,
  hasFTUEnabledContactsDirectory: false,
  hasFTUMadeCall: false,
  hasSyncedContactsDirectory: false,
  isAppointmentsUsed: false,
  isImportContactsUsed: false,
  isIncomingCallRoutingUsed: false,
  isLaunched: false,
  isLoaded: false,
  isManualAddContactUsed: false,
  isOnboarded: false,
  isOnboarding: false,
  isOnboardingVideosViewed: false,
  isPaymentsUsed: false,
  isProvisioned: false,
  isProvisioning: false,
  sendYourselfAMessageStep: 'none',
  isSiriFtuUsed: false,
  isSnapUsed: false,
  isTagsUsed: false,
  learnBasics: {
    call: false,
    scanCard: false,
    shareNumber: false,
    newTask: false,
    text: false,
    voicemail: false,
  },
  onboardingMilestone: 'none',
  profileSegments: [],
  profileType: '',
  progressBarPercentage: 0,
  provisioning: {},
  quickAction: null,
  remoteConfig: null,
  settings: { contactListSortBy: 'NAME_A_TO_Z', contactFilters: null },
  storedSessionInfo: null,
  tips: {},
  usageMetadata: {
    appointment: notCounted,
    call: notCounted,
    contact: notCounted,
    conversation: notCounted,
    messages: notCounted,
    note: notCounted,
    task: notCounted,
  },
  version: null,
};

/** What the user has seen of the tips, lessons and first-use explainers. */
export const LEARNING_PROGRESS = [
  'hasFTUEnabledContactsDirectory',
  'hasFTUMadeCall',
  'isAppointmentsUsed',
  'isImportContactsUsed',
  'isIncomingCallRoutingUsed',
  'isManualAddContactUsed',
  'isPaymentsUsed',
  'isSiriFtuUsed',
  'isSnapUsed',
  'isTagsUsed',
  'learnBasics',
  'sendYourselfAMessageStep',
  'tips',
] as const;

type Filters = { contactFilters?: string[] };

/**
 * Ends a stage of provisioning: the gathered event and the errors are dropped and both flags are
 * set at once. A case that needs its own errors or event must put them after this spread.
 */
const provisioned = (isProvisioned: boolean, isProvisioning = false): Partial<AppSliceState> => ({
  isProvisioning,
  isProvisioned,
  provisioning: {},
  errors: null,
});

/** A waiting link may name a customer of the former account, and its payload would be stored in the next one. */
const FORMER_ACCOUNT_LEFT = { deepLinkUrl: '', deepLinkPayload: null, mayGetFormerPushes: true };

/** An event carries only what changed: fields that it lacks keep their value, at any depth. */
function mergeEvent<T extends object>(stored: T, event: T): T {
  // `stored` belongs to the current state, so the changes go into a copy.
  const merged = { ...stored } as Record<string, unknown>;
  for (const [name, value] of Object.entries(event)) {
    const known = merged[name];
    // Undefined counts as not told and is skipped, while null is a value and overwrites. Two
    // records are merged by a further call: { error: { a: 1 } } with { error: { b: 2 } } gives {
    // error: { a: 1, b: 2 } }.
    if (value !== undefined)
      merged[name] = isRecord(known) && isRecord(value) ? mergeEvent(known, value) : value;
  }
  return merged as T;
}

/**
 * The slice's own patches are spread first, so a case below with the same type would win over
 * them.
 */
const reduce = patchReducer<AppSliceState>(initialAppState, {
  ...appPatches,
  LIST_CONTACTS_REMOTE_UPDATE: () => ({ isLaunched: true }),
  IMPORT_CONTACTS_FIRST_TIME_USE: () => ({ isImportContactsUsed: true }),
  // The Set keeps the first place of a name, so stored filters hold their order and new ones go to
  // the end: ['B', 'C'] with ['A', 'B'] gives ['B', 'C', 'A']. A missing contactFilters empties
  // the list, whereas an empty array leaves it as it was.
  UPDATE_FILTER_BY_TYPE: ({ contactFilters }: Filters, { settings }) => ({
    settings: {
      ...settings,
      contactFilters: contactFilters
        ? [...new Set([...(settings.contactFilters ?? []), ...contactFilters])]
        : [],
    },
  }),
  // A missing contactFilters removes nothing here, though a stored null still becomes an empty
  // list.
  REMOVE_FILTERS: ({ contactFilters = [] }: Filters, { settings }) => ({
    settings: {
      ...settings,
      contactFilters: (settings.contactFilters ?? []).filter((name) => !contactFilters.includes(name)),
    },
  }),
  UPDATE_CONTACT_LIST_SORT_BY: ({ contactListSortBy }: { contactListSortBy: string }, { settings }) => ({
    settings: { ...settings, contactListSortBy },
  }),
  // Spreading false or null adds nothing, so a waiting link is dropped only when a new account
  // follows a stored one. On a first sign-in storedSessionInfo is null and the link survives. The
  // former userId stays until USER_SET replaces it. A new account isn't launched until
  // LIST_CONTACTS_REMOTE_UPDATE.
  [SessionActions.ACCOUNT_SET_SUCCESS]: (
    { account, isNewAccount }: { account: { legacyId: string }; isNewAccount: boolean },
    { storedSessionInfo },
  ) => ({
    ...(isNewAccount && storedSessionInfo && FORMER_ACCOUNT_LEFT),
    isLaunched: !isNewAccount,
    storedSessionInfo: { ...storedSessionInfo, appId: account.legacyId },
    ...(isNewAccount && { badgeCount: 0, hasProvisioned: undefined }),
  }),
  // Without a stored account there is nothing to attach the user to, and null stays. If belongings
  // come along, the learning fields first return to their initial values, so that the former
  // user's progress doesn't show through where the new one has none. Without belongings the
  // progress is kept.
  [SessionActions.USER_SET]: (
    { userId, belongings }: { userId: string; belongings?: { learning?: Partial<AppSliceState> } },
    { storedSessionInfo },
  ) => ({
    storedSessionInfo: storedSessionInfo && { ...storedSessionInfo, userId },
    ...(belongings && { ...pick(initialAppState, LEARNING_PROGRESS), ...belongings.learning }),
  }),
  // The milestone is derived anew from the account that this sign-in opens.
  [SessionActions.LOGIN_SUCCESS]: () => ({ isProvisioned: false, onboardingMilestone: 'none' }),
  // With no account stored, the next one counts as a first, so a link that arrives in between
  // isn't dropped by ACCOUNT_SET_SUCCESS.
  [SessionActions.FLIP_RECORDS]: () => ({ ...FORMER_ACCOUNT_LEFT, storedSessionInfo: null }),
  [SessionActions.ACCOUNT_DELETED]: () => ({ ...FORMER_ACCOUNT_LEFT, storedSessionInfo: null }),
  DEVICE_REGISTER_SUCCESS: () => ({ mayGetFormerPushes: false }),
  DEVICE_REMOVAL_DUE: ({ fcmToken }: { fcmToken: string }) => ({ formerPushToken: fcmToken }),
  DEVICE_REMOVED: () => ({ formerPushToken: undefined }),
  APP_PROVISIONING_PENDING: () => provisioned(false, true),
  APP_PROVISIONING_SUCCESS: () => provisioned(true),
  // The errors follow the spread, which would otherwise set them to null.
  APP_PROVISIONING_FAIL: ({ errors }: { errors: string[] }) => ({ ...provisioned(false), errors }),
  APP_PROVISIONING_CLEAR: () => provisioned(false),
  // The spread empties `provisioning`, so the merged event has to come after it. The merge reads
  // the old state, where the fields of earlier events still are.
  APP_PROVISIONING_EVENT: ({ provisioning }: { provisioning: ProvisioningEvent }, state) => ({
    ...provisioned(false, true),
    provisioning: mergeEvent(state.provisioning, provisioning),
  }),
  [VersionActions.STORE]: ({ version }: { version: string }) => ({ version }),
  [VersionActions.CHANGE]: ({ version }: { version: string }) => ({ version }),
  UPDATE_BADGE_COUNT: ({ badgeCount }: { badgeCount: number }) => ({ badgeCount }),
});

/**
 * An undefined state, as in Redux's first call, becomes initialAppState through the default in
 * patchReducer.
 */
export const appReducer = (state: AppSliceState | undefined, action: UnknownAction): AppSliceState =>
  reduce(state, action);
