/*
 * Finds the record for the contact named by the route and joins its data, requests, banner and
 * actions into the props of the screen. The outer component deals with a record that is absent;
 * the inner one is mounted only with a record, so its hooks can rely on one. The same reload
 * serves the feed and the menu.
 */
import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import type { StackNavigationProp } from '@react-navigation/stack';
import { useEffect } from 'react';
import BeaconContainer from '../../components/beacon/BeaconContainer.component';
import { TimelineActions } from '../../conversations/TimelineActions';
import { useIsMobileEdition } from '../../flags/useIsMobileEdition';
import type { TransactionalNumber } from '../../formatting/transactionalNumber';
import type { RouteParams } from '../../navigation/routeParams';
import type { RouteNames } from '../../navigation/routes';
import { dispatch } from '../../state/access';
import { ContactRecordScreen } from './ContactRecord.screen';
import { getRecordActions } from './recordActions';
import { showMoreOptions } from './recordMenu';
import { useContactRecord, useRecordRequests, type ContactRecord } from './useContactRecord';
import { useRecordBanner } from './useRecordBanner';

/**
 * Kept outside the components so that it stays the same function: the feed's effect depends on it
 * and would otherwise fetch after each render.
 */
const fetchElements = (timelineId: TransactionalNumber): void =>
  void dispatch(TimelineActions.fetchElements(timelineId));

function OpenRecord(record: ContactRecord) {
  const reload = useRecordRequests(record);
  // The actions receive showMissing and the screen the rest, so an action can raise the banner
  // that the screen draws.
  const { showMissing, ...banner } = useRecordBanner(record);
  return (
    <BeaconContainer beaconKey="contact-record" isEnabled={useIsMobileEdition()}>
      <ContactRecordScreen
        {...record}
        {...getRecordActions(record, showMissing)}
        banner={banner}
        fetchElements={fetchElements}
        reload={reload}
        showMoreOptions={() => showMoreOptions(record, reload)}
      />
    </BeaconContainer>
  );
}

export function ContactRecordScreenContainer() {
  const { params } = useRoute<RouteProp<Pick<RouteParams, typeof RouteNames.CONTACT_RECORD>>>();
  const record = useContactRecord(params?.kid);
  const navigation = useNavigation<StackNavigationProp<Record<string, undefined>>>();
  // A deleted contact's screens would stay behind empty, and this one even without a back button.
  useEffect(() => {
    // Only null leads away; a record that is otherwise not there yet just renders nothing. At
    // index 0 there is no screen beneath to return to.
    if (record === null && navigation.getState().index > 0) navigation.popToTop();
  }, [navigation, record]);
  // The open route may be given another contact, which must not inherit banner or scroll position.
  return record && <OpenRecord {...record} key={record.contact.id} />;
}
