/*
 * Keeps the load status of the activity feed and a map from contact id to activity entries. Each
 * handler returns just the fields it changes: pending clears the errors, then success or failure
 * ends the loading. The entries travel by two actions of their own, so a successful fetch sets
 * flags and leaves the map as it was.
 */
import { patchReducer } from '../../state/patchReducer';
import type { ActivityEntry } from '../contactEntries';
import { ActivitySummaryActions } from './ActivitySummaryActions';

type Summaries = Record<string, ActivityEntry[]>;

export interface ActivityFeedState {
  activityFeedLoading: boolean;
  activityFeedLoaded: boolean;
  activityFeedErrors: string[] | null;
  /** By contact. Screens observe the database instead. */
  activitySummary: Summaries;
}

const initialActivityFeed: ActivityFeedState = {
  activityFeedLoading: false,
  activityFeedLoaded: false,
  activityFeedErrors: null,
  activitySummary: {},
};

type Update = { activityFeed?: { id?: string | number | null; activitySummary: ActivityEntry[] } };

export const activityFeedReducer = patchReducer<ActivityFeedState>(initialActivityFeed, {
  [ActivitySummaryActions.FETCH_ACTIVITY_SUMMARY_PENDING]: () => ({
    activityFeedErrors: null,
    activityFeedLoaded: false,
    activityFeedLoading: true,
  }),
  [ActivitySummaryActions.FETCH_ACTIVITY_SUMMARY_FAILURE]: ({ errors }: { errors: string[] }) => ({
    activityFeedErrors: errors,
    activityFeedLoaded: false,
    activityFeedLoading: false,
  }),
  [ActivitySummaryActions.FETCH_ACTIVITY_SUMMARY_SUCCESS]: () => ({
    activityFeedErrors: null,
    activityFeedLoaded: true,
    activityFeedLoading: false,
  }),
  [ActivitySummaryActions.LIST_ACTIVITY_SUMMARIES_SUCCESS]: ({
    activitySummary,
  }: Pick<ActivityFeedState, 'activitySummary'>) => ({ activitySummary }),
  // An update without a usable id adds nothing, because spreading a falsy value yields no keys.
  // With id 7 the entries under '7' are replaced as a whole and the other contacts keep theirs.
  [ActivitySummaryActions.UPDATE_ACTIVITY_SUMMARY]: ({ activityFeed }: Update, { activitySummary }) => ({
    activitySummary: {
      ...activitySummary,
      ...(activityFeed?.id && { [activityFeed.id]: activityFeed.activitySummary }),
    },
  }),
});
