/*
 * Keeps the state of conversation fetching: what is loading, what failed, which screen is open and
 * how far each sync has come. Handlers return only the fields that change. The sagas read this
 * state to decide whether to start a fetch and from which cursor. The list has one cursor, and
 * each conversation has its own beside it. Signing in again clears everything except those
 * cursors, and a new account clears them too.
 */
import { patchReducer } from '../state/patchReducer';
import { SessionActions } from '../state/SessionActions';
import { TimelineActions } from './TimelineActions';
import type { TimelineId } from './timelineTypes';

export interface ElementsState {
  elementsError: unknown;
  elementsLoaded: boolean;
  elementsLoading: boolean;
  /**
   * Stays true through later fetches and failures, unlike elementsLoaded, which drops to false
   * whenever a new fetch begins.
   */
  initialLoadOccured: boolean;
}

export interface TimelinesState {
  activeTimeline: TimelineId | null;
  activeCallListTimeline: TimelineId | null;
  /** The conversations whose deletion is pending. */
  deleting: TimelineId[];
  /**
   * A conversation has no entry until its first fetch starts; NOT_LOADED stands in for it.
   */
  elementsStates: Record<TimelineId, ElementsState | undefined>;
  mostRecentErrorCode: number | null;
  starredStatus: 'idle' | 'loading' | 'failed';
  /** Survives a restart. */
  sync: {
    /**
     * The device's time when the last list fetch succeeded, as an ISO string. Null makes the next
     * fetch ask for the whole list.
     */
    lastUpdated: string | null;
    /** The last update before a reset. The whole list, which is due since, lacks what was deleted after it. */
    formerUpdate?: string | null;
    elements: Record<TimelineId, { lastUpdated?: string } | undefined>;
  };
  timelinesError: unknown;
  timelinesLoaded: boolean;
  /**
   * Both the fetch and the refresh saga do nothing while this is true, so each fetch has to end in
   * success or failure.
   */
  timelinesLoading: boolean;
  timelinesRefreshing: boolean;
}

const initialTimelines: TimelinesState = {
  activeTimeline: null,
  activeCallListTimeline: null,
  deleting: [],
  elementsStates: {},
  mostRecentErrorCode: null,
  starredStatus: 'idle',
  sync: { lastUpdated: null, elements: {} },
  timelinesError: null,
  timelinesLoaded: false,
  timelinesLoading: false,
  timelinesRefreshing: false,
};

export const NOT_LOADED: ElementsState = {
  elementsError: null,
  elementsLoaded: false,
  elementsLoading: false,
  initialLoadOccured: false,
};

type About = { timelineId: TimelineId; error?: unknown };

/**
 * Builds a handler that rewrites one conversation's entry from NOT_LOADED, keeping only
 * initialLoadOccured from the old one. The change is spread last, so it wins. For a conversation
 * loaded before, a pending fetch gives elementsLoading true, elementsLoaded false and
 * initialLoadOccured true.
 */
const elementsBecome =
  (change: Partial<ElementsState>) =>
  ({ timelineId, error = null }: About, { elementsStates }: TimelinesState) => {
    const { initialLoadOccured } = elementsStates[timelineId] ?? NOT_LOADED;
    const entry = { ...NOT_LOADED, elementsError: error, initialLoadOccured, ...change };
    return { elementsStates: { ...elementsStates, [timelineId]: entry } };
  };

const elementsPending = elementsBecome({ elementsLoading: true });
/**
 * An empty change is enough: both flags fall back to false, and the error comes from the action.
 */
const elementsFailed = elementsBecome({});
const elementsLoaded = elementsBecome({ elementsLoaded: true, initialLoadOccured: true });
const ended = { timelinesLoading: false, timelinesRefreshing: false };

