/*
 * Holds the GraphQL operations for finding a phone number and claiming it; each constant takes its
 * type from the generated Documents entry of the same name, so document and entry have to change
 * together.
 */
import { gql } from '@apollo/client';
import type { Documents } from '../../generated/operations.generated';

/**
 * Groups the numbers by area code; the area code is the only required variable.
 */
export const availableAreaCodesQuery: Documents['availableAreaCodesQuery'] = gql`
  query ($areaCode: String!, $includeFromPool: Boolean, $limit: Int, $prioritizeRepetition: Boolean) {
    availableAreaCodes(
      areaCode: $areaCode
      includeFromPool: $includeFromPool
      limit: $limit
      prioritizeRepetition: $prioritizeRepetition
    ) {
      areaCode
      availableNumbers {
        friendlyName
        phoneNumber
        vanityName
        isFromPool
      }
      country
      location
    }
  }
`;

/**
 * A flat list with the same four fields per number; it also takes a vanityQuery.
 */
export const availableNumbersQuery: Documents['availableNumbersQuery'] = gql`
  query (
    $areaCode: String!
    $includeFromPool: Boolean
    $limit: Int
    $prioritizeRepetition: Boolean
    $vanityQuery: String
  ) {
    availableNumbers(
      areaCode: $areaCode
      includeFromPool: $includeFromPool
      limit: $limit
      prioritizeRepetition: $prioritizeRepetition
      vanityQuery: $vanityQuery
    ) {
      friendlyName
      phoneNumber
      vanityName
      isFromPool
    }
  }
`;

/**
 * The returned phoneNumber is what registerPhoneNumber takes as proof of the claim.
 */
export const provisionNumberMutation: Documents['provisionNumberMutation'] = gql`
  mutation ProvisionNumber(
    $isAccepted: Boolean
    $isFromPool: Boolean
    $phoneNumber: String!
    $versionAccepted: String
    $vanityName: String
  ) {
    provisionNumber(
      isAccepted: $isAccepted
      isFromPool: $isFromPool
      phoneNumber: $phoneNumber
      versionAccepted: $versionAccepted
      vanityName: $vanityName
    ) {
      phoneNumber
      details {
        callForwardNumber
      }
    }
  }
`;
