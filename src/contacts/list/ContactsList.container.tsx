import { useCallback, useEffect, useMemo, useState } from 'react';
import { Analytics } from '../../analytics/Analytics';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import { FeatureFlags } from '../../analytics/featureFlags';
import { useIsFeatureFlagEnabled } from '../../analytics/useIsFeatureFlagEnabled';
import { usePerformance } from '../../analytics/usePerformance';
import { BottomSheetService } from '../../components/overlays/BottomSheetService';
import { withEditMode, type EditModeProps } from '../../components/withEditMode.component';
import { showAlert } from '../../host/alert';
import { translate } from '../../i18n/translate';
import { RouteNames } from '../../navigation/routes';
import { dispatch } from '../../store/access';
import { createHookFromSelector } from '../../store/hooks';
import { ContactActions } from '../ContactActions';
import { ContactListSortBy, getContactTypes, type FilterByContactType } from '../contactTypeUtils';
import { ContactsListScreen } from './ContactsList.screen';
import { changeFilter, getListMenu } from './contactsListMenu';
import {
  parseContactKeys,
  readContactKeys,
  readDeviceContacts,
  type ContactsView,
  type ListedContact,
  type ListedDeviceContact,
} from './contactsListQuery';
import { useLiveQuery } from './liveQuery';
import { useContactsHeader } from './useContactsHeader';
import { useDeviceContactImport } from './useDeviceContactImport';

/** So many contacts are there at once, long before the order of thousands is known. */
const FIRST_CONTACTS = 50;
const SETTLING = 500;
const PATIENCE = 15_000;
const NO_DEVICE_CONTACTS: ListedDeviceContact[] = [];

type Selected = Pick<ListedContact, 'id' | 'contactId'>;

const useContactsSlice = createHookFromSelector(({ contacts }) => contacts);
const useListSettings = createHookFromSelector(({ app }) => app.settings);
const useHasViewedAllTips = createHookFromSelector(({ app }) => app.isOnboardingVideosViewed);
const useIsDisconnected = createHookFromSelector(({ session }) => session.isNetworkConnected === false);
const useCanDelete = createHookFromSelector(({ session }) =>
  Boolean(session.currentUser.permissions.contact.canDeleteContact),
);

const setQuery = (query: string): void => void dispatch(ContactActions.updateContactQuery(query));
const refresh = (): void => void dispatch(ContactActions.refresh());
const removeFilter = (type: FilterByContactType): void => void dispatch(ContactActions.handleRemoveFilter([type]));
const clearFilters = (): void => changeFilter(null);

/** A stored key may come from another version of the app. */
const knownSort = (key: string): ContactListSortBy =>
  Object.hasOwn(ContactListSortBy, key) ? (key as ContactListSortBy) : ContactListSortBy.NAME_A_TO_Z;

/** Asks for a type, and gives it to the contacts. */
function assignType(contacts: Selected[], source: string, current?: string | null, onDone?: () => void): void {
  const assign = (contactType: FilterByContactType) => {
    dispatch(ContactActions.createOrUpdateContacts(contacts.map(({ id, contactId }) => ({ id, contactId, contactType }))));
    Analytics.trackEvent(AnalyticsEvents.ASSIGNED_CONTACT_TYPE, { source, numberAssigned: contacts.length, contactType });
    onDone?.();
  };
  BottomSheetService.showBottomSheet({
    headlessSelect: {
      options: getContactTypes().map((option) => ({ ...option, selected: option.value === current })),
      onSelect: ({ value }) => assign(value as FilterByContactType),
    },
  });
}

const assignOne = (contact: ListedContact): void =>
  assignType([contact], AnalyticsEvents.CONTACT_LIST_ITEM, contact.contactType);

/** The contacts that the view asks for; undefined until the database has answered once. */
function useContactKeys(view: ContactsView) {
  const all = useCallback(() => readContactKeys(view), [view]);
  const first = useCallback(() => readContactKeys(view, FIRST_CONTACTS), [view]);
  const keys = useLiveQuery('Contacts', all, first);
  return useMemo(() => (keys === undefined ? undefined : parseContactKeys(keys)), [keys]);
}

/** What a search finds in the phone's address book. */
function useDeviceContacts(view: ContactsView): ListedDeviceContact[] {
  const read = useCallback(async () => (view.contactQuery ? readDeviceContacts(view) : NO_DEVICE_CONTACTS), [view]);
  const found = useLiveQuery('NativeContacts', read);
  return (view.contactQuery && found) || NO_DEVICE_CONTACTS;
}

/** True once the time is up. */
function useTimeout(milliseconds: number): boolean {
  const [isOver, setIsOver] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsOver(true), milliseconds);
    return () => clearTimeout(timer);
  }, [milliseconds]);
  return isOver;
}

