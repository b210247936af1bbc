const types = {
  FETCH: 'FETCH_CUSTOM_FIELDS',
  UPDATE: 'UPDATE_CUSTOM_FIELDS_MODEL',
  FAIL: 'FETCH_UPDATE_CUSTOM_FIELDS_FAIL',
} as const;

export const CustomFieldActions = {
  ...types,
  /** The values of the contact with that id at the service; without one, the fields that the account defines. */
  fetch: (contact?: { id?: number | null; contactId?: number | null } | null) => ({
    type: types.FETCH,
    contact,
  }),
};
