import { useRoute, type RouteProp } from '@react-navigation/native';
import BeaconContainer from '../../components/beacon/BeaconContainer.component';
import { TimelineActions } from '../../conversations/TimelineActions';
import { useIsMobileEdition } from '../../flags/useIsMobileEdition';
import type { RouteParams } from '../../navigation/routeParams';
import type { RouteNames } from '../../navigation/routes';
import { dispatch } from '../../state/access';
import { ContactRecordScreen } from './ContactRecord.screen';
import { getRecordActions } from './recordActions';
import { showMoreOptions } from './recordMenu';
import { useContactRecord, useRecordRequests, type ContactRecord } from './useContactRecord';
import { useRecordBanner } from './useRecordBanner';

const fetchElements = (timelineId: string): void => void dispatch(TimelineActions.fetchElements(timelineId));

function OpenRecord(record: ContactRecord) {
  const reload = useRecordRequests(record);
  const { showMissing, ...banner } = useRecordBanner(record);
  return (
    <BeaconContainer beaconKey="contact-record" isEnabled={useIsMobileEdition()}>
      <ContactRecordScreen
        {...record}
        {...getRecordActions(record, showMissing)}
        banner={banner}
        fetchElements={fetchElements}
        showMoreOptions={() => showMoreOptions(record, reload)}
      />
    </BeaconContainer>
  );
}

export function ContactRecordScreenContainer() {
  const { params } = useRoute<RouteProp<Pick<RouteParams, typeof RouteNames.CONTACT_RECORD>>>();
  const record = useContactRecord(params?.kid);
  // The open route may be given another contact, which must not inherit banner or scroll position.
  return record && <OpenRecord {...record} key={record.contact.id} />;
}