export const timelinesReducer = patchReducer<TimelinesState>(initialTimelines, {
  [TimelineActions.FETCH_PENDING]: () => ({
    timelinesError: null,
    timelinesLoaded: false,
    timelinesLoading: true,
  }),
  // The new sync object leaves out formerUpdate on purpose, as the fetch that just ended has also
  // covered the deletions since then.
  [TimelineActions.FETCH_SUCCESS]: (_, { sync }) => ({
    ...ended,
    sync: { elements: sync.elements, lastUpdated: new Date().toISOString() },
    timelinesError: null,
    timelinesLoaded: true,
  }),
  [TimelineActions.FETCH_FAILURE]: ({ error }: About) => ({
    ...ended,
    timelinesError: error,
    timelinesLoaded: false,
  }),
  [TimelineActions.REFRESHING]: () => ({ timelinesRefreshing: true }),
  // Also drops the cursors of all conversations. With lastUpdated at T1, a reset gives null and
  // formerUpdate T1. A second reset before any successful fetch finds lastUpdated null and keeps
  // T1.
  [TimelineActions.RESET_SYNC]: (_, { sync }) => ({
    sync: { ...initialTimelines.sync, formerUpdate: sync.lastUpdated ?? sync.formerUpdate },
  }),
  [TimelineActions.ENTER_TIMELINE]: ({ timelineId }: About) => ({ activeTimeline: timelineId }),
  [TimelineActions.EXIT_TIMELINE]: () => ({ activeTimeline: null }),
  [TimelineActions.ENTER_TIMELINE_CALL_LIST]: ({ timelineId }: About) => ({
    activeCallListTimeline: timelineId,
  }),
  [TimelineActions.EXIT_TIMELINE_CALL_LIST]: () => ({ activeCallListTimeline: null }),
  [TimelineActions.FETCH_ELEMENTS_PENDING]: elementsPending,
  [TimelineActions.FETCH_ELEMENTS_FAILURE]: elementsFailed,
  // Only this fetch moves the cursor. Page fetches bring older elements and use the plain
  // elementsLoaded handler, so they leave it alone.
  [TimelineActions.FETCH_ELEMENTS_SUCCESS]: (action: About & { lastUpdated?: string }, state) => ({
    ...elementsLoaded(action, state),
    sync: {
      ...state.sync,
      elements: { ...state.sync.elements, [action.timelineId]: { lastUpdated: action.lastUpdated } },
    },
  }),
  [TimelineActions.FETCH_ELEMENT_PAGE_PENDING]: elementsPending,
  [TimelineActions.FETCH_ELEMENT_PAGE_FAILURE]: elementsFailed,
  [TimelineActions.FETCH_ELEMENT_PAGE_SUCCESS]: elementsLoaded,
  [TimelineActions.FETCH_STARRED_ELEMENTS_PENDING]: () => ({ starredStatus: 'loading' }),
  [TimelineActions.FETCH_STARRED_ELEMENTS_FAILURE]: () => ({ starredStatus: 'failed' }),
  [TimelineActions.FETCH_STARRED_ELEMENTS_SUCCESS]: () => ({ starredStatus: 'idle' }),
  [TimelineActions.DELETE]: ({ timelineId }: About, { deleting }) => ({
    deleting: [...deleting, timelineId],
  }),
  // Removes every occurrence of the id, so a conversation deleted twice in quick succession leaves
  // the list when the first attempt ends.
  [TimelineActions.DELETE_ENDED]: ({ timelineId }: About, { deleting }) => ({
    deleting: deleting.filter((id) => id !== timelineId),
  }),
  [TimelineActions.SEND_MESSAGE_FAILURE]: ({ statusCode }: { statusCode: number }) => ({
    mostRecentErrorCode: statusCode,
  }),
  // A fetch that the sign-out cut short has no outcome; its loading flag would block the next session's first fetch.
  [SessionActions.ACCOUNT_SET_SUCCESS]: ({ isNewAccount }: { isNewAccount?: boolean }, { sync }) =>
    isNewAccount ? initialTimelines : { ...initialTimelines, sync },
});
