/*
 * Lets the user pick contacts from the device's address book and save them in the app. Until first
 * use is recorded in the app state, only an introduction page shows and the address book is left
 * alone. After that the contacts are read, narrowed by a delayed search and passed to the list,
 * while the selection is kept here. The header action saves the selection, tracks the import,
 * shows a message and goes back.
 */
import { useCallback, useEffect, useMemo, useState } from 'react';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import { trackContactAddOrEdit } from '../../analytics/trackContactAddOrEdit';
import InfoPageScreen from '../../components/InfoPage.component';
import { SnackbarUtil } from '../../components/overlays/SnackbarUtil';
import { checkContactPermission, requestContactPermission } from '../../device/devicePermissionHelpers';
import { DevicePermissions } from '../../device/DevicePermissions';
import { onAppState } from '../../host/appState';
import type { DeviceContact } from '../../host/deviceContactTypes';
import { translate } from '../../i18n/translate';
import { NavigationService } from '../../navigation/NavigationService';
import { useAskBeforeLeaving } from '../../navigation/useAskBeforeLeaving';
import { useHeaderActions } from '../../navigation/useHeaderActions';
import { dispatch } from '../../state/access';
import { useAppSelector } from '../../state/hooks';
import { ImportContactsPicture } from '../../static/images/contactPictures';
import { logError } from '../../utils/logError';
import { useRunOnce } from '../../utils/useRunOnce';
import { ContactActions } from '../ContactActions';
import { transformDeviceContacts } from '../device/deviceContactTransforms';
import { NativeContacts } from '../device/NativeContacts';
import { reportSaveFailure, saveContacts } from '../saveContacts';
import ImportContactsScreen from './ImportContacts.screen';
import {
  buildContactSections,
  isImportable,
  sortImportableContactsAlphabetically,
  stringMatchesContactName,
  transformSelectablesToContacts,
} from './importContactsUtils';
import SearchBarAndroid from './SearchBarAndroid.component';

/**
 * A pause in typing this long, in milliseconds, applies the query to the list.
 */
const SEARCH_DELAY_MS = 200;

/** Null without the permission, undefined if its status is none that is known here. */
async function getContactsFromDevice(mayAsk: boolean): Promise<DeviceContact[] | null | undefined> {
  let permission = await checkContactPermission();
  if (permission === DevicePermissions.LIMITED) {
    logError('An error occured with contact permissions');
    return undefined;
  }
  // Only the opening read may prompt. Reads after a return to the app just check the status, so a
  // refusal ends in null below.
  if (permission === DevicePermissions.DENIED && mayAsk) permission = await requestContactPermission();
  if (permission !== DevicePermissions.GRANTED) return null;
  return sortImportableContactsAlphabetically((await NativeContacts.getContacts()).filter(isImportable));
}

/** Reads the address book at the opening, and again after a visit to the system settings. */
function useDeviceContacts(isEnabled: boolean) {
  // Stays undefined until a read succeeds, which the screen tells apart from an empty address
  // book.
  const [contacts, setContacts] = useState<DeviceContact[]>();
  const [hasDeniedPermission, setHasDeniedPermission] = useState(false);
  useEffect(() => {
    if (!isEnabled) return;
    const load = async (mayAsk: boolean) => {
      const read = await getContactsFromDevice(mayAsk);
      // An undefined result leaves both states as they were. An empty array is truthy, so an
      // address book without contacts still counts as permitted; only null sets the denial.
      if (read !== undefined) setHasDeniedPermission(!read);
      // After a denial the contacts read earlier are kept.
      if (read) setContacts(read);
    };
    void load(true);
    // Closing the permission dialog also makes the app active; requesting again would repeat a denied prompt.
    return onAppState((state) => {
      // Picks up a permission granted in the system settings, and contacts added meanwhile,
      // without reopening the screen.
      if (state === 'active') void load(false);
    });
  }, [isEnabled]);
  return { contacts, hasDeniedPermission };
}

const FirstUsePage = () => (
  <InfoPageScreen
    buttons={[
      {
        type: 'primary',
        text: translate('importContacts.importContacts'),
        onPress: () => dispatch(ContactActions.setImportContactsFTU()),
      },
    ]}
    header={translate('importContacts.ftuTitle')}
    marginTop={100}
    picture={<ImportContactsPicture />}
    text={translate('importContacts.ftuDescription')}
  />
);

export default function ImportContactsContainer() {
  const isFirstTimeUse = useAppSelector(({ app }) => !app.isImportContactsUsed);
  // Disabled during the introduction, so the permission prompt waits until the user has moved on
  // from it. The effect runs once the flag changes.
  const { contacts, hasDeniedPermission } = useDeviceContacts(!isFirstTimeUse);
  // Keyed by recordID. It holds whole contacts, so a selected one stays selected while the search
  // hides it.
  const [selectedContacts, setSelectedContacts] = useState<ReadonlyMap<string, DeviceContact>>(new Map());
  const [query, setQuery] = useState('');
  const [filter, setFilter] = useState('');

  useEffect(() => {
    // Each keystroke cancels the timer before it. With "a" typed at 0 ms and "an" at 150 ms, the
    // list is filtered once, by "an" at 350 ms.
    const timer = setTimeout(() => setFilter(query), SEARCH_DELAY_MS);
    return () => clearTimeout(timer);
  }, [query]);

  const sections = useMemo(
    () =>
      buildContactSections((contacts ?? []).filter((contact) => stringMatchesContactName(contact, filter))),
    [contacts, filter],
  );

  // Its identity changes only with the contacts, which lets the memoized rows skip rendering.
  const handleToggle = useCallback(
    (recordId: string) =>
      setSelectedContacts((selected) => {
        // A copy is changed, because React would ignore an update that returns the same Map.
        const toggled = new Map(selected);
        const contact = contacts?.find(({ recordID }) => recordID === recordId);
        // Map.delete returns true if the contact was selected, and then it is just removed.
        // Otherwise it is added, provided that the id is among the contacts read.
        if (!toggled.delete(recordId) && contact) toggled.set(recordId, contact);
        return toggled;
      }),
    [contacts],
  );

  useAskBeforeLeaving({ input: [...selectedContacts.keys()] });
  const count = selectedContacts.size;
  const handleImportContacts = useRunOnce(async () => {
    try {
      await saveContacts(
        transformDeviceContacts(transformSelectablesToContacts([...selectedContacts.values()]), true),
      );
    } catch (error) {
      reportSaveFailure(error);
      // A failed save stays on the screen with the selection intact; tracking, message and
      // navigation are skipped.
      return false;
    }
    trackContactAddOrEdit(true, null, {
      importQuantity: count,
      importSource: AnalyticsEvents.IMPORT_CONTACTS,
      type: AnalyticsEvents.IMPORT,
    });
    SnackbarUtil.showSnackbar(translate('importContacts.snackbarSuccess', { count }));
    NavigationService.back();
    return true;
  });

  useHeaderActions({
    isFTU: isFirstTimeUse,
    count,
    disabled: count === 0,
    rightAction: handleImportContacts,
  });

  // This return comes after the hooks, since they must run in the same order on each render.
  if (isFirstTimeUse) return <FirstUsePage />;
  return (
    <>
      <SearchBarAndroid
        clearSearch={() => setQuery('')}
        isDisabled={hasDeniedPermission}
        onChangeText={setQuery}
        placeholder={translate('contactsList.search')}
        query={query}
      />
      <ImportContactsScreen
        contacts={contacts}
        hasDeniedPermission={hasDeniedPermission}
        sections={sections}
        selectedContacts={selectedContacts}
        toggleContact={handleToggle}
      />
    </>
  );
}
