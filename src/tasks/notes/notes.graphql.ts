/*
 * Holds the GraphQL operations with which notesGql.ts lists, saves and deletes notes. The list and
 * the save select the same fields, so notesMerge can store the result of either.
 */
import { gql } from '@apollo/client';
import type { Documents } from '../../generated/operations.generated';

export const noteListQuery: Documents['noteListQuery'] = gql`
  query ($contactId: Int) {
    noteList(contactId: $contactId) {
      count
      notes {
        id
        title
        body
        contactId
        userId
        dateCreated
        lastUpdated
        type
      }
    }
  }
`;

/**
 * With a null id the note is created, otherwise the one with that id is changed.
 */
export const updateOrCreateNoteMutation: Documents['updateOrCreateNoteMutation'] = gql`
  mutation UpdateOrCreateNote($note: NoteInput!) {
    updateOrCreateNote(note: $note) {
      id
      title
      body
      contactId
      userId
      dateCreated
      lastUpdated
      type
    }
  }
`;

export const deleteNoteMutation: Documents['deleteNoteMutation'] = gql`
  mutation DeleteNote($id: Int!) {
    deleteNote(id: $id)
  }
`;
