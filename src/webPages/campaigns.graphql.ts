/*
 * Fetches the id and name of the campaigns, plus the count from which the saga derives
 * `hasCampaigns`.
 */
import { gql } from '@apollo/client';
import type { Documents } from '../generated/operations.generated';

export const campaignListQuery: Documents['campaignListQuery'] = gql`
  {
    campaignList {
      campaigns {
        id
        name
      }
      count
    }
  }
`;
