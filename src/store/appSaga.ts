/*
 * Reacts to app-level actions: it opens pending links and quick actions, cleans up stale
 * timelines, counts sent messages and hands milestones and accepted terms to their API functions.
 * A table pairs action types with handlers, and the default export starts one watcher for each
 * row. The watchers run their handlers through a wrapper that logs errors, so a failing handler
 * ends alone. Handlers that need state select it after the reducers have applied the action, and
 * they report back by dispatching further actions.
 */
import { all, call, put, select, spawn, takeEvery } from 'redux-saga/effects';
import { SmsActions } from '../conversations/SmsActions';
import { cleanupStaleTimelineElements } from '../conversations/TimelineElementsTable';
import { cleanupStaleTimelines } from '../conversations/TimelinesTable';
import { FeatureFlags, isFeatureFlagEnabled } from '../flags/featureFlags';
import { deepLink } from '../notifications/deepLink';
import { IntentService } from '../notifications/IntentService';
import { QuickActions } from '../notifications/QuickActions';
import { handleSiriTracking } from '../notifications/siri/SiriFTU.component';
import { AccountListActions } from '../session/AccountListActions';
import { ACCEPTED_TERMS_VERSION_WITH_ORVA } from '../session/legalTerms';
import { acceptTermsAndConditions } from '../session/sessionApi';
import { setMilestone } from '../signUp/provisioningApi';
import type { RootState } from '../state/access';
import { AppActions } from '../state/AppActions';
import type { AppSliceState, OnboardingMilestone } from '../state/appReducer';
import { logError } from '../utils/logError';

const SIRI_MESSAGE_COUNT = 3;

const selectApp = ({ app }: RootState): AppSliceState => app;

/** Links and quick actions wait in the slice until the tabs exist. */
export function* deepLinkSaga() {
  const { isLoaded, deepLinkUrl, deepLinkPayload }: AppSliceState = yield select(selectApp);
  if (!isLoaded || !deepLinkUrl) return;
  // Spawned, so that the slice is cleared without waiting for the link to finish opening. The url
  // and payload have already been read.
  yield spawn(caught, deepLink, deepLinkUrl, deepLinkPayload);
  yield put(AppActions.setDeepLinkUrl(''));
}

export function* cleanupSaga() {
  const state: RootState = yield select();
  if (!state.app.isLoaded || !isFeatureFlagEnabled(state, FeatureFlags.CONVERSATION_CLEANUP)) return;
  // The second cleanup starts once the first has finished. If the first throws, the second waits
  // for the next LOADED.
  yield call(cleanupStaleTimelines);
  yield call(cleanupStaleTimelineElements);
}

export function* quickActionSaga() {
  const { isLoaded, quickAction }: AppSliceState = yield select(selectApp);
  if (!isLoaded || !quickAction) return;
  yield call(QuickActions.handleQuickAction, quickAction);
  // With null in the slice, a repeated LOADED stops at the guard instead of running the same
  // action again.
  yield put(AppActions.setQuickAction(null));
}

function* sharedTextSaga() {
  yield call(IntentService.handleIntent);
}

export function* setOnboardingSaga() {
  yield put({ type: AppActions.ONBOARDING_VIEWED });
}

export function* setOnboardingMilestone({
  onboardingMilestone,
}: {
  onboardingMilestone: OnboardingMilestone;
}) {
  yield call(setMilestone, onboardingMilestone);
}

export function* trackMessageCountSaga() {
  const { usageMetadata }: AppSliceState = yield select(selectApp);
  // Without earlier messages the count becomes 1. A stored 2 becomes 3 and starts the Siri
  // tracking; 4 doesn't start it again, because the comparison is exact.
  const count = (usageMetadata.messages?.count ?? 0) + 1;
  yield put({ type: AppActions.UPDATE_USAGE_METADATA, messages: { count } });
  if (count === SIRI_MESSAGE_COUNT) yield spawn(caught, handleSiriTracking);
}

/** The acceptance had to wait for the number. The stash is cleared whether or not the request succeeds. */
export function* updateAndClearStashedTermsInfoSaga() {
  const { stash }: AppSliceState = yield select(selectApp);
  if (stash?.hasAcceptedTOS) {
    const version = stash.acceptedVersion || ACCEPTED_TERMS_VERSION_WITH_ORVA;
    // A rejected request is logged inside the wrapper, which then returns normally, so control
    // still reaches the clearing below.
    yield call(caught, acceptTermsAndConditions, true, version);
  }
  yield put(AppActions.clearStash());
}

/** An uncaught error would end the watcher, and all later actions would be ignored. */
function* caught(work: (...args: never[]) => unknown, ...args: unknown[]) {
  try {
    yield call(work as (...args: unknown[]) => unknown, ...args);
  } catch (error) {
    yield call(logError, `appSaga, ${work.name}`, error);
  }
}

/**
 * Links and quick actions have two rows each, since either the value or the loading can come last;
 * the handler's guard lets only the complete combination through.
 */
const handlers: [type: string, handler: (action: never) => Generator][] = [
  [AppActions.LOADED, deepLinkSaga],
  [AppActions.LOADED, cleanupSaga],
  [AppActions.LOADED, quickActionSaga],
  [AppActions.LOADED, sharedTextSaga],
  [AppActions.SET_DEEP_LINK_URL, deepLinkSaga],
  [AppActions.SET_QUICK_ACTION, quickActionSaga],
  [AccountListActions.SUCCESS, setOnboardingSaga],
  [AppActions.UPDATE_ONBOARDING_MILESTONE, setOnboardingMilestone],
  [SmsActions.SEND_MESSAGE, trackMessageCountSaga],
  [AppActions.UPDATE_CLEAR_STASHED_TERMS, updateAndClearStashedTermsInfoSaga],
];

export default function* appSaga() {
  // On a match, takeEvery calls caught(handler, action), which is how setOnboardingMilestone
  // receives the action it destructures.
  yield all(handlers.map(([type, handler]) => takeEvery(type, caught, handler)));
}
