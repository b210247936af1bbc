/**
 * Names the redux actions for activity summaries and builds the two that ask for one contact's
 * summary or for the list.
 */
const types = {
  FETCH: 'FETCH_ACTIVITY_SUMMARY',
  FETCH_ACTIVITY_SUMMARY_FAILURE: 'FETCH_ACTIVITY_SUMMARY_FAILURE',
  FETCH_ACTIVITY_SUMMARY_PENDING: 'FETCH_ACTIVITY_SUMMARY_PENDING',
  FETCH_ACTIVITY_SUMMARY_SUCCESS: 'FETCH_ACTIVITY_SUMMARY_SUCCESS',
  LIST: 'LIST_ACTIVITY_SUMMARIES',
  LIST_ACTIVITY_SUMMARIES_SUCCESS: 'LIST_ACTIVITY_SUMMARIES_SUCCESS',
  UPDATE_ACTIVITY_SUMMARY: 'UPDATE_ACTIVITY_SUMMARY',
} as const;

/** A contact by its local id and the service's. */
export interface ContactIds {
  id?: string | null;
  contactId?: number | null;
}

export const ActivitySummaryActions = {
  ...types,
  // Both arguments are passed on unchanged. The separate `contactId` isn't filled in from the
  // contact, so a handler may find either, both or neither.
  fetch: (contact?: ContactIds | null, contactId?: number | null) => ({
    type: types.FETCH,
    contact,
    contactId,
  }),
  list: () => ({ type: types.LIST }),
};
