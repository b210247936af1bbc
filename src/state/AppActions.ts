/*
 * Builds the action side and the reducer side of the application slice from one table. Each row
 * ties an action type to a patch and, unless the row is plain, to a creator and its payload.
 * AppActions is made from the types and creators for code that dispatches; appPatches is made from
 * the patches, keyed by type, for the reducer to look up. Both are computed once when the module
 * loads, so a row is the one place to change an action.
 */
import type { AppSliceState, TermsInfo, UsageMetadata } from './appReducer';

/**
 * The patch gets the whole action, type included, although P names just the payload. It returns
 * only the fields to change, which replace the old ones at the top level. A nested object must
 * therefore be copied with its other entries, as SET_TIPS does with { ...state.tips, ...tips }.
 */
type Patch<P> = (action: P, state: AppSliceState) => Partial<AppSliceState>;

/**
 * T and N stay literal types so that Creators can derive a named, typed function from each row. A
 * hands the argument list of payload on to the creator, and P makes the patch read the same fields
 * that the payload writes.
 */
interface Row<T extends string, N extends string, A extends unknown[], P extends object> {
  /**
   * Both the type in the dispatched action and the key in appPatches. It may differ from the row's
   * key: INCOMING_CALL_ROUTING_FTU has 'INCOMING_CALL_ROUTING_FIRST_TIME_USE'.
   */
  type: T;
  /**
   * Becomes a property of AppActions beside the row keys, so it must be unique among both; a later
   * entry would replace an earlier one.
   */
  creator: N;
  /**
   * Its result is spread after the type, so a payload field named `type` would replace the
   * action's type.
   */
  payload: (...args: A) => P;
  patch: Patch<P>;
}

/**
 * The const type parameters keep literals such as 'APP_SET_TIPS' from widening to string, without
 * `as const` at each call.
 */
const row = <const T extends string, const N extends string, A extends unknown[], P extends object>(
  type: T,
  creator: N,
  payload: (...args: A) => P,
  patch: Patch<P>,
): Row<T, N, A, P> => ({ type, creator, payload, patch });

/** The action carries one field, which is copied into the slice. */
const field = <const T extends string, const N extends string, const F extends keyof AppSliceState>(
  type: T,
  creator: N,
  name: F,
): Row<T, N, [value: AppSliceState[F]], { [K in F]: AppSliceState[F] }> => ({
  type,
  creator,
  // A computed key makes TypeScript lose the link to F, hence the cast. setLoaded(true) adds {
  // isLoaded: true } to the action.
  payload: (value) => ({ [name]: value }) as { [K in F]: AppSliceState[F] },
  // Picks the one field by name, so that the action's type doesn't end up in the slice.
  patch: (action) => ({ [name]: action[name] }) as Partial<AppSliceState>,
});

/** The action has no payload; the slice gets fixed values. */
const mark = <const T extends string, const N extends string>(
  type: T,
  creator: N,
  values: Partial<AppSliceState>,
) =>
  row(
    type,
    creator,
    () => ({}),
    () => values,
  );

/** Actions that are dispatched as plain objects. */
const plain = <const T extends string, P extends object>(type: T, patch: Patch<P>) => ({ type, patch });

