/*
 * Connects the contacts list to the store, the database and the phone's address book. The header
 * hook decides whether a search is on, which settles the query that counts. Filters, query and
 * sort order then form one view, and both list hooks read their contacts by it. Loading, timeout
 * and error states are boiled down to a few flags, and the screen component gets all of it as
 * props.
 */
import { useCallback, useEffect, useMemo, useState } from 'react';
import { withEditMode, type EditModeProps } from '../../components/withEditMode.component';
import { FeatureFlags } from '../../flags/featureFlags';
import { useIsFeatureFlagEnabled } from '../../flags/useIsFeatureFlagEnabled';
import { translate } from '../../i18n/translate';
import { RouteNames } from '../../navigation/routes';
import { useReadiness } from '../../navigation/tracking/usePerformance';
import { dispatch } from '../../state/access';
import { useAppSelector } from '../../state/hooks';
import { useHasElapsed } from '../../utils/timerHooks';
import { ContactActions } from '../ContactActions';
import type { FilterByContactType } from '../contactTypeUtils';
import {
  assignType,
  assignTypeToSelected,
  deleteContact,
  deleteSelected,
  type SelectedContact,
} from './changeContacts';
import { ContactsListScreen } from './ContactsList.screen';
import { changeFilter, showListMenu } from './contactsListMenu';
import { getContactListSortBy } from './getContactListSortBy';
import { useContactsHeader } from './useContactsHeader';
import { useDeviceContactImport } from './useDeviceContactImport';
import { useListedContacts, useListedDeviceContacts } from './useListedContacts';

/** The time allowed for the screen's opening transition. */
const SETTLING_MS = 500;
/** After this long, the database query counts as failed. */
const QUERY_TIMEOUT_MS = 15_000;

/**
 * These handlers use nothing from the component, so they live outside it and stay the same
 * functions across renders.
 */
const setQuery = (query: string): void => void dispatch(ContactActions.updateContactQuery(query));
const refresh = (): void => void dispatch(ContactActions.refresh());
const removeFilter = (type: FilterByContactType): void =>
  void dispatch(ContactActions.handleRemoveFilter([type]));
const clearFilters = (): void => changeFilter(null);

function ContactsListContainer({ batchToEdit, isEditMode, resetEdit }: EditModeProps) {
  const {
    contactQuery: query,
    errors,
    isLoaded,
    isLoading,
    refreshing,
    sync,
  } = useAppSelector(({ contacts }) => contacts);
  const settings = useAppSelector(({ app }) => app.settings);
  // Compared with false on purpose: while the connection state is still unknown, the phone doesn't
  // count as disconnected.
  const isDisconnected = useAppSelector(({ session }) => session.isNetworkConnected === false);
  const canDelete = useAppSelector(({ session }) =>
    Boolean(session.currentUser.permissions.contact.canDeleteContact),
  );
  const sortByField = useAppSelector(getContactListSortBy);
  const contactFilters = settings.contactFilters as FilterByContactType[] | null;
  // The rows put both ids into the selection.
  const selected = batchToEdit as SelectedContact[];

  // The header gets the raw query, so the field keeps its text even while that text isn't
  // filtering. The callbacks are memoized on the selection and view settings they close over;
  // leaving one out of the dependencies would make an action work on an old selection.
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

  // A query left from an earlier search stays in the field but doesn't filter.
  const contactQuery = isSearchMode ? query : '';
  // Both list hooks take this object. Without the memo it would be a new one on every render, even
  // with the same filters, query and order.
  const view = useMemo(
    () => ({ contactFilters, contactQuery, sortByField }),
    [contactFilters, contactQuery, sortByField],
  );
  const { contacts, loadMore } = useListedContacts(view);
  const deviceContacts = useListedDeviceContacts(view);

  // The address book is read once the screen has settled.
  const isSettled = useHasElapsed(SETTLING_MS);
  useEffect(() => {
    if (isSettled) dispatch(ContactActions.fetchNative());
  }, [isSettled]);

  // The timer hook comes first in the condition so that it runs on every render, as hooks must.
  // Contacts that arrive after the timeout still clear the error.
  const isOverdue = useHasElapsed(QUERY_TIMEOUT_MS) && !contacts;
  // Errors during a lost connection are left out here, since the screen gets isDisconnected
  // separately.
  const hasFailed = Array.isArray(errors) && !isDisconnected;
  const error = isOverdue || hasFailed ? translate('errors.restart') : '';

  // State keeps the value of the first render, so a sync that finishes while the screen is open
  // doesn't change it.
  const [wasSynced] = useState(Object.keys(sync).length > 0);
  // Once the store is loaded, the screen is ready when the query has given contacts, even an empty
  // list. Before that, it is ready only if loading has stopped with an error to show. So not
  // loaded, not loading and no error text is still not ready.
  const isReady = isLoaded ? Boolean(contacts) : !isLoading && error !== '';
  useReadiness(RouteNames.CONTACTS, isReady, wasSynced);

  // Some props below call hooks in place, so no early return may be put before this one. The
  // loading flag also stays on until the screen has settled, at least 500 ms, even if the store
  // has finished sooner.
  return (
    <ContactsListScreen
      canDelete={canDelete}
      contactFilters={contactFilters}
      contacts={contacts}
      deviceContacts={deviceContacts}
      error={error}
      hasViewedAllTips={useAppSelector(({ app }) => app.isOnboardingVideosViewed)}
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
      onLoadMore={loadMore}
      onRefresh={refresh}
      onRemoveFilter={removeFilter}
      query={contactQuery}
      sortByField={sortByField}
    />
  );
}

export const ContactsListScreenContainer = withEditMode(ContactsListContainer);
