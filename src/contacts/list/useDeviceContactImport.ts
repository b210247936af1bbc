import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef } from 'react';
import { Analytics } from '../../analytics/Analytics';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import { eventName } from '../../analytics/eventName';
import { SnackbarUtil } from '../../components/overlays/SnackbarUtil';
import { findRecord } from '../../database/recordHelpers';
import { translate } from '../../i18n/translate';
import { NavigationShortcuts } from '../../navigation/NavigationShortcuts';
import { transformRecordNativeContactToPojo } from '../device/deviceContactTransforms';
import { reportSaveFailure, saveContacts } from '../saveContacts';
import type { ListedDeviceContact } from './contactsListQuery';

const { ADD_CONTACT, IMPORT_CONTACTS, IMPORT_FROM_SEARCH } = AnalyticsEvents;

async function importDeviceContact(id: string): Promise<void> {
  const contact = await transformRecordNativeContactToPojo(
    await findRecord({ id, tableName: 'NativeContacts' }),
  );
  const [localId] = await saveContacts([contact]);
  Analytics.trackClick(eventName(ADD_CONTACT, IMPORT_CONTACTS, IMPORT_FROM_SEARCH, 'list'));
  SnackbarUtil.showSnackbar(translate('importContacts.snackbarSuccess.one'));
  NavigationShortcuts.showContactRecord({ contact: { id: localId } });
}

/** Imports a contact of the phone into the account and opens it. Resolves to false if it could not be stored. */
export function useDeviceContactImport(): (contact: ListedDeviceContact) => Promise<boolean> {
  // The write may end before the second tap of a double tap, so rows stay taken until the list is shown again.
  const taken = useRef(new Set<string>());
  useFocusEffect(useCallback(() => taken.current.clear(), []));

  return useCallback(async ({ id }) => {
    if (taken.current.has(id)) return true;
    taken.current.add(id);
    try {
      await importDeviceContact(id);
      return true;
    } catch (error) {
      taken.current.delete(id);
      reportSaveFailure(error);
      return false;
    }
  }, []);
}
