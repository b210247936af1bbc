/*
 * Supplies the conversation list from two live sources: the stored conversations that match the
 * search, and the messages that the service has not returned yet. orderRows merges them, and the
 * store adds whether a fetch has ended, failed or is running. The screen gets finished values and
 * the refresh handler, so it needs no queries of its own.
 */
import { useMemo } from 'react';
import { combineLatest, map } from 'rxjs';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import { ContactActions } from '../../contacts/ContactActions';
import type { Timeline } from '../../database/models/Timeline';
import { getRecordCount } from '../../database/recordHelpers';
import { CONTACT_TABLE_NAME } from '../../database/tables/Contact';
import { useSteadyObservable } from '../../database/useObservable';
import { useIsMobileEdition } from '../../flags/useIsMobileEdition';
import { LEARN_CARD_TIMELINE_COUNT } from '../../learning/cards/learnCards';
import { RouteNames } from '../../navigation/routes';
import { useReadiness } from '../../navigation/tracking/usePerformance';
import { dispatch, type RootState } from '../../state/access';
import { useAppSelector } from '../../state/hooks';
import { logError } from '../../utils/logError';
import { CommunicationsBanner, type BannerType } from '../CommunicationsBanner.component';
import { invitesToPractice } from '../invitesToPractice';
import { observeOptimistic } from '../observeTimelines';
import { TimelineActions } from '../TimelineActions';
import { queryTimelines } from '../timelineLookups';
import type { ElementRow, LocalTimelineId } from '../timelineTypes';
import { buildSearchQuery } from './buildSearchQuery';
import { CommunicationListScreen } from './CommunicationList.screen';

const BANNERS: BannerType[] = ['suspended', 'offline', 'mostRecentError', 'unverified'];
const FEW_CONTACTS = 5;

/** With very few contacts stored, refresh those instead: conversations take their names from them. */
function refresh(): void {
  // Up to 4 stored contacts refresh the contacts, 5 or more the conversations; the count is read
  // anew each time.
  getRecordCount({ tableName: CONTACT_TABLE_NAME })
    .then((count) => dispatch(count < FEW_CONTACTS ? ContactActions.refresh() : TimelineActions.refresh()))
    .catch((error) => logError('Unable to refresh the conversations', error));
}

/** Once a fetch has ended, later ones don't bring the placeholder back over an empty list. */
const selectHasFetched = ({ session, timelines }: RootState) =>
  Boolean(timelines.sync.lastUpdated || timelines.timelinesError) &&
  (session.phoneAccountLoaded || !session.isNetworkConnected);

/** The conversations that have an element to show, the latest first. */
function orderRows(rows: Timeline[], optimistic: Map<LocalTimelineId, ElementRow>): Timeline[] {
  // An optimistic message counts like a stored one: with 1000 stored and 5000 optimistic, the row
  // sorts at 5000. A missing time counts as 0.
  const timeOf = ({ _raw }: Timeline) =>
    Math.max(_raw.lastElementCreateTime ?? 0, optimistic.get(_raw.id)?.createTime ?? 0);
  // filter makes a new array, so sort does not reorder the one that the query emitted. A
  // conversation whose only message is still optimistic passes too.
  return rows
    .filter(({ id, lastElement }) => lastElement || optimistic.has(id))
    .sort((one, other) => timeOf(other) - timeOf(one));
}

interface Props {
  query: string;
  /** Limits the list to one contact's conversations. */
  phoneNumbers?: (string | null)[];
}

/**
 * phoneNumbers is a dependency of the source, so the caller should pass the same array from render
 * to render; a new one builds a new query. Of the columns only lastElementCreateTime is watched,
 * which is enough to reorder the list, as each row observes its own record.
 */
export function CommunicationListContainer({ query, phoneNumbers }: Props) {
  const isTab = !phoneNumbers;
  // The rows come with the query that found them: a search without results is not an empty account.
  const source = useMemo(
    () =>
      combineLatest([
        queryTimelines(...buildSearchQuery(query, phoneNumbers)).observeWithColumns([
          'lastElementCreateTime',
        ]),
        observeOptimistic(),
      ]).pipe(map(([rows, optimistic]) => ({ timelines: orderRows(rows, optimistic), optimistic, query }))),
    [query, phoneNumbers],
  );
  const found = useSteadyObservable(source);
  const hasFetched = useAppSelector(selectHasFetched);
  // An error after an earlier success does not count, as lastUpdated is then set.
  const hasFailed = useAppSelector(
    ({ timelines }) => Boolean(timelines.timelinesError) && !timelines.sync.lastUpdated,
  );
  const isRefreshing = useAppSelector((state) => isTab && state.timelines.timelinesRefreshing);
  // The hook stands before isTab, because && would otherwise skip it in a contact's list.
  const isGuided = useIsMobileEdition() && isTab;
  // Also empty before the first result; isLoaded tells the two cases apart.
  const timelines = found?.timelines ?? [];
  const isInvited = useAppSelector((state) => isTab && !found?.query && invitesToPractice(state, timelines));
  const isLoaded = found !== undefined && hasFetched;
  useReadiness(RouteNames.COMMUNICATION, isLoaded);
  return (
    <>
      <CommunicationsBanner trackSource={AnalyticsEvents.COMMS} types={BANNERS} />
      <CommunicationListScreen
        hasEditMode={isTab}
        hasFailed={hasFailed}
        hasLearnCards={
          isGuided && timelines.filter(({ channel }) => channel).length <= LEARN_CARD_TIMELINE_COUNT
        }
        isInvited={isInvited}
        isLoaded={isLoaded}
        isRefreshing={isRefreshing}
        optimistic={found?.optimistic}
        onRefresh={refresh}
        query={found?.query ?? ''}
        timelines={timelines}
      />
    </>
  );
}
