/*
 * Defines the redux actions for contacts: the type strings and the functions that build the
 * matching objects. The functions only package their arguments; reading, writing and uploading
 * happen wherever the actions are handled. Types without a function here, such as the pending and
 * failure ones, are available as constants on the same object. ContactsSyncRecords dispatches two
 * of these actions to upload local changes.
 */
import type { ContactEntry } from './contactEntries';
import type { ContactListSortBy, FilterByContactType } from './contactTypeUtils';
import type { GroomedContact } from './groomContact';

/** Receives the local ids of the stored contacts, or the failure. */
interface SaveListener {
  resolve: (localIds: string[]) => void;
  reject: (error: unknown) => void;
}

/**
 * Keys and strings often differ, as with `REFRESHING` and `LIST_CONTACTS_REFRESHING`, so compare
 * an action's type with the constant and not with a string built from the key.
 */
const types = {
  CREATE_LOCAL: 'CREATE_LOCAL_CONTACTS',
  CREATE_OR_UPDATE: 'CREATE_OR_UPDATE_CONTACTS',
  DELETE: 'DELETE_CONTACT',
  SOFT_DELETE: 'SOFT_DELETE_CONTACT',
  DELETE_FAIL: 'DELETE_CONTACT_FAIL',
  DELETE_PENDING: 'DELETE_CONTACT_PENDING',
  FETCH_NATIVE: 'FETCH_NATIVE',
  FETCH_REMOTE: 'FETCH_CONTACTS',
  FETCH_REMOTE_SUCCESS: 'FETCH_CONTACTS_REMOTE_SUCCESS',
  FETCH_FULL_CONTACTS_SUCCESS: 'FETCH_FULL_CONTACTS_SUCCESS',
  HIDE_CONTACT_CALL_SCREEN: 'HIDE_CONTACT_CALL_SCREEN',
  IMPORT: 'IMPORT_CONTACTS',
  IMPORT_CONTACTS_FIRST_TIME_USE: 'IMPORT_CONTACTS_FIRST_TIME_USE',
  LIST: 'LIST_CONTACTS',
  LIST_FAIL: 'LIST_CONTACTS_FAIL',
  LIST_PENDING: 'LIST_CONTACTS_PENDING',
  LIST_LOCAL_SUCCESS: 'LIST_CONTACTS_LOCAL_SUCCESS',
  LIST_REMOTE_CACHE: 'LIST_CONTACTS_REMOTE_CACHE',
  LIST_REMOTE_UPDATE: 'LIST_CONTACTS_REMOTE_UPDATE',
  MAKE_CALL: 'MAKE_CALL',
  REFRESH: 'REFRESH_CONTACTS',
  REFRESHING: 'LIST_CONTACTS_REFRESHING',
  RESET_SYNC: 'RESET_CONTACTS_SYNC',
  SHOW_CONTACT_CALL_SCREEN: 'SHOW_CONTACT_CALL_SCREEN',
  UPDATE: 'UPDATE_CONTACT',
  UPDATE_QUERY: 'UPDATE_CONTACT_QUERY',
  UPDATE_FAIL: 'UPDATE_CONTACT_FAIL',
  UPDATE_FILTER_BY_TYPE: 'UPDATE_FILTER_BY_TYPE',
  UPDATE_LIST_SORT_BY: 'UPDATE_CONTACT_LIST_SORT_BY',
  UPDATE_PAGINATION: 'UPDATE_CONTACT_PAGINATION',
  UPDATE_PENDING: 'UPDATE_CONTACT_PENDING',
  UPDATE_REMOTE: 'UPDATE_CONTACT_REMOTE',
  UPDATE_SUCCESS: 'UPDATE_CONTACT_SUCCESS',
  REMOVE_FILTERS: 'REMOVE_FILTERS',
} as const;

/**
 * The types are spread in beside the functions, so one import serves both those who dispatch and
 * those who handle.
 */
export const ContactActions = {
  ...types,
  // Unlike the next function, this one takes no listener, so the caller gets no ids back through
  // the action.
  createLocalContacts: (contacts: ContactEntry[]) => ({ type: types.CREATE_LOCAL, contacts }),
  /** Writes contacts locally; offline sync then uploads them. */
  createOrUpdateContacts: (contacts: ContactEntry[], listener?: SaveListener) => ({
    type: types.CREATE_OR_UPDATE,
    contacts,
    listener,
  }),
  // Takes the whole groomed contact. The sync dispatches it for contacts whose status is DELETED.
  delete: (contact: GroomedContact) => ({ type: types.DELETE, contact }),
  /** By local ids. */
  softDeleteContacts: (ids: string[]) => ({ type: types.SOFT_DELETE, ids }),
  fetchNative: () => ({ type: types.FETCH_NATIVE }),
  fetchRemote: (force?: boolean) => ({ type: types.FETCH_REMOTE, force }),
  // Without an id, or with an empty one, the contact is null and only the number identifies the
  // call. With the id "7" it is `{ id: '7' }`, not a full contact.
  showCallScreen: (phoneNumber: string, id?: string) => ({
    type: types.SHOW_CONTACT_CALL_SCREEN,
    contactCallScreen: { contact: id ? { id } : null, phoneNumber, showContactCall: true },
  }),
  hideCallScreen: () => ({ type: types.HIDE_CONTACT_CALL_SCREEN }),
  // The contacts sit under `payload` here, while the other functions put them directly on the
  // action.
  import: (contacts: ContactEntry[]) => ({ type: types.IMPORT, payload: { contacts } }),
  setImportContactsFTU: () => ({ type: types.IMPORT_CONTACTS_FIRST_TIME_USE }),
  list: () => ({ type: types.LIST }),
  refresh: () => ({ type: types.REFRESH }),
  resetSync: () => ({ type: types.RESET_SYNC }),
  // The sync sends this for both CREATED and UPDATED contacts, so a handler can also receive one
  // that is new.
  update: (contact: GroomedContact) => ({ type: types.UPDATE, contact }),
  updateContactQuery: (contactQuery: string) => ({ type: types.UPDATE_QUERY, contactQuery }),
  /** Adds types to those that the list shows; null shows all contacts again. */
  updateContactFilters: (contactFilters: FilterByContactType[] | null) => ({
    type: types.UPDATE_FILTER_BY_TYPE,
    contactFilters,
  }),
  updateListSort: (contactListSortBy: ContactListSortBy) => ({
    type: types.UPDATE_LIST_SORT_BY,
    contactListSortBy,
  }),
  // Takes a list and, unlike `updateContactFilters`, doesn't accept null.
  handleRemoveFilter: (contactFilters: FilterByContactType[]) => ({
    type: types.REMOVE_FILTERS,
    contactFilters,
  }),
};
