import { useRoute, type RouteProp } from '@react-navigation/native';
import { useRecord } from '../../database/useObservable';
import type { RecordRef, RouteParams } from '../../navigation/routeParams';
import type { RouteNames } from '../../navigation/routes';
import { ContactDetailsScreen } from './ContactDetails.screen';

interface Props {
  contact?: Partial<RecordRef> | null;
  /** This number is marked as the recent one. */
  currentPhone?: string | null;
}

/** Everything that is stored about a contact, without a header: for its screen and for sheets. */
export function ContactDetails({ contact, currentPhone }: Props) {
  const stored = useRecord('Contacts', contact?.id).value;
  return stored ? <ContactDetailsScreen contact={stored} currentPhone={currentPhone} /> : null;
}

export function ContactDetailsScreenContainer() {
  const { params } = useRoute<RouteProp<Pick<RouteParams, typeof RouteNames.CONTACT_DETAILS>>>();
  return <ContactDetails contact={{ id: params?.kid }} />;
}