function ContactsListContainer({ batchToEdit, isEditMode, resetEdit }: EditModeProps) {
  const { contactQuery: query, errors, isLoaded, isLoading, refreshing, sync } = useContactsSlice();
  const settings = useListSettings();
  const isDisconnected = useIsDisconnected();
  const canDelete = useCanDelete();
  const sortByField = knownSort(settings.contactListSortBy);
  const contactFilters = settings.contactFilters as FilterByContactType[] | null;
  // The rows select with both ids.
  const selected = batchToEdit as Selected[];

  const askToDelete = useCallback(() => {
    if (!canDelete) return showAlert(translate('errors.noPermissions'), translate('deletePermissions'), [{ text: translate('ok') }]);
    const remove = () => {
      dispatch(ContactActions.softDeleteContacts(selected.map(({ id }) => id)));
      Analytics.trackEvent(AnalyticsEvents.CONTACT_DELETED, { source: AnalyticsEvents.MULTI_EDIT, numberDeleted: selected.length });
      resetEdit();
    };
    const buttons = [
      { text: translate('cancel'), style: 'cancel' as const },
      { text: translate('delete'), style: 'destructive' as const, onPress: remove },
    ];
    showAlert(translate('deleteContacts'), translate('deleteContactsDialog'), buttons, { cancelable: false });
  }, [canDelete, resetEdit, selected]);

  const isSearchMode = useContactsHeader({
    askToDelete,
    assignType: useCallback(() => assignType(selected, AnalyticsEvents.MULTI_EDIT, null, resetEdit), [resetEdit, selected]),
    isEditMode: Boolean(isEditMode),
    query,
    resetEdit,
    selectedCount: selected.length,
    setQuery,
    showMenu: useCallback(
      () =>
        BottomSheetService.showBottomSheet({
          actionSheetSubmenu: { items: getListMenu(sortByField, contactFilters), topBarType: 'options' },
        }),
      [contactFilters, sortByField],
    ),
  });

  // A text that is left from an earlier search waits in the field, without hiding anybody.
  const contactQuery = isSearchMode ? query : '';
  const view = useMemo(() => ({ contactFilters, contactQuery, sortByField }), [contactFilters, contactQuery, sortByField]);
  const contacts = useContactKeys(view);
  const deviceContacts = useDeviceContacts(view);

  // The address book is read once the screen has settled.
  const isSettled = useTimeout(SETTLING);
  useEffect(() => {
    if (isSettled) dispatch(ContactActions.fetchNative());
  }, [isSettled]);

  const isOverdue = useTimeout(PATIENCE) && !contacts;
  const hasFailed = Array.isArray(errors) && !isDisconnected;
  const error = isOverdue || hasFailed ? translate('errors.restart') : '';

  const timing = usePerformance(RouteNames.CONTACTS, false);
  const { isComponentReady: isReadyRef, isFromCache: isFromCacheRef, reportInteractiveRender } = timing;
  const [wasSynced] = useState(Object.keys(sync).length > 0);
  const isReady = isLoaded ? Boolean(contacts) : !isLoading && error !== '';
  useEffect(() => {
    isReadyRef.current = isReady;
    isFromCacheRef.current = wasSynced;
    reportInteractiveRender();
  }, [isFromCacheRef, isReady, isReadyRef, reportInteractiveRender, wasSynced]);

  const deleteOne = useCallback((id: string) => {
    dispatch(ContactActions.softDeleteContacts([id]));
    const source = `${AnalyticsEvents.CONTACT_LIST} ${AnalyticsEvents.SWIPE_ACTION}`;
    Analytics.trackEvent(AnalyticsEvents.CONTACT_DELETED, { source });
  }, []);

  return (
    <ContactsListScreen
      canDelete={canDelete}
      contactFilters={contactFilters}
      contacts={contacts}
      deviceContacts={deviceContacts}
      error={error}
      hasViewedAllTips={useHasViewedAllTips()}
      isDisconnected={isDisconnected}
      isEditMode={Boolean(isEditMode)}
      isImprovedDialerEnabled={useIsFeatureFlagEnabled(FeatureFlags.DIALER_IMPROVED)}
      isLoading={isLoading || !isSettled}
      isPreviouslySynced={Boolean(sync.lastFullSync)}
      isRefreshing={refreshing}
      isSearchMode={isSearchMode}
      onAssignType={assignOne}
      onClearFilters={clearFilters}
      onDelete={deleteOne}
      onImport={useDeviceContactImport()}
      onRefresh={refresh}
      onRemoveFilter={removeFilter}
      query={contactQuery}
      sortByField={sortByField}
    />
  );
}

export const ContactsListScreenContainer = withEditMode(ContactsListContainer);
