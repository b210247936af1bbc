/*
 * Feeds the call history of one contact to its list screen. The rows are a live database query
 * over the contact's numbers, while the loading and error flags come from the store and describe
 * the fetch of a single conversation. Opening the screen starts that fetch, and the query then
 * delivers whatever reaches the database.
 */
import { Q } from '@nozbe/watermelondb';
import { useEffect, useMemo } from 'react';
import { map, switchMap } from 'rxjs';
import Page from '../../components/Page.component';
import { TimelineActions } from '../../conversations/TimelineActions';
import { queryElements } from '../../conversations/timelineLookups';
import type { Contact } from '../../database/models/Contact';
import type { PhoneNumber } from '../../database/models/PhoneNumber';
import { CONTACT_TABLE_NAME } from '../../database/tables/Contact';
import { useObservable, useRecord } from '../../database/useObservable';
import { asTransactionalNumber } from '../../formatting/transactionalNumber';
import { routeParams } from '../../navigation/NavigationParameters.component';
import type { RouteParams } from '../../navigation/routeParams';
import type { RouteNames } from '../../navigation/routes';
import { useHeaderActions } from '../../navigation/useHeaderActions';
import { dispatch } from '../../state/access';
import { useAppSelector } from '../../state/hooks';
import { CallListScreen } from './CallList.screen';

/**
 * A number without a transactional format flattens to nothing, so it never enters the filter. The
 * named columns make the query emit again when a listed call changes, for example when its
 * duration is filled in, and not just when calls are added or removed.
 */
const observeCallLogs = (phoneNumbers: PhoneNumber[]) =>
  queryElements(
    Q.where('type', Q.oneOf(['call_log', 'voicemail'])),
    Q.where(
      'phoneNumber',
      Q.oneOf(phoneNumbers.flatMap(({ transactionalFormat }) => transactionalFormat || [])),
    ),
    Q.sortBy('createTime', Q.desc),
  ).observeWithColumns(['callType', 'duration', 'updateTime']);

/** The calls with any of the contact's numbers, whichever conversation they belong to. */
const observeCalls = (contact: Contact) =>
  contact.phoneNumbers
    .observeWithColumns(['transactionalFormat', 'type'])
    .pipe(
      switchMap((phoneNumbers) =>
        observeCallLogs(phoneNumbers).pipe(map((callLogs) => ({ callLogs, phoneNumbers }))),
      ),
    );

/** `kid` is the contact's local id, `phoneNumber` the id of its conversation. */
function CallList({
  kid,
  phoneNumber = asTransactionalNumber(''),
}: RouteParams[typeof RouteNames.CONTACT_CALLS]) {
  const contact = useRecord(CONTACT_TABLE_NAME, kid).value;
  // Memoised per contact, because an observable built inline would be a new one on each render.
  const calls = useObservable(useMemo(() => (contact ? observeCalls(contact) : null), [contact])).value;
  // The store may have no entry for this conversation yet. The flags below then all become false,
  // which the screen treats as still loading if there are no calls.
  const fetching = useAppSelector(({ timelines }) => timelines.elementsStates[phoneNumber]);
  useHeaderActions({ contact });

  // When the number changes, React runs the cleanup for the old one first, so the exit is
  // dispatched before the next fetch and enter.
  useEffect(() => {
    dispatch(TimelineActions.fetchElements(phoneNumber));
    dispatch(TimelineActions.enterTimelineCallList(phoneNumber));
    return () => void dispatch(TimelineActions.exitTimelineCallList());
  }, [phoneNumber]);

  // Waiting for the first query result lets the screen take an empty list as a real answer from
  // the database.
  if (!contact || !calls) return <Page />;
  return (
    <CallListScreen
      {...calls}
      contact={contact}
      hasFailed={Boolean(fetching?.elementsError)}
      isLoaded={Boolean(fetching?.elementsLoaded)}
      isRefreshing={Boolean(fetching?.elementsLoading)}
      refresh={() => dispatch(TimelineActions.fetchElements(phoneNumber))}
    />
  );
}

export const CallListContainer = routeParams(CallList);
