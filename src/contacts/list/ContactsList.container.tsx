import { useCallback, useEffect, useMemo, useState } from 'react';
import { withEditMode, type EditModeProps } from '../../components/withEditMode.component';
import { FeatureFlags } from '../../flags/featureFlags';
import { useIsFeatureFlagEnabled } from '../../flags/useIsFeatureFlagEnabled';
import { translate } from '../../i18n/translate';
import { RouteNames } from '../../navigation/routes';
import { usePerformance } from '../../navigation/tracking/usePerformance';
import { dispatch } from '../../state/access';
import { createHookFromSelector } from '../../state/hooks';
import { ContactActions } from '../ContactActions';
import { ContactListSortBy, type FilterByContactType } from '../contactTypeUtils';
import {
  assignType,
  assignTypeToSelected,
  deleteContact,
  deleteSelected,
  type SelectedContact,
} from './changeContacts';
import { ContactsListScreen } from './ContactsList.screen';
import { changeFilter, showListMenu } from './contactsListMenu';
import { useContactsHeader } from './useContactsHeader';
import { useDeviceContactImport } from './useDeviceContactImport';
import { useListedContacts, useListedDeviceContacts } from './useListedContacts';

/** The first moments after the opening, when the screen may still be moving. */
const SETTLING = 500;
/** A database that takes longer will not answer any more. */
const PATIENCE = 15_000;

const useContactsSlice = createHookFromSelector(({ contacts }) => contacts);
const useListSettings = createHookFromSelector(({ app }) => app.settings);
const useHasViewedAllTips = createHookFromSelector(({ app }) => app.isOnboardingVideosViewed);
const useIsDisconnected = createHookFromSelector(({ session }) => session.isNetworkConnected === false);
const useCanDelete = createHookFromSelector(({ session }) =>
  Boolean(session.currentUser.permissions.contact.canDeleteContact),
);

const setQuery = (query: string): void => void dispatch(ContactActions.updateContactQuery(query));
const refresh = (): void => void dispatch(ContactActions.refresh());
const removeFilter = (type: FilterByContactType): void =>
  void dispatch(ContactActions.handleRemoveFilter([type]));
const clearFilters = (): void => changeFilter(null);

/** A stored key may come from another version of the app. */
const knownSort = (key: string): ContactListSortBy =>
  Object.hasOwn(ContactListSortBy, key) ? (key as ContactListSortBy) : ContactListSortBy.NAME_A_TO_Z;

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
  const selected = batchToEdit as SelectedContact[];

  const isSearchMode = useContactsHeader({
    askToDelete: useCallback(
      () => deleteSelected(selected, canDelete, resetEdit),
      [canDelete, resetEdit, selected],
    ),
    assignType: useCallback(() => assignTypeToSelected(selected, resetEdit), [resetEdit, selected]),
    isEditMode: Boolean(isEditMode),
    query,
    resetEdit,
    selectedCount: selected.length,
    setQuery,
    showMenu: useCallback(() => showListMenu(sortByField, contactFilters), [contactFilters, sortByField]),
  });

  // A text that is left from an earlier search waits in the field, without hiding anybody.
  const contactQuery = isSearchMode ? query : '';
  const view = useMemo(
    () => ({ contactFilters, contactQuery, sortByField }),
    [contactFilters, contactQuery, sortByField],
  );
  const contacts = useListedContacts(view);
  const deviceContacts = useListedDeviceContacts(view);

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
      onAssignType={assignType}
      onClearFilters={clearFilters}
      onDelete={deleteContact}
      onImport={useDeviceContactImport()}
      onRefresh={refresh}
      onRemoveFilter={removeFilter}
      query={contactQuery}
      sortByField={sortByField}
    />
  );
}

export const ContactsListScreenContainer = withEditMode(ContactsListContainer);
