/*
 * Declares the GraphQL documents for reading the phone line and for changing it. Each constant
 * takes its type from the entry of the same name in `Documents`, which ties the variables and the
 * result to the operation. The mutations return nothing but `success`, so the changed values have
 * to come from the caller or from another run of the query.
 */
import { gql } from '@apollo/client';
import type { Documents } from '../generated/operations.generated';

/**
 * The four auto-replies share one fragment, so a field added there is read for all of them.
 * `businessProfiles` has no selection below it because it arrives as a single value, a JSON text
 * that is parsed after loading.
 */
export const phoneAccountQuery: Documents['phoneAccountQuery'] = gql`
  {
    phoneNumberAccount {
      phoneNumber
      conversationApiEnabled
      hasBeenDeleted
      details {
        autoReply {
          fromCall {
            ...AutoReplyFields
          }
          fromSms {
            ...AutoReplyFields
          }
          nightlySnooze {
            ...AutoReplyFields
          }
          snooze {
            ...AutoReplyFields
          }
        }
        businessHours {
          beginTime
          beginIsoWeekday
          endTime
          endIsoWeekday
        }
        businessHoursType
        callForwardNumber
        callForwardingNumbers {
          name
          phoneNumber
          enabled
          priority
          id
        }
        voicemailGreetingId
        nightlySnooze {
          begin
          end
        }
        snoozeEndTime
        trustHub {
          businessProfiles
          shakenStir {
            sid
            status
            errors
          }
        }
      }
      incomingPhoneNumber
      status
      trustedNumbers {
        confirmed
        updateTime
        createTime
        id
        name
        addedByCasId
      }
      unregistered
      vanityName
    }
  }
  fragment AutoReplyFields on AutoReply {
    active
    messageId
    body
  }
`;

/**
 * All three variables are nullable, so GraphQL accepts a call with only some of them.
 */
export const updatePhoneAccountDetailsMutation: Documents['updatePhoneAccountDetailsMutation'] = gql`
  mutation PhoneAccountDetails($email: String, $firstName: String, $lastName: String) {
    updatePhoneAccountDetails(email: $email, firstName: $firstName, lastName: $lastName) {
      success
    }
  }
`;

/**
 * The type is required but the body is not, so a reply can be switched on without sending a text.
 */
export const enableAutoReplyMutation: Documents['enableAutoReplyMutation'] = gql`
  mutation EnableAutoReply($autoReplyType: AutoReplyTypeEnum!, $body: String) {
    enableAutoReply(autoReplyType: $autoReplyType, body: $body) {
      success
    }
  }
`;

/**
 * Takes no body: switching off leaves the stored text for the next time.
 */
export const disableAutoReplyMutation: Documents['disableAutoReplyMutation'] = gql`
  mutation EnableAutoReply($autoReplyType: AutoReplyTypeEnum!) {
    disableAutoReply(autoReplyType: $autoReplyType) {
      success
    }
  }
`;

/**
 * No argument names the line, so the caller cannot choose which one is deleted.
 */
export const deletePhoneAccountMutation: Documents['deletePhoneAccountMutation'] = gql`
  mutation DeletePhoneAccount {
    deletePhoneAccount {
      success
    }
  }
`;

/**
 * The new entry's id is not returned. It has to be read from `callForwardingNumbers` before the
 * entry can be updated or deleted.
 */
export const createCallForwardingNumberMutation: Documents['createCallForwardingNumberMutation'] = gql`
  mutation CreateCallForwardingNumber($name: String, $phoneNumber: String) {
    createCallForwardingNumber(name: $name, phoneNumber: $phoneNumber) {
      success
    }
  }
`;

/**
 * `id` selects the entry and the other variables carry its values. None is marked as required, so
 * GraphQL does not report a forgotten `id`.
 */
export const updateCallForwardingNumberMutation: Documents['updateCallForwardingNumberMutation'] = gql`
  mutation UpdateCallForwardingNumber(
    $id: String
    $name: String
    $phoneNumber: String
    $enabled: Boolean
    $priority: Int
  ) {
    updateCallForwardingNumber(
      id: $id
      name: $name
      phoneNumber: $phoneNumber
      enabled: $enabled
      priority: $priority
    ) {
      success
    }
  }
`;

export const deleteCallForwardingNumberMutation: Documents['deleteCallForwardingNumberMutation'] = gql`
  mutation DeleteCallForwardingNumber($id: String) {
    deleteCallForwardingNumber(id: $id) {
      success
    }
  }
`;
