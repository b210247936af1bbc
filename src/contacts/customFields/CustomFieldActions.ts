const types = {
  FETCH: 'FETCH_CUSTOM_FIELDS',
  UPDATE: 'UPDATE_CUSTOM_FIELDS_MODEL',
  FAIL: 'FETCH_UPDATE_CUSTOM_FIELDS_FAIL',
} as const;

export const CustomFieldActions = {
  ...types,
  /** Fetches the values of the contact with that service id; without an id, the account's field definitions. */
  fetch: (contact?: { id?: number | null; contactId?: number | null } | null) => ({
    type: types.FETCH,
    contact,
  }),
};