/** One row per action: its type, its creator's name and payload, and its effect on the slice. */
const transitions = {
  LOADED: field('APP_LOADED', 'setLoaded', 'isLoaded'),
  ONBOARDING_VIEWED: plain('APP_ONBOARDING_VIEWED', () => ({ isOnboarded: true, errors: null })),
  RESET_ONBOARDING_VIEWED: mark('APP_RESET_ONBOARDING_VIEWED', 'resetOnboarding', {
    isOnboarded: false,
    errors: null,
  }),
  SET_ONBOARDING_VIDEOS_VIEWED: field(
    'APP_SET_ONBOARDING_VIDEOS_VIEWED',
    'setOnboardingVideosViewed',
    'isOnboardingVideosViewed',
  ),
  RESET_FTU: mark('APP_RESET_FTU', 'resetFtu', {
    hasFTUEnabledContactsDirectory: false,
    hasFTUMadeCall: false,
    isImportContactsUsed: false,
    isIncomingCallRoutingUsed: false,
    isManualAddContactUsed: false,
    isPaymentsUsed: false,
    isSiriFtuUsed: false,
    isSnapUsed: false,
    isTagsUsed: false,
    sendYourselfAMessageStep: 'none',
  }),
  FTU_CONTACTS_DIRECTORY_ENABLED: plain('APP_FTU_CONTACTS_DIRECTORY_ENABLED', () => ({
    hasFTUEnabledContactsDirectory: true,
    errors: null,
  })),
  SYNCED_CONTACTS_DIRECTORY: plain('APP_SYNCED_CONTACTS_DIRECTORY', () => ({
    hasSyncedContactsDirectory: true,
    errors: null,
  })),
  FTU_CALL_ENABLED: plain('APP_FTU_CALL_ENABLED', () => ({ hasFTUMadeCall: true, errors: null })),
  INCOMING_CALL_ROUTING_FTU: mark('INCOMING_CALL_ROUTING_FIRST_TIME_USE', 'setIncomingCallRoutingFTU', {
    isIncomingCallRoutingUsed: true,
    errors: null,
  }),
  MANUAL_ADD_CONTACT_FTU: mark('MANUAL_ADD_CONTACT_FIRST_TIME_USE', 'setManualAddContactFTU', {
    isManualAddContactUsed: true,
  }),
  TAGS_FTU: mark('TAGS_FTU', 'setTagsFTU', { isTagsUsed: true }),
  PAYMENTS_FTU: mark('APP_PAYMENTS_FTU', 'setPaymentsFTU', { isPaymentsUsed: true }),
  APPOINTMENTS_FTU: mark('APP_FTU_APPOINTMENTS', 'setAppointmentsFTU', {
    isAppointmentsUsed: true,
    errors: null,
  }),
  SIRI_FTU: mark('SIRI_FTU_USED', 'setSiriFTU', { isSiriFtuUsed: true }),
  SNAP_FIRST_TIME_USE: mark('SNAP_FIRST_TIME_USE', 'setSnapFTU', { isSnapUsed: true }),
  UPDATE_USAGE_METADATA: plain(
    'UPDATE_USAGE_METADATA',
    ({ type: _, ...entries }: { type: string } & Partial<UsageMetadata>, state) => ({
      usageMetadata: { ...state.usageMetadata, ...entries },
    }),
  ),
  STASH_TERMS_INFO: row(
    'STASH_TERMS_INFO',
    'stashTermsInfo',
    (termsInfo: TermsInfo) => ({ termsInfo }),
    ({ termsInfo }) => ({ stash: { ...termsInfo } }),
  ),
  // The account-details slice handles the same type, so that one action clears both stashes.
  CLEAR_STASH: mark('CLEAR_STASH', 'clearStash', { stash: undefined }),
  UPDATE_CLEAR_STASHED_TERMS: mark('UPDATE_CLEAR_STASHED_TERMS', 'updateAndClearStashedTermsInfo', {}),
  SET_DEEP_LINK_URL: row(
    'APP_SET_DEEP_LINK_URL',
    'setDeepLinkUrl',
    (deepLinkUrl: string, payload?: Record<string, unknown> | null) => ({ deepLinkUrl, payload }),
    ({ deepLinkUrl, payload = null }) => ({ deepLinkUrl, deepLinkPayload: payload }),
  ),
  SET_QUICK_ACTION: field('APP_SET_QUICK_ACTION', 'setQuickAction', 'quickAction'),
  UPDATE_ONBOARDING_MILESTONE: field(
    'APP_UPDATE_ONBOARDING_MILESTONE',
    'setOnboardingMilestone',
    'onboardingMilestone',
  ),
  SET_IS_ONBOARDING: row(
    'SET_IS_ONBOARDING',
    'setIsOnboarding',
    (isOnboarding: boolean) => ({ isOnboarding }),
    () => ({ isOnboarding: true }),
  ),
  SET_TIPS: row(
    'APP_SET_TIPS',
    'setTips',
    (tips: Record<string, unknown>) => tips,
    ({ type: _, ...tips }, state) => ({ tips: { ...state.tips, ...tips } }),
  ),
  RESET_VIEWED_TIPS: plain('APP_RESET_VIEWED_TIPS', () => ({ tips: {} })),
  SET_LEARN_BASIC_CARD: row(
    'SET_LEARN_BASIC_CARD',
    'setLearnBasicCard',
    (id: string, isActive: boolean) => ({ id, isActive }),
    ({ id, isActive }, state) => ({ learnBasics: { ...state.learnBasics, [id]: isActive } }),
  ),
  RESET_LEARN_BASIC_CARDS: mark('APP_RESET_LEARN_BASIC_CARDS', 'resetLearnBasicCards', { learnBasics: {} }),
  UPDATE_PROGRESS_BAR: row(
    'UPDATE_PROGRES_BAR',
    'setProgessBar',
    (percentage: number) => ({ percentage }),
    ({ percentage }) => ({ progressBarPercentage: percentage }),
  ),
  UPDATE_CURRENT_COMMS_TAB: field('UPDATE_CURRENT_COMMS_TAB', 'updateCurrentCommsTab', 'currentCommsTab'),
  UPDATE_PROFILE_TYPE: field('UPDATE_PROFILE_TYPE', 'updateProfileType', 'profileType'),
  SET_PROFILE_SEGMENTS: field('SET_PROFILE_SEGMENTS', 'setProfileSegments', 'profileSegments'),
  CLEAR_PROFILE_SEGMENTS: mark('CLEAR_PROFILE_SEGMENTS', 'clearProfileSegments', { profileSegments: [] }),
  SET_REMOTE_CONFIG: field('SET_REMOTE_CONFIG', 'setRemoteConfig', 'remoteConfig'),
  SET_INITIAL_PROVISION: mark('SET_INITIAL_PROVISION', 'setInitialProvision', { hasProvisioned: true }),
  CLEAR_INITIAL_PROVISION: mark('CLEAR_INITIAL_PROVISION', 'clearInitialProvision', {
    hasProvisioned: undefined,
  }),
  UPDATE_SEND_YOURSELF_MESSAGE_STEP: row(
    'UPDATE_SEND_YOURSELF_MESSAGE_STEP',
    'updateSendYourselfAMessageStep',
    (step: AppSliceState['sendYourselfAMessageStep']) => ({ step }),
    ({ step }) => ({ sendYourselfAMessageStep: step }),
  ),
};

