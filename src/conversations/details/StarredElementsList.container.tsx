/*
 * Feeds the list of starred messages from the local database while asking the store to fetch them.
 * The observed query supplies the rows, the timeline's starredCount tells whether there should be
 * some, and the fetch status decides between a spinner and an error when the two disagree.
 * Unstarring goes out as an action, and the screen closes once the count drops to zero.
 */
import { Q } from '@nozbe/watermelondb';
import { useEffect, useMemo, useRef } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';
import { map } from 'rxjs';
import ErrorPage from '../../components/ErrorPage.component';
import Page from '../../components/Page.component';
import { useObservable } from '../../database/useObservable';
import { asTransactionalNumber } from '../../formatting/transactionalNumber';
import { translate } from '../../i18n/translate';
import { routeParams } from '../../navigation/NavigationParameters.component';
import { NavigationService } from '../../navigation/NavigationService';
import { dispatch } from '../../state/access';
import { useAppSelector } from '../../state/hooks';
import { observeElements, withoutDuplicates } from '../history/useTimelineElements';
import { useRecordTimeline } from '../observeTimelines';
import { getParsedParticipants } from '../participants';
import { TimelineActions } from '../TimelineActions';
import type { TimelineRef } from '../timelineTypes';
import { StarredElementsListScreen } from './StarredElementsList.screen';

/**
 * The two ids are not interchangeable: timeline_id selects records in the local database, while
 * timelineId goes into the dispatched actions.
 */
function StarredElementsList({ timeline_id = '', timelineId = asTransactionalNumber('') }: TimelineRef) {
  const timeline = useRecordTimeline({ timeline_id });
  // The memo keeps one observable per conversation, so a render alone doesn't hand useObservable a
  // new query.
  const starredElements = useObservable(
    useMemo(
      () => observeElements(timeline_id, Q.where('starred', true)).pipe(map(withoutDuplicates)),
      [timeline_id],
    ),
  ).value;
  const status = useAppSelector(({ timelines }) => timelines.starredStatus);
  // The void drops what dispatch returns, because an effect may return nothing but a clean-up
  // function.
  useEffect(() => void dispatch(TimelineActions.fetchStarredElements(timelineId)), [timelineId]);

  // The list closes with its last star, but one that opens empty stays.
  const hasStars = Boolean(timeline?.starredCount);
  // Remembers the previous value across renders. A ref suits this because changing it causes no
  // render.
  const hadStars = useRef(false);
  useEffect(() => {
    // A count going from 1 to 0 finds true here and goes back. Opening with 0 finds the initial
    // false and stays.
    if (hadStars.current && !hasStars) NavigationService.back();
    // Must follow the comparison: written first, it would equal hasStars and the screen would
    // never close.
    hadStars.current = hasStars;
  }, [hasStars]);

  // Nothing is removed from the list here. The row goes when the observed query stops returning
  // it.
  const unstar = (timelineElementId: string) =>
    dispatch(TimelineActions.starTimelineElement(timelineId, timelineElementId, false));
  // Nothing has been emitted yet. A blank page avoids a flash of the empty state before the rows
  // arrive.
  if (!starredElements) return <Page />;
  // The conversation has stars, but their messages are not on the phone yet.
  if (hasStars && starredElements.length === 0 && status !== 'idle')
    return (
      <Page>
        {status === 'failed' ? (
          <ErrorPage text={translate('errors.generic')} />
        ) : (
          <ActivityIndicator style={styles.fill} />
        )}
      </Page>
    );
  // An empty list can still get here, when the count is zero or the status is idle, and the screen
  // then shows its empty state.
  return (
    <StarredElementsListScreen
      participants={getParsedParticipants(timeline)}
      starredElements={starredElements}
      unstarTimelineElement={unstar}
    />
  );
}

export const StarredElementsListContainer = routeParams(StarredElementsList);

const styles = StyleSheet.create({ fill: { flex: 1 } });
