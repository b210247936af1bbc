import type { ContactIds } from '../contacts/activity/ActivitySummaryActions';
import type { TagChanges } from './tagOptions';
import type { TagEntry } from './tagsMerge';

/** The service's id of a contact, with its complete new list of tags or with changes to the list at the service. */
export interface ContactTags {
  id?: number | null;
  tags: TagEntry[] | TagChanges;
}

const types = {
  DELETE: 'DELETE_TAG',
  DELETE_FAIL: 'DELETE_TAG_FAIL',
  DELETE_PENDING: 'DELETE_TAG_PENDING',
  FETCH: 'FETCH_TAGS',
  FETCH_CONTACT_TAGS: 'FETCH_CONTACT_TAGS',
  FETCH_REMOTE_SUCCESS: 'FETCH_TAGS_REMOTE_SUCCESS',
  LIST: 'LIST_TAGS',
  LIST_FAIL: 'LIST_TAGS_FAIL',
  LIST_LOCAL_SUCCESS: 'LIST_TAGS_LOCAL_SUCCESS',
  LIST_PENDING: 'LIST_TAGS_PENDING',
  UPDATE_CONTACT_TAGS: 'UPDATE_CONTACT_TAGS',
  UPDATE_CONTACT_TAGS_FAIL: 'UPDATE_CONTACT_TAGS_FAIL',
  UPDATE_CONTACT_TAGS_PENDING: 'UPDATE_CONTACT_TAGS_PENDING',
  UPDATE_CONTACT_TAGS_SUCCESS: 'UPDATE_CONTACT_TAGS_SUCCESS',
  UPDATE_TAGS: 'UPDATE_TAGS',
  UPDATE_TAGS_FAIL: 'UPDATE_TAGS_FAIL',
  UPDATE_TAGS_PENDING: 'UPDATE_TAGS_PENDING',
} as const;

export const TagActions = {
  ...types,
  /** By the service's ids. */
  delete: (tagIds: number[]) => ({ type: types.DELETE, tagIds }),
  fetch: () => ({ type: types.FETCH }),
  fetchContact: (contact: ContactIds) => ({ type: types.FETCH_CONTACT_TAGS, contact }),
  list: () => ({ type: types.LIST }),
  /** `updateFeed` runs once the service has accepted the change. */
  updateContact: (updatedContact: ContactTags, updateFeed?: () => void) => ({
    type: types.UPDATE_CONTACT_TAGS,
    updatedContact,
    updateFeed,
  }),
  updateTag: (updatedTag: TagEntry, onOutcome?: (isSaved: boolean) => void) => ({
    type: types.UPDATE_TAGS,
    updatedTag,
    onOutcome,
  }),
};
