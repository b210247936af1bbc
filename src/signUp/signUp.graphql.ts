/*
 * Declares the mutation that `setMilestone` sends; the milestone is a required string, so null is
 * refused.
 */
import { gql } from '@apollo/client';
import type { Documents } from '../generated/operations.generated';

export const setMilestoneMutation: Documents['setMilestoneMutation'] = gql`
  mutation SetMilestone($milestone: String!) {
    setMilestone(milestone: $milestone) {
      success
    }
  }
`;
