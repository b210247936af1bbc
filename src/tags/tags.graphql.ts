/*
 * Holds the GraphQL documents for reading, saving, assigning and deleting tags, each typed by its
 * generated operation.
 */
import { gql } from '@apollo/client';
import type { Documents } from '../generated/operations.generated';

export const tagListQuery: Documents['tagListQuery'] = gql`
  {
    tagList {
      tags {
        id
        name
        description
        categoryId
        categoryName
        categoryDescription
        contactIds
      }
    }
  }
`;

export const contactTagListQuery: Documents['contactTagListQuery'] = gql`
  query ContactTagList($contactId: Int!) {
    contactTagList(contactId: $contactId) {
      tags {
        id
        name
        categoryName
      }
    }
  }
`;

/**
 * Without an id in the input the service creates a tag; with one it changes that tag. The reply
 * supplies the id of a new tag.
 */
export const updateOrCreateTagMutation: Documents['updateOrCreateTagMutation'] = gql`
  mutation UpdateOrCreateTag($tag: TagInput) {
    updateOrCreateTag(tag: $tag) {
      id
      name
      description
      categoryId
      categoryName
      categoryDescription
    }
  }
`;

/**
 * The ids are the contact's complete list, so leaving one out takes that tag away.
 */
export const updateContactTagsMutation: Documents['updateContactTagsMutation'] = gql`
  mutation UpdateContactTags($contactId: Int, $tagIds: [Int]) {
    updateContactTags(contactId: $contactId, tagIds: $tagIds)
  }
`;

export const deleteTagsMutation: Documents['deleteTagsMutation'] = gql`
  mutation DeleteTags($tagIds: [Int]) {
    deleteTags(tagIds: $tagIds)
  }
`;
