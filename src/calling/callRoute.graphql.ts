/*
 * Defines the mutation that requests a route for an outbound call. The number is required, the
 * contact details are optional, and the reply pairs the routingNumber with the outboundNumber.
 */
import { gql } from '@apollo/client';
import type { Documents } from '../generated/operations.generated';

export const createOutboundCallRouteMutation: Documents['createOutboundCallRouteMutation'] = gql`
  mutation CreateOutboundCallRoute(
    $outboundNumber: String!
    $contactId: Int
    $firstName: String
    $lastName: String
  ) {
    createOutboundCallRoute(
      outboundNumber: $outboundNumber
      contactId: $contactId
      firstName: $firstName
      lastName: $lastName
    ) {
      id
      routingNumber
      outboundNumber
    }
  }
`;
