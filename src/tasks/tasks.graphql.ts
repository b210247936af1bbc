/*
 * Defines the operations for listing, saving and deleting tasks. Listing and saving share one
 * fragment, so a saved task comes back with the same fields as a listed one.
 */
import { gql } from '@apollo/client';
import type { Documents } from '../generated/operations.generated';

/**
 * Each document that spreads this fragment must also interpolate it, or the spread names an
 * unknown fragment.
 */
const taskFields = gql`
  fragment TaskFields on Task {
    id
    title
    description
    type
    url
    priority
    completed
    completionDate
    creationDate
    modificationDate
    dueDate
    remindTime
    userId
    contact {
      id
      firstName
      lastName
      email
    }
  }
`;

export const taskListQuery: Documents['taskListQuery'] = gql`
  {
    taskList {
      count
      tasks {
        ...TaskFields
      }
    }
  }
  ${taskFields}
`;

export const updateOrCreateTaskMutation: Documents['updateOrCreateTaskMutation'] = gql`
  mutation UpdateOrCreateTask(
    $task: TaskInput!
    $isUnassigningContact: Boolean
    $isUnassigningReminder: Boolean
  ) {
    updateOrCreateTask(
      task: $task
      isUnassigningContact: $isUnassigningContact
      isUnassigningReminder: $isUnassigningReminder
    ) {
      ...TaskFields
    }
  }
  ${taskFields}
`;

export const deleteTaskMutation: Documents['deleteTaskMutation'] = gql`
  mutation DeleteTask($id: Int!) {
    deleteTask(id: $id)
  }
`;
