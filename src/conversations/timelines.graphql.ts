/*
 * Holds the GraphQL documents for reading, deleting and changing conversations and their elements.
 * Two fragments fix the selected fields, so a list fetch, an element fetch and a starred fetch
 * return the same shapes to the merge code. Each document is typed through the generated Documents
 * map. The mutations select only success, so changed data has to come from a later query.
 */
import { gql } from '@apollo/client';
import type { Documents } from '../generated/operations.generated';

/**
 * The merge flattens data into the element's own level and keeps only values that have a database
 * column. A new field therefore needs both a line here and a column. The kid lets the merge find
 * the local copy of a sent message and replace it.
 */
const elementFields = gql`
  fragment TimelineElementFields on TimelineElement {
    id
    type
    createTime
    updateTime
    outgoing
    starred
    phoneNumber
    data {
      autoResponse
      deliveryErrorCode
      deliveryStatus
      kid
      mediaUrls {
        mediaUrl
        contentType
        mediaSid
        filename
      }
      message
      callType
      duration
      location
      mediaUrl
      smartAction {
        score
      }
      snoozeActive
      transcription
      transcriptionConfidence
    }
  }
`;

/**
 * The element fragment is interpolated at the end because a document must contain the definition
 * of each fragment it spreads. Documents that use this fragment get both definitions through it.
 */
const timelineFields = gql`
  fragment TimelineFields on Timeline {
    id
    channel
    createTime
    deleted
    lastElement {
      ...TimelineElementFields
    }
    lastIncomingElement {
      ...TimelineElementFields
    }
    lastElementAutoReplied
    name
    participants {
      contactId
      firstName
      lastName
      phoneNumber
    }
    readTime
    starredCount
    unreadCount
    updateTime
  }
  ${elementFields}
`;

export const timelineListQuery: Documents['timelineListQuery'] = gql`
  query ($updatedSince: String, $excludeDeleted: Boolean) {
    timelines(updatedSince: $updatedSince, excludeDeleted: $excludeDeleted) {
      ...TimelineFields
    }
  }
  ${timelineFields}
`;

/**
 * The conversation's own fields come along with its elements, so one response can update both. The
 * phoneNumber variable receives the whole timeline id, which for a group is several numbers joined
 * by commas.
 */
export const timelineElementsQuery: Documents['timelineElementsQuery'] = gql`
  query ($phoneNumber: String, $updatedSince: String, $limit: Int, $pageToken: String) {
    timelineElements(
      phoneNumber: $phoneNumber
      updatedSince: $updatedSince
      limit: $limit
      pageToken: $pageToken
    ) {
      ...TimelineFields
      elements {
        ...TimelineElementFields
      }
      nextPageToken
    }
  }
  ${timelineFields}
`;

/**
 * Returns bare elements without their conversation, so the caller has to supply the timeline id
 * when it stores them.
 */
export const starredElementsQuery: Documents['starredElementsQuery'] = gql`
  query ($timelineId: String) {
    starredElements(timelineId: $timelineId) {
      ...TimelineElementFields
    }
  }
  ${elementFields}
`;

export const deleteConversationMutation: Documents['deleteConversationMutation'] = gql`
  mutation ($phoneNumber: String) {
    deleteConversation(phoneNumber: $phoneNumber) {
      success
    }
  }
`;

/**
 * The list and its entries are non-null, so a single null id fails the whole request before
 * anything is deleted.
 */
export const deleteConversationsMutation: Documents['deleteConversationsMutation'] = gql`
  mutation deleteConversations($ids: [String!]!) {
    deleteConversations(ids: $ids) {
      success
    }
  }
`;

export const sendSmsMessageMutation: Documents['sendSmsMessageMutation'] = gql`
  mutation ($message: SmsMessageInput) {
    sendSmsMessage(message: $message) {
      success
    }
  }
`;

/**
 * The number and the sid are required here, while meta may be left out. A missing required
 * variable is rejected before the mutation runs.
 */
export const updateSmsMessageMutation: Documents['updateSmsMessageMutation'] = gql`
  mutation ($phoneNumber: String!, $twilioSid: String!, $meta: SmsMessageMeta) {
    updateSmsMessage(phoneNumber: $phoneNumber, twilioSid: $twilioSid, meta: $meta) {
      success
    }
  }
`;

export const updateConversationMutation: Documents['updateConversationMutation'] = gql`
  mutation ($phoneNumber: String!, $meta: ConversationMeta) {
    updateConversation(phoneNumber: $phoneNumber, meta: $meta) {
      success
    }
  }
`;

/**
 * Unlike updateSmsMessage, this declares its number and sid as nullable, so GraphQL's variable
 * check does not catch a missing one.
 */
export const sendSmsCustomerActionMutation: Documents['sendSmsCustomerActionMutation'] = gql`
  mutation ($phoneNumber: String, $twilioSid: String, $meta: SmsCustomerActionMeta) {
    sendSmsCustomerAction(phoneNumber: $phoneNumber, twilioSid: $twilioSid, meta: $meta) {
      success
    }
  }
`;

export const updateTimelineElementMutation: Documents['updateTimelineElementMutation'] = gql`
  mutation updateTimelineElement($phoneNumber: String!, $elementId: String!, $meta: TimelineElementMeta) {
    updateTimelineElement(phoneNumber: $phoneNumber, elementId: $elementId, meta: $meta) {
      success
    }
  }
`;
