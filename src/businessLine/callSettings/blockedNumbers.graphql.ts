/*
 * Defines the GraphQL operations that list, block and unblock numbers, typed by the generated
 * `Documents`.
 */
import { gql } from '@apollo/client';
import type { Documents } from '../../generated/operations.generated';

export const blockedNumbersQuery: Documents['blockedNumbersQuery'] = gql`
  {
    blockedNumbers
  }
`;

export const updateOrCreateBlockedNumberMutation: Documents['updateOrCreateBlockedNumberMutation'] = gql`
  mutation CreateBlockedNumber($phoneNumber: String!) {
    createBlockedNumber(phoneNumber: $phoneNumber)
  }
`;

/**
 * Unlike the creation, this returns an object, so `success` has to be selected for
 * `deleteBlockedNumberAPI` to return it.
 */
export const deleteBlockedNumberMutation: Documents['deleteBlockedNumberMutation'] = gql`
  mutation DeleteBlockedNumber($phoneNumber: String!) {
    deleteBlockedNumber(phoneNumber: $phoneNumber) {
      success
    }
  }
`;
