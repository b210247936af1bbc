/*
 * Holds the GraphQL documents for changing, deleting and creating call logs and for reporting a
 * received call. Three of them ask just for success, while creation reads back the log's fields.
 */
import { gql } from '@apollo/client';
import type { Documents } from '../generated/operations.generated';

export const updateCallLogMutation: Documents['updateCallLogMutation'] = gql`
  mutation updateCallLog($callSid: String!, $meta: CallLogMeta) {
    updateCallLog(callSid: $callSid, meta: $meta) {
      success
    }
  }
`;

/**
 * Takes a phone number and no callSid, so it does not target a single call.
 */
export const deleteCallLogsMutation: Documents['deleteCallLogsMutation'] = gql`
  mutation deleteCallLogs($phoneNumber: String!) {
    deleteCallLogs(phoneNumber: $phoneNumber) {
      success
    }
  }
`;

export const createCallLogMutation: Documents['createCallLogMutation'] = gql`
  mutation ($callLog: CallLogInput) {
    createCallLog(callLog: $callLog) {
      callSid
      contactId
      to
      from
      source
      callStatus
      duration
      startTime
      endTime
    }
  }
`;

export const callReceivedMutation: Documents['callReceivedMutation'] = gql`
  mutation callReceived($callSid: String!) {
    callReceived(callSid: $callSid) {
      success
    }
  }
`;
