/*
 * Holds the GraphQL mutations for trusted numbers, each typed by the generated `Documents`, so
 * operations and types have to be changed together.
 */
import { gql } from '@apollo/client';
import type { Documents } from '../../generated/operations.generated';

/**
 * The `id` must stay in the selection: sendCode takes its presence as the sign that the number was
 * added.
 */
export const addTrustedNumberMutation: Documents['addTrustedNumberMutation'] = gql`
  mutation AddTrustedNumber($trustedNumber: String!, $name: String, $addedByCasId: String) {
    addTrustedNumber(trustedNumber: $trustedNumber, name: $name, addedByCasId: $addedByCasId) {
      confirmed
      createTime
      id
      updateTime
    }
  }
`;

export const verifyTrustedNumberMutation: Documents['verifyTrustedNumberMutation'] = gql`
  mutation VerifyTrustedNumber($trustedNumber: String!, $code: String!) {
    verifyTrustedNumber(trustedNumber: $trustedNumber, code: $code) {
      success
    }
  }
`;

/**
 * When numbers are replaced, the variable receives the `id` of the listed entry.
 */
export const deleteTrustedNumberMutation: Documents['deleteTrustedNumberMutation'] = gql`
  mutation DeleteTrustedNumber($trustedNumber: String!) {
    deleteTrustedNumber(trustedNumber: $trustedNumber) {
      success
    }
  }
`;

/**
 * `updateOnly` is required here; updateTrustedNumberName fills it in when its caller leaves it
 * out.
 */
export const updateTrustedNumberNameMutation: Documents['updateTrustedNumberNameMutation'] = gql`
  mutation UpdateTrustedNumberName($name: String!, $trustedNumber: String!, $updateOnly: Boolean!) {
    updateTrustedNumberName(name: $name, trustedNumber: $trustedNumber, updateOnly: $updateOnly) {
      success
    }
  }
`;
