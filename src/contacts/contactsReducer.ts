import { patchReducer } from '../state/patchReducer';
import { SessionActions } from '../state/SessionActions';
import { ContactActions } from './ContactActions';
import type { ContactEntry } from './contactEntries';

/** A cursor into the service's contact list. */
export interface ContactsCursor {
  hasNextPage?: boolean | null;
  pageToken?: string | null;
  offset?: number | null;
  /** The index of the next page. */
  page?: number;
  totalCount?: number | null;
  /** When this fetch began, and the time from which it requests changes; null for a full fetch. */
  startedAt?: string;
  updatedSince?: string | null;
  /** No contact was stored when this fetch began. */
  isFirst?: boolean;
  /** The last request for this cursor returned no list. */
  wasRefused?: boolean;
}

export interface ContactsSync {
  lastUpdated?: string;
  lastFullSync?: string;
  remoteCount?: number;
  /** Empty between fetches. An interrupted fetch resumes from here. */
  pagination?: ContactsCursor;
}

interface CallScreen {
  showContactCall?: boolean;
  contact?: { id: string } | null;
  phoneNumber?: string | null;
}

export interface ContactsState {
  isLoading: boolean;
  isLoaded: boolean;
  refreshing: boolean;
  errors: string[] | Record<string, never> | null;
  contactQuery: string;
  contacts?: ContactEntry[] | null;
  isAdded?: boolean;
  updatedContact?: ContactEntry | null;
  contactCallScreen: CallScreen;
  sync: ContactsSync;
}

const initialContacts: ContactsState = {
  isLoading: false,
  isLoaded: false,
  refreshing: false,
  errors: {},
  contactQuery: '',
  contacts: null,
  isAdded: false,
  updatedContact: null,
  contactCallScreen: {},
  sync: {},
};

type Listed = Pick<ContactsState, 'contacts'>;
type Failed = { errors: string[] };

const loaded = { isLoading: false, isLoaded: true, errors: null };
const failed = { isLoading: false, isLoaded: false };
const now = () => new Date().toISOString();

export const contactsReducer = patchReducer<ContactsState>(initialContacts, {
  [ContactActions.LIST_PENDING]: () => ({ isLoading: true, isLoaded: false, errors: null }),
  [ContactActions.LIST_LOCAL_SUCCESS]: ({ contacts }: Listed) => ({ ...loaded, contacts }),
  [ContactActions.LIST_REMOTE_CACHE]: () => ({ ...loaded, refreshing: false }),
  [ContactActions.LIST_REMOTE_UPDATE]: ({
    contacts,
    isLocalRecords,
  }: Listed & { isLocalRecords?: boolean }) => ({
    isLoading: !isLocalRecords,
    isLoaded: !isLocalRecords,
    errors: null,
    contacts,
  }),
  [ContactActions.LIST_FAIL]: ({ errors }: Failed) => ({ ...failed, errors, refreshing: false }),
  [ContactActions.REFRESHING]: () => ({ refreshing: true, errors: null }),
  [ContactActions.UPDATE_PAGINATION]: ({ pagination }: { pagination: ContactsCursor }, { sync }) => ({
    sync: { ...sync, pagination, remoteCount: pagination.totalCount || 0 },
  }),
  [ContactActions.FETCH_REMOTE_SUCCESS]: ({ contacts }: Listed, { sync }) => ({
    ...loaded,
    refreshing: false,
    contacts,
    // Use the start time, so that the next fetch includes changes made during this one.
    sync: { ...sync, lastUpdated: sync.pagination?.startedAt ?? now(), pagination: {} },
  }),
  [ContactActions.FETCH_FULL_CONTACTS_SUCCESS]: (_action, { sync }) => ({
    sync: { ...sync, lastFullSync: now() },
  }),
  // Otherwise the next fetch would find contacts missing here, and fetch all of them.
  [ContactActions.SOFT_DELETE]: ({ ids }: { ids: string[] }, { sync }) => ({
    sync: { ...sync, ...(sync.remoteCount && { remoteCount: Math.max(0, sync.remoteCount - ids.length) }) },
  }),
  [ContactActions.DELETE_FAIL]: ({ errors }: Failed) => ({ ...failed, errors }),
  [ContactActions.UPDATE_SUCCESS]: ({ contacts, isAdded, updatedContact }: Partial<ContactsState>) => ({
    contacts,
    isAdded,
    updatedContact,
  }),
  [ContactActions.UPDATE_QUERY]: ({ contactQuery }: Pick<ContactsState, 'contactQuery'>) => ({
    contactQuery,
  }),
  [ContactActions.RESET_SYNC]: () => ({ sync: {} }),
  [SessionActions.ACCOUNT_SET_SUCCESS]: ({ isNewAccount }: { isNewAccount?: boolean }, { sync }) => ({
    ...initialContacts,
    sync: isNewAccount ? {} : sync,
  }),
  [ContactActions.SHOW_CONTACT_CALL_SCREEN]: ({
    contactCallScreen,
  }: Pick<ContactsState, 'contactCallScreen'>) => ({
    contactCallScreen,
  }),
  [ContactActions.HIDE_CONTACT_CALL_SCREEN]: () => ({
    contactCallScreen: { showContactCall: false, contact: null, phoneNumber: null },
  }),
});

/** Where the contact pickers were last scrolled to. */
export const page = patchReducer(
  { scrollPosition: 0 },
  { ON_SCROLL: ({ position }: { position?: number }) => ({ scrollPosition: position ?? 0 }) },
);
