/*
 * Holds the GraphQL subscription that delivers the text of each ping from the server.
 */
import { gql } from '@apollo/client';
import type { Documents } from '../generated/operations.generated';

export const onPingReceviedSubscription: Documents['onPingReceviedSubscription'] = gql`
  subscription OnMockSubscription {
    pingSubscriptionReceived {
      text
    }
  }
`;