type Transitions = typeof transitions;
/**
 * Keeps each literal under its row key: Types['LOADED'] is 'APP_LOADED', not string.
 */
type Types = { readonly [K in keyof Transitions]: Transitions[K]['type'] };
/**
 * The `as` clause renames a row's key to its creator's name; a plain row has none and gets never,
 * which drops it from the type. LOADED thus becomes setLoaded: (value: boolean) => { type:
 * 'APP_LOADED' } & { isLoaded: boolean }. Inferring A keeps optional arguments too, such as the
 * second one of setDeepLinkUrl.
 */
type Creators = {
  [
    K in keyof Transitions as Transitions[K] extends { creator: infer N extends string } ? N : never
  ]: Transitions[K] extends Row<infer T, string, infer A, infer P> ? (...args: A) => { type: T } & P : never;
};

const rows = Object.entries(transitions);

/** The action types of the application slice under their keys, and beside them the creators. */
export const AppActions = Object.fromEntries(
  rows.flatMap(([key, { type, ...rest }]) => {
    // A plain row adds only its type, and whoever dispatches it writes the action object out, as
    // with UPDATE_USAGE_METADATA.
    if (!('creator' in rest)) return [[key, type]];
    // Across the rows the payload functions take different arguments, so a call on their union
    // needs one loose signature. The cast to Types & Creators gives callers the exact ones back.
    const payload = rest.payload as (...args: unknown[]) => object;
    return [
      [key, type],
      [rest.creator, (...args: unknown[]) => ({ type, ...payload(...args) })],
    ];
  }),
) as Types & Creators;

/** The slice's patch for each of its own actions. */
export const appPatches = Object.fromEntries(
  rows.map(([, { type, patch }]) => [type, patch as Patch<never>]),
);
