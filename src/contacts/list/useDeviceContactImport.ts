import { useCallback, useEffect, useState } from 'react';
import { Analytics } from '../../analytics/Analytics';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import { eventName } from '../../analytics/eventName';
import { SnackbarUtil } from '../../components/overlays/SnackbarUtil';
import { watchTable } from '../../database/liveQuery';
import { findRecord } from '../../database/recordHelpers';
import { randomUuid } from '../../host/digest';
import { translate } from '../../i18n/translate';
import { NavigationShortcuts } from '../../navigation/NavigationShortcuts';
import { dispatch } from '../../state/access';
import { logError } from '../../utils/logError';
import { ContactActions } from '../ContactActions';
import { transformRecordNativeContactToPojo } from '../device/deviceContactTransforms';
import { findContactByKey, type ListedDeviceContact } from './contactsListQuery';

const { ADD_CONTACT, IMPORT_CONTACTS, IMPORT_FROM_SEARCH } = AnalyticsEvents;

/** Makes a contact of the phone one of the account, and opens it as soon as it is stored. */
export function useDeviceContactImport(): (contact: ListedDeviceContact) => void {
  // Marks the new contact: its name may be that of others.
  const [kid, setKid] = useState<string | null>(null);

  useEffect(() => {
    if (!kid) return;
    return watchTable(
      'Contacts',
      () => findContactByKey(kid),
      (contact) => {
        if (!contact) return;
        setKid(null);
        SnackbarUtil.showSnackbar(translate('importContacts.snackbarSuccess.one'));
        NavigationShortcuts.showContactRecord({ contact });
      },
    );
  }, [kid]);

  const add = useCallback(async (id: string) => {
    try {
      const contact = await transformRecordNativeContactToPojo(
        await findRecord({ id, tableName: 'NativeContacts' }),
      );
      const key = randomUuid();
      setKid(key);
      dispatch(ContactActions.createOrUpdateContacts([{ ...contact, kid: key }]));
      Analytics.trackClick(eventName(ADD_CONTACT, IMPORT_CONTACTS, IMPORT_FROM_SEARCH, 'list'));
    } catch (error) {
      logError('A contact of the phone could not be imported', error);
    }
  }, []);

  // A second press while the first is on its way would import the contact twice.
  return useCallback(({ id }: ListedDeviceContact) => void (kid ?? add(id)), [add, kid]);
}
